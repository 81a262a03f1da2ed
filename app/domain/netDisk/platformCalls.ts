import { VLKNativePlugin } from '@/framework/host';
import { HttpWrap } from '@/framework/http/HttpWrap';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import { formatQueryString, type QueryParams } from '@/framework/utils/queryString';
import { platformPaths } from './netDiskPaths';
import type { Listing, PlatformAnswer } from './platformAnswers';
import type { BaiduFileEntity } from './records/BaiduFileEntity';
import type { BaiduVipEntity } from './records/BaiduVipEntity';
import type { BaiduGroupEntity, BaiduGroupFileListEntity } from './records/groups';
import { netDiskSettings } from './settings';

type Files = Listing<Sent<BaiduFileEntity>>;

/** What every request brings along, beside its own fields. */
type AccessQuery = Record<string, unknown> & { access_token: string };

/** The parent's account of the net disk. */
export interface BaiduUser extends PlatformAnswer {
  uk?: number;
  baidu_name?: string;
  avatar_url?: string;
}

export interface ShareLinkInfo {
  /** 0: the extraction code was refused. */
  pwd_pass?: number;
  share_id?: Id;
  share_uk?: Id;
  /** When it was shared, in seconds. */
  ctime?: number;
  /** For how many days; 0 or less for ever. */
  period?: number;
}

type Task = PlatformAnswer & { task_id?: Id };
type SavedFile = { to?: string };

/** As which model the device stands there, whatever it is. */
const DEVICE_MODEL = 'vlkd2';
const CIRCLE_MODEL = 'vlkk1';

/** Lists the folders of a folder, and what the device plays, by name. */
export const MEDIA_LISTING = {
  method: 'categorylist',
  category: '1,2',
  thumb: 1,
  desc: 0,
  order: 'name',
  recursion: 0,
  show_dir: 1,
};

/** For which device the parent acts. */
export const getDevicePair = async (xpan_device_type = DEVICE_MODEL) => ({
  xpan_device_type,
  xpan_device_id: String((await VLKNativePlugin.getCurrentDeviceId()) || ''),
});

/** The fields that requests about shares have in common. */
export const getShareQuery = async (access_token: string) => ({
  appid: (await VLKNativePlugin.isDemo()) ? netDiskSettings.demoApplicationId : netDiskSettings.applicationId,
  access_token,
  product: 'netdisk',
  ...(await getDevicePair()),
});

const address = (path: string, query: QueryParams): string =>
  formatQueryString(netDiskSettings.platformAddress + path, query);

const read = <Answer>(path: string, query: QueryParams): Promise<Answer & PlatformAnswer> =>
  HttpWrap.promiseOutGet<Answer>(address(path, query), netDiskSettings.userAgent) as Promise<Answer & PlatformAnswer>;

const send = <Answer>(path: string, query: QueryParams, body: object): Promise<Answer & PlatformAnswer> =>
  HttpWrap.promiseOutPostMultipartRequest<Answer>(address(path, query), netDiskSettings.userAgent, body) as Promise<
    Answer & PlatformAnswer
  >;

/**
 * What the net disk's open platform answers itself. These calls never fail: `readAnswer` and `readListing` tell from an
 * answer whether it is one. Paths and keywords are handed over as they are.
 */
export const platformCalls = {
  getBaiduUinfo: (query: AccessQuery & { method: 'uinfo' }) => read<BaiduUser>(platformPaths.USER, query),
  getBaiduVipUinfo: (query: AccessQuery) =>
    read<{ data?: Sent<BaiduVipEntity> | null }>(platformPaths.MEMBERSHIP, query),

  /** The method "categorylist" lists a folder, "filemetas" tells where files can be downloaded. */
  getBaiduMultimedia: (query: AccessQuery) =>
    read<Listing<Sent<BaiduFileEntity> & { filename?: string; dlink?: string }>>(platformPaths.MULTIMEDIA, query),
  /** The method "search" finds what lies in and below a folder, "list" lists its folders. */
  getBaiduMultimediaSearch: (query: AccessQuery) => read<Files>(platformPaths.FILES, query),

  // ---- Shares ----
  postBaiduShareVerify: (query: AccessQuery, body: { pwd: string; short_url: string }) =>
    send<{ data?: { spwd?: string } }>(platformPaths.SHARE_VERIFY, query, body),
  postBaiduShareInfo: (query: AccessQuery, body: { spwd: string; short_url: string }) =>
    send<{ data?: { link_info?: ShareLinkInfo } }>(platformPaths.SHARE_INFO, query, body),
  postBaiduShareList: (query: AccessQuery, body: object) =>
    send<{ data?: { list?: Sent<BaiduFileEntity>[] } }>(platformPaths.SHARE_LIST, query, body),
  postBaiduShareTransfer: async (query: AccessQuery, body: object) =>
    send<{ data?: { task_id?: Id } }>(platformPaths.SHARE_TRANSFER, { ...query, ...(await getDevicePair()) }, body),
  getBaiduShareTransferTaskQuery: async (query: AccessQuery) =>
    read<{ data?: { status?: string; desc?: { list?: SavedFile[] } } }>(platformPaths.SHARE_TASK, {
      ...query,
      ...(await getDevicePair()),
    }),

  // ---- Share circles ----
  postBaiduGroupList: (query: AccessQuery, body: object = {}) =>
    send<Listing<Sent<BaiduGroupEntity>> & { count?: number }>(platformPaths.GROUPS, query, body),
  postBaiduGroupFileList: (query: AccessQuery, body: object) =>
    send<{ records?: Sent<BaiduGroupFileListEntity> | null }>(platformPaths.GROUP_LISTING, query, body),
  postBaiduGroupShareFileList: (query: AccessQuery, body: object) =>
    send<Files>(platformPaths.GROUP_MESSAGE, query, body),
  postBaiduGroupShareInfo: (query: AccessQuery, body: object) => send<Files>(platformPaths.GROUP_FOLDER, query, body),
  pstBaiduGroupFileSearch: async (query: AccessQuery, body: object) =>
    send<Files>(platformPaths.GROUP_SEARCH, { ...query, ...(await getDevicePair()) }, body),
  postBaiduGroupShareTransfer: async (query: AccessQuery, body: object) =>
    send<Task>(platformPaths.GROUP_TRANSFER, { ...query, ...(await getDevicePair(CIRCLE_MODEL)) }, body),
  getBaiduGroupShareTransferrTaskQuery: async (query: AccessQuery) =>
    read<{ status?: string; list?: SavedFile[]; task_errno?: number; progress?: number }>(platformPaths.GROUP_TASK, {
      ...query,
      ...(await getDevicePair(CIRCLE_MODEL)),
      method: 'taskquery',
    }),
  postBaiduGroupBatchTransfer: async (query: AccessQuery, body: object) =>
    send<Task>(platformPaths.GROUP_BATCH_TRANSFER, { ...query, ...(await getDevicePair()) }, body),
  getBaiduGroupBatchTransferTaskQuery: async (query: AccessQuery, body: object) =>
    send<{ success?: number; failed?: number; total?: number; records?: { status?: number }[] }>(
      platformPaths.GROUP_BATCH_TASK,
      { ...query, ...(await getDevicePair()) },
      body,
    ),
};
