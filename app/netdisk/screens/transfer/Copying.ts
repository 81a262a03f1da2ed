import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readAnswer } from '@/domain/netDisk/platformAnswers';
import { getShareQuery } from '@/domain/netDisk/platformCalls';
import type { Failure } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { getBaiduErrorMSG, getGroupTransferErrorMsg } from '@/framework/utils/baiduErrors';
import { listPaths } from '../../flows/listFolders';
import type { TransferParams } from '../../params';

/** How far the net disk is: where the copies lie when it is done, until then what the parent reads. */
type Progress = { saved: string[] } | { text: string };

/** The net disk copies in the background, and tells how far it is when it is asked. A refusal is thrown, with a code. */
export interface Copying {
  /** What the parent reads while the net disk is asked. */
  text: string;
  begin(folder: string): Promise<Id | undefined>;
  ask(task: Id | undefined): Promise<Progress>;
}

/** What comes to a folder of the parent's own disk from now on. */
export class Additions {
  private readonly before: Promise<string[] | undefined>;

  constructor(
    private readonly access_token: string,
    private readonly folder: string,
  ) {
    this.before = this.list().catch(() => undefined);
  }

  private list(): Promise<string[]> {
    return listPaths(this.access_token, this.folder);
  }

  async find(): Promise<string[]> {
    const before = await this.before;
    return before ? (await this.list()).filter((path) => !before.includes(path)) : [];
  }
}

export const COPYING = '正在转存文件';
const ASKING = '正在查询转存';

const NEW_COPY = { ondup: 'newcopy', async: '2' };
/** Why a message couldn't be copied, as far as the net disk tells: no room, there already, or not to be copied. */
const TOLD_REASONS = [-32, -30, -31];

const refusal = (msg: string): Failure => ({ code: 'failed', msg });

const savedIn = (files: readonly { to?: string }[] = []): string[] => files.flatMap(({ to }) => to ?? []);

const shareLink = ({ access_token = '', sLinkParam }: TransferParams): Copying => ({
  text: ASKING,
  async begin(to_path) {
    const body = { ...sLinkParam, to_path, ...NEW_COPY };
    return readAnswer(await BaiduApi.postBaiduShareTransfer(await getShareQuery(access_token), body)).data?.task_id;
  },
  async ask(task_id) {
    const query = { ...(await getShareQuery(access_token)), task_id };
    const { status, desc } = readAnswer(await BaiduApi.getBaiduShareTransferTaskQuery(query)).data ?? {};
    if (status === 'fail') throw refusal('转存出错');
    return status === 'success' ? { saved: savedIn(desc?.list) } : { text: ASKING };
  },
});

const circleMessage = ({ access_token = '', groupShare }: TransferParams): Copying => ({
  text: ASKING,
  async begin(path) {
    const query = await getShareQuery(access_token);
    return readAnswer(await BaiduApi.postBaiduGroupShareTransfer(query, { ...groupShare, path })).task_id;
  },
  async ask(taskid) {
    const query = { ...(await getShareQuery(access_token)), taskid };
    const answer = readAnswer(await BaiduApi.getBaiduGroupShareTransferrTaskQuery(query));
    const { status, list, task_errno = 0, progress = 0 } = answer;
    if (status === 'failed') {
      throw refusal(TOLD_REASONS.includes(task_errno) ? getBaiduErrorMSG(task_errno) : '转存失败');
    }
    if (status === 'success') return { saved: savedIn(list) };
    return { text: status === 'running' ? `已转存${progress}%` : ASKING };
  },
});

/** Whole messages and tags. They come to lie in one folder, which the net disk doesn't name. */
const circleBatch = ({ access_token = '', groupShare, pathName = '' }: TransferParams, added: Additions): Copying => {
  let folder = '';

  /** Where the name was taken, the net disk has added something to it. */
  const findCopy = async (): Promise<string> => {
    const path = `${folder === '/' ? '' : folder}/${pathName}`;
    return (await added.find()).find((each) => each.startsWith(path)) ?? path;
  };

  return {
    text: COPYING,
    async begin(path) {
      folder = path;
      const query = await getShareQuery(access_token);
      return readAnswer(await BaiduApi.postBaiduGroupBatchTransfer(query, { ...groupShare, path })).task_id;
    },
    async ask(task_id) {
      const query = { ...(await getShareQuery(access_token)), taskid: task_id };
      const answer = readAnswer(await BaiduApi.getBaiduGroupBatchTransferTaskQuery(query, { task_id, type: '1' }));
      const { success = 0, failed = 0, total = 0, records = [] } = answer;
      // Before it has begun, it has copied none of none.
      if (total > 0 && success === total) {
        // What is there already isn't copied once more because a list was lost: it is asked for again.
        const copy = await findCopy().catch(() => undefined);
        return copy === undefined ? { text: COPYING } : { saved: [copy] };
      }
      if (failed === 0) return { text: COPYING };
      throw refusal(records[0] ? getGroupTransferErrorMsg(records[0].status) : '服务器出错，请稍后再试');
    },
  };
};

const KINDS: Partial<Record<string, (params: TransferParams, added: Additions) => Copying>> = {
  groupShare: circleMessage,
  batchtransfer: circleBatch,
};

export const findCopying = (params: TransferParams, added: Additions): Copying =>
  (KINDS[params.transferType ?? ''] ?? shareLink)(params, added);
