import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { DownloadedFile, DownloadedFolder } from '@/domain/netDisk/records/downloads';
import type { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import type { Id } from '@/framework/records/Id';
import type { PickFlags } from './records/PickTarget';

// What each page takes. Who opens one from another area, or after the parent has let the app into the net disk, knows
// neither token nor account: nothing here is sure to come.

/** The parent's access to the net disk. */
export interface AccountParams {
  access_token?: string;
  uk?: Id;
}

interface Refreshing {
  /** The opener's list is no longer right. */
  refreshCallback?: (data?: unknown) => void;
}

export interface NetHomeParams extends AccountParams {
  /** 0 files, 1 collected folders, 2 circles, 3 spaces, 4 the account. */
  initialPage?: number;
}

/** `BaiduFileDetailList`. */
export interface FolderParams extends AccountParams, PickFlags {
  parent_path?: string;
  name?: string;
  fs_id?: Id;
  /** It was opened from the collected folders. */
  isCollect?: boolean;
}

/** `BaiduFileDetailSearch`, and without a folder `BaiduFileSearch`. */
export interface FileSearchParams extends AccountParams, PickFlags {
  parent_path?: string;
  isCollect?: boolean;
}

export interface CollectSearchParams extends AccountParams, PickFlags, Refreshing {
  /** Items as the server has them. */
  collectList?: string[];
}

export type CollectSortParams = Refreshing;

/** `BaiduEdify` and `BaiduCollectEdify`. */
export type PickerParams = PickFlags & AccountParams;

/** `BaiduGroupFileList`. */
export interface GroupFilesParams extends AccountParams {
  /** The root of a circle, one of its tags, a message, or a folder in one. */
  fileType?: 'all' | 'playGroupMsg' | 'playGroupShare' | 'playGroup';
  gid?: Id;
  tag_id?: Id;
  msgid?: Id;
  /** Who has posted it. */
  from_uk?: Id;
  fs_id?: Id;
  name?: string;
  path?: string;
}

export interface GroupSearchParams extends AccountParams {
  groupRecords?: BaiduGroupEntity[];
}

export interface GroupFileSearchParams extends AccountParams {
  gid?: Id;
}

/** `BaiduDownList`: the downloaded folders, or with `isFile` false the files of one. */
export interface DownListParams extends AccountParams {
  isFile?: boolean;
  folderId?: Id;
  name?: string;
  path?: string;
  uid?: Id;
}

export interface DownSearchParams extends DownListParams {
  folderList?: DownloadedFolder[];
  audioList?: DownloadedFile[];
}

/** `BaiduFileSetting`, `BaiduGroupSetting` and `BaiduSpaceSetting`. */
export type VisibilityParams = AccountParams;

/** The share behind a space, as every page of spaces hands it on. */
export interface ShareParams extends AccountParams, PickFlags {
  /** The saved space; a link that was only pasted has none. */
  uid?: Id;
  isCreated?: boolean;
  name?: string;
  /** The folder of the share, and its id. */
  dir?: string;
  fsid?: Id;
  shortURL?: string;
  spwd?: string;
  /** The extraction code. */
  pwd?: string;
  shareid?: Id;
  shareUk?: Id;
  link?: string;
  expiredAt?: string;
  /** The maker's number of a custom space. */
  spaceId?: Id;
  isFromCollect?: boolean;
}

export interface SpaceListParams extends ShareParams, Refreshing {
  pasteText?: string;
}

export type SpaceCategoryParams = ShareParams & Refreshing;

export interface SpaceCategoryDetailParams extends ShareParams {
  parentId?: Id;
}

export interface SpaceCategoryFilesParams extends ShareParams {
  folderId?: Id;
}

export type SpaceSearchType = 'folders' | 'files';

export interface SpaceCategorySearchParams extends ShareParams {
  type?: SpaceSearchType;
  title?: string;
}

export interface SpaceFileSearchParams extends ShareParams, Refreshing {
  list?: BaiduFileEntity[];
  title?: string;
}

export interface SpaceSearchParams extends AccountParams, PickFlags, Refreshing {
  shareSpaceList?: SavedSpace[];
}

/** `BaiduSpaceManager`. */
export interface SpaceOrderParams extends Refreshing {
  list?: SavedSpace[];
  uk?: Id;
}

/** `GenerateShareSpace`. */
export type PasteParams = AccountParams;

export type TransferGoal = 'dump' | 'down' | 'collect';

/** `BaiduTransferPath`: what is copied to the parent's own disk, and what follows. */
export interface TransferParams extends AccountParams {
  operateType: TransferGoal;
  /** A share link, one entry of a circle's message, or whole messages and tags. */
  transferType?: '' | 'groupShare' | 'batchtransfer';
  sLinkParam?: { short_url: string; spwd: string; fsid_list: string };
  groupShare?: Record<string, string>;
  /** What is copied is called so. */
  pathName?: string;
  /** The folder of the disk that is shown. */
  path?: string;
  title?: string;
}
