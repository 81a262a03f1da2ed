/*
 * Lets the user decide what a new device becomes: a fresh entry for the current child, or the
 * successor of one of that child's existing entries. Mounting stores the parameters, reads the
 * current baby, then opens the view and loads the device list, which depends on that baby. Both
 * choices first pass checkGoConfig, which may hand the decision to a callback or another page;
 * otherwise the server is called here and the app restarts after success.
 */
import { agreeToReplace, bindDevice } from '@/domain/babies/deviceBinding';
import { findBabyOf } from '@/domain/babies/findBabies';
import type { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { BaseController, DApplication, type Failure, failureText, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { BabyInfo } from '@/framework/host/records';
import { tellPages } from '@/framework/loading/pageNews';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import { readFamily } from '../../flows/familyActions';
import { AccountFamilyInheritView } from './AccountFamilyInheritView';
import { ActionType } from './ActionType';

interface AccountFamilyInheritParams {
  action?: ActionType;
  deviceId?: Id;
  signature?: string;
  codeName?: string;
  /** Gets the chosen baby, or null for a device that starts anew. */
  refreshCallback?: (choice: { babyId?: number | null }) => void;
}

const TITLE = '提示';

/** A new device starts anew, or takes over what one of the baby's devices has. */
export class AccountFamilyInheritController extends BaseController<
  AccountFamilyInheritParams,
  AccountFamilyInheritView
> {
  /**
   * Goes with the 'switch' listener in controllerMount, which reads the current baby again and
   * renews the list on this same page.
   */
  override readonly whenSwitched = 'stay';

  private babyinfo: Partial<BabyInfo> = {};
  private readonly devices = new LoadedValue<SmallBabyEntity[]>(this, {
    load: () => this.readDevices(),
    // An outdated list counts as failed as well, so old devices can stand on the page together
    // with the offer to reload.
    show: ({ value: deviceArray = [], status, isOutdated = false }) =>
      this.viewPage?.reloadData({ deviceArray, hasFailed: isOutdated || status === 'failed' }),
  });
  private action: ActionType = ActionType.NONE;
  private deviceId = 0;
  private signature: string | undefined;
  private codeName = '';

  override async controllerMount(params: AccountFamilyInheritParams): Promise<void> {
    // A missing or non-numeric id becomes 0, while '17' becomes 17. Both binding paths stop at 0
    // before they call the server.
    this.deviceId = Number(params.deviceId) || 0;
    this.signature = params.signature;
    this.action = params.action ?? ActionType.NONE;
    this.codeName = params.codeName ?? '';
    // Must finish before the devices load, since readDevices takes the family and the child from
    // babyinfo.
    await this.findBaby();
    const page = await this.initPageView(AccountFamilyInheritView);
    page
      .on('onPressOldDevice', (baby) => void this.onPressOldDevice(baby))
      .on('onPressNewDevice', () => void this.onPressNewDevice())
      .on('onReloadPress', this.devices.refresh);
    // Same order as at mounting: reloading before findBaby is done would list the devices of the
    // previous child.
    this.on('switch', () => void this.findBaby().then(this.devices.reload));
    this.devices.load();
  }

  /** Whose devices these are. */
  private async findBaby(): Promise<void> {
    this.babyinfo = (await VLKNativePlugin.getCurrentBabyInfo()) ?? {};
  }

  /**
   * An unknown family or a child that isn't in it gives an empty list, not a failure.
   */
  private async readDevices(): Promise<SmallBabyEntity[]> {
    const { familyId = 0, uniformBabyId } = this.babyinfo;
    const family = await readFamily(familyId);
    return family?.uniformBabies.find((baby) => baby.uniformBabyId === uniformBabyId)?.babies ?? [];
  }

  /** Answers whether the binding goes on elsewhere. */
  private checkGoConfig(babyId: number | null = null): boolean {
    // The chosen babyId goes to the callback as it is, with null for a new device. The CONFIG
    // branch below sends an empty string instead of null, and doesn't close this page itself.
    if (this.action === ActionType.VERIFY_CODE) {
      this.emitCallbackListener('refreshCallback', { babyId });
      this.dissmissViewController();
      return true;
    }
    if (this.action === ActionType.CONFIG) {
      const params = { babyId: babyId ?? '', codeName: this.codeName };
      this.openPage('ConfigWifiConnect', params);
      return true;
    }
    return false;
  }

  private async onPressNewDevice(): Promise<void> {
    if (this.checkGoConfig()) return;
    // No id and an id of 0 both mean there is no child to attach the device to, so the user is
    // asked to create one first.
    if ((this.babyinfo.uniformBabyId ?? 0) > 0) {
      await this.createSmallBabyToServer();
      return;
    }
    const options = { title: TITLE, cancelTitle: '稍后', enterTitle: '去创建' };
    const createsBaby = await confirm(this, '还未创建宝宝，去创建一个吧', options);
    // Only an explicit false closes the page; an answer that is neither true nor false leaves it
    // open.
    if (createsBaby) this.openPage('CreateBabyHome');
    else if (createsBaby === false) this.dissmissViewController();
  }

  private async createSmallBabyToServer(): Promise<void> {
    const { deviceId } = this;
    if (!deviceId) return;
    const { name, sex, birthday, avatar, familyId, uniformBabyId = 0 } = this.babyinfo;
    const body = { name, sex, birthday, avatar, familyId, uniformBabyId, deviceId };
    const create = (): Promise<object> => AccountApi.createSmallBaby(body);
    // The lookup uses the same deviceId as the request, so it concerns this very device. Success
    // restarts the app whichever way the dialog is left.
    if (await callOnce(this, create, { find: () => findBabyOf(deviceId) })) this.confirm('绑定成功', restart, restart);
  }

  private async onPressOldDevice(baby: SmallBabyEntity): Promise<void> {
    if (await agreeToReplace(this, baby)) await this.executeBindBabyDevice(baby);
  }

  private async executeBindBabyDevice({ babyId }: SmallBabyEntity): Promise<void> {
    const { deviceId, signature } = this;
    // checkGoConfig comes first because it acts as well as answers: a choice is passed on even
    // when deviceId is 0.
    if (this.checkGoConfig(babyId) || !deviceId) return;
    // Turns a rejection into a value, which leaves three outcomes: null for success, a Failure, or
    // undefined when callOnce yields no result.
    const failure = await callOnce(this, () =>
      bindDevice(babyId, { deviceId, signature }).then(
        () => null,
        (error: Failure) => error,
      ),
    );
    // Has to be asked before the truth test below, or undefined would pass for success just like
    // null.
    if (failure === undefined) return;
    if (failure) {
      // Who doesn't restart the app sees here which device the baby has by now.
      tellPages('doubt');
      this.confirm(failureText(failure), restart);
      return;
    }
    // Only confirming makes the chosen baby the current one, and it does so before the restart.
    // Cancelling restarts without that change.
    const useBaby = (): void => {
      VLKNativePlugin.setBabyId(babyId);
      restart();
    };
    this.confirm('绑定成功，去使用吧', useBaby, restart);
  }

  /** Once the page has closed, nobody can choose any more. */
  private confirm(message: string, onEnter: () => void, onCancel?: () => void): void {
    // A closed page gets a toast, and the cancel action runs at once. After a successful binding
    // that still restarts the app; after a failure there is no cancel action, so the toast is all.
    if (!this.controllerIsActive) {
      DApplication.showToast(message);
      onCancel?.();
      return;
    }
    UIKit.showConfirmDialog(this, TITLE, message, onEnter, { enterTitle: '确定', onLeave: onCancel }, onCancel);
  }
}

/**
 * Stands below the class, which works because the methods read it when they run, after the module
 * has been evaluated.
 */
const restart = (): void => VLKNativePlugin.restartApp(true);
