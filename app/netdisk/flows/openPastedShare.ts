import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { type PlatformAnswer, readAnswer } from '@/domain/netDisk/platformAnswers';
import { getShareQuery, type ShareLinkInfo } from '@/domain/netDisk/platformCalls';
import type { Failure } from '@/framework';
import { getBaiduErrorMSG } from '@/framework/utils/baiduErrors';
import { getBaiduPwd, getBaiduPwdFromClips } from '@/framework/utils/baiduShares';
import { getLinkFromText, getPathFromWebUrl } from '@/framework/utils/links';
import { ShareObstacle } from '../records/ShareObstacle';

const ENDED = [13_001, 13_002, 13_003, 13_004];
const REFUSED = '链接校验失败，请检查粘贴链接';

/** Whoever shares something can end that, and some shares end by themselves. */
export const hasEnded = ({ code }: Failure): boolean => ENDED.includes(Number(code));

export interface PastedShare {
  link: string;
  shortURL: string;
  /** The extraction code. */
  pwd: string;
}

/** A share link and its extraction code, out of whatever text people send each other with them. */
export function readShareText(text: string): PastedShare | undefined {
  const shortURL = getPathFromWebUrl(text);
  const pwd = getBaiduPwd(text) || getBaiduPwdFromClips(text);
  return shortURL && pwd ? { link: getLinkFromText(text), shortURL, pwd } : undefined;
}

/** What the net disk refuses here lies in the text that was pasted. */
function readReply<Answer extends PlatformAnswer>(answer: Answer): Answer {
  const { errno } = answer;
  if (errno && !hasEnded({ code: errno })) throw new ShareObstacle(getBaiduErrorMSG(errno));
  return readAnswer(answer);
}

/** The key that the net disk gives for the extraction code, and what it tells of the share then. */
export async function openPastedShare(
  access_token: string,
  { shortURL: short_url, pwd }: PastedShare,
): Promise<ShareLinkInfo & { spwd: string }> {
  const query = await getShareQuery(access_token);
  const { spwd } =
    readReply(await BaiduApi.postBaiduShareVerify({ ...query, short_url }, { pwd, short_url })).data ?? {};
  if (!spwd) throw new ShareObstacle(REFUSED);
  const { link_info } = readReply(await BaiduApi.postBaiduShareInfo(query, { spwd, short_url })).data ?? {};
  if (link_info?.pwd_pass === 0) throw new ShareObstacle(REFUSED);
  return { ...link_info, spwd };
}
