import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readListing } from '@/domain/netDisk/platformAnswers';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';

/** The net disk finds so many at most. */
const FIRST = { page: 1, num: 500 };

/** What is called so in and below a folder of the parent's own disk, as far as the device has a use for it. */
export async function searchDisk(access_token: string, key: string, dir = '/'): Promise<BaiduFileEntity[]> {
  const fields = { method: 'search', thumb: 1, desc: 0, order: 'name', recursion: 1, show_dir: 1, ...FIRST };
  const { rows } = readListing(await BaiduApi.getBaiduMultimediaSearch({ ...fields, dir, key, access_token }));
  return BaiduFileEntity.entitysWithArray(rows).filter((entry) => entry.isOfUse);
}
