import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { ApplyAnswer } from '../../../api/appCalls';
import { SettingApi } from '../../../api/SettingApi';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import { SwitchRequestController } from './SwitchRequestController';

/** Without the child lock the child can use the device as it likes. */
export class SettingChildLockApplyController extends SwitchRequestController {
  protected readonly calls = {
    read: SettingApi.getWholeAccessApply,
    answer: SettingApi.postChildLockAccessApplyResonse,
  };

  protected describe({ deviceName }: ChildRequestEntity): string {
    return `申请关闭"${deviceName}"的童锁`;
  }

  protected override getAnswerData(isAgreed: boolean): object {
    return { enable: !isAgreed };
  }

  /** The lock is a setting as well; its own page shows at once that it is off. */
  protected override async send(answer: ApplyAnswer, request: ChildRequestEntity): Promise<unknown> {
    const outcome = await super.send(answer, request);
    if (answer.status === 'AGREE' && !request.isFromOther) {
      await this.netUtils.setSettingIntoNet([{ id: OptionID.SysCoreChildlockSettingEnable, value: false }]);
    }
    return outcome;
  }
}
