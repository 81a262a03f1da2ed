import { type BaseController, DApplication, DJumpManager, type Loaded, LoadedValue, SharedValue } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import type { Received } from '@/framework/records/Sent';
import { type GuardChange, ParentGuardConfig } from './ParentGuardConfig';
import { ruleCalls } from './ruleCalls';
import { announceRules, RULES_CHANGED } from './rulesChanged';

const sharedRules = new SharedValue<ParentGuardConfig>();

type RuleCall = (rules: ParentGuardConfig) => Promise<{ data?: Received<GuardChange> }>;

const withChange = (config: ParentGuardConfig, change?: Received<GuardChange>): ParentGuardConfig =>
  ParentGuardConfig.entityWithObject(Object.assign({}, config, change));

/** The models whose password is set on the family's own page. */
const FAMILY_PASSWORD_MODELS = 'vlkk';

/** Whether the current device is there. One of which nothing is known may be. */
export async function isGuardedDeviceOnline(): Promise<boolean> {
  const known = await VLKNativePlugin.getDeviceStatus();
  return !known || known.status === DeviceStatus.DeviceOnline;
}

/** For pages that only change rules while the device is there. */
export async function requireGuardedDeviceOnline(message = '当前设备不在线哦！'): Promise<boolean> {
  if (await isGuardedDeviceOnline()) return true;
  DApplication.showToast(message);
  return false;
}

/**
 * The parents' rules as a page shows and changes them. A change is only made while the device is online and a parents'
 * password exists; without one the parent is led to the page that sets it. What one page changes the others show, too.
 *
 *     private readonly rules = new GuardRules(this, ({ value, status }) =>
 *       this.viewPage?.reloadData({ ...value, status }),
 *     );
 *
 *     this.rules.reload();
 *     await this.rules.change(() => GuardApi.postParentGuardConfig({ lockTip: true }));
 */
export class GuardRules {
  /** The page on which the password is set from here, where the device's model doesn't decide. */
  passwordPage: 'MemoryPassword' | 'GuardSetupPassword' | undefined;
  /** The parents' password as the page before has read it: then the rules needn't be read for it. */
  knownPassword = '';
  private readonly config: LoadedValue<ParentGuardConfig>;
  private isAnnouncing = false;

  constructor(
    private readonly page: BaseController,
    show: (loaded: Loaded<ParentGuardConfig>) => void = () => {},
  ) {
    this.config = new LoadedValue<ParentGuardConfig>(page, {
      load: async () => ParentGuardConfig.entityWithObject((await ruleCalls.getParentGuardConfig()).data),
      show,
      shared: sharedRules,
      movingFields: ['restUseDuration'],
    });
  }

  /** Nothing while the rules are not known. */
  get value(): ParentGuardConfig | undefined {
    return this.config.value;
  }

  /** The first load; from then on the page follows what other pages change. */
  readonly reload = (): void => {
    this.page.addEventListener(RULES_CHANGED, this.follow);
    this.config.reload();
  };

  private readonly follow = (): void => {
    if (!this.isAnnouncing) this.config.refresh();
  };

  readonly refresh = (): void => this.config.refresh();

  /** Shows what the device reports. */
  hear(change: GuardChange): void {
    this.config.hear((config) => withChange(config, change));
  }

  /** Whether a rule can be changed now; when it can't, the parent is told why or led to the password page. */
  async checkChangeable(): Promise<boolean> {
    if (!(await requireGuardedDeviceOnline())) return false;
    if (this.knownPassword) return true;
    // Only rules that were read can say that there is no password.
    const known = this.value ?? (await this.config.need());
    if (!known) return false;
    if (known.unlockPwd) return true;
    await this.openPasswordPage();
    return false;
  }

  /** Sets or changes the parents' password, on the page that the device's model has for it. */
  async openPasswordPage(onChanged?: () => void): Promise<void> {
    if (!(await requireGuardedDeviceOnline())) return;
    const { codeName = '' } = await DeviceUtil.getDeviceInfo();
    const refresh = (): void => {
      this.refresh();
      onChanged?.();
    };
    const ofModel = codeName.includes(FAMILY_PASSWORD_MODELS) ? 'MemoryPassword' : 'GuardSetupPassword';
    const jump: PageJump =
      (this.passwordPage ?? ofModel) === 'MemoryPassword'
        ? { code: 'MemoryPassword', params: { password: this.value?.unlockPwd ?? '', refreshCallback: refresh } }
        : { code: 'GuardSetupPassword', params: { callback: refresh } };
    await DJumpManager.doJump(jump, this.page);
  }

  /**
   * Writes a change that has been checked, and shows the rules as the server then has them. What is a list is made from
   * the one that `call` gets. Answers whether it did.
   */
  async write(call: RuleCall): Promise<boolean> {
    const isWritten = await this.config.change(async (config) => withChange(config, (await call(config)).data));
    if (isWritten) this.announce();
    return isWritten;
  }

  /** Checks and writes. */
  async change(call: RuleCall): Promise<boolean> {
    return (await this.checkChangeable()) && this.write(call);
  }

  private announce(): void {
    this.isAnnouncing = true;
    announceRules();
    this.isAnnouncing = false;
  }
}
