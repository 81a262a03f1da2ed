import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { type RouteEntry, type TrackAttributes, VLKNativePlugin } from '../host';
import type { BaseController } from '../screen/BaseController';
import { KeyValueStore } from '../storage/KeyValueStore';
import { TrackManager } from '../tracking/TrackManager';
import { EventHub } from './EventHub';

export interface BundleRecord {
  bundle?: string;
  rootTag?: number;
}

export type Navigator = NavigationContainerRef<ParamListBase>;

/** Waits that no screen owns share one place. */
const NO_OWNER = {};

class Application extends EventHub {
  /** The pages of the entry that navigated last, the bottom page first. */
  routes: RouteEntry[] = [];
  navigator: Navigator | null = null;

  private readonly bundles: BundleRecord[] = [];
  private readonly pages = new Map<string, BaseController>();
  private readonly waits = new Map<object, string>();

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

  async getDeviceStatus() {
    return (await VLKNativePlugin.getDeviceStatus()) ?? { status: 0, desc: '' };
  }

  showToast(text: string): void {
    VLKNativePlugin.showToast(text);
  }

  showErrorToast(text: string): void {
    VLKNativePlugin.showToast(text);
  }

  /** The indicator stays until every owner that showed it has hidden it. */
  showWait(text = '', owner: object = NO_OWNER): void {
    this.waits.set(owner, text);
    VLKNativePlugin.showWait(text);
  }

  /** Without an owner the indicator goes in any case. */
  hideWait(owner?: object): void {
    if (!owner) this.waits.clear();
    else if (!this.waits.delete(owner)) return;
    const stillWaiting = [...this.waits.values()].at(-1);
    if (stillWaiting === undefined) VLKNativePlugin.hiddenWait();
    else VLKNativePlugin.showWait(stillWaiting);
  }

  pushRouteObj(pages: Record<string, BaseController>): void {
    for (const [key, page] of Object.entries(pages)) this.pages.set(key, page);
  }

  popRouteObj(key: string): void {
    this.pages.delete(key);
  }

  /** The open pages of all containers, the newest last. */
  getRouteMap(): ReadonlyMap<string, BaseController> {
    return this.pages;
  }

  getPageFromRoutes(key: string): BaseController | undefined {
    return this.pages.get(key);
  }

  getBundles(): readonly BundleRecord[] {
    return this.bundles;
  }

  pushBundle(record: BundleRecord): void {
    this.bundles.push(record);
  }

  popBundle({ bundle, rootTag }: BundleRecord): void {
    const index = this.bundles.findIndex((record) => record.bundle === bundle && record.rootTag === rootTag);
    if (index >= 0) this.bundles.splice(index, 1);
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
