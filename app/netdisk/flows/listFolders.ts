/*
 * Reads folders of the parent's own disk and hands back entities, an id or paths. One function
 * fetches the single page that its caller asks for; the other two walk a folder from start 0 in
 * steps of LARGEST_PAGE until the answer says it is over.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readListing } from '@/domain/netDisk/platformAnswers';
import { MEDIA_LISTING } from '@/domain/netDisk/platformCalls';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { Id } from '@/framework/records/Id';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { searchDisk } from './searchDisk';

const FOLDERS = { method: 'list', category: '1,2', thumb: 1, desc: 0, order: 'name', folder: 1 };
const LARGEST_PAGE = 1000;

/** The folders that lie in a folder of the parent's own disk. */
export async function listFolders(
  access_token: string,
  dir: string,
  { offset, limit }: PageRequest,
): Promise<Page<BaiduFileEntity>> {
  const query = { ...FOLDERS, dir, access_token, start: String(offset), limit: String(limit) };
  const { rows, isOver } = readListing(await BaiduApi.getBaiduMultimediaSearch(query));
  return { rows: BaiduFileEntity.entitysWithArray(rows), isOver };
}

/** The id of a folder by its path. Of many that are called alike the search finds only some. */
export async function findFolderId(access_token: string, path: string): Promise<Id | undefined> {
  // "/a/b" splits into the parent "/a" and the name "b". For "/a" the slice is empty, so the
  // parent becomes "/".
  const place = path.lastIndexOf('/');
  const parent_path = path.slice(0, place) || '/';
  const isMeant = (entry: BaiduFileEntity): boolean => entry.path === path;
  // The search also looks below the parent, so only an entry with exactly this path counts. A miss
  // proves nothing, hence the full walk after it.
  const found = (await searchDisk(access_token, path.slice(place + 1), parent_path)).find(isMeant);
  if (found) return found.fs_id;
  for (let start = 0; ; start += LARGEST_PAGE) {
    const query = { ...MEDIA_LISTING, parent_path, access_token, start, limit: LARGEST_PAGE };
    const { rows, isOver } = readListing(await BaiduApi.getBaiduMultimedia(query));
    const folder = BaiduFileEntity.entitysWithArray(rows).find(isMeant);
    // When the last page has no match either, the result is undefined, which openCollected reports
    // as a folder that is gone.
    if (folder || isOver) return folder?.fs_id;
  }
}

/** Where all lies that a folder holds: further folders, and files. */
export async function listPaths(access_token: string, parent_path: string): Promise<string[]> {
  const paths: string[] = [];
  for (let start = 0; ; start += LARGEST_PAGE) {
    const query = { ...MEDIA_LISTING, parent_path, access_token, start, limit: LARGEST_PAGE };
    const { rows, isOver } = readListing(await BaiduApi.getBaiduMultimedia(query));
    paths.push(...BaiduFileEntity.entitysWithArray(rows).map(({ path }) => path));
    if (isOver) return paths;
  }
}
