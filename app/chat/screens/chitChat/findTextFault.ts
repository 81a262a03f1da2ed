import { Utils } from '@/framework';

/** Why the device could make nothing of this text; nothing when it can. */
export function findTextFault(text: string): string | undefined {
  if (!Utils.stripAllSymbol(text)) return '非法内容，聊天内容不能全部为标点符号。';
  return Utils.stripWord(text) ? undefined : '非法内容，聊天内容不能被识别';
}
