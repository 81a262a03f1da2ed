/*
 * Lets the parents' pages read and change the ear protection periods of a device, kept per client
 * type such as DEVICE or BUDS. Requests for the periods name the device and the client type in
 * their query; earProtectionOf finds the device's plan and the client type picks the entry in it.
 * Reading and updating go through that same function, so no second copy of the periods is held
 * here. The tabs, the list of bound accessories and the recommended plan are the same for every
 * device.
 */
import type { EarProtectionPeriod } from '@/domain/parentRules/EarProtectionPeriod';
import { earProtectionPaths } from '@/domain/parentRules/earProtectionPaths';
import { GuardApi } from '@/guard/api/GuardApi';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { earProtectionOf, recommendedPlan } from '../settings/sound/earProtection';

const webPage = (title: string, page: string) => ({
  code: 'AppActiveH5Home',
  params: { title, linkUrl: `https://m.velko.example/${page}` },
});

/**
 * Only the BUDS tab carries a jump text and buttons, which fits the accessory list answered below:
 * it is always empty, so no buds are ever paired.
 */
const TABS = [
  { clientType: 'DEVICE', name: '设备', iconUrl: 'icon_device_k1.png', hasModeControl: false },
  {
    clientType: 'BUDS',
    name: '护耳耳机',
    iconUrl: '',
    hasModeControl: true,
    jumpDetail: '还没有配对护耳耳机。配对后，才能按时段保护孩子的听力。',
    jumpButton: { 配对指南: webPage('配对指南', 'fh5/help/buds'), 去购买: webPage('护耳耳机', 'mall') },
  },
  { clientType: 'PEDESTAL', name: '座舱', iconUrl: '', hasModeControl: false },
];

/** The parents' rules reach the same periods as the setting pages. */
export function answerEarProtectionRules(server: SimulatedServer): void {
  server
    .on(
      'GET',
      earProtectionPaths.GET_EAR_PROTECT_CLIENT_OPTIONS,
      answer(() => TABS),
    )
    .on(
      'GET',
      earProtectionPaths.GET_EAR_PROTECT_DEVICE_BIND_ACCESSORY_LIST,
      answerTo(GuardApi.getEarProtectBondDevices, () => []),
    )
    .on(
      'GET',
      earProtectionPaths.GET_EAR_PROTECT_CLIENT_SETTINGS,
      answerTo(
        GuardApi.getEarProtectClientSettings,
        ({ query: { deviceId, clientType = '' }, world }) => earProtectionOf(world, deviceId)[clientType] ?? [],
      ),
    )
    .on(
      'GET',
      earProtectionPaths.GET_EAR_PROTECT_RECOMMEND_CLIENT_SETTINGS,
      answerTo(
        GuardApi.getEarProtectRecommendClientSettings,
        ({ query: { clientType = '' } }) => recommendedPlan()[clientType],
      ),
    )
    .on<{ settings: EarProtectionPeriod[] }>(
      'POST',
      earProtectionPaths.POST_EAR_PROTECT_UPDATE_CLIENT_SETTINGS,
      answer(({ query: { deviceId, clientType = '' }, body: { settings }, world }) => {
        // Replaces the whole list of one client type and leaves the others alone: settings sent
        // for BUDS don't touch those of DEVICE.
        Object.assign(earProtectionOf(world, deviceId), { [clientType]: settings });
      }),
    );
}
