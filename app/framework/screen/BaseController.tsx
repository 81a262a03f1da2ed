import { type EventArg, StackActions } from '@react-navigation/native';
import { type Component, createRef, type ReactNode } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DApplication } from '../application/DApplication';
import { getScreenLoader } from '../entry/knownRoutes';
import { isAndroidHost, type JumpRecord, VLKNativePlugin } from '../host';
import { type Failure, failureText, GONE } from '../http/Failure';
import { SWITCHED } from '../http/inNameOf';
import type { PageCode, RouteArgs } from '../jumps/AppRoutes';
import { DJumpManager } from '../jumps/DJumpManager';
import { loadLate } from '../late/lateModules';
import { type MqttCommand, replyHandler } from '../mqtt/MqttCommand';
import { MqttManager } from '../mqtt/MqttManager';
import type { MqttMessage } from '../mqtt/MqttMessage';
import { uptime } from '../utils/uptime';
import type { BasePageView } from './BasePageView';
import { BottomToggleView } from './BottomToggleView';
import { ModalToggleView } from './ModalToggleView';
import type { BottomToggleArgs, ModalToggleArgs } from './OverlayArgs';
import { OverlaySlot } from './OverlaySlot';
import { PageShown } from './PageShown';
import { ScreenLayer } from './ScreenLayer';
import { ScreenLife } from './ScreenLife';
import { type ArgsOf, type ChildView, type ViewClass, ViewContainer } from './ViewContainer';

/** A view that needs no arguments can be created without them. */
type InitArgs<View> = object extends ArgsOf<View> ? [args?: ArgsOf<View>] : [args: ArgsOf<View>];

const LEVEL1 = 1;
const LEVEL2 = 2;

const PAGE_STANDS_AFTER_MS = 500;
/** The host takes longer to open a container, or one of its own pages. */
const CONTAINER_STANDS_AFTER_MS = 1000;

/** What a screen overrides to have a say in how it is left. */
const LEAVING_HOOKS = ['canLeave', 'handlewareBackPress'] as const;

/**
 * The base of every screen. A controller loads data through its area's API object, hands it to its page view
 * and handles the events that the view reports. Whatever it starts through the operations below ends with it.
 *
 *     export class StoryController extends BaseController<StoryParams, StoryView> {
 *       override async controllerMount({ id }: StoryParams): Promise<void> {
 *         const page = await this.initPageView(StoryView);
 *         page.on('onPressTrack', (track) => this.play(track));
 *       }
 *       ... this.viewPage?.showTracks(tracks);
 */
export class BaseController<
  Params extends object = object,
  Page extends Component = Component,
> extends ScreenLife<Params> {
  /** The page view, once `initPageView` has created it. */
  viewPage: Page | undefined;
  /** The navigation bar's back button does nothing. */
  backPressInterdict = false;
  containerStyle: StyleProp<ViewStyle> = {};
  settings: Record<string, unknown> = {};

  private lastOpening = Number.NEGATIVE_INFINITY;
  /** When the host was last asked to close the container. */
  private lastClosing = Number.NEGATIVE_INFINITY;
  /** The parent has gone back. */
  private isLeft = false;
  private readonly viewContainers: Record<number, ViewContainer | null> = {};
  private readonly getOverlays = () => this.viewContainers[LEVEL2];
  private readonly pageLayer = createRef<ScreenLayer>();
  private readonly coverPage = () => this.pageLayer.current?.setCovered(this.sheet.isTaken || this.modal.isTaken);
  private readonly sheet: OverlaySlot<BottomToggleView> = new OverlaySlot(
    BottomToggleView,
    this.getOverlays,
    this.coverPage,
  );
  private readonly modal: OverlaySlot<ModalToggleView> = new OverlaySlot(
    ModalToggleView,
    this.getOverlays,
    this.coverPage,
  );

  // ---- More hooks ----

  /** Takes the data that a page above sent with `jumpBack`. */
  onJumpBack(_data: unknown): void {}
  /** One message of the device that answers no command of ours. */
  onReceiveMqttMessage(_message: MqttMessage): void {}

  /**
   * Whether the user may leave: by the bar's button, the phone's key or a swipe. A page that would lose something
   * asks here, as with `askToLeave`. What the page closes itself, such as after it has saved, is not asked about.
   */
  canLeave(): boolean | Promise<boolean> {
    return true;
  }

  handlewareBackPress(): boolean {
    this.leave(() => {
      this.controllerWillUnmount();
      this.dissmissViewController();
    });
    return true;
  }

  navLeftButtonPress(): void {
    if (!this.backPressInterdict) this.leave(() => this.dissmissViewController());
  }

  navRightButtonPress(): void {}

  // ---- Feedback ----

  /**
   * Shows why a server call or a device command failed. That another child is in use was said when it was refused. With the
   * one thing that it is about, the page goes.
   */
  showErrorToast(failure: Failure): void {
    if (failure === SWITCHED) return;
    Logger.info('Failed:', failure);
    DApplication.showToast(failureText(failure));
    if (failure === GONE && this.isAboutOwnThing) this.dissmissViewController();
  }

  /**
   * Runs a server call behind the wait indicator. A failure is shown as a toast and answers nothing; the
   * indicator is gone in every case.
   */
  async callWithWait<T>(call: () => Promise<T>, waitText?: string): Promise<T | undefined> {
    try {
      return await this.waitFor(call, waitText);
    } catch (error) {
      if (this.controllerIsActive) this.showErrorToast(error as Failure);
      return undefined;
    }
  }

  /** The same for a page that deals with the failure itself. */
  waitFor<T>(work: () => Promise<T>, waitText?: string): Promise<T> {
    return DApplication.waitFor(() => this.inItsName(work), waitText, this);
  }

  // ---- Navigation ----

  override componentDidMount(): void {
    DApplication.pushRouteObj({ [this.props.route.key]: this });
    this.endWithScreen({ remove: this.props.navigation.addListener('beforeRemove', this.handleRemoval) });
    super.componentDidMount();
    const isFirstSeen = this.MainEntryController && DApplication.isOnTop(this.rootTag);
    if (isFirstSeen && this.hasSayInLeaving) VLKNativePlugin.switchInteractivePopGestureRecognizer(0);
  }

  override componentWillUnmount(): void {
    DApplication.popRouteObj(this.props.route.key);
    super.componentWillUnmount();
  }

  /** A swipe from the edge does what the back button does. */
  private readonly handleRemoval = (event: EventArg<'beforeRemove', true, { action: object }>): void => {
    if ('isOwn' in event.data.action) return;
    event.preventDefault();
    this.handleBackButton();
  };

  /** The host's own swipe closes a container without asking: it is off while its first page has a say. */
  get hasSayInLeaving(): boolean {
    return LEAVING_HOOKS.some((hook) => this[hook] !== BaseController.prototype[hook]);
  }

  protected override giveUpOverlays(): boolean {
    // A menu, a calendar or a wheel holds nothing yet; a question is about something that was begun.
    this.sheet.clear();
    return this.modal.clear();
  }

  /**
   * Whoever would be asked before leaving has begun something. Here nobody is asked: the page is over. What it waits for
   * was sent already, and tells itself how it has ended.
   */
  protected override hasDraft(): boolean {
    this.isLeft = true;
    return !DApplication.isWaiting(this) && typeof this.canLeave() !== 'boolean';
  }

  private leave(close: () => void): void {
    const goBack = (): void => {
      this.isLeft = true;
      close();
    };
    const answer = this.canLeave();
    if (answer === true) goBack();
    else if (answer) void answer.then((mayLeave) => mayLeave && this.controllerIsActive && goBack());
  }

  /** The back button answers an open dialog or sheet; only without one it is the page's. */
  override handleBackButton(): boolean {
    // What it has opened elsewhere is not there yet: the page below it isn't meant.
    if (this.isAway && this.isAboutToBeCovered()) return true;
    const open = [this.sheet.view, this.modal.view].filter((view) => view !== undefined);
    const overlay = this.viewContainers[LEVEL2]?.findTop(open);
    if (!overlay) return this.handlewareBackPress();
    overlay.handleBackPress();
    return true;
  }

  protected override isAboutToBeCovered(): boolean {
    return uptime() - Math.max(this.lastOpening, this.lastClosing) < CONTAINER_STANDS_AFTER_MS;
  }

  override handleUncovered(fromPage: string): void {
    this.isLeft = false;
    super.handleUncovered(fromPage);
  }

  /**
   * Runs what opens a page. Until that page stands, another tap does nothing: two quick ones would open two pages.
   * Nor does a page open by itself once the user has gone back.
   */
  async openOnce(open: () => Promise<void>): Promise<void> {
    if (this.isLeft) return;
    const isBackAgain = this.mountTime >= this.lastOpening;
    if (!isBackAgain && uptime() - this.lastOpening < PAGE_STANDS_AFTER_MS) return;
    this.lastOpening = Number.POSITIVE_INFINITY;
    try {
      await open();
    } finally {
      this.lastOpening = uptime();
    }
  }

  /** Opens any page: of this entry, of another one, or of the host. */
  openPage<Code extends PageCode, Given>(code: Code, ...[params]: RouteArgs<Code, Given>): void {
    const jump: JumpRecord = { code, params };
    void DJumpManager.doJump(jump, this);
  }

  pushViewController<Code extends PageCode, Given>(
    routeName: Code,
    ...[params]: RouteArgs<Code, Given>
  ): Promise<void> {
    return this.openOnce(() => this.pushPage(routeName, params ?? {}));
  }

  /** For `DJumpManager`, which counts the taps itself. */
  async pushPage(routeName: string, params: Record<string, unknown>, how: 'push' | 'replace' = 'push'): Promise<void> {
    if (await DJumpManager.judgeToLoginVc(routeName, this)) return;
    // A page whose code can't be had says so itself.
    await loadLate(getScreenLoader(routeName)).catch(() => Logger.info(`${routeName} could not be loaded.`));
    if (!this.controllerIsActive) return;
    const { navigation, route } = this.props;
    const action = StackActions[how](routeName, { traceId: this.traceId, pusher: route.name, ...params });
    navigation.dispatch(Object.assign(action, { isOwn: true }));
  }

  /** Closes this page and everything above it; the first page closes its container. Once it has closed, nothing. */
  dissmissViewController(): void {
    if (!this.controllerIsActive) return;
    if (this.MainEntryController || this.isClearAllEntries) this.exitEntry();
    else this.closeFrom(this.props.route.key);
  }

  /** Closes the page with this navigation key and everything above it. */
  closeFrom(routeKey: string): void {
    const { routes } = this.props.navigation.getState();
    const index = routes.findIndex((route) => route.key === routeKey);
    if (index === 0) this.exitEntry();
    if (index <= 0) return;
    this.props.navigation.dispatch(Object.assign(StackActions.pop(routes.length - index), { isOwn: true }));
  }

  /** Closes all pages above the nearest one of this route below the top. Answers false when there is none. */
  closeDownTo(routeName: string): boolean {
    const { routes } = this.props.navigation.getState();
    const above = routes.findLastIndex(({ name }, index) => name === routeName && index < routes.length - 1) + 1;
    if (above > 0) this.closeFrom(routes[above]!.key);
    return above > 0;
  }

  /** Asks the host to close the container. The page ends when it is taken down: the host's tabs stay, and go on. */
  exitEntry(): void {
    if (uptime() - this.lastClosing < PAGE_STANDS_AFTER_MS) return;
    this.lastClosing = uptime();
    // Once the container has gone, Android tells nobody that its keyboard has: the next page would leave room for it.
    Keyboard.dismiss();
    this.disappearTrack();
    if (isAndroidHost() && this.isClearAllEntries) this.closeWay();
    else DApplication.exitApp(this.pageName, this.rootTag);
  }

  /** Whether nothing lies over the page but what it has opened itself. */
  get isOnTopOfWay(): boolean {
    return DApplication.getWayOf(this).size === DApplication.getBundles().length;
  }

  /** Closes all containers, but for those that the host has opened over the page. */
  closeWay(): void {
    if (this.isOnTopOfWay) VLKNativePlugin.clearAllEntryPages();
    else for (const rootTag of DApplication.getWayOf(this)) DApplication.exitApp('', rootTag);
  }

  /** Goes back to an open page. When it isn't open this page closes, and with `jump` the route opens in its place. */
  async popToViewController(routeName: string, jump = false, params: Record<string, unknown> = {}): Promise<void> {
    if (!this.controllerIsActive || this.closeDownTo(routeName)) return;
    const isMain = this.MainEntryController;
    if (!jump) this.dissmissViewController();
    else if (this.props.navigation.getState().routeNames.includes(routeName))
      await this.openOnce(() => this.pushPage(routeName, { ...params, isMain }, 'replace'));
    // A page of another entry has a container of its own.
    else await DJumpManager.doJump({ code: routeName, params }, this);
  }

  /**
   * Closes pages, also those of other containers, down to the named one and hands it the data. Where the parent has gone
   * back meanwhile, they stay where they are, and so does what the host has opened over them.
   */
  async jumpBack(routeName: string, data?: unknown): Promise<void> {
    const { controllerIsActive } = this;
    const way = DApplication.getWayOf(this);
    for (const page of [...DApplication.getRouteMap().values()].reverse()) {
      if (controllerIsActive && !way.has(page.rootTag)) continue;
      if (page.pageName === `${routeName}Controller`) {
        page.onJumpBack(data);
        return;
      }
      if (controllerIsActive) page.dissmissViewController();
    }
  }

  // ---- Device commands ----

  /** Every message of the device that answers no command reaches `onReceiveMqttMessage`. */
  registerMqttReceiver(): void {
    const listener = { onReceiveMessage: (message: MqttMessage) => this.onReceiveMqttMessage(message) };
    const manager = MqttManager.getInstance();
    manager.registerListener(listener);
    this.endings.add({ remove: () => manager.removeListener(listener) });
  }

  async sendMqtt(command: MqttCommand): Promise<void> {
    const { cmd, data, reply, timeoutAfterReceived } = command;
    const manager = MqttManager.getInstance();
    const handler = replyHandler(command);
    const send = () => manager.sendMessage(cmd, data, reply, timeoutAfterReceived, handler);
    const messageId = await this.inItsName(send).catch((failure: Failure) => command.onFailure?.(failure));
    if (!messageId) return;
    const stopWaiting = () => manager.removeReplyListner([messageId]);
    if (!this.controllerIsActive) stopWaiting();
    else if (reply) this.endings.add({ remove: stopWaiting });
  }

  // ---- Page view and overlays ----

  async initPageView<View extends ChildView & Page>(
    viewClass: ViewClass<View>,
    ...[args]: InitArgs<View>
  ): Promise<View> {
    const view = await this.viewContainers[LEVEL1]?.addChild(viewClass, args ?? ({} as ArgsOf<View>));
    if (!view) throw new Error('The screen has closed.');
    this.viewPage = view;
    const page = view as unknown as BasePageView;
    const emit = page.emit.bind(page);
    page.emit = (...event) => this.inItsName(() => emit(...event));
    page.on('navLeftButtonPress', () => this.navLeftButtonPress());
    page.on('navRightButtonPress', () => this.navRightButtonPress());
    page.loadControllerParams = {
      traceId: this.traceId,
      pusherName: this.pusherName,
      pageName: this.pageName,
    };
    return view;
  }

  /** Slides a sheet up from the bottom; answers nothing when one is open. */
  showBottomToggle(args: BottomToggleArgs): Promise<BottomToggleView | undefined> {
    const toggleCancelPress = args.toggleCancelPress ?? (() => void this.removeBottomToggle());
    return this.sheet.show({ ...args, toggleCancelPress });
  }

  async removeBottomToggle(animate?: boolean | null): Promise<void> {
    const sheet = this.sheet.take();
    if (animate ?? true) await sheet?.viewExit();
    this.sheet.remove(sheet);
  }

  /** Opens a layer over the page, for a dialog. While one is open, a `question` waits; others answer nothing. */
  async showModalToggle(args: ModalToggleArgs): Promise<ModalToggleView | undefined> {
    if (this.isLeft) return undefined;
    const toggleCancelPress = args.toggleCancelPress ?? (() => void this.removeModalTaggle());
    return this.modal.show({ ...args, toggleCancelPress }, args.question);
  }

  async removeModalTaggle(): Promise<void> {
    this.modal.remove(this.modal.take());
  }

  get<T>(slot: string): T | null {
    return (this.settings[slot] as T) || null;
  }

  set(slot: string, value: unknown): this {
    this.settings[slot] = value;
    return this;
  }

  private renderViewContainer(level: number): ReactNode {
    return (
      <ViewContainer
        level={level}
        ref={(container) => {
          this.viewContainers[level] = container;
        }}
      />
    );
  }

  override render(): ReactNode {
    return (
      <View style={[styles.page, this.containerStyle]}>
        <PageShown page={this}>
          <ScreenLayer ref={this.pageLayer}>{this.renderViewContainer(LEVEL1)}</ScreenLayer>
          <ScreenLayer>{this.renderViewContainer(LEVEL2)}</ScreenLayer>
        </PageShown>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
});
