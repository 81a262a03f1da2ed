/*
 * Turns each question of the device home into one request to the server. The path comes from
 * `accountPaths`; the second argument of `getUserApi` fills the placeholders in it, and the third
 * becomes the query. The two calls that list NFC cards first wait for the current baby's id,
 * because it belongs in their path. Results are mostly typed as plain objects, which leaves
 * turning them into records to the caller.
 */
import type { JumpRecord } from '@/framework/host';
import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import { accountPaths } from './accountPaths';

/**
 * `datas` can be null as well as missing, so a reader has to allow for both before going through
 * the rows.
 */
interface RecordPage {
  datas?: object[] | null;
  count?: number;
}

/** The device's NFC cards stand under the baby that uses it, though the address says device. */
const currentBaby = async () => ({ deviceId: (await getCommonIds()).babyId ?? 0 });

/** What the device home shows, and what was played on the device. */
export const deviceHomeCalls = {
  getBabyCEFRLevel: (uniformBabyId: number) =>
    getIfAny<{ level?: string; jump?: JumpRecord }>(
      getUserApi(accountPaths.GET_BABY_CEFR_LEVEL, {}, { uniformBabyId }),
    ),
  // `types` goes out as one string, just as the caller has written it.
  getDeviceHomePageEntrances: (types: string) =>
    getIfAny<object[]>(getUserApi(accountPaths.GET_DEVICE_HOME_ENTRANCES, {}, { types })),
  getTodaySchedules: (query?: QueryParams) => getIfAny<object>(getUserApi(accountPaths.GET_TODAY_SCHEDULES, {}, query)),
  getDeviceLocationLastest: (v = '1') => getIfAny<object>(getUserApi(accountPaths.GET_DEVICE_LOCATION, {}, { v })),

  // Without a month the query still carries an empty `month`; the parameter isn't dropped.
  getDeviceMonthPlayDurations: (month = '') =>
    getIfAny<{ dailyDurations?: object[] }>(getUserApi(accountPaths.GET_MONTH_PLAY_DURATIONS, {}, { month })),
  getTopTrackPlayHistory: (date = '') => get<object>(getUserApi(accountPaths.GET_TOP_TRACK_PLAY_HISTORY, {}, { date })),
  // The day is sent as `date` and the month below as `month`; the two calls differ in path and in
  // parameter name.
  getAIBotInterationsOnDay: (date = '') =>
    get<object>(getUserApi(accountPaths.GET_AI_INTERACTIONS_ON_DAY, {}, { date })),
  getAIBotInterationsOnMonth: (month = '') =>
    get<object>(getUserApi(accountPaths.GET_AI_INTERACTIONS_ON_MONTH, {}, { month })),
  getAIInterationLatestSessions: (date = '') =>
    getIfAny<object>(getUserApi(accountPaths.GET_AI_LATEST_SESSIONS, {}, { date })),

  getAlbumPlayHistory: (query?: QueryParams) =>
    getIfAny<RecordPage>(getUserApi(accountPaths.GET_ALBUM_PLAY_HISTORY, {}, query)),
  // The rows come under `list` here, not under `datas` as in the album history.
  getTrackPlayHistory: (query?: QueryParams) =>
    getIfAny<{ list?: object[] }>(getUserApi(accountPaths.GET_TRACK_PLAY_HISTORY, {}, query)),
  // Asks once for at most 100 albums from the start, so a month with 120 of them would come back
  // without the last 20.
  getAlbumPlayHistoryOfMonth: (month: string) =>
    getIfAny<RecordPage>(
      getUserApi(accountPaths.GET_ALBUM_PLAY_HISTORY_OF_MONTH, {}, { month, offset: 0, limit: 100, client: 'app' }),
    ),
  // Gives at most 50 albums per call; the caller chooses `offset` and asks again for further ones.
  getAlbumPlayHistoryOfDay: (date: string, offset: number) =>
    getIfAny<RecordPage>(
      getUserApi(accountPaths.GET_ALBUM_PLAY_HISTORY_OF_DAY, {}, { date, offset, limit: 50, client: 'app' }),
    ),
  getTrackPlayHistoryOfMonth: (month: string) =>
    getIfAny<object>(getUserApi(accountPaths.GET_TRACK_PLAY_HISTORY_OF_MONTH, {}, { month })),
  // The parameter is named `day`, unlike the `date` of the album call, and the plays come in
  // `slices`.
  getTrackPlayHistoryOfDay: (day: string) =>
    getIfAny<{ slices?: object[] }>(getUserApi(accountPaths.GET_TRACK_PLAY_HISTORY_OF_DAY, {}, { day })),

  // Has no paging for the caller: it takes the first 100 at most.
  getKOCList: () => getIfAny<RecordPage>(getUserApi(accountPaths.GET_KOC_LIST, {}, { offset: 0, limit: 100 })),

  getUpgradeProtocol: (type: string) =>
    getIfAny<{ riskArticleLink?: string; guideArticleLink?: string }>(
      getUserApi(accountPaths.GET_UPGRADE_PROTOCOL, {}, { type }),
    ),
  /** The user has agreed when there is `data`. */
  postAgreeUpgradeProtocol: (type: string) => post(getUserApi(accountPaths.POST_AGREE_UPGRADE_PROTOCOL, {}, { type })),

  /** The cards that play one type of content. */
  getMineNfcNew: async (mapType: string, query?: { mOffset: number; limit: number }) =>
    getIfAny<RecordPage>(getUserApi(accountPaths.GET_MINE_NFC_NEW, { ...(await currentBaby()), mapType }, query)),
  // The server has this, too. No page asks for it yet.
  getMineNfc: async (query?: QueryParams) =>
    getIfAny<RecordPage>(getUserApi(accountPaths.GET_MINE_NFC, await currentBaby(), query)),
  // The card's own id is enough for the address, so this one doesn't wait for the current baby.
  unBindNfc: (nfcId: Id) => post(getUserApi(accountPaths.POST_UNBIND_NFC, { nfcId })),
};
