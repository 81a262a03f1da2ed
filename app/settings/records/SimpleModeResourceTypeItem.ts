import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** Lets the pages that follow add a whole album or folder. */
const adding = (code: string, params?: object): JumpRecord => ({
  code,
  params: { ...params, resourceType: 'addSimpleMode' },
});

const PICKERS: Record<string, JumpRecord> = {
  MY_FAV: adding('EdifyMyCollection', { type: 'COLLECTION' }),
  MY_CLOUD: adding('EdifyMyCollection', { type: 'CLOUD' }),
  MY_BAIDU_PAN: adding('BaiduEdify'),
  MY_BAIDU_PAN_SHARE: adding('BaiduSpaceEdify'),
  MY_BAIDU_PAN_FAV: adding('BaiduCollectEdify'),
};

/** Where content for the simple mode can come from. */
export class SimpleModeResourceTypeItem extends Entity {
  type = '';
  name = '';
  info = '';
  bgUrl = '';
  /** For kinds that the app has no picker for. */
  jump: JumpRecord | undefined = undefined;

  get picker(): JumpRecord | undefined {
    return PICKERS[this.type] ?? this.jump;
  }
}
