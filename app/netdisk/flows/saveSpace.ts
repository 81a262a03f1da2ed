import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import type { BaseController } from '@/framework';
import { listSpaces } from './listSpaces';

type NewSpace = Parameters<typeof BaiduApi.postSharelinkCreact>[0];

/** Saves a share under a name, and not twice: the first time may have succeeded although its answer was lost. */
export async function saveSpace(page: BaseController, space: NewSpace): Promise<true> {
  const isSaved = async (): Promise<boolean> =>
    (await listSpaces(space.uk)).some(({ name, shortUrl }) => name === space.name && shortUrl === space.shortUrl);
  if (await isSaved()) return true;
  try {
    await page.inItsName(() => BaiduApi.postSharelinkCreact(space));
  } catch (failure) {
    if (!(await isSaved().catch(() => false))) throw failure;
  }
  return true;
}
