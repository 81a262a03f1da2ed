/*
 * Lets a parent's page load one request and answer it. All paths for loading share one way of
 * answering and all paths for responses share one handler, since the stored request knows its own
 * kind. A response looks the request up, checks that it still waits, sets its status and, on
 * agreement, passes the data to grant.
 */
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { answer, answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { World } from '../../../world/World';
import type { SimulatedArea } from '../../SimulatedArea';
import { type ChildRequest, describeRequest, grant, requestsOf } from './childRequests';

interface Answer {
  uid: number;
  status: 'AGREE' | 'REFUSE';
  /**
   * Left out when there is nothing to say, for instance on a refusal; the handler then takes an
   * empty object.
   */
  data?: Record<string, unknown>;
}

const REQUESTS = [
  settingPaths.GET_APP_ACCESS_APPLY,
  settingPaths.GET_VIDEO_ACCESS_APPLY,
  settingPaths.GET_WHOLE_ACCESS_APPLY,
];
const RESPONSES = [
  settingPaths.POST_APP_ACCESS_APPLY_RESPONSE,
  settingPaths.POST_VIDEO_ACCESS_APPLY_RESPONSE,
  settingPaths.POST_WHOLE_ACCESS_APPLY_RESPONSE,
  settingPaths.POST_CHILDLOCK_ACCESS_APPLY_RESPONSE,
  settingPaths.POST_RESOURCE_SWITCH_ACCESS_APPLY_RESPONSE,
  settingPaths.POST_EYE_PROTECTION_ACCESS_APPLY_RESPONSE,
  settingPaths.POST_SEARCH_ACCESS_APPLY_RESPONSE,
];

function findRequest(world: World, uid: unknown): ChildRequest {
  // Both sides are compared as text, because the uid comes from a query in one case and from a
  // body in the other.
  const request = requestsOf(world).find((each) => String(each.uid) === String(uid));
  if (!request) throw new Refusal('没有找到该申请', 404);
  return request;
}

function answerRequests(server: SimulatedServer): void {
  for (const path of REQUESTS) {
    server.on(
      'GET',
      path,
      answerTo(SettingApi.getWholeAccessApply, ({ query: { code }, world }) =>
        describeRequest(findRequest(world, code), world),
      ),
    );
  }
  const respond = answer<Answer>(({ body: { uid, status, data = {} }, world }) => {
    const request = findRequest(world, uid);
    // A second answer is turned down. Without this check, agreeing twice to more time would add
    // the seconds twice.
    if (request.status !== 'APPLYING') throw new Refusal('该申请已经处理过了');
    // This changes the object in the remembered list, so later lookups and the list of open
    // requests see the answer.
    request.status = status;
    if (status === 'AGREE') grant(request, world, data);
  });
  // The path plays no part in what is granted; the kind of the request found by uid decides.
  for (const path of RESPONSES) server.on('POST', path, respond);
}

/** What the child asks for. Agreeing changes what holds on the device. */
export const requestsPart = {
  answers: [answerRequests],
  exampleParams: {
    SettingAppUserApply: { id: '9001' },
    SettingChildLockApply: { id: '9002' },
    SettingWholeDurationApply: { id: '9003' },
    SettingEyeProtectionApply: { id: '9004' },
    SettingWholePeroidApply: { id: '9005' },
    SettingResourceSwitchApply: { id: '9006' },
    SettingSearchApply: { id: '9007' },
    SettingVideoApply: { id: '9008' },
  },
} satisfies SimulatedArea;
