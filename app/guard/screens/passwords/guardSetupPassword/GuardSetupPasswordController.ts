import { requireGuardedDeviceOnline } from '@/domain/parentRules/GuardRules';
import { announceRules } from '@/domain/parentRules/rulesChanged';
import { BaseController, DApplication } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { GuardApi } from '../../../api/GuardApi';
import { GuardSetupPasswordView } from './GuardSetupPasswordView';

/** Takes a new parents' password and hands it to the page that asked for one. */
export class GuardSetupPasswordController extends BaseController<{ callback?: (password: string) => void }> {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(GuardSetupPasswordView);
    page.on('onChangeText', (password) => void this.postParentGuardConfig(password));
  }

  async postParentGuardConfig(unlockPwd: string): Promise<void> {
    if (!/^\d+$/.test(unlockPwd)) {
      DApplication.showErrorToast('请输入6位纯数字哦！');
      return;
    }
    if (!(await requireGuardedDeviceOnline())) return;
    if (!(await callOnce(this, () => GuardApi.postParentGuardConfig({ unlockPwd })))) return;
    this.emitCallbackListener('callback', unlockPwd);
    announceRules();
    this.dissmissViewController();
  }
}
