import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import type { BaseController } from '@/framework';
import { parseDate } from '@/framework/utils/dates';
import { callOnce } from '@/widgets/flows/callOnce';
import { listSpaces } from './listSpaces';

type NewSpace = Parameters<typeof BaiduApi.postSharelinkCreact>[0];

/** A share can be saved again under its name, with a new key or for longer. */
const contentOf = ({ name, shortUrl, spwd, expiredAt }: NewSpace): string =>
  JSON.stringify([name, shortUrl, spwd, parseDate(expiredAt || undefined).getTime()]);

/** Saves a share under a name. */
export const saveSpace = (page: BaseController, space: NewSpace): Promise<object | undefined> =>
  callOnce<object>(page, () => BaiduApi.postSharelinkCreact(space), {
    find: async () => (await listSpaces(space.uk)).find((saved) => contentOf(saved) === contentOf(space)),
  });
