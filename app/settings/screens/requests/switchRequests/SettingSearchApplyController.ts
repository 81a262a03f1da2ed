/*
 * Supplies the calls and the wording for a request to use the search. The title set here wins over
 * one passed to the page.
 */
import { SettingApi } from '../../../api/SettingApi';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import { SwitchRequestController } from './SwitchRequestController';

/** The child wants to search on the device. */
export class SettingSearchApplyController extends SwitchRequestController {
  override readonly title = '申请使用';
  protected readonly calls = {
    read: SettingApi.getWholeAccessApply,
    answer: SettingApi.postSearchAccessApplyResonse,
  };

  protected describe({ deviceName }: ChildRequestEntity): string {
    return `申请解锁"${deviceName}"的搜索功能`;
  }

  /**
   * Agreeing turns the search on, so the flag equals the decision.
   */
  protected override getAnswerData(isAgreed: boolean): object {
    return { enable: isAgreed };
  }
}
