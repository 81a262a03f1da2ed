/*
 * Supplies the calls and the wording for a request to unlock a resting device. Unlike the search
 * and content requests it sets neither a title nor an enable flag.
 */
import { SettingApi } from '../../../api/SettingApi';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import { SwitchRequestController } from './SwitchRequestController';

/** The device rests, and the child wants to go on. */
export class SettingEyeProtectionApplyController extends SwitchRequestController {
  protected readonly calls = {
    read: SettingApi.getWholeAccessApply,
    answer: SettingApi.postEyeProtectionAccessApplyResonse,
  };

  protected describe({ deviceName }: ChildRequestEntity): string {
    return `申请解锁"${deviceName}"`;
  }
}
