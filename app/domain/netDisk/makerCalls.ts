import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { PageRequest } from '@/widgets/lists/PagedList';
import { createEntranceCalls } from '../entrances/entranceCalls';
import { courseContentCalls } from '../weekPlan/courseContentCalls';
import { netDiskPaths } from './netDiskPaths';
import type { CustomSpaceFile } from './records/BaiduFileEntity';
import type { SpaceCategory, SpaceTag } from './records/customSpace';
import type { DownloadedFile, DownloadedFolder } from './records/downloads';
import type { SavedSpace } from './records/SavedSpace';

/** Only with a token and without an address for signing in has the parent let the app into the net disk. */
interface TokenReply {
  token?: string;
  qrUrl?: string;
  uk?: Id;
}

type Account = { uk: Id };

interface Counted<Row> {
  datas?: Row[] | null;
  count?: number;
}

/** What the maker's server keeps of the parent's net disk. */
export const makerCalls = {
  getBaiduToken: (query: { from: string }) => get<TokenReply>(getUserApi(netDiskPaths.GET_BAIDU_TOKEN, {}, query)),
  /** The account is no longer the family's: the next one can sign in. */
  postBaiduUnbind: () => post(getUserApi(netDiskPaths.POST_BAIDU_UNBIND)),

  // ---- Saved spaces ----
  getSharelinkList: (query: PageRequest & Account & { from: 'APP' }) =>
    getIfAny<Counted<Sent<SavedSpace>>>(getUserApi(netDiskPaths.GET_SHARE_LINK_LIST, {}, { ...query, v1: true })),
  getDataFromShareId: (uid: Id, uk: Id) =>
    getIfAny<Sent<SavedSpace>>(getUserApi(netDiskPaths.GET_SHARE_LINK, { uid }, { uk })),
  getShareDetail: (uid: Id, uk: Id) =>
    getIfAny<Sent<Pick<SavedSpace, 'link' | 'shortUrl' | 'spwd' | 'shareUk' | 'shareId'>>>(
      getUserApi(netDiskPaths.GET_SHARE_LINK_DETAIL, { uid }, { uk }),
    ),
  postSharelinkCreact: (
    space: Pick<SavedSpace, 'name' | 'uk' | 'link' | 'shareId' | 'code' | 'spwd' | 'shareUk' | 'shortUrl'> & {
      expiredAt?: string;
    },
  ) => post(getUserApi(netDiskPaths.POST_SHARE_LINK_CREATE), space),
  getDataFromCode: (body: object) => postQuestion(getUserApi(netDiskPaths.POST_SHARE_LINK_BY_CODE), body),
  postBaiduDeleteShareLinks: (uid: Id, query: Account, body: object = {}) =>
    post(getUserApi(netDiskPaths.POST_BAIDU_DELETE_SHARE_LINKS, { uid }, query), body),
  postBaiduSpaceHidden: (uid: Id, query: Account, body: { hide: boolean }) =>
    post(getUserApi(netDiskPaths.POST_BAIDU_HIDDEN_SPACE, { uid }, query), body),
  postBaiduSpaceSort: (uk: Id, body: { uids: Id[] }) =>
    post(getUserApi(netDiskPaths.POST_SHARE_LINK_SORT, {}, { uk }), body),

  // ---- Custom spaces ----
  getBaiduSpaceCategories: (
    spaceId: Id,
    query: PageRequest & Account & { access_token: string; level: 'ROOT' | 'SECOND'; parentId?: Id },
  ) =>
    getIfAny<Counted<Sent<SpaceCategory> & { fsid?: Id; fs_id?: Id }>>(
      getUserApi(netDiskPaths.GET_CUSTOM_SPACE_CATEGORIES, { spaceId }, query),
    ),
  getBaiduSpaceCategoryTags: (categoryId: Id) =>
    getIfAny<Counted<Sent<SpaceTag>>>(getUserApi(netDiskPaths.GET_CUSTOM_SPACE_TAGS, {}, { categoryId })),
  getBaiduSpaceCategoryTagFolders: (categoryId: Id, categoryTagId: Id, uk: Id, offset: number, limit: number) =>
    getIfAny<Counted<Sent<SpaceCategory>>>(
      getUserApi(netDiskPaths.GET_CUSTOM_SPACE_FOLDERS, {}, { categoryId, categoryTagId, uk, offset, limit }),
    ),
  getBaiduSpaceCategoryTagFolderFiles: (folderId: Id, uk: Id, offset: number, limit: number) =>
    getIfAny<Counted<CustomSpaceFile>>(
      getUserApi(netDiskPaths.GET_CUSTOM_SPACE_FILES, {}, { folderId, uk, offset, limit }),
    ),
  searchBaiduSpaceCategory: (spaceId: Id, type: 'folders' | 'files', keyword: string, offset: number, limit: number) =>
    getIfAny<Counted<CustomSpaceFile>>(
      getUserApi(netDiskPaths.GET_CUSTOM_SPACE_SEARCH, { spaceId, type }, { keyword, offset, limit }),
    ),

  // ---- What the device's entrance to the net disk shows ----
  ...createEntranceCalls({ list: { v2: true }, patch: { v1: true } }),

  // ---- What the device hides. Each list is written whole. ----
  getBaiduHiddenFile: (query: Account) => getIfAny<Id[]>(getUserApi(netDiskPaths.BAIDU_HIDDEN_FOLDERS, {}, query)),
  postBaiduFileHidden: (query: Account, body: { folderIds: Id[] }) =>
    post(getUserApi(netDiskPaths.BAIDU_HIDDEN_FOLDERS, {}, query), body),
  getBaiduHiddenGroup: (query: Account) => getIfAny<Id[]>(getUserApi(netDiskPaths.BAIDU_HIDDEN_GROUPS, {}, query)),
  postBaiduHiddenGroup: (query: Account, body: { groupIds: Id[] }) =>
    post(getUserApi(netDiskPaths.BAIDU_HIDDEN_GROUPS, {}, query), body),

  // ---- What the device has downloaded ----
  postBaiduDownFolderList: (query: PageRequest & Account, body: object = {}) =>
    postQuestion<Counted<Sent<DownloadedFolder>>>(getUserApi(netDiskPaths.POST_BAIDU_DOWN_FOLDERS, {}, query), body),
  postBaiduDownFileList: (query: PageRequest & Account & { folderId: Id }, body: object = {}) =>
    postQuestion<Counted<Sent<DownloadedFile>>>(getUserApi(netDiskPaths.POST_BAIDU_DOWN_FILES, {}, query), body),

  ...courseContentCalls,
};
