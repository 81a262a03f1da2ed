import { DiskPlatform } from '@/domain/netDisk/DiskPlatform';
import { readListing } from '@/domain/netDisk/platformAnswers';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';

const FOLDERS = { method: 'list', category: '1,2', thumb: 1, desc: 0, order: 'name', folder: 1 };
const LARGEST_PAGE = 1000;

/** The folders that lie in a folder of the parent's own disk. */
export async function listFolders(
  access_token: string,
  dir: string,
  { offset, limit }: PageRequest,
): Promise<Page<BaiduFileEntity>> {
  const query = { ...FOLDERS, dir, access_token, start: String(offset), limit: String(limit) };
  const { rows, isOver } = readListing(await DiskPlatform.getBaiduMultimediaSearch(query));
  return { rows: BaiduFileEntity.entitysWithArray(rows), isOver };
}

export async function listAllFolders(access_token: string, dir: string): Promise<BaiduFileEntity[]> {
  const folders: BaiduFileEntity[] = [];
  for (let offset = 0; ; offset += LARGEST_PAGE) {
    const { rows, isOver } = await listFolders(access_token, dir, { offset, limit: LARGEST_PAGE });
    folders.push(...rows);
    if (isOver) return folders;
  }
}
