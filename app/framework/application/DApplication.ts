import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { type RouteEntry, type TrackAttributes, VLKNativePlugin } from '../host';
import type { BaseController } from '../screen/BaseController';
import { stayAwake } from '../screen/StayAwake';
import { KeyValueStore } from '../storage/KeyValueStore';
import { TrackManager } from '../tracking/TrackManager';
import { EventHub } from './EventHub';
import { whenInFront } from './inFront';

interface BundleRecord {
  bundle?: string;
  rootTag?: number;
}

export type Navigator = NavigationContainerRef<ParamListBase>;

interface Wait {
  text: string;
  /** The page that it ends with. */
  page: object;
}

class Application extends EventHub {
  /** The pages of the entry that navigated last, the bottom page first. */
  routes: RouteEntry[] = [];
  navigator: Navigator | null = null;

  /** The open containers, the one that the parent sees last. */
  private readonly bundles: BundleRecord[] = [];
  private readonly pages = new Map<string, BaseController>();
  /** Under the page that shows the indicator, or under the call that it is shown for. */
  private readonly waits = new Map<object, Wait>();
  private letSleep: (() => void) | undefined;

  /** Only the first root does the work; an app whose containers were all closed starts anew. */
  async init(): Promise<void> {
    if (this.bundles.length > 0) return;
    // Loaded here, so that the first page doesn't wait for the database's code.
    const { startApplication } = await import('./startApplication');
    await startApplication();
  }

  getUserId = VLKNativePlugin.getUserId;
  getBabyId = VLKNativePlugin.getBabyId;
  getCurrentDeviceId = VLKNativePlugin.getCurrentDeviceId;
  getCurrentDeviceInfo = VLKNativePlugin.getCurrentDeviceInfo;
  getCurrentBabyInfo = VLKNativePlugin.getCurrentBabyInfo;
  getUserInfo = VLKNativePlugin.getUserInfo;
  getAccessToken = VLKNativePlugin.getAccessToken;

  async getFamilyId(): Promise<number> {
    return (await VLKNativePlugin.getCurrentFamily())?.familyId ?? 0;
  }

  /** The child itself. For each of its devices it has a baby of its own. */
  async getChildId(): Promise<number> {
    const { uniformBabyId, uid = 0 } = (await VLKNativePlugin.getCurrentFamily()) ?? {};
    return uniformBabyId || uid;
  }

  async getDeviceStatus() {
    return (await VLKNativePlugin.getDeviceStatus()) ?? { status: 0, desc: '' };
  }

  /** What has happened while the app was away is told when the parent is back. */
  showToast(text: string): void {
    whenInFront(() => VLKNativePlugin.showToast(text));
  }

  showErrorToast(text: string): void {
    this.showToast(text);
  }

  /** Without an owner the indicator belongs to the page on top. It ends with its page; see also `waitFor`. */
  showWait(text = '', owner: object = this.topPage): void {
    this.addWait(owner, { text, page: owner });
  }

  /** Without an owner every indicator goes, except where a call still runs. */
  hideWait(owner?: object): void {
    this.endWaits((wait, key) => key === wait.page && (!owner || key === owner));
  }

  /** Shows the indicator while the work runs, however many others wait. */
  async waitFor<T>(work: () => Promise<T>, text = '', page: object = this.topPage): Promise<T> {
    const call = {};
    this.addWait(call, { text, page });
    try {
      return await work();
    } finally {
      this.endWaits((_wait, key) => key === call);
    }
  }

  /** Whether the indicator covers the page: nothing there can be tapped. */
  isWaiting(page: object): boolean {
    return [...this.waits.values()].some((wait) => wait.page === page);
  }

  /** Nothing that a closed page has waited for holds up the others. */
  endWaitsOf(page: object): void {
    this.endWaits((wait) => wait.page === page);
  }

  private addWait(key: object, wait: Wait): void {
    const { controllerIsActive = true } = wait.page as Partial<BaseController>;
    if (!controllerIsActive) return;
    this.letSleep ??= stayAwake();
    this.waits.delete(key);
    this.waits.set(key, wait);
    VLKNativePlugin.showWait(wait.text);
  }

  private endWaits(isOver: (wait: Wait, key: object) => boolean): void {
    const over = [...this.waits].filter(([key, wait]) => isOver(wait, key));
    if (over.length === 0) return;
    for (const [key] of over) this.waits.delete(key);
    const latest = [...this.waits.values()].at(-1);
    if (latest) return VLKNativePlugin.showWait(latest.text);
    VLKNativePlugin.hiddenWait();
    this.letSleep?.();
    this.letSleep = undefined;
  }

  private get topPage(): object {
    return [...this.getRouteMap().values()].at(-1) ?? this;
  }

  pushRouteObj(pages: Record<string, BaseController>): void {
    for (const [key, page] of Object.entries(pages)) this.pages.set(key, page);
  }

  popRouteObj(key: string): void {
    this.pages.delete(key);
  }

  /** The open pages of all containers, the newest last. One that has started anew keeps its place. */
  getRouteMap(): ReadonlyMap<string, BaseController> {
    const compare = (a: BaseController, b: BaseController) =>
      this.findContainer(a.rootTag) - this.findContainer(b.rootTag) || a.openingNumber - b.openingNumber;
    return new Map([...this.pages].sort(([, a], [, b]) => compare(a, b)));
  }

  getPageFromRoutes(key: string): BaseController | undefined {
    return this.pages.get(key);
  }

  getBundles(): readonly BundleRecord[] {
    return this.bundles;
  }

  /** The parent sees this container now, whoever has opened it: those below rest. */
  pushBundle(record: BundleRecord): void {
    this.popBundle(record);
    this.bundles.push(record);
    for (const page of this.pages.values()) if (page.rootTag !== record.rootTag) page.disappearTrack();
  }

  popBundle({ bundle, rootTag }: BundleRecord): void {
    const index = this.bundles.findIndex((record) => record.bundle === bundle && record.rootTag === rootTag);
    if (index >= 0) this.bundles.splice(index, 1);
  }

  private findContainer(tag?: number): number {
    return this.bundles.findIndex(({ rootTag }) => rootTag === tag);
  }

  isOnTop(rootTag?: number): boolean {
    return this.bundles.at(-1)?.rootTag === rootTag;
  }

  /** Another container lies above this one, or a page of the host's own that was opened there. */
  isCovered(rootTag?: number): boolean {
    return !this.isOnTop(rootTag) || [...this.pages.values()].some((page) => page.rootTag === rootTag && page.isAway);
  }

  /**
   * The containers that belong to the way which this page is part of: those below it, and what it has opened. The host
   * has opened others above them, as for a notification; what the page does late leaves those alone.
   */
  getWayOf(page: BaseController): ReadonlySet<number | undefined> {
    let end = this.findContainer(page.rootTag);
    const leadsOn = ({ rootTag }: BundleRecord) =>
      [...this.pages.values()].some((other) => other.rootTag === rootTag && other.isAway);
    while (end >= 0 && end < this.bundles.length - 1 && leadsOn(this.bundles[end]!)) end++;
    return new Set(this.bundles.slice(0, end + 1).map(({ rootTag }) => rootTag));
  }

  /** Closes the container that shows the page; without a container's tag the one on top. */
  exitApp(pageName = '', rootTag?: number): void {
    VLKNativePlugin.closeEntry(pageName, rootTag);
  }

  trackMount = TrackManager.trackMount;
  trackUnmount = TrackManager.trackUnmount;
  trackTabShow = TrackManager.trackTabShow;
  trackItemShow = TrackManager.trackItemShow;
  trackItemHidden = TrackManager.trackItemHidden;

  setStorageValue(key: string, data: unknown): void {
    KeyValueStore.getInstance().setValue(key, data);
  }

  getStorageValue<T>(key: string): Promise<T | null> {
    return KeyValueStore.getInstance().getValue<T>(key);
  }

  saveStorageValueKeyId(key: string, id: string, data: unknown): void {
    KeyValueStore.getInstance().saveKeyId(key, id, data);
  }

  loadStorageDataKeyId<T>(key: string, id: string): Promise<T | null> {
    return KeyValueStore.getInstance().loadDataKeyId<T>(key, id);
  }
}

/** The one object that every screen reaches the app through: identities, feedback, app events, open pages. */
export const DApplication = new Application();

export type { TrackAttributes };
