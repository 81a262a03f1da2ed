import { RequestController } from '../../../blocks/RequestController';
import type { RequestParams } from '../../../blocks/readRequest';
import type { SettingArgs } from '../../../page/BaseSettingController';

/** The child asks for one thing to be turned on or off; there is nothing to change about it. */
export abstract class SwitchRequestController extends RequestController {
  override getTitle({ title }: SettingArgs<RequestParams>): string {
    return this.title || title || '申请解锁';
  }
}
