// What the compiler has to refuse where pages open each other and answer. `npm run check` fails when it lets one pass.
import type { JumpRecord } from '../host';
import { BaseController } from '../screen/BaseController';
import type { RefreshesOpener } from '../screen/Callbacks';
import type { PageJump } from './AppRoutes';
import { DJumpManager } from './DJumpManager';

interface EditorParams extends RefreshesOpener {
  uid?: number;
  callback?: (text: string) => void;
}

export class Editor extends BaseController<EditorParams> {
  jumps(fromServer: JumpRecord): void {
    this.openPage('LoginHome');
    this.openPage('CommodityDetail', { uid: 7, onSuccess: () => this.openPage('CoinHome') });
    void DJumpManager.doJump(fromServer, this);

    // @ts-expect-error -- there is no such page
    this.openPage('CommodityDetial', { uid: 7 });
    // @ts-expect-error -- it needs to know what it shows
    this.openPage('CommodityDetail');
    // @ts-expect-error -- it doesn't take this
    this.openPage('AccountEditContent', { titel: '' });
    const misspelt = { titel: '', content: '' };
    // @ts-expect-error -- nor when it was put together before
    this.openPage('AccountEditContent', misspelt);
    // @ts-expect-error -- the host's pages have names and parameters, too
    this.openPage('AppActiveH5Home', { linkurl: '' });
    // @ts-expect-error -- a page of the settings
    this.openPage('SettingArithmeticChoose', { type: 'foo' });
    // @ts-expect-error -- it answers a text
    this.openPage('AccountEditContent', { callback: (text: number) => text });
    // @ts-expect-error -- there is no such page
    void DJumpManager.doJump({ code: 'CommodityDetial' }, this);
    // @ts-expect-error -- it doesn't take this
    void DJumpManager.doJump({ code: 'CommodityDetail', params: { uid: 7, onSucess: () => {} } }, this);
  }

  answers(): void {
    this.emitCallbackListener('refreshCallback', {});
    this.emitCallbackListener('callback', '');

    // @ts-expect-error -- nobody can listen to this
    this.emitCallbackListener('calback', '');
    // @ts-expect-error -- the opener waits for a text
    this.emitCallbackListener('callback', 7);
    // @ts-expect-error -- this is no function
    this.emitCallbackListener('uid', 7);
  }
}

// @ts-expect-error -- a table of jumps
export const table: PageJump[] = [{ code: 'GroupList', params: { isAddSchedul: true } }];
