import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { BaseController, type BaseParams, DApplication, DJumpManager, reasonOf } from '@/framework';
import { type JumpRecord, type Subscription, VLKNativePlugin } from '@/framework/host';
import { NO_DEVICE } from '@/framework/http/Failure';
import type { Mutual, OptionEvent } from '../items/OptionEvents';
import { BaseOption } from '../options/BaseOption';
import { applyChanges, deepClone, deepEqual, toMutable } from '../options/deepValues';
import { GroupOption } from '../options/GroupOption';
import { JumpOption } from '../options/JumpOption';
import { eachOption, replaceOption } from '../options/optionTree';
import { SettingRows } from '../rows/SettingRows';
import type { TaskExecutor } from '../tasks/TaskExecutor';
import { SettingNetUtils } from '../values/SettingNetUtils';
import { SettingValueNotifier } from '../values/SettingValueNotifier';
import { BaseSettingView, type SettingViewClass } from './BaseSettingView';
import { OptionMutualHandler } from './OptionMutualHandler';
import { SettingBottomButton } from './SettingBottomButton';
import { type UnsavedChanges, UnsavedChangesGuard } from './UnsavedChangesGuard';

/** What every setting page may be opened with. */
export interface SettingParams {
  title?: string;
  rightButton?: string;
  /** The next page to open at once, as JSON text: a search result lies several pages deep. */
  nextJump?: string | JumpRecord;
}

export type SettingArgs<Params extends object = object> = Params &
  SettingParams &
  BaseParams & { isNetworkConnected: boolean };

/** What the page has got of what it asked for. */
interface LoadState {
  /** There is nothing to show yet. */
  isLoading: boolean;
  /** There is nothing to show, since it could not be read. */
  isFailed: boolean;
  /** Something is missing beside what is shown. */
  isIncomplete: boolean;
}

/** A device that is there has applied a change by then. One that is away is waited for with longer and longer pauses. */
const DEVICE_TAKES_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

const lookOf = (button?: SettingBottomButton) =>
  button && [button.text, button.textRight, button.isBorder, button.disable];

type RootListener = (controller: BaseSettingController, root: BaseOption | undefined) => void;
type LifeCycleEvent = 'viewDidAppear' | 'controllerUnmount';

/**
 * The base of every setting page. A page has a title and declares its rows in `initPage`; reading, showing, writing and
 * waiting for the device is done here.
 */
export class BaseSettingController<Params extends object = object> extends BaseController<
  Params & SettingParams,
  BaseSettingView
> {
  /** The text in the navigation bar, for pages that always have the same. */
  readonly title: string = '';
  initArgs: SettingArgs<Params> | undefined;
  /** The page's options as they are now. */
  rootOption: BaseOption | undefined;
  bottomButton: SettingBottomButton | undefined;
  /** Loads what the page's options show, and loads it again. */
  taskExecutor: TaskExecutor | undefined;
  readonly netUtils = new SettingNetUtils(this);
  readonly mutualHandler = new OptionMutualHandler((mutual) => this.onHandleOptionMutual(mutual));
  /** The rows that most pages are made of. */
  readonly rows = new SettingRows(this);

  private loadState: LoadState | undefined;
  private nextLook: Subscription | undefined;
  private pause = DEVICE_TAKES_MS;
  private readonly optionMaps = new Map<string, BaseOption>();
  private readonly rootOptionChangedListeners = new Set<RootListener>();
  private readonly lifeCycleCallbacks: ((event: LifeCycleEvent) => void)[] = [];

  // ---- Hooks ----

  /** A page with items of its own has a view of its own. */
  getInitPageView(_args: SettingArgs<Params>): SettingViewClass {
    return BaseSettingView;
  }

  /** Pages whose title depends on how they were opened answer it here. */
  getTitle(args: SettingArgs<Params>): string | undefined {
    return this.title || args.title;
  }

  /** The text button at the right of the navigation bar; a press calls `navRightButtonPress`. */
  getRightButton(args: SettingArgs<Params>): string | undefined {
    return args.rightButton;
  }

  /** Declares the page's options. It runs when the phone is online. */
  initPage(_args: SettingArgs<Params>): void | Promise<unknown> {}

  /** Answers true for an event that the page refuses. */
  async onInterceptOptionEvent(_event: string, _data: unknown): Promise<boolean> {
    return false;
  }

  /** Handles what is done to options without a consumer: jump rows open their jump. */
  async onHandleOptionMutual({ option, mutualEvent }: Mutual): Promise<boolean> {
    if (mutualEvent === SettingEnums.OptionMutual.NavigationJump && option instanceof JumpOption) {
      const { jumpConvertor, jump } = option;
      await DJumpManager.doJump(jumpConvertor ? await jumpConvertor(option) : jump, this);
    }
    return true;
  }

  // ---- Life. A page that overrides one of these hooks also calls it in the base. ----

  override async controllerMount(params: Params & SettingParams & BaseParams): Promise<void> {
    this.openedFor = await this.openedFor;
    const isNetworkConnected = Boolean(await VLKNativePlugin.isNetworkConnected());
    const obstacle = (await DApplication.getCurrentDeviceId()) ? undefined : NO_DEVICE.msg;
    const args = { ...params, isNetworkConnected, obstacle };
    this.initArgs = args;
    const navBar = { title: this.getTitle(args), rightButton: this.getRightButton(args) };
    const page = await this.initPageView(this.getInitPageView(args), { ...args, ...navBar });
    const { OnReloadPress, OnOptionEvent, OnBottomButtonPress } = SettingEnums.ViewEvent;
    page
      .on(OnReloadPress, () => void this.handleReloadPress())
      .on(SettingEnums.OptionMutual.GroupRefresh, () => this.refresh())
      .on(OnOptionEvent, (answer, event) => void this.onOptionEvent(event).then(answer))
      .on(OnBottomButtonPress, (pressEvent, extData) => this.handleBottomButtonPress(pressEvent, extData));
    this.on('online', () => this.mountTime !== 0 && void this.handleReloadPress());
    for (const news of ['doubt', 'newDay'] as const) {
      this.on(news, () => this.mountTime !== 0 && this.taskExecutor?.readValues());
    }
    this.handleJumps(params.nextJump);
    if (args.isNetworkConnected) void this.startPage(args);
  }

  private async startPage(args: SettingArgs<Params>): Promise<void> {
    try {
      await this.initPage(args);
    } catch (error) {
      Logger.info(`${this.pageName} could not build its options.`, error);
      this.refusal = reasonOf(error);
      if (!this.rootOption) this.showLoadState({ isLoading: false, isFailed: true, isIncomplete: false });
    }
  }

  handleJumps(nextJump?: string | JumpRecord): void {
    if (!nextJump) return;
    try {
      void DJumpManager.doJump(typeof nextJump === 'string' ? (JSON.parse(nextJump) as JumpRecord) : nextJump, this);
    } catch (error) {
      Logger.info(`${this.pageName} can't read where to go next.`, error);
    }
  }

  async handleReloadPress(): Promise<void> {
    if (!(await VLKNativePlugin.isNetworkConnected())) {
      DApplication.showToast('网络异常，请检查网络后重试');
      return;
    }
    this.reloadSettingViewObject({ isNetworkConnected: true });
    if (this.taskExecutor) await this.taskExecutor.execute();
    else if (this.initArgs) await this.startPage(this.initArgs);
  }

  /** The user pulls the page down. */
  refresh(): void {
    void this.taskExecutor?.execute();
  }

  /** A page above has changed something and come back here. */
  override onJumpBack(_data: unknown): void {
    void this.taskExecutor?.execute();
  }

  override viewDidAppear(): void {
    this.tellLifeCycle('viewDidAppear');
  }

  override controllerUnmount(): void | Promise<void> {
    SettingValueNotifier.getInstance().removeListener(this);
    this.removeRootOptionChangedListeners();
    this.tellLifeCycle('controllerUnmount');
  }

  addLifeCycleCallback(callback: (event: LifeCycleEvent) => void): void {
    this.lifeCycleCallbacks.push(callback);
  }

  private tellLifeCycle(event: LifeCycleEvent): void {
    for (const callback of this.lifeCycleCallbacks) callback(event);
  }

  // ---- What the page shows ----

  /** Makes the rows of `rows.from` anew. */
  redrawRows(): void {
    this.taskExecutor?.rebuildRows();
  }

  /** The picture above the rows. Without an address it only gets its place. */
  showPicture(headerIcon?: string, headerRatio?: number): void {
    this.reloadSettingViewObject({ headerIcon, ...(headerRatio && { headerRatio }) });
  }

  /** The one or two buttons under the page follow what it shows; without any they go. */
  showButtons(fields?: Partial<SettingBottomButton> | '' | false): void {
    const button = fields ? new SettingBottomButton(fields) : undefined;
    const isSameLook = deepEqual(lookOf(button), lookOf(this.bottomButton));
    this.bottomButton = button;
    if (!isSameLook) this.reloadSettingViewObject({ bottomButton: button });
  }

  /** Something has changed that the device has to apply. */
  awaitDevice(): void {
    this.pause = DEVICE_TAKES_MS;
    this.stopLooking();
    this.followDevice();
  }

  /** As long as the page shows something that the device hasn't applied, it looks again. */
  followDevice(): void {
    const isWaiting = [...eachOption(this.rootOption)].some(({ waitApply }) => waitApply);
    if (!isWaiting) this.stopLooking();
    else this.nextLook ??= this.startTimer(() => this.lookAgain(), this.pause);
  }

  private stopLooking(): void {
    this.nextLook?.remove();
    this.nextLook = undefined;
  }

  private lookAgain(): void {
    this.nextLook = undefined;
    // A covered page reads again when it is back.
    if (this.mountTime === 0) return;
    this.pause = Math.min(2 * this.pause, LONGEST_PAUSE_MS);
    this.emit('doubt');
  }

  showLoadState(state: LoadState): void {
    // The same may have failed for another reason.
    const told = { ...state, refusal: this.refusal };
    if (deepEqual(told, this.loadState)) return;
    this.loadState = told;
    this.reloadSettingViewObject(told);
  }

  /** "option" shows a tree of options, "bottomButton" a button under it; other keys are the view's own. */
  reloadSettingViewData(key: string, value: unknown): void {
    if (key === 'bottomButton' && value instanceof SettingBottomButton) this.bottomButton = value;
    if (key === 'option' && value instanceof BaseOption) {
      this.rootOption = value;
      this.notifyRootOptionChanged();
    }
    // The page's tree goes on changing; what is drawn must not change with it unnoticed.
    this.viewPage?.reloadData({ [key]: value instanceof BaseOption ? deepClone(value) : value });
  }

  reloadSettingViewObject(data: Record<string, unknown> = {}): void {
    this.viewPage?.reloadData(data);
  }

  /** Shows options that the page has changed. */
  onOptionTreeChanged(...options: (BaseOption | undefined)[]): void {
    for (const option of options) {
      if (!option || !this.rootOption) continue;
      const current = this.findOptionById(option.id);
      // Tasks and the page itself hold on to the option that is there.
      if (current?.constructor === option.constructor) Object.assign(current, option);
      else this.rootOption = replaceOption(this.rootOption, option) ?? this.rootOption;
      this.notifyRootOptionChanged();
      this.viewPage?.reloadOption(deepClone(option));
    }
  }

  // ---- The option tree ----

  notifyRootOptionChanged(): void {
    this.optionMaps.clear();
    this.setOptionToMap(this.rootOption);
    for (const listener of this.rootOptionChangedListeners) listener(this, this.rootOption);
  }

  private setOptionToMap(root: BaseOption | undefined): void {
    for (const option of eachOption(root)) if (!this.optionMaps.has(option.id)) this.optionMaps.set(option.id, option);
  }

  findOptionById<Value>(id: SettingId<Value>): BaseOption<Value> | undefined {
    return this.optionMaps.get(id) as BaseOption<Value> | undefined;
  }

  /** The root or one of its own children. */
  findOption(
    predicate: (option: BaseOption) => boolean,
    root: BaseOption | undefined = this.rootOption,
  ): BaseOption | null {
    const candidates = root instanceof GroupOption ? [root, ...(root.children ?? [])] : [root];
    return toMutable(candidates.find((option) => option && predicate(option))) ?? null;
  }

  addRootOptionChangedListener(listener: RootListener): void {
    this.rootOptionChangedListeners.add(listener);
  }

  removeRootOptionChangedListeners(): void {
    this.rootOptionChangedListeners.clear();
  }

  // ---- What the user does ----

  /** Answers whether it holds. */
  async onOptionEvent({ name, data }: OptionEvent): Promise<boolean> {
    if (await this.onInterceptOptionEvent(name, data)) return false;
    if (name === SettingEnums.OptionEvent.OnMutualProduced) {
      return this.mutualHandler.onOptionMutualProduced(data.mutualEvent, data.option);
    }
    const current = this.findOptionById(data.option.id);
    if (current) applyChanges(current, data.base, data.option);
    this.notifyRootOptionChanged();
    return true;
  }

  handleBottomButtonPress(event: string, extData?: unknown): void {
    const { pressEvent, rightPressEvent, onPress, onPressRight } = this.bottomButton ?? {};
    if (event === pressEvent) onPress?.(extData);
    if (event === rightPressEvent) onPressRight?.(extData);
  }

  // ---- Leaving ----

  /** From now on the page asks before the user leaves with unsaved changes. */
  registerCheckAndPromptChangesOnExit(handler: UnsavedChanges): UnsavedChangesGuard {
    const guard = new UnsavedChangesGuard(this, handler);
    this.canLeave = () => guard.checkCanDismiss();
    // The host's own swipe would close the container without asking.
    if (this.MainEntryController && DApplication.isOnTop(this.rootTag))
      VLKNativePlugin.switchInteractivePopGestureRecognizer(0);
    return guard;
  }

  /** "保存" under the page: what it has gathered is saved, and the page closes. Who leaves without it is asked. */
  showSaveButton(isChanged: () => boolean, save: () => Promise<boolean>, doneText?: string): void {
    this.registerCheckAndPromptChangesOnExit({ checker: isChanged });
    const onPress = async (): Promise<void> => {
      if (!(await save())) return;
      if (doneText) DApplication.showToast(doneText);
      this.dissmissViewController();
    };
    const button = new SettingBottomButton({ text: '保存', onPress: () => void onPress() });
    this.reloadSettingViewData('bottomButton', button);
  }
}
