/*
 * Answers the two requests around a system upgrade: the links to the articles, and the agreement
 * to them. Both check the device type first. The text of the risk article is put together once,
 * when the module loads, and exported with the address that the first answer links to. Agreeing
 * stores nothing.
 */
import { AccountApi } from '@/account/api/AccountApi';
import { accountPaths } from '@/account/api/accountPaths';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';

const TYPES = ['max', 'h1'];

const PARAGRAPHS = [
  '本次升级会更换设备的操作系统，升级过程约需30分钟。请将设备连接充电器，并保持网络通畅。',
  '升级后，设备的桌面、应用和部分功能会发生变化，已下载的内容需要重新下载。',
  '升级完成后无法恢复到原来的系统。请在升级前备份录音、照片等重要内容。',
  '升级过程中请不要关机，也不要让孩子使用设备。中断升级可能导致设备无法启动。',
];

/**
 * Each chapter shows its own paragraph and the next one. The remainder leads the fourth chapter
 * back to the first: (3 + 1) % 4 is 0.
 */
const chapters = ['升级须知', '升级之后', '内容与数据', '升级过程'].map(
  (title, index) => `<h3>${index + 1}. ${title}</h3><p>${PARAGRAPHS[index]}</p><p>${PARAGRAPHS[(index + 1) % 4]}</p>`,
);

export const UPGRADE_NOTICE = {
  address: 'https://m.velko.example/fh5/upgrade/risk',
  text: `<h1>系统升级风险告知</h1>${chapters.join('')}`,
};

/** The notice on the risks of an upgrade, and the parents' agreement. */
export function answerUpgradeNotice(server: SimulatedServer): void {
  const requireType = (type = ''): void => {
    // Throwing ends the handler before it builds an answer, so callers need no check of their own.
    if (!TYPES.includes(type)) throw new Refusal('当前设备不支持升级', 404);
  };
  server
    .on(
      'GET',
      accountPaths.GET_UPGRADE_PROTOCOL,
      answerTo(AccountApi.getUpgradeProtocol, ({ query }) => {
        requireType(query.type);
        return {
          riskArticleLink: UPGRADE_NOTICE.address,
          guideArticleLink: 'https://m.velko.example/fh5/upgrade/guide',
        };
      }),
    )
    .on(
      'POST',
      accountPaths.POST_AGREE_UPGRADE_PROTOCOL,
      answer(({ query }) => {
        requireType(query.type);
        return { agreed: true };
      }),
    );
}
