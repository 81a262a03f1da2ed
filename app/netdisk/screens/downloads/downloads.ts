import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { DownloadedFile, DownloadedFolder } from '@/domain/netDisk/records/downloads';
import type { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { type MediaItem, pushFiles } from '../../flows/pushFiles';
import type { AccountParams, DownListParams } from '../../params';

/** The device downloads whole folders; the pages of one show its files. */
export type Download = DownloadedFolder | DownloadedFile;

export const isFile = (download: Download): download is DownloadedFile => download instanceof DownloadedFile;

/** Nothing but files lies in a downloaded folder, as a rule. */
export const filesOf = (downloads: readonly Download[]): DownloadedFile[] =>
  downloads.filter(isFile).filter(({ isdir }) => isdir !== 1);

/** What the device has, as the server knows it: folders, or the files of one. */
export async function listDownloads(uk: Id, { isFile: areFolders, folderId = 0 }: DownListParams): Promise<Download[]> {
  const query = { uk, offset: 0, limit: 1000 };
  if (areFolders === false) {
    const { data } = await BaiduApi.postBaiduDownFileList({ ...query, folderId });
    return DownloadedFile.entitysWithArray(data?.datas);
  }
  return DownloadedFolder.entitysWithArray((await BaiduApi.postBaiduDownFolderList(query)).data?.datas);
}

export function openDownloadedFolder(
  page: BaseController<AccountParams>,
  { uid: folderId, name, path, uk }: DownloadedFolder,
): void {
  const { access_token } = page.getParams();
  const params = { access_token, uk, isFile: false, folderId, name, path };
  page.openPage('BaiduDownList', params);
}

const toMedia = ({ uid, path, name }: DownloadedFile): MediaItem => ({ uid, path, isVideo: false, name });

/** The device plays from its own storage: it needs neither a token nor a command. */
export const pushDownloads = (
  page: BaseController,
  files: readonly DownloadedFile[],
  question: { title?: string; question?: string } = {},
): Promise<void> => pushFiles(page, { list: files.map(toMedia) }, question);

/** It begins with this file, which it expects once more at the end of the list. */
export const pushDownloadsFrom = (
  page: BaseController,
  files: readonly DownloadedFile[],
  first: DownloadedFile,
): Promise<void> => {
  const played = [...files, first];
  const push = { list: played.map(toMedia), index: played.indexOf(first) };
  return pushFiles(page, push, { question: '是否推送至设备，并且从当前开始播放？' });
};
