/*
 * Answers the requests of the settings' home: its items, the search, the count of notices, the
 * banner, the privacy details and the notices themselves. The handlers hold no state of their own.
 * They pass the query on to the catalogue, the table of collected data and the notices, and shape
 * the results for the app. The count in the home and the list of notices both come from
 * `listNotices`, so dismissing a notice lowers the count at the next request.
 */
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { commonPaths } from '@/domain/shared/commonPaths';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { samplePicture } from '../../../media/sampleMedia';
import { answer, answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { bookAds } from '../../books/bookAds';
import { studyAds } from '../../english/studyAds';
import { GROUP_AD, GROUP_AD_PLACE } from '../../groups/describeOffers';
import type { SimulatedArea } from '../../SimulatedArea';
import { listGroups, searchSettings } from './catalogue';
import { describeCollected } from './collected';
import { dismissNotices, listMissedCourses, listNotices, listWaitingPlaces } from './notices';

/**
 * One of the ads that `answerBanner` can give, under the type 'babyPageBanner'.
 */
const BANNER = {
  coverUrl: samplePicture('banner', '暑假阅读计划'),
  jump: { code: 'AppActiveH5Home', params: { title: '暑假阅读计划', linkUrl: 'https://m.velko.example/fh5/summer' } },
};

/** Names what the catalogue holds. */
const SET = 'settings-1';

/**
 * The items are left out when the query already carries the name in `SET`. Whoever changes the
 * catalogue has to change that name too, or an app that kept the old set gets just the name back
 * and goes on showing the old items.
 */
const answerHome = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_SETTING_ITEMS,
      // Who has this set already doesn't get it again.
      answerTo(SettingApi.getBabySettingItems, ({ query }) => ({
        md5: SET,
        ...(query.md5 !== SET && { items: listGroups() }),
      })),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_BABY_EVENT_ITEMS,
      answerTo(SettingApi.getBabySettingEventItems, ({ query: { deviceId }, world }) => {
        // Adds up the counts, not the notices: three waiting places, one missed course and one
        // open request make 5. Dismissed notices are already gone from the list.
        const count = listNotices(world, deviceId).reduce((sum, notice) => sum + notice.count, 0);
        return [
          { name: '消息通知', iconUrl: samplePicture('sign', '消息通知'), count, jump: { code: 'SettingNoticeList' } },
        ];
      }),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_SEARCH,
      answerTo(SettingApi.getSettingSearch, ({ query: { word = '' } }) => searchSettings(word)),
    );

/**
 * Serves other areas as well, since the app asks for all these ads by one path and tells them
 * apart by `type`.
 */
const answerBanner = (server: SimulatedServer) =>
  server.on(
    'GET',
    commonPaths.GET_LINE_AD,
    answerTo(ApiUtils.getLineAd, ({ query: { type = '' }, world }) => {
      // Merges the ads of all areas into one table by type. On equal keys a later spread wins, so
      // types have to differ between the areas. A type without an ad gives an empty list, as does
      // an empty world.
      const ad = { babyPageBanner: BANNER, [GROUP_AD_PLACE]: GROUP_AD, ...bookAds, ...studyAds }[type];
      return ad && !world.isEmpty ? [ad] : [];
    }),
  );

/**
 * A missing `type` is no error and gets the general description.
 */
const answerCollection = (server: SimulatedServer) =>
  server.on(
    'GET',
    settingPaths.GET_PRIVACY_COLLECT_DETAIL,
    answerTo(SettingApi.getCollectionDetail, ({ query: { type = '' } }) => describeCollected(type)),
  );

/**
 * For the details, 'EdifyTaskFail' leads to the missed courses and any other code to the waiting
 * places. Removing and clearing share `dismissNotices`: the former passes the code of one notice,
 * the latter none, which means all of them.
 */
const answerNotices = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_SETTING_EVENTS,
      answerTo(SettingApi.getSettingEvents, ({ query: { deviceId }, world }) => listNotices(world, deviceId)),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_EVENTS_MESSAGE,
      answerTo(SettingApi.getSettingEventsMessage, ({ query: { code, deviceId }, world }) =>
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
  answers: [answerHome, answerBanner, answerCollection, answerNotices],
  exampleParams: { SettingNoticeDetail: { code: 'SettingsWaiting' }, SettingCollectionDetail: { type: 'BABY_AVATAR' } },
} satisfies SimulatedArea;
