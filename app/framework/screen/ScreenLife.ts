import type { ContextType } from 'react';
import { DApplication } from '../application/DApplication';
import type { ScreenSize } from '../host';
import { listenToHost } from '../host/listenToHost';
import { failureText } from '../http/Failure';
import { findSubject, inNameOf, type Sender, SWITCHED } from '../http/inNameOf';
import { uptime } from '../utils/uptime';
import { type Emitter, EmitterMixin } from './EmitterMixin';
import { hasChild, isOtherUser, isOwnThing } from './ownThings';
import { PageContext } from './PageContext';
import { ScreenEvents } from './ScreenEvents';

/** Route parameters that every screen may get beside its own. */
export interface BaseParams {
  /** This is the first page of a container. */
  isMain?: boolean | 'true' | 'false';
  isClearAllEntries?: boolean;
  traceId?: string;
  /** The page before the container opened, from the host. */
  prePage?: string;
  /** The route that opened this one. */
  pusher?: string;
  /** The page that waits for this one's answers, by its key. */
  opener?: string;
  /** Of the container, from Android hosts. */
  size?: ScreenSize;
  /** How it comes: from the side when left out. */
  transition?: 'forVertical';
}

interface ControllerEvents {
  mount: [];
  unmount: [];
  /** Something else is on top of the page now, or it closes. */
  cover: [];
  /** The page is visible again after another one has covered it. */
  return: [];
  /** Another child or device is in use by now, and the page stays: what it shows of them is read anew. */
  switch: [];
  /** The phone has found its network again. */
  online: [];
  /** What the page shows may no longer be true: an answer was lost, or a change was refused. */
  doubt: [isRefused?: boolean];
  /** It has stayed open over midnight. */
  newDay: [];
}

/** How a screen comes, is covered and uncovered, and goes, with the hooks that it fills in on the way. */
export abstract class ScreenLife<Params extends object = object> extends ScreenEvents<Params> implements Sender {
  static override contextType = PageContext;

  /** Parameters of this page that are texts although they can look like numbers or records. */
  static readonly textParams: readonly string[] = [];

  /** The first page of its container: closing it closes the container. */
  MainEntryController = false;
  /** Leaving the first page closes every container of the app (Android). */
  isClearAllEntries = false;

  pusherName = '';
  /** The page shown before this one, for tracking. */
  fromPage = '';
  traceId = '';
  /** More tracking attributes of this screen. */
  attr: Record<string, unknown> = {};
  /** The item that the screen shows, for tracking. */
  mUid: string | number = '';
  /** The tab or card that the user is in, for tracking. */
  mModuleCode = '';

  /** The user, device and child that the page belongs to, with all that is begun on it. */
  openedFor: Promise<string> | string = '';
  mFocused = false;
  /** When the page was last shown; 0 while it isn't. */
  mountTime = 0;
  /** Why the server has last refused to show something, for the view that offers to load it again. */
  refusal: string | undefined;
  /** What the page itself has opened covers it, and may still answer it. */
  isAway = false;
  /** Something covers it, or the host was asked to close it. */
  isCovered = false;
  /** It closes, or another page takes its place. */
  private isOver = false;

  /**
   * What becomes of the page when another child or device is in use as it is seen again. Most start anew, as if they had
   * just been opened. One about something of the old child's own has to say 'close': a request, a lesson, an editor. Left
   * out, only parameters that are lists or records, or named in `ownThings`, close it. A few show whoever is in use, and
   * may choose another one themselves: they stay, and hear `switch`, as long as the same user is signed in.
   */
  readonly whenSwitched: 'startAnew' | 'close' | 'stay' | undefined;
  /**
   * What the opener has found out for the child in use then, where the page can do without. It starts anew with these in
   * their place:
   *
   *     override readonly forOthers = { scheduleId: undefined };
   */
  readonly forOthers: Partial<Params> = {};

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

  /** The phone's back button. Answers whether the press was used up. */
  abstract handleBackButton(): boolean;
  /** Closes what stands open over the page, without an answer. Answers whether the parent has lost something by it. */
  protected abstract giveUpOverlays(): boolean;
  /** Whether the parent has begun something on the page that goes with it. */
  protected abstract hasDraft(): boolean;
  abstract dissmissViewController(): void;

  protected get place(): ContextType<typeof PageContext> {
    return this.context as ContextType<typeof PageContext>;
  }

  get rootTag(): number | undefined {
    return this.place.rootTag;
  }

  get openingNumber(): number {
    return this.place.openingNumber;
  }

  getParams(): Params & BaseParams {
    return (this.props.route.params ?? {}) as Params & BaseParams;
  }

  override componentDidMount(): void {
    void this.mount();
  }

  override componentWillUnmount(): void {
    void this.unmount();
  }

  private async mount(): Promise<void> {
    this.controllerIsActive = true;
    this.openedFor = this.findOwner();
    this.mFocused = true;
    this.readBaseParams();
    // The family may change under a page that is seen, or as it opens: another parent has unbound the device.
    this.endings.add(listenToHost('NOTIFY_REFRESH_BIGBABY', () => !this.isAway && void this.isStillItsOwn()));
    try {
      await this.controllerMount(this.getParams());
    } catch (error) {
      if (!this.controllerIsActive) return;
      Logger.info(`${this.pageName} failed while it started.`, error);
      // Half started, the page would be white, load for ever or answer no tap.
      return this.place.giveUp();
    }
    if (!this.controllerIsActive) return;

    this.emit('mount');
    this.subscribeToFocus();
    // Focus events came while the data was loading: another page may already cover this one.
    this.mFocused = this.props.navigation.isFocused();
    if (!this.mFocused || !(await this.isStillSeen())) return;
    if (this.MainEntryController) {
      this.appearTrack();
      this.viewDidAppear();
    } else {
      this.handleDidFocus();
    }
    this.restIfCovered();
  }

  // ---- Whose page it is ----

  get belongsTo(): Promise<string> | string {
    return this.whenSwitched === 'stay' ? findSubject() : this.openedFor;
  }

  /** Something of the child's own, which can be deleted, such as a lesson. The page closes with it. */
  get isAboutOwnThing(): boolean {
    const { whenSwitched } = this;
    const params = { ...this.getParams(), ...this.forOthers };
    return whenSwitched === 'close' || (whenSwitched !== 'startAnew' && Object.entries(params).some(isOwnThing));
  }

  /** A page that goes on with what another one has begun is for the same child, whoever was chosen since. */
  private findOwner(): Promise<string> | string {
    const { navigation, route } = this.props;
    const { routes } = navigation.getState();
    const below = routes[routes.findIndex(({ key }) => key === route.key) - 1]?.key;
    const opener = DApplication.getPageFromRoutes(below ?? this.getParams().opener ?? '');
    return opener && opener.whenSwitched !== 'stay' && !this.place.isStartedAnew ? opener.openedFor : findSubject();
  }

  /**
   * Runs what sends something after an answer was waited for: it reaches only the child and device that the page belongs
   * to. What a page sends at once, or behind the wait indicator, goes this way by itself.
   */
  inItsName<Result>(work: () => Result): Result {
    return inNameOf(this, work);
  }

  /** Something begun on the page was not sent, since another child or device is in use. */
  readonly onRefused = (): void => {
    DApplication.showToast(failureText(SWITCHED));
    // A page that still waits for what it has opened looks when it is seen again.
    if (!this.isAway) void this.isStillItsOwn(true);
  };

  /**
   * Another child or device may have been chosen on what has covered the page. Nothing begun on it reaches that one: the
   * page starts anew, or closes. Answers whether it goes on.
   */
  private async isStillItsOwn(isTold = false): Promise<boolean> {
    const [subject, own] = await Promise.all([findSubject(), this.openedFor]);
    if (!this.controllerIsActive || this.isOver) return false;
    if ([own, this.openedFor].includes(subject) || !this.props.navigation.isFocused()) return true;
    const isLost = this.giveUpOverlays();
    if (this.whenSwitched === 'stay' && !isOtherUser(own, subject)) {
      this.openedFor = subject;
      this.emit('switch');
      return true;
    }
    this.isOver = true;
    if ((isLost || this.hasDraft()) && !isTold) DApplication.showToast(failureText(SWITCHED));
    if (this.whenSwitched !== 'stay' && this.isAboutOwnThing && hasChild(own)) {
      this.dissmissViewController();
    } else {
      if (Object.keys(this.forOthers).length > 0) this.props.navigation.setParams(this.forOthers);
      this.place.startAnew();
    }
    return false;
  }

  private readBaseParams(): void {
    const { route } = this.props;
    const { isClearAllEntries = false, traceId = '', prePage = '', pusher } = this.getParams();
    const isMain = this.getParams().isMain === true;
    this.MainEntryController = isMain;
    this.isClearAllEntries = isClearAllEntries;
    this.traceId = traceId;
    this.pageName = `${route.name}Controller`;
    this.pusherName = isMain ? prePage : pusher ? `${pusher}Controller` : '';
    if (isMain) this.fromPage = prePage;
  }

  private async unmount(): Promise<void> {
    this.disappearTrack();
    this.controllerIsActive = false;
    // Before the screen's own part, which may wait for the server: a closed page hears nothing any more.
    this.endings.close();
    DApplication.endWaitsOf(this);
    try {
      await this.controllerUnmount();
    } catch (error) {
      Logger.info(`${this.pageName} failed while it ended.`, error);
    }
    this.emit('unmount');
  }

  private subscribeToFocus(): void {
    const { navigation } = this.props;
    const removeFocus = navigation.addListener('focus', () => {
      if (this.mFocused) return;
      this.mFocused = true;
      void this.comeBack(() => {
        this.willFocus?.();
        // In a stack a page only gets the focus again when the pages above it have closed.
        this.controllerWillUnmount();
        this.handleDidFocus();
      });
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

  /** A native page or another container that covered this one has closed. */
  handleUncovered(fromPage: string): void {
    this.fromPage = fromPage;
    void this.comeBack(() => {
      this.appearTrack();
      this.viewDidAppear();
      this.didFocus?.();
    });
  }

  /** What is touched is seen, whatever the host has told: one of its tabs is there again, or stays after the back key. */
  handleTouch(): void {
    if (!this.isCovered || this.isAboutToBeCovered()) return;
    if (this.isOver) this.place.startAnew();
    else this.handleUncovered(this.fromPage);
  }

  /** It has opened something, or closes, and that takes the phone a moment. */
  protected abstract isAboutToBeCovered(): boolean;

  private async comeBack(appear: () => void): Promise<void> {
    this.isAway = false;
    this.isCovered = false;
    if (!(await this.isStillSeen())) return;
    appear();
    this.emit('return');
    this.restIfCovered();
  }

  /** The host may have opened another container over this one meanwhile. */
  private restIfCovered(): void {
    if (!DApplication.isOnTop(this.rootTag)) this.disappearTrack();
  }

  /** Covers the page with what it has opened outside its own container. */
  goAway(): void {
    this.isAway = true;
    this.disappearTrack();
  }

  private async isStillSeen(): Promise<boolean> {
    return (await this.isStillItsOwn()) && this.mFocused;
  }

  private get trackAttributes(): Record<string, unknown> {
    return { traceId: this.traceId || '', p_catId: this.mUid || '', ...this.attr };
  }

  appearTrack(): void {
    this.mountTime = uptime();
    DApplication.trackMount(this.fromPage, this.pageName, this.trackAttributes);
  }

  /** Reports how long the page was shown, once for each time that it was. */
  disappearTrack(): void {
    if (!this.mountTime) return;
    DApplication.trackUnmount(this.fromPage, this.pageName, uptime() - this.mountTime, this.trackAttributes);
    this.mountTime = 0;
    this.isCovered = true;
    this.emit('cover');
  }
}

// oxlint-disable-next-line no-unused-vars -- the same type parameters as the class
export interface ScreenLife<Params extends object> extends Emitter<ControllerEvents> {}

EmitterMixin.mixin(ScreenLife.prototype);
