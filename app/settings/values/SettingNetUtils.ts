import { AppSettingEntity } from '@/domain/deviceApps/AppSettingEntity';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { announceRules } from '@/domain/parentRules/rulesChanged';
import { DApplication, DJumpManager, type Failure, reasonOf } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { JumpRecord } from '@/framework/host';
import { isLost } from '@/framework/http/Failure';
import { findSubject } from '@/framework/http/inNameOf';
import { orFind } from '@/framework/http/orFind';
import { hasSameEntries } from '@/framework/loading/isSame';
import { tellPages } from '@/framework/loading/pageNews';
import { confirm } from '@/widgets/flows/confirm';
import type { Entrance } from '../api/appCalls';
import { SettingApi } from '../api/SettingApi';
import { BaseOption } from '../options/BaseOption';
import { deepEqual, toMutable } from '../options/deepValues';
import { JumpOption } from '../options/JumpOption';
import { eachOption } from '../options/optionTree';
import type { BaseSettingController } from '../page/BaseSettingController';
import { AppSettingResultEntity } from '../records/AppSettingResultEntity';
import { type SettingGroupOptionItemEntity, SettingGroupOptionsEntity } from '../records/SettingGroupOptionsEntity';
import type { GuideCode, SettingImage } from './guides';
import { optionTypeMap } from './optionTypes';
import { SettingValueNotifier } from './SettingValueNotifier';
import { readInOrder, type SettingChange, writeInOrder } from './writeOrder';

/** Settings with values that fit them. */
type Changes<Values extends readonly unknown[]> = {
  [Index in keyof Values]: { id: SettingId<Values[Index]>; value: NoInfer<Values[Index]> };
};

type Screen = BaseSettingController;

interface AskOptions {
  showWait?: boolean;
  tellsFailure?: boolean;
  /** Its failure is also told to a parent who has gone back meanwhile. */
  isWrite?: boolean;
}

/** The user has asked for it and waits. */
const FOR_THE_USER: AskOptions = { showWait: true, tellsFailure: true };
const A_CHANGE: AskOptions = { ...FOR_THE_USER, isWrite: true };

/** Only what is known reaches the server. */
const known = ({ entranceId, entrancePackName }: Entrance): Entrance => ({
  ...(entranceId && { entranceId }),
  ...(entrancePackName && { entrancePackName }),
});

async function askForPassword(controller: Screen): Promise<void> {
  const message = '该操作需要设置锁屏密码，用于临时解锁Velko，是否前往设置？';
  if (!(await confirm(controller, message, { enterTitle: '去设置' }))) return;
  const { codeName } = (await DApplication.getCurrentDeviceInfo()) ?? {};
  const isOldModel = await DeviceUtil.isNotSupportNewSettingDevice(codeName);
  await DJumpManager.doJump({ code: isOldModel ? 'DeviceParentPassword' : 'MemoryPassword' }, controller);
}

/** A setting page's way to the values on the server. What fails answers nothing, or false. */
export class SettingNetUtils {
  readonly optionTypeMap = optionTypeMap;
  /** What happens when a change needs the lock password and there is none. */
  onUnlock: (controller: Screen) => void | Promise<void> = (controller) => void askForPassword(controller);

  private waits = 0;
  /** The values of settings that the page will most likely ask for next. */
  private ahead: { ids: readonly SettingId[]; values: Promise<SettingValueEntity[]> } | undefined;

  constructor(private readonly controller: Screen) {}

  // ---- Values ----

  /** Reads settings while the page still finds out which ones it has. */
  askAhead(ids: readonly SettingId[]): void {
    const values = this.fetchSettings(ids);
    values.catch(() => {});
    this.ahead = { ids, values };
  }

  /** For callers that deal with a failure themselves. */
  readSettings(ids: readonly SettingId[]): Promise<SettingValueEntity[]> {
    const { ahead } = this;
    this.ahead = undefined;
    return ahead && ids.every((id) => ahead.ids.includes(id)) ? ahead.values : this.fetchSettings(ids);
  }

  private async fetchSettings(ids: readonly SettingId[]): Promise<SettingValueEntity[]> {
    const subject = await findSubject();
    const read = async () =>
      SettingValueEntity.entitysWithArray((await SettingApi.postSettingFetch({ data: ids })).data);
    const values = await readInOrder(subject, read);
    SettingValueNotifier.getInstance().onValueChanged(values, subject);
    return values;
  }

  /** Without the wait indicator nobody has asked for it, and a failure is not said. */
  getSettingValueFromNet(ids: readonly SettingId[], showWait = true): Promise<SettingValueEntity[] | undefined> {
    return this.ask(() => this.readSettings(ids), { showWait, tellsFailure: showWait });
  }

  /** For callers that deal with a failure themselves. Only the device that the page shows is written to. */
  async writeSettings(changes: readonly SettingChange[]): Promise<void> {
    // What was asked for before it would show the old values.
    this.ahead = undefined;
    const subject = await this.controller.openedFor;
    const data = changes.map(({ id, value, ts }) => ({ id, value, ...(ts && { ts }) }));
    const write = () =>
      orFind(
        () => SettingApi.patchSettingItems({ data }),
        () => this.findWritten(data),
      );
    await writeInOrder(subject, data, () => this.controller.inItsName(write));
    const values = data.map((entry) => SettingValueEntity.entityWithObject({ ...entry, waiting: true }));
    SettingValueNotifier.getInstance().onValueChanged(values, subject);
    this.controller.awaitDevice();
    announceRules();
  }

  private async findWritten(changes: readonly SettingChange[]): Promise<object | undefined> {
    const answer = await SettingApi.postSettingFetch({ data: changes.map(({ id }) => id) });
    const values = SettingValueEntity.entitysWithArray(answer.data);
    const areWritten = changes.every(({ id, value }) => {
      const now = SettingValueEntity.find(values, id)?.value;
      return deepEqual(now, value) || hasSameEntries(now, value);
    });
    return areWritten ? answer : undefined;
  }

  /** Writes the value of an option, or several settings at once. The user is told when it fails. */
  async setSettingIntoNet<Values extends unknown[]>(
    change: BaseOption | readonly [...Changes<Values>],
  ): Promise<boolean> {
    const write = async () => {
      try {
        await this.writeSettings(change instanceof BaseOption ? [change] : change);
        return true;
      } catch (failure) {
        // Nobody could tell whether it has arrived.
        if (isLost(failure)) tellPages('doubt');
        throw failure;
      }
    };
    return (await this.ask(write, A_CHANGE)) ?? false;
  }

  /** Fills a tree that is built without tasks with its values. `override` answers true for options that it fills itself. */
  async autoAssignOptionValue<Option extends BaseOption>(
    option: Option,
    override?: (option: BaseOption, value: SettingValueEntity) => boolean | undefined,
    showWait = true,
  ): Promise<Option> {
    const tree = toMutable(option);
    const options = new Map([...eachOption(tree)].filter((each) => each.isCustomId()).map((each) => [each.id, each]));
    if (options.size === 0) return tree;
    const values = await this.getSettingValueFromNet([...options.keys()], showWait);
    for (const [id, each] of options) {
      const value = SettingValueEntity.find(values, id);
      if (value && !override?.(each, value)) Object.assign(each, { value: value.value, waitApply: value.waiting });
    }
    return tree;
  }

  /** Those of the settings that the device hasn't applied yet. */
  postSyncStatus(ids: readonly SettingId[]): Promise<SettingId[] | undefined> {
    return this.ask(async () => (await SettingApi.postSettingSyncStatus({ data: ids })).data ?? []);
  }

  // ---- Choices ----

  /** For callers that deal with a failure themselves. */
  async readOptions(types: readonly string[]): Promise<SettingGroupOptionsEntity[]> {
    const { data } = await SettingApi.getBabySettingBatchOptions({ type: types.join(',') });
    return Object.entries(data).map(([optionType, options]) =>
      SettingGroupOptionsEntity.entityWithObject({ optionType, options }),
    );
  }

  getSettingOptionsFromNet(
    types: readonly string[],
    showWait = true,
  ): Promise<SettingGroupOptionsEntity[] | undefined> {
    return this.ask(() => this.readOptions(types), { showWait });
  }

  /** Hands every option of a tree the choices that the server lists for its setting. */
  async autoAssignGroupOptions<Option extends BaseOption>(
    option: Option,
    consumer: (option: BaseOption, choices: SettingGroupOptionItemEntity[]) => void,
    withValues = true,
  ): Promise<Option> {
    const tree = withValues ? await this.autoAssignOptionValue(option) : option;
    const found = [...eachOption(tree)].flatMap((each) =>
      Object.keys(optionTypeMap)
        .filter((type) => optionTypeMap[type] === each.id)
        .map((type) => ({ option: each, type })),
    );
    const lists = await this.getSettingOptionsFromNet(found.map(({ type }) => type));
    for (const { option: each, type } of found) {
      const list = lists?.find(({ optionType }) => optionType === type);
      if (!list) continue;
      list.groupOptionId = each.id;
      list.groupOptionValue = each.value;
      list.waitApply = each.waitApply ?? false;
      list.select(each.value);
      consumer(each, list.options);
    }
    return tree;
  }

  // ---- Guides and pictures ----

  getGuideJump(code: GuideCode, options?: AskOptions): Promise<JumpRecord | undefined> {
    return this.ask(async () => (await SettingApi.getSettingGuide({ code })).data ?? undefined, options);
  }

  /** A row that leads to a guide; where to is asked when it is first pressed. */
  createGuideGuideJump(code: GuideCode, name = '查看攻略'): JumpOption {
    let jump: JumpRecord | undefined;
    const jumpConvertor = async () => {
      jump ??= await this.getGuideJump(code, FOR_THE_USER);
      return jump;
    };
    return JumpOption.create({ name, jumpConvertor });
  }

  /** For callers that deal with a failure themselves. */
  async readImage(type: SettingImage): Promise<string | undefined> {
    return (await SettingApi.getSettingImages(type)).data ?? undefined;
  }

  getImage(type: SettingImage): Promise<string | undefined> {
    return this.ask(() => this.readImage(type));
  }

  // ---- Apps of the device ----

  getAppSetting({ entranceId }: Pick<Entrance, 'entranceId'>): Promise<AppSettingEntity | undefined> {
    return this.ask(async () => {
      const { data } = await SettingApi.getAppSettingProfile(known({ entranceId }));
      return AppSettingEntity.entityWithObject(data);
    });
  }

  setAppSetting({ isShow, ...entrance }: Entrance & { isShow: boolean }): Promise<AppSettingResultEntity | undefined> {
    const write = async () => {
      const { data } = await SettingApi.postSettingApksModify({ isShow, ...known(entrance) });
      return AppSettingResultEntity.entityWithObject(data);
    };
    return this.ask(write, A_CHANGE);
  }

  setAppSearchSetting({ enableSearch, ...entrance }: Entrance & { enableSearch: boolean }): Promise<true | undefined> {
    const write = async () => {
      await SettingApi.postSettingApkSearchModify({ enableSearch, ...known(entrance) });
      return true as const;
    };
    return this.ask(write, A_CHANGE);
  }

  // ---- Lock password ----

  /** Some changes need a lock password, so that the device can be unlocked for a while. */
  async checkHasParentGuardLock(controller: Screen, onUnlock = this.onUnlock): Promise<boolean> {
    if (await DeviceUtil.isDevice('vlky1')) {
      DApplication.showToast('当前设备不支持锁屏密码，无法修改该设置');
      return false;
    }
    const password = OptionID.SysCoreGuardLockPwd;
    const values = await this.getSettingValueFromNet([password]);
    if (!values) return false;
    if (SettingValueEntity.find(values, password)?.value) return true;
    await onUnlock(controller);
    return false;
  }

  private async ask<T>(
    call: () => Promise<T>,
    { showWait = false, tellsFailure = false, isWrite = false }: AskOptions = {},
  ): Promise<T | undefined> {
    if (showWait && this.waits++ === 0) DApplication.showWait('', this);
    try {
      return await this.controller.inItsName(call);
    } catch (failure) {
      Logger.info(`${this.controller.pageName}: the server refused.`, failure);
      if (!isWrite) this.controller.refusal = reasonOf(failure);
      if (tellsFailure && (isWrite || this.controller.controllerIsActive))
        this.controller.showErrorToast(failure as Failure);
      return undefined;
    } finally {
      if (showWait && --this.waits === 0) DApplication.hideWait(this);
    }
  }
}
