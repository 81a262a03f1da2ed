import { BaseController, DApplication, Utils } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';
import { OptionID } from '@/settings/options/OptionID';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import { CallsInOrder } from '../../flows/CallsInOrder';
import { MemoryPasswordView } from './MemoryPasswordView';
import { PASSWORD_TYPES, type PasswordType } from './passwordTypes';

const SHORTEST_NUMBER = 4;
/** Since then devices know passwords that are numbers. */
const KNOWS_NUMBERS = '5.0.19.4';

const REFUSALS: Partial<Record<number, string>> = {
  [DeviceStatus.BabyCreated]: '当前设备不在线哦！联网再试试吧！',
  [DeviceStatus.DeviceBound]: '请在设备联网后再试试吧！',
};

/** The password that lifts the parents' locks on the current device. */
export class MemoryPasswordController extends BaseController {
  private page: MemoryPasswordView | undefined;
  private readonly calls = new CallsInOrder(this);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MemoryPasswordView);
    this.page = page;
    page
      .on('onSubmitPassword', (password, type) => void this.onSubmitPassword(password, type))
      .on('onChangePasswordType', () => this.onChangePasswordType())
      .on('onResetEntry', () => DApplication.showToast('重置密码成功~'))
      .on('onReloadPress', () => void this.initPage());
    await this.initPage();
  }

  private async initPage(): Promise<void> {
    const isCommon = await DeviceCapability.isSupportCommonSetting();
    const isLoaded = isCommon
      ? await this.calls.run(() => this.postSettingFetch())
      : await this.calls.runWithWait(() => this.getParentGuardSetting());
    this.page?.reloadData({ isInit: true, isOutdated: !isLoaded });
  }

  private async postSettingFetch(): Promise<void> {
    const ids = [OptionID.SysCoreGuardLockPwd, OptionID.SysCoreGuardLockPwdType];
    const { data: values } = await AccountApi.postSettingFetch({ data: ids });
    if (!values?.length) return;
    const valueOf = (wanted: string) => String(values.find(({ id }) => id === wanted)?.value ?? '');
    const device = await DApplication.getCurrentDeviceInfo();
    const password = valueOf(OptionID.SysCoreGuardLockPwd);
    this.page?.reloadData({
      password,
      havePassword: password !== '',
      passwordType: valueOf(OptionID.SysCoreGuardLockPwdType) === 'ps' ? 'ps' : 'pt',
      showPasswordType: !Utils.compareVersion(device?.swVer, KNOWS_NUMBERS),
    });
  }

  private async getParentGuardSetting(): Promise<void> {
    const { data } = await AccountApi.getParentGuardConfig();
    const password = data?.unlockPwd ?? '';
    this.page?.reloadData({ password, havePassword: password !== '' });
  }

  onChangePasswordType(): void {
    UIKit.showActionSheet(this, PASSWORD_TYPES, ({ id }) => {
      if (id !== this.page?.state.passwordType) this.page?.enterNewPassword(id);
    });
  }

  async onSubmitPassword(password: string, type: PasswordType): Promise<void> {
    const refusal = REFUSALS[(await DApplication.getDeviceStatus()).status];
    if (refusal) {
      DApplication.showToast(refusal);
      return;
    }
    if (type === 'ps' && password.length < SHORTEST_NUMBER) {
      DApplication.showToast('数字密码不能少于4位');
      return;
    }
    await this.calls.runWithWait(async () => {
      await this.write(password, type);
      this.emitCallbackListener('refreshCallback', {});
      VLKNativePlugin.notifyToNative('NOTIFY_REFRESH_BIGBABY', { data: true });
      DApplication.showToast('修改成功');
    });
  }

  private async write(password: string, type: PasswordType): Promise<void> {
    if (!(await DeviceCapability.isSupportCommonSetting())) {
      await AccountApi.updateFamily({ unlockPwd: password });
      return;
    }
    const data = [
      { id: OptionID.SysCoreGuardLockPwd, value: password },
      { id: OptionID.SysCoreGuardLockPwdType, value: type },
    ];
    await AccountApi.patchSettingItems({ data });
  }
}
