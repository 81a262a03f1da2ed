import { StackActions } from '@react-navigation/native';
import { Component, type ContextType, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DApplication } from '../application/DApplication';
import { EntryContext } from '../entry/EntryContext';
import { getHost, isAndroidHost, type Subscription, VLKNativePlugin } from '../host';
import { type Failure, failureText } from '../http/Failure';
import { DJumpManager } from '../jumps/DJumpManager';
import { type MqttCommand, replyHandler } from '../mqtt/MqttCommand';
import { type MqttListener, MqttManager } from '../mqtt/MqttManager';
import type { MqttMessage } from '../mqtt/MqttMessage';
import { SubscriptionBag } from '../utils/SubscriptionBag';
import type { BasePageView } from './BasePageView';
import { BottomToggleView } from './BottomToggleView';
import { type Emitter, EmitterMixin } from './EmitterMixin';
import { ModalToggleView } from './ModalToggleView';
import type { BottomToggleArgs, ModalToggleArgs } from './OverlayArgs';
import { OverlaySlot } from './OverlaySlot';
import { PageBoundary } from './PageBoundary';
import { PageFailureView } from './PageFailureView';
import type { ScreenProps } from './ScreenProps';
import { type ArgsOf, type ChildView, type ViewClass, ViewContainer } from './ViewContainer';

/** Route parameters that every screen may get beside its own. */
export interface BaseParams {
  /** This is the first page of a container. */
  isMain?: boolean;
  isClearAllEntries?: boolean;
  traceId?: string;
  /** The page before the container opened, from the host. */
  prePage?: string;
  /** The route that opened this one. */
  pusher?: string;
}

interface ControllerEvents {
  mount: [];
  unmount: [];
}

/** A view that needs no arguments can be created without them. */
type InitArgs<View> = object extends ArgsOf<View> ? [args?: ArgsOf<View>] : [args: ArgsOf<View>];

const LEVEL1 = 1;
const LEVEL2 = 2;

/**
 * The base of every screen. A controller loads data through its area's API object, hands it to its page view
 * and handles the events that the view reports. Whatever it starts through the operations below ends with it.
 */
export class BaseController<Params extends object = object> extends Component<ScreenProps> {
  static override contextType = EntryContext;

  /** The first page of its container: closing it closes the container. */
  MainEntryController = false;
  /** Leaving the first page closes every container of the app (Android). */
  isClearAllEntries = false;
  /** The navigation bar's back button does nothing. */
  backPressInterdict = false;
  containerStyle: StyleProp<ViewStyle> = {};

  pusherName = '';
  /** The page shown before this one, for tracking. */
  fromPage = '';
  pageName = '';
  traceId = '';
  /** More tracking attributes of this screen. */
  attr: Record<string, unknown> = {};
  /** The item that the screen shows, for tracking. */
  mUid: string | number = '';
  /** The tab or card that the user is in, for tracking. */
  mModuleCode = '';

  viewPage: Component | undefined;
  controllerIsActive = false;
  mFocused = false;
  /** When the page was last shown; 0 while it isn't. */
  mountTime = 0;
  mylisteners: Record<string, Subscription> = {};
  settings: Record<string, unknown> = {};
  mqttListener: MqttListener | undefined;
  mqttReplyMsgIds: string[] = [];

  private readonly viewContainers: Record<number, ViewContainer | null> = {};
  private readonly sheet = new OverlaySlot(BottomToggleView, () => this.viewContainers[LEVEL2]);
  private readonly modal = new OverlaySlot(ModalToggleView, () => this.viewContainers[LEVEL2]);
  /** What has to end with the screen: back button, focus events, timers. */
  private readonly endings = new SubscriptionBag();

  // ---- Hooks. Each screen fills in what it needs; there is nothing to call in the base. ----

  /** The screen starts: create the page view, subscribe to its events, load the data. */
  controllerMount(_params: Params & BaseParams): void | Promise<void> {}
  controllerUnmount(): void | Promise<void> {}
  /** The page has become visible: first shown, uncovered again, or a native page over it has closed. */
  viewDidAppear(): void {}
  /** The page is about to be left with the phone's back button, or a page above it has just closed. */
  controllerWillUnmount(): void {}
  willFocus?(): void;
  didFocus?(): void;
  willBlur?(): void;
  didBlur?(): void;
  /** Takes the data that a page above sent with `jumpBack`. */
  onJumpBack(_data: unknown): void {}
  /** One message of the device that answers no command of ours. */
  onReceiveMqttMessage(_message: MqttMessage): void {}

  handlewareBackPress(): boolean {
    this.controllerWillUnmount();
    this.dissmissViewController();
    return true;
  }

  navLeftButtonPress(): void {
    if (!this.backPressInterdict) this.dissmissViewController();
  }

  navRightButtonPress(): void {}

  // ---- Life of the screen ----

  override componentDidMount(): void {
    void this.mount();
  }

  override componentWillUnmount(): void {
    void this.unmount();
  }

  private async mount(): Promise<void> {
    this.controllerIsActive = true;
    this.mFocused = true;
    this.readBaseParams();
    await this.runControllerMount();
    if (!this.controllerIsActive) return;

    this.emit('mount');
    this.endings.add(getHost().phone.backButton.addListener(() => this.handleBackButton()));
    this.subscribeToFocus();
    if (this.MainEntryController) {
      this.appearTrack();
      this.viewDidAppear();
    } else if (this.props.navigation.isFocused()) {
      // The page got the focus while its data was loading.
      this.handleDidFocus();
    }
  }

  private async runControllerMount(): Promise<void> {
    try {
      await this.controllerMount(this.getParams());
    } catch (error) {
      if (!this.controllerIsActive) return;
      Logger.info(`${this.pageName} failed while it started.`, error);
      if (!this.viewPage && this.viewContainers[LEVEL1]) await this.showPageFailure();
    }
  }

  /** A screen that could not even create its page must not stay white. */
  private async showPageFailure(): Promise<void> {
    const page = await this.initPageView(PageFailureView);
    page.on('onReloadPress', () => {
      this.viewContainers[LEVEL1]?.removeChild(page);
      this.viewPage = undefined;
      void this.runControllerMount();
    });
  }

  private readBaseParams(): void {
    const { route } = this.props;
    const { isMain = false, isClearAllEntries = false, traceId = '', prePage = '', pusher } = this.getParams();
    this.MainEntryController = isMain;
    this.isClearAllEntries = isClearAllEntries;
    this.traceId = traceId;
    this.pageName = `${route.name}Controller`;
    this.pusherName = isMain ? prePage : pusher ? `${pusher}Controller` : '';
    if (isMain) this.fromPage = prePage;
    DApplication.pushRouteObj({ [route.key]: this });
  }

  private async unmount(): Promise<void> {
    this.disappearTrack();
    DApplication.popRouteObj(this.props.route.key);
    this.controllerIsActive = false;
    try {
      await this.controllerUnmount();
    } catch (error) {
      Logger.info(`${this.pageName} failed while it ended.`, error);
    }
    this.emit('unmount');
    this.endings.removeAll();
    this.removeAllEventListener();
    DApplication.hideWait(this);
    if (this.mqttListener) MqttManager.getInstance().removeListener(this.mqttListener);
    MqttManager.getInstance().removeReplyListner(this.mqttReplyMsgIds);
  }

  /** The back button does to an open dialog or sheet what a tap beside it does; only then it is the page's. */
  private handleBackButton(): boolean {
    const overlay = this.modal.view ?? this.sheet.view;
    if (!overlay) return this.handlewareBackPress();
    overlay.handleTouchAreaPress();
    return true;
  }

  private subscribeToFocus(): void {
    const { navigation } = this.props;
    const removeFocus = navigation.addListener('focus', () => {
      this.willFocus?.();
      // In a stack a page only gets the focus again when the pages above it have closed.
      this.controllerWillUnmount();
      this.handleDidFocus();
    });
    const removeBlur = navigation.addListener('blur', () => {
      this.willBlur?.();
      this.disappearTrack();
      this.mFocused = false;
      this.didBlur?.();
    });
    this.endings.add({ remove: removeFocus });
    this.endings.add({ remove: removeBlur });
  }

  private handleDidFocus(): void {
    this.viewDidAppear();
    this.appearTrack();
    this.mFocused = true;
    this.didFocus?.();
  }

  /** Ends a subscription together with the screen. */
  protected endWithScreen(subscription: Subscription): Subscription {
    return this.endings.add(subscription);
  }

  protected startTimer(run: () => void, milliseconds: number): Subscription {
    const timer = setTimeout(run, milliseconds);
    return this.endings.add({ remove: () => clearTimeout(timer) });
  }

  protected startInterval(run: () => void, milliseconds: number): Subscription {
    const timer = setInterval(run, milliseconds);
    return this.endings.add({ remove: () => clearInterval(timer) });
  }

  // ---- Page tracking ----

  private get trackAttributes(): Record<string, unknown> {
    return { traceId: this.traceId, p_catId: this.mUid, ...this.attr };
  }

  appearTrack(): void {
    this.mountTime = Date.now();
    DApplication.trackMount(this.fromPage, this.pageName, this.trackAttributes);
  }

  /** Reports how long the page was shown, once for each time that it was. */
  disappearTrack(): void {
    if (!this.mountTime) return;
    DApplication.trackUnmount(this.fromPage, this.pageName, Date.now() - this.mountTime, this.trackAttributes);
    this.mountTime = 0;
  }

  // ---- Feedback ----

  /** Shows why a server call or a device command failed. */
  showErrorToast(failure: Failure): void {
    Logger.info('Failed:', failure);
    DApplication.showToast(failureText(failure));
  }

  /**
   * Runs a server call behind the wait indicator. A failure is shown as a toast and answers nothing; the
   * indicator is gone in every case.
   */
  async callWithWait<T>(call: () => Promise<T>, waitText?: string): Promise<T | undefined> {
    DApplication.showWait(waitText, this);
    try {
      return await call();
    } catch (error) {
      if (this.controllerIsActive) this.showErrorToast(error as Failure);
      return undefined;
    } finally {
      DApplication.hideWait(this);
    }
  }

  // ---- Navigation ----

  getParams(): Params & BaseParams {
    return (this.props.route.params ?? {}) as Params & BaseParams;
  }

  async pushViewController(routeName: string, params: Record<string, unknown> = {}): Promise<void> {
    if (await DJumpManager.judgeToLoginVc(routeName, this)) return;
    const { navigation, route } = this.props;
    navigation.dispatch(StackActions.push(routeName, { traceId: this.traceId, pusher: route.name, ...params }));
  }

  /** Closes this page and everything above it; the first page closes its container. */
  dissmissViewController(): void {
    if (this.MainEntryController || this.isClearAllEntries) this.exitEntry();
    else this.closeFrom(this.props.route.key);
  }

  private closeFrom(routeKey: string): void {
    const { routes } = this.props.navigation.getState() ?? { routes: [] };
    const index = routes.findIndex((route) => route.key === routeKey);
    if (index > 0) this.props.navigation.dispatch(StackActions.pop(routes.length - index));
    else if (index === 0) this.exitEntry();
  }

  exitEntry(): void {
    this.controllerIsActive = false;
    void this.controllerUnmount();
    if (isAndroidHost() && this.isClearAllEntries) VLKNativePlugin.clearAllEntryPages();
    else DApplication.exitApp(this.pageName, (this.context as ContextType<typeof EntryContext>).rootTag);
  }

  /** Goes back to an open page; with `jump` opens the route when it isn't open, else closes this page. */
  async popToViewController(routeName: string, jump = false, params?: Record<string, unknown>): Promise<void> {
    const { routes } = DApplication;
    if (routes.length === 0) return;
    const index = routes.slice(0, -1).findLastIndex((route) => route.routeName === routeName);
    const above = routes[index + 1]?.key;
    if (index >= 0 && above) this.closeFrom(above);
    else if (jump) await DJumpManager.doJump({ code: routeName, params }, this);
    else this.dissmissViewController();
  }

  /** Closes pages, also those of other containers, down to the named one and hands it the data. */
  async jumpBack(routeName: string, data?: unknown): Promise<void> {
    for (const page of [...DApplication.getRouteMap().values()].reverse()) {
      if (page.pageName === `${routeName}Controller`) {
        page.onJumpBack(data);
        return;
      }
      page.dissmissViewController();
    }
  }

  // ---- Answers to the page that opened this one ----

  getCallbackListenerName(paramName: string, pageName = this.pageName): string {
    return `${pageName}_${paramName}`;
  }

  addCallbackListener(targetPage: string, paramName: string, handler: (data: unknown) => void): void {
    this.addEventListener(this.getCallbackListenerName(paramName, targetPage), handler);
  }

  removeCallbackListener(targetPage: string, paramName: string): void {
    this.removeEventListener(this.getCallbackListenerName(paramName, targetPage));
  }

  emitCallbackListener(paramName: string, data?: unknown): void {
    this.emitEvent(this.getCallbackListenerName(paramName), data);
  }

  // ---- App events ----

  /** The subscription ends with the screen; a second one of the same name takes the place of the first. */
  addEventListener<T>(eventName: string, handler: (data: T) => void): Subscription {
    this.removeEventListener(eventName);
    const subscription = DApplication.addListener(eventName, handler);
    this.mylisteners[eventName] = subscription;
    return subscription;
  }

  removeEventListener(eventName: string): void {
    this.mylisteners[eventName]?.remove();
    delete this.mylisteners[eventName];
  }

  removeAllEventListener(): void {
    for (const eventName of Object.keys(this.mylisteners)) this.removeEventListener(eventName);
  }

  onceEventListener<T>(eventName: string, handler: (data: T) => void): Subscription {
    return this.endings.add(DApplication.onceListener(eventName, handler));
  }

  emitEvent(eventName: string, data?: unknown): void {
    DApplication.emit(eventName, data);
  }

  /** A wrapper that does nothing once the screen has closed. */
  safeCallback<A extends unknown[], R>(callback?: (...args: A) => R, context?: unknown): (...args: A) => R | undefined {
    return (...args) => {
      if (this.controllerIsActive) return callback?.apply(context, args);
      Logger.info('控制器已经被卸载,无法回调');
      return undefined;
    };
  }

  get<T>(slot: string): T | null {
    return (this.settings[slot] as T) || null;
  }

  set(slot: string, value: unknown): this {
    this.settings[slot] = value;
    return this;
  }

  // ---- Device commands ----

  /** Every message of the device that answers no command reaches `onReceiveMqttMessage`. */
  registerMqttReceiver(): void {
    this.mqttListener = { onReceiveMessage: (message) => this.onReceiveMqttMessage(message) };
    MqttManager.getInstance().registerListener(this.mqttListener);
  }

  async sendMqtt(command: MqttCommand): Promise<void> {
    const { cmd, data, reply, timeoutAfterReceived } = command;
    const messageId = await MqttManager.getInstance().sendMessage(
      cmd,
      data,
      reply,
      timeoutAfterReceived,
      replyHandler(command),
    );
    if (!reply) return;
    if (this.controllerIsActive) this.mqttReplyMsgIds.push(messageId);
    else MqttManager.getInstance().removeReplyListner([messageId]);
  }

  // ---- Page view and overlays ----

  async initPageView<View extends ChildView>(viewClass: ViewClass<View>, ...[args]: InitArgs<View>): Promise<View> {
    const view = await this.viewContainers[LEVEL1]?.addChild(viewClass, args ?? ({} as ArgsOf<View>));
    if (!view) throw new Error('The screen has closed.');
    this.viewPage = view;
    const page = view as unknown as BasePageView;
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
    return this.sheet.show({ toggleCancelPress: () => void this.removeBottomToggle(), ...args });
  }

  async removeBottomToggle(animate?: boolean | null): Promise<void> {
    const sheet = this.sheet.take();
    if (animate ?? true) await sheet?.viewExit();
    this.sheet.remove(sheet);
  }

  /** Opens a layer over the page, for a dialog; answers nothing when one is open. */
  showModalToggle(args: ModalToggleArgs): Promise<ModalToggleView | undefined> {
    return this.modal.show({ toggleCancelPress: () => void this.removeModalTaggle(), ...args });
  }

  async removeModalTaggle(): Promise<void> {
    this.modal.remove(this.modal.take());
  }

  private renderViewContainer(level: number): ReactNode {
    return (
      <ViewContainer
        key={level}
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
        <PageBoundary onClose={() => this.dissmissViewController()} onReload={() => void this.runControllerMount()}>
          {this.renderViewContainer(LEVEL1)}
          {this.renderViewContainer(LEVEL2)}
        </PageBoundary>
      </View>
    );
  }
}

// oxlint-disable-next-line no-unused-vars -- the same type parameters as the class
export interface BaseController<Params extends object> extends Emitter<ControllerEvents> {}

EmitterMixin.mixin(BaseController.prototype);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
});
