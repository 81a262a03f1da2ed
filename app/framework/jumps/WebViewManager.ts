import { type JumpRecord, VLKNative } from '../host';
import type { BaseController } from '../screen/BaseController';
import { getJSON } from '../utils/records';
import { DJumpManager } from './DJumpManager';
import { mayWebOpen, WEB_CALLS } from './webRequests';

interface WebMessage {
  type: string;
  data?: unknown;
}

/** A page may go on at once to another one that its parameters name: that has to be for web pages, too. */
const isForWeb = (jump: JumpRecord): boolean =>
  mayWebOpen(jump.code) &&
  Object.entries(jump.params ?? {}).every(([name, value]) => {
    const next = /jump$/i.test(name) && getJSON(value as JumpRecord | string);
    return !next || isForWeb(next);
  });

async function open(jump: JumpRecord | null, controller: BaseController): Promise<void> {
  if (jump && isForWeb(jump)) await DJumpManager.doJump(jump, controller);
  else Logger.info('A web page asked for a page that is not for it.');
}

/** What the web pages shown in the app may ask for; everything else is ignored. */
export const WebViewManager = {
  async act(message: WebMessage, controller: BaseController): Promise<void> {
    try {
      if (message.type === 'doJump') await open(getJSON(message.data as JumpRecord | string), controller);
      else if (WEB_CALLS.has(message.type)) VLKNative.webAct({ ...message });
    } catch (error) {
      Logger.info('A web page asked for something that failed.', error);
    }
  },
};
