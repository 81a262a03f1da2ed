/*
 * Shows the password stored for the current device and saves a new one. Reads and writes go by
 * what the device supports: either to its list of settings, which also holds the type, or to the
 * family record, where only the password is exchanged. The view keeps the entry and emits events;
 * the controller checks, writes and then tells the opener and the host. Its passwordType follows
 * the view's, on a load and on a choice of type.
 */
import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseController, DApplication, LoadedValue, type RefreshesOpener, Utils } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import { MemoryPasswordView } from './MemoryPasswordView';
import { PASSWORD_TYPES, type PasswordType } from './passwordTypes';

const SHORTEST_NUMBER = 4;
/** Since then devices know passwords that are numbers. */
const KNOWS_NUMBERS = '5.0.19.4';

const REFUSALS: Partial<Record<number, string>> = {
  [DeviceStatus.BabyCreated]: '当前设备不在线哦！联网再试试吧！',
  [DeviceStatus.DeviceBound]: '请在设备联网后再试试吧！',
};

interface StoredPassword {
  /** Empty when there is none. */
  password: string;
  passwordType: PasswordType;
  /** The user may choose another type. */
  showPasswordType: boolean;
}

async function readSettings(): Promise<StoredPassword> {
  const ids = [OptionID.SysCoreGuardLockPwd, OptionID.SysCoreGuardLockPwdType];
  // Without any password the server leaves out the list.
  const { data: values = [] } = await deviceSettingCalls.postSettingFetch({ data: ids });
  const valueOf = (wanted: string) => String(values.find(({ id }) => id === wanted)?.value ?? '');
  const device = await DApplication.getCurrentDeviceInfo();
  // An empty list gives an empty password, the type 'pt' and no choice of type.
  return {
    password: valueOf(OptionID.SysCoreGuardLockPwd),
    passwordType: valueOf(OptionID.SysCoreGuardLockPwdType) === 'ps' ? 'ps' : 'pt',
    showPasswordType: values.length > 0 && !Utils.compareVersion(device?.swVer, KNOWS_NUMBERS),
  };
}

async function readGuardRecord(): Promise<StoredPassword> {
  const { data } = await AccountApi.getParentGuardConfig();
  return { password: data?.unlockPwd ?? '', passwordType: 'pt', showPasswordType: false };
}

const readStored = async (): Promise<StoredPassword> =>
  (await DeviceCapability.isSupportCommonSetting()) ? readSettings() : readGuardRecord();

async function write(page: BaseController, password: string, type: PasswordType): Promise<void> {
  const isSetting = await DeviceCapability.isSupportCommonSetting();
  const data = [
    { id: OptionID.SysCoreGuardLockPwd, value: password },
    { id: OptionID.SysCoreGuardLockPwdType, value: type },
  ];
  // The second branch drops the type, and readGuardRecord reports 'pt' for whatever comes back
  // from there.
  await page.inItsName<Promise<unknown>>(() =>
    isSetting ? deviceSettingCalls.patchSettingItems({ data }) : AccountApi.updateFamily({ unlockPwd: password }),
  );
}

interface MemoryPasswordParams extends RefreshesOpener {
  /** As the opener knows it. The page reads the stored one. */
  password?: string;
}

/** The password that lifts the parents' locks on the current device. */
export class MemoryPasswordController extends BaseController<MemoryPasswordParams, MemoryPasswordView> {
  /**
   * Set by a successful save, not by a load.
   */
  private savedPassword = '';
  private passwordType: PasswordType = 'pt';
  private readonly stored = new LoadedValue<StoredPassword>(this, {
    load: readStored,
    show: ({ value, status }) => {
      // What the parent has entered stays.
      if (value && status === 'ready' && !this.viewPage?.isEntering) {
        this.passwordType = value.passwordType;
        this.viewPage?.takeStored(value);
      }
      // These flags are passed on even while an entry is kept, so a reload shows as loading either
      // way.
      this.viewPage?.reloadData({ isInit: status !== 'loading', hasFailed: status === 'failed' });
    },
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MemoryPasswordView);
    page
      .on('onSubmitPassword', (password, type) => void this.onSubmitPassword(password, type))
      .on('onChangePasswordType', () => this.onChangePasswordType())
      .on('onResetEntry', () => DApplication.showToast('重置密码成功~'))
      .on('onReloadPress', this.stored.reload);
    // Comes after the page exists: `show` reaches it through `viewPage?.` and what it got would be
    // lost without one.
    this.stored.load();
  }

  /**
   * newPassword is empty until the entry can be saved, so a half-finished pattern is left without
   * a question. After a save the entry is still in the view, but equals savedPassword.
   */
  override canLeave(): boolean | Promise<boolean> {
    const entered = this.viewPage?.newPassword ?? '';
    return entered === '' || entered === this.savedPassword || askToLeave(this);
  }

  onChangePasswordType(): void {
    UIKit.showActionSheet(this, PASSWORD_TYPES, ({ id }) => {
      // Choosing the type in use keeps the entry, which enterNewPassword would empty.
      if (id === this.passwordType) return;
      this.passwordType = id;
      this.viewPage?.enterNewPassword(id);
    });
  }

  async onSubmitPassword(password: string, type: PasswordType): Promise<void> {
    const refusal = REFUSALS[(await DApplication.getDeviceStatus()).status];
    if (refusal) {
      DApplication.showToast(refusal);
      return;
    }
    // The view enables saving from the first digit, so the length is enforced here: '147' has 3
    // characters and is refused, '1470' goes on.
    if (type === 'ps' && password.length < SHORTEST_NUMBER) {
      DApplication.showToast('数字密码不能少于4位');
      return;
    }
    const save = async (): Promise<true> => {
      await write(this, password, type);
      return true;
    };
    // Reads the storage back: true when it holds the password just sent, undefined otherwise. The
    // type is not compared.
    const find = async () => ((await readStored()).password === password ? true : undefined);
    const isSaved = await callOnce(this, save, { find });
    // Without a result nobody is told, and savedPassword stays as it was, so leaving still asks.
    if (!isSaved) return;
    this.savedPassword = password;
    this.emitCallbackListener('refreshCallback', {});
    VLKNativePlugin.notifyToNative('NOTIFY_REFRESH_BIGBABY', { data: true });
    DApplication.showToast('修改成功');
  }
}
