/*
 * Lists the babies and devices of a user's families and lets the user switch, create, bind, unbind
 * and delete them. The list lives in one LoadedValue: a load also asks the host which family is in
 * use and puts that one first, while patch and adjust change the shown list without reading it
 * again. When the page was opened to bind a device, the same taps bind it instead of switching.
 * Slow changes note the baby in use before they begin and give way if another was chosen
 * meanwhile.
 */
import {
  agreeToReplace,
  bindDevice,
  explainSharing,
  UNBINDING_WARNING,
  unbindDevice,
} from '@/domain/babies/deviceBinding';
import { findBabies, findBabyOf } from '@/domain/babies/findBabies';
import { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { BaseController, DApplication, DJumpManager, LoadedValue, ViewProps } from '@/framework';
import { GuideManager, isAndroidHost, type Subscription, VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import type { FamilyInfo } from '@/framework/host/records';
import type { Id } from '@/framework/records/Id';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import type { TargetStep } from '@/widgets/flows/GuideTargets';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import type { NewSmallBaby } from '../../api/familyCalls';
import { readForPage, refreshFamilies } from '../../flows/familyActions';
import type { BigBabyEntity } from '../../records/BigBabyEntity';
import { FamilyListEntity } from '../../records/FamilyListEntity';
import type { FamilyChange } from '../accountFamilyMemberList/AccountFamilyMemberListController';
import { AccountFamilyCircleView, type FamiliesInUse } from './AccountFamilyCircleView';

interface AccountFamilyCircleParams {
  /** The parent picks the baby that the device `deviceId` is bound to. */
  isBindDeviceAction?: boolean;
  deviceId?: Id;
  signature?: string;
}

/** So long the host takes to get ready for a baby of another family, or for a new one. */
const SWITCH_MS = 3000;

/**
 * The ids tell the buttons of the action sheet apart. Its handler takes whatever is neither SWITCH
 * nor UNBIND for a deletion, so a new id needs a branch of its own.
 */
const SWITCH = 1;
const UNBIND = 3;
const DELETE_DATA = 4;

const GUIDE_PAGE = 'AccountFamilyCircle';
/**
 * These heights are added up to find how far the guide scrolls, so they have to follow the layout
 * of the list.
 */
const FAMILY_HEADER_HEIGHT = 68;
const BABY_HEADER_HEIGHT = 70;
const DEVICE_ROW_HEIGHT = 83;

/** The babies and devices of all the user's families. */
export class AccountFamilyCircleController extends BaseController<AccountFamilyCircleParams, AccountFamilyCircleView> {
  override readonly whenSwitched = 'stay';

  private userId = 0;
  /** What the host has chosen. */
  private curFamilyInfo: FamilyInfo | null = null;
  private readonly families = new LoadedValue<FamiliesInUse>(this, {
    load: () => this.readFamilies(),
    isOfUser: true,
    show: (loaded) => {
      this.viewPage?.reloadData(loaded);
      // A failed load has no value and leaves the guide for a later one. After the first success
      // the flag keeps reloads from starting it again.
      if (loaded.value && !this.isShowGuide) this.showTaskGuide();
    },
  });
  /** The family that was moved to the front. */
  private curFamily = new FamilyListEntity();
  private isShowGuide = false;
  private switchTimer: Subscription | undefined;
  /** While the host gets ready for a baby that was chosen. */
  private endSwitch: (() => void) | undefined;

  private isBindDeviceAction = false;
  private bindDeviceId = 0;
  private signature: string | undefined;

  override async controllerMount(params: AccountFamilyCircleParams): Promise<void> {
    this.MainEntryController = true;
    this.isBindDeviceAction = params.isBindDeviceAction ?? false;
    // Becomes 0 when there is no usable id, and the binding steps then send nothing.
    this.bindDeviceId = Number(params.deviceId) || 0;
    this.signature = params.signature;
    // Family and user are read before the page exists, because the taps compare babies with the
    // one in use and check whether the user is an admin.
    this.curFamilyInfo = await VLKNativePlugin.getCurrentFamily();
    this.userId = await DApplication.getUserId();
    const page = await this.initPageView(AccountFamilyCircleView, { isBindDeviceAction: this.isBindDeviceAction });
    page
      .on('onClickFamilyMember', (family) => this.openMembers(family))
      .on('onItemClick', (index, baby, family) => this.handleChangeBabay(baby, family, index))
      .on('onItemChildClick', (_index, baby, family) => {
        // In binding mode the tap binds the device to this baby; otherwise it switches at once,
        // without the action sheet that onItemClick may show.
        if (this.isBindDeviceAction) void this.executeBindBabyDevice(baby);
        else this.switchBaby(baby, family);
      })
      .on('onAddBabyInFamily', (family) => void this.createBigBaby(family))
      .on('onPressAddDevice', (bigBaby, family) => void this.createSmallBaby(family, bigBaby))
      .on('onClickAddBaby', () => {
        if (this.isBindDeviceAction) void this.createBigBaby();
        else VLKNativePlugin.doCreateBaby();
      })
      .on('onClickAddFamily', () => void this.createBigBaby())
      .on('onLookHiddenBaby', () => this.openHiddenBabies())
      .on('onReloadPress', this.families.reload);
    for (const name of ['familyCircleUpdateEventNotify', 'NOTIFY_REFRESH_BIGBABY'] as const) {
      this.endings.add(listenToHost(name, this.getFamilyCircleList));
    }
    // A switch only moves the mark of the baby in use; the families are not read again for it.
    this.on('switch', () => void this.showInUse());
    // Comes last, since the result is handed to viewPage and would go nowhere without a page.
    this.families.load();
  }

  /**
   * An arrow function in a field, because it is passed on bare as a listener and as a callback and
   * must keep its this.
   */
  private readonly getFamilyCircleList = (): void => refreshFamilies(this.families);

  private async readFamilies(): Promise<FamiliesInUse> {
    const families = await readForPage(async (all) => {
      // Has to finish before the sorting, which reads the family in use from curFamilyInfo, as
      // babyInUse does below.
      await this.findInUse();
      return this.funcSortFamilys(all);
    });
    return { families, babyId: this.babyInUse };
  }

  private async findInUse(): Promise<void> {
    this.curFamilyInfo = await VLKNativePlugin.getCurrentFamily();
  }

  private get babyInUse(): number {
    // 0 stands for no baby in use.
    return this.curFamilyInfo?.uid ?? 0;
  }

  /** Before the families are read, which may fail: the child in use before could not be chosen again. */
  private async showInUse(): Promise<void> {
    await this.findInUse();
    // The order of the families stays as it is, even if the new baby belongs to another one; the
    // next load moves that family to the front.
    this.families.patch((shown) => ({ ...shown, babyId: this.babyInUse }));
  }

  /** The family in use comes first; the others keep the server's order. */
  private funcSortFamilys(families: FamilyListEntity[]): FamilyListEntity[] {
    // With families 11, 12 and 13 and 12 in use, the result is 12, 11, 13. A uid of 0 is no match,
    // and without a match the list is returned as it came.
    const current = families.find(({ uid }) => uid !== 0 && uid === this.curFamilyInfo?.familyId);
    // Remembered for the guide's scrolling only if there are other families to stand before; a
    // single family leaves an empty entity here.
    this.curFamily = (families.length > 1 && current) || new FamilyListEntity();
    return current ? [current, ...families.filter((family) => family !== current)] : families;
  }

  private showTaskGuide(): void {
    // Set before the guide starts, as the list may be shown again while it is running.
    this.isShowGuide = true;
    startNoviceGuide(this, GUIDE_PAGE, (guide) => {
      // A first family that is full has no room for a new baby, so the guide is marked as complete
      // without showing its step.
      if (this.families.value?.families[0]?.isFullOfBabies) {
        GuideManager.showCompleteGuideView(guide);
        return;
      }
      // Hidden babies take no height. Two visible ones with one and two devices give 70 + 83 = 153
      // and 70 + 166 = 236, which with the header of 68 makes an offset of 457.
      const heights = this.curFamily.uniformBabies.map(({ hidden, babies }) =>
        hidden ? 0 : BABY_HEADER_HEIGHT + DEVICE_ROW_HEIGHT * babies.length,
      );
      this.viewPage?.scrollToOffset(heights.reduce((sum, height) => sum + height, FAMILY_HEADER_HEIGHT));
      const step: TargetStep = {
        target: 'newBaby',
        // Where it stands on a page that is long enough to be scrolled there.
        otherwise: { x: 5, y: ViewProps.NAV_HEIGHT, width: G_WIN_WIDTH - 10, height: 60 },
        imageName: 'guide_device_list',
        clickPosition: 'image',
      };
      // The host opens the creation of a baby only after the step has been shown and its promise
      // is fulfilled.
      void this.viewPage?.targets.show(guide, [step]).then(() => VLKNativePlugin.doCreateBaby());
    });
  }

  // ---- New babies and devices ----

  /** Without a family the new baby brings one of its own. */
  async createBigBaby({ original }: FamilyListEntity = new FamilyListEntity()): Promise<void> {
    const advice = '如需同步数据，可将Velko绑定在同一个宝宝下。';
    // Nothing is created unless the parent agrees to go on after the explanation.
    if (!(await explainSharing(this, { advice, enterTitle: '继续新建' }))) return;
    if (!this.isBindDeviceAction) VLKNativePlugin.doCreateBaby(original);
    else if (this.bindDeviceId) VLKNativePlugin.doCreateBabyBindDevice(this.bindDeviceId, original);
  }

  /**
   * Adds another device entry to a child that exists. In binding mode the server creates it
   * together with the device; for the child in use the host binds; for any other child the server
   * creates an entry without a device.
   */
  async createSmallBaby(family: FamilyListEntity, bigBaby: BigBabyEntity): Promise<void> {
    const { name, sex, birthday, uniformBabyId, babies } = bigBaby;
    // The shared uniformBabyId ties the new entry to the same child.
    const body: NewSmallBaby = { name, sex, birthday, avatar: '', familyId: family.uid, uniformBabyId };
    const advice = '如需独立记录，可选择新建宝宝绑定。';
    if (!(await explainSharing(this, { advice, enterTitle: '继续添加' }))) return;
    if (this.isBindDeviceAction) {
      const deviceId = this.bindDeviceId;
      if (deviceId) await this.createSmallBabyToServer({ ...body, deviceId }, () => findBabyOf(deviceId));
    } else if (uniformBabyId === this.curFamilyInfo?.uniformBabyId) {
      VLKNativePlugin.doBindDevice();
    } else {
      // The ids from before the creation. If these are 301 and the server now lists 301 and 305,
      // the new baby is 305.
      const known = babies.map(({ babyId }) => babyId);
      const findNew = async () => {
        const ofChild = await findBabies((child) => child.uniformBabyId === uniformBabyId);
        return ofChild.find(({ babyId }) => !known.includes(babyId));
      };
      await this.createSmallBabyToServer(body, findNew);
    }
  }

  /** `findNew` looks for the baby when the server's answer was lost. */
  private async createSmallBabyToServer(
    body: NewSmallBaby,
    findNew: () => Promise<SmallBabyEntity | undefined>,
  ): Promise<void> {
    // Asked before the creation and awaited only in setBabyLate, so that it tells which baby was
    // in use at the start.
    const inUse = VLKNativePlugin.getBabyId();
    const create = async (): Promise<number> => (await AccountApi.createSmallBaby(body)).data?.uid ?? 0;
    const babyId = await callOnce(this, create, { find: async () => (await findNew())?.babyId });
    // Only undefined means that no baby was created. An answer without a uid gives 0, which
    // setBaby ignores later.
    if (babyId === undefined) return;
    DApplication.showToast('添加成功');
    this.showHostWait(['添加成功']);
    // The new baby becomes the current one also when the parent doesn't wait for it.
    setTimeout(() => {
      DApplication.hideWait(this);
      void this.setBabyLate(babyId, inUse);
    }, SWITCH_MS);
  }

  private async executeBindBabyDevice(baby: SmallBabyEntity): Promise<void> {
    const { bindDeviceId: deviceId, signature } = this;
    const { babyId, name } = baby;
    // Stops without a device or a real baby, and asks the parent before another device of this
    // baby is replaced.
    if (!deviceId || babyId <= 0 || !(await agreeToReplace(this, baby))) return;
    const inUse = VLKNativePlugin.getBabyId();
    // Returns true because bindDevice's own result isn't used, and callOnce must give something
    // that can be told from a failure.
    const bind = async (): Promise<true> => {
      await bindDevice(babyId, { deviceId, signature });
      return true;
    };
    if (!(await callOnce(this, bind))) return;
    DApplication.showToast(`绑定成功，切换到${name}`);
    // The baby in use has no switch to make, so the app restarts to take up its new device.
    if (babyId === (await inUse)) VLKNativePlugin.restartApp(true);
    else await this.setBabyLate(babyId, inUse);
  }

  // ---- A baby on one device ----

  handleChangeBabay(baby: SmallBabyEntity, family: FamilyListEntity, bigBabyIndex: number): void {
    const isAdmin = family.isAdministeredBy(this.userId);
    const isCurrent = baby.babyId === this.curFamilyInfo?.uid;
    const siblings = family.uniformBabies[bigBabyIndex]?.babies ?? [];
    // Undefined and 0 differ here: unbinding leaves a deviceId of 0, so a baby whose device was
    // just unbound isn't offered for deletion.
    const neverHadDevice = baby.deviceId === undefined;
    const buttons = [
      ...(isCurrent ? [] : [{ id: SWITCH, title: `切换到${baby.name}` }]),
      ...(!isCurrent && siblings.length > 1 && neverHadDevice && isAdmin
        ? [{ id: DELETE_DATA, title: '删除数据' }]
        : []),
      ...(isAdmin && baby.hasDevice ? [{ id: UNBIND, title: '解除绑定' }] : []),
    ];
    // Only the baby in use can come here, since the others have at least the button to switch. If
    // it has a device and the user is no admin, the tap does nothing.
    if (buttons.length === 0) {
      if (!baby.hasDevice) VLKNativePlugin.doBindDevice();
      return;
    }
    UIKit.showActionSheet(this, buttons, ({ id }) => {
      if (id === SWITCH) this.switchBaby(baby, family);
      else if (id === UNBIND) void this.deleteRelieveBabyDevice(baby);
      else this.deleteBaby(baby);
    });
  }

  /** Who doesn't wait for the host has chosen the baby all the same. */
  override controllerUnmount(): void {
    // Ends the wait early and makes the switch now, before the page is gone.
    this.endSwitch?.();
  }

  private switchBaby({ babyId }: SmallBabyEntity, family: FamilyListEntity): void {
    // Within the same family there is nothing to wait for, so the baby is set at once.
    if (family.uid === this.curFamilyInfo?.familyId) {
      this.setBaby(babyId);
      return;
    }
    const inUse = VLKNativePlugin.getBabyId();
    // A second choice during the wait drops the first: its timer is removed and endSwitch is
    // replaced, so only the later baby is set.
    this.switchTimer?.remove();
    this.showHostWait(['切换中...', '积分与家庭消息都会不一样哦！']);
    this.endSwitch = () => {
      // Cleared first, so that the timer and the closing of the page can't both make the switch.
      this.endSwitch = undefined;
      DApplication.hideWait(this);
      void this.setBabyLate(babyId, inUse);
    };
    this.switchTimer = this.startTimer(() => this.endSwitch?.(), SWITCH_MS);
  }

  private setBaby(babyId = 0): void {
    if (!babyId) return;
    // The host must have the new baby before showInUse asks it which one is in use.
    VLKNativePlugin.setBabyId(babyId);
    void this.showInUse();
    this.getFamilyCircleList();
  }

  /** What the parent has chosen since `inUse` was read stays. */
  private async setBabyLate(babyId: number, inUse: Promise<number>): Promise<void> {
    // If 301 was in use at the start and 303 was chosen, 303 is set only while the host still says
    // 301. If the parent has taken 304 since then, 304 stays and just the list is refreshed.
    if ((await VLKNativePlugin.getBabyId()) === (await inUse)) this.setBaby(babyId);
    else this.getFamilyCircleList();
  }

  private showHostWait(lines: [string, string?]): void {
    // A page that was closed meanwhile shows no indicator, though the change itself goes on.
    if (!this.controllerIsActive) return;
    DApplication.showWait(lines.join('\n'), this);
    // The indicator of an iPhone has lines of its own.
    if (!isAndroidHost()) VLKNativePlugin.showWaitWithInfo(...lines);
  }

  /** What has happened shows also while the families can't be read. */
  private changeBaby(babyId: number, change: (baby: SmallBabyEntity) => SmallBabyEntity[]): void {
    // The change returns what takes the baby's place: an empty list removes it, a list with a copy
    // replaces it.
    if (!this.families.isOpen) this.getFamilyCircleList();
    else
      this.families.adjust((shown) => ({
        ...shown,
        families: shown.families.map((each) => each.withBaby(babyId, change)),
      }));
  }

  private deleteBaby({ babyId, name }: SmallBabyEntity): void {
    askAndCall(this, {
      title: '删除数据',
      message: `删除后，${name}在这台设备上的数据将无法恢复，确定删除吗？`,
      call: () => AccountApi.deleteSmallBaby(babyId),
      doneText: '删除成功',
      mustFollow: () => this.changeBaby(babyId, () => []),
    });
  }

  private async deleteRelieveBabyDevice(baby: SmallBabyEntity): Promise<void> {
    // Without info the question names no device and has no empty quotation marks.
    const device = baby.info && `“${baby.info}”`;
    const message = `你要解绑${baby.name}的设备${device}吗？\n${UNBINDING_WARNING}`;
    // The confirmation comes first, and a refusal or a failed unbinding ends here with the list
    // unchanged.
    if (!(await confirm(this, message, { title: '提示' })) || !(await unbindDevice(this, baby))) return;
    DApplication.showToast('解绑设备成功');
    // Losing the device of the baby in use concerns the whole app, hence the restart. For another
    // baby only its row changes.
    if (baby.babyId === this.curFamilyInfo?.uid) VLKNativePlugin.restartApp(true);
    else this.changeBaby(baby.babyId, () => [SmallBabyEntity.copy(baby, { deviceId: 0, icon: '', info: '' })]);
  }

  // ---- Other pages ----

  private openMembers({ original }: FamilyListEntity): void {
    // Hands on the original record of the family instead of the entity that this page works with.
    const familyCallback = (change: FamilyChange): void => this.executeCallbackAction(change);
    const code = DJumpManager.ROUTE_MINE_FAMILY_HOME_CODE;
    this.openPage(code, { family: original, familyCallback });
  }

  private openHiddenBabies(): void {
    this.openPage('AccountBabyHiddenList', { refreshCallback: this.getFamilyCircleList });
  }

  private executeCallbackAction(change: FamilyChange): void {
    const { families = [] } = this.families.value ?? {};
    // Also true when no families are loaded, because every holds for an empty list; leaving a
    // family then restarts the app. With 11 and 12 listed, leaving 11 restarts only if that family
    // is in use.
    const hasLeftLast = change.action === 'exitFamily' && families.every(({ uid }) => uid === change.familyId);
    if (hasLeftLast || (change.action === 'exitFamily' && change.isFamilyUsing)) VLKNativePlugin.restartApp();
    else this.getFamilyCircleList();
  }
}
