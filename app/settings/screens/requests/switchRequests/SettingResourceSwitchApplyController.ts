/*
 * Supplies the calls and the wording for a request to use content switching. The title set here
 * wins over one passed to the page.
 */
import { SettingApi } from '../../../api/SettingApi';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import { SwitchRequestController } from './SwitchRequestController';

/** The child wants to choose the content by itself. */
export class SettingResourceSwitchApplyController extends SwitchRequestController {
  override readonly title = '申请使用';
  protected readonly calls = {
    read: SettingApi.getWholeAccessApply,
    answer: SettingApi.postResourceSwitchAccessApplyResonse,
  };

  protected describe({ deviceName }: ChildRequestEntity): string {
    return `申请使用"${deviceName}"的内容切换功能`;
  }

  /**
   * The flag is the parent's yes; the child lock sends the opposite.
   */
  protected override getAnswerData(isAgreed: boolean): object {
    return { enable: isAgreed };
  }
}
