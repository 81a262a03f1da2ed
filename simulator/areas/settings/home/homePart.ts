import { settingPaths } from '@/settings/api/paths';
import { sampleIcon } from '@/widgets/books/samplePictures';
import { answer } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { SimulatedArea } from '../../SimulatedArea';
import { listGroups, searchSettings } from './catalogue';
import { dismissNotices, listMissedCourses, listNotices, listWaitingPlaces } from './notices';

const answerHome = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_SETTING_ITEMS,
      answer(() => ({ md5: 'settings-1', items: listGroups() })),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_BABY_EVENT_ITEMS,
      answer(({ query: { deviceId }, world }) => {
        const count = listNotices(world, deviceId).reduce((sum, notice) => sum + notice.count, 0);
        return [{ name: '消息通知', iconUrl: sampleIcon(0), count, jump: { code: 'SettingNoticeList' } }];
      }),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_SEARCH,
      answer(({ query: { word = '' } }) => searchSettings(word)),
    );

const answerNotices = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_SETTING_EVENTS,
      answer(({ query: { deviceId }, world }) => listNotices(world, deviceId)),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_EVENTS_MESSAGE,
      answer(({ query: { code, deviceId }, world }) =>
        code === 'EdifyTaskFail' ? listMissedCourses(world) : listWaitingPlaces(world, deviceId),
      ),
    )
    .on(
      'POST',
      settingPaths.POST_SETTING_EVENT_REMOVE,
      answer(({ query: { code, deviceId }, world }) => dismissNotices(world, deviceId, code)),
    )
    .on(
      'POST',
      settingPaths.POST_SETTING_EVENTS_CLEAR,
      answer(({ query: { deviceId }, world }) => dismissNotices(world, deviceId)),
    );

/** All settings at a glance, the search and the notices. */
export const homePart = {
  answers: [answerHome, answerNotices],
  exampleParams: { SettingNoticeDetail: { code: 'SettingsWaiting' } },
} satisfies SimulatedArea;
