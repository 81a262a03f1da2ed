import { type JumpRecord, VLKNative } from '../host';
import type { BaseController } from '../screen/BaseController';
import { DJumpManager } from './DJumpManager';

interface WebMessage {
  type: string;
  data?: unknown;
}

const HOST_MESSAGES = new Set(['execCmd', 'getPlayingUid']);

/** What the web pages shown in the app may ask for; everything else is ignored. */
export const WebViewManager = {
  async act(message: WebMessage, controller: BaseController): Promise<void> {
    try {
      if (message.type === 'doJump') {
        const { data } = message;
        await DJumpManager.doJump((typeof data === 'string' ? JSON.parse(data) : data) as JumpRecord, controller);
      } else if (HOST_MESSAGES.has(message.type)) {
        VLKNative.webAct({ ...message });
      }
    } catch (error) {
      Logger.info('A web page asked for something that failed.', error);
    }
  },
};
