/*
 * Keeps the state of the simulated phone's screen in one object and tells its listeners when it is
 * replaced. Nearly every method ends in `change`, which swaps the object for a merged copy.
 * Closing the top layer also reports the app page that comes to light. Layers are a stack whose
 * last element is on top.
 */
import type { ComponentType } from 'react';
import type { GuideStep } from '@/framework/host/contract/GuideManagerModule';
import type { EntryProps } from '@/framework/host/Host';
import type { JumpRecord, RouteEntry } from '@/framework/host/HostModules';

interface Layer {
  tag: number;
}

export interface EntryLayer extends Layer {
  kind: 'entry';
  entryName: string;
  props: EntryProps;
  /**
   * Empty at first and replaced by `setRoutes`. The last one names the page for `pageName`.
   */
  routes: RouteEntry[];
}

export interface NativeLayer extends Layer {
  kind: 'native';
  code: string;
  params: Record<string, unknown>;
}

interface PhoneDialog {
  title: string;
  message: string;
  buttons: { title: string; onPress?: () => void }[];
  /** The phone's back button closes it. */
  onBack?: () => void;
}

/** What the host draws over the app for a new user. */
interface PhoneGuide {
  steps: readonly GuideStep[];
  onDone: () => void;
  onSkip: () => void;
}

export interface PhoneScreen {
  /** Open containers and native pages, the top one last. */
  layers: (EntryLayer | NativeLayer)[];
  toast: { id: number; text: string } | null;
  /**
   * An empty string still shows the box, without words.
   */
  wait: string | null;
  dialog: PhoneDialog | null;
  guide: PhoneGuide | null;
  /** What the user sees in the place of the app. */
  otherApp: string | null;
}

/**
 * A native page goes by its code, as in PlayerCenter. A container goes by its last route:
 * GroupList gives GroupListController.
 */
const pageName = (layer: EntryLayer | NativeLayer): string =>
  layer.kind === 'native' ? layer.code : `${layer.routes.at(-1)?.routeName}Controller`;

/** What the simulated phone shows over and under the app's own pages. */
export class PhoneState {
  readonly entries = new Map<string, ComponentType<EntryProps>>();
  /** Every toast since the start: tests read them. */
  readonly toasts: string[] = [];

  private screen: PhoneScreen = { layers: [], toast: null, wait: null, dialog: null, guide: null, otherApp: null };
  private readonly listeners = new Set<() => void>();
  /**
   * Layers and toasts draw from the same counter, so gaps between the tags of layers are normal.
   */
  private nextId = 1;

  constructor(
    private readonly onUncovered: (uncovered: EntryLayer, closedPage: string) => void,
    /** What this host adds to the parameters of every container. */
    private readonly describeContainer: (routeName: string) => Record<string, unknown> = () => ({}),
  ) {}

  /**
   * This and `subscribe` are arrow functions because they are handed over as bare functions and
   * would lose `this` as methods.
   */
  readonly getScreen = (): PhoneScreen => this.screen;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /**
   * The merge is shallow: a given `layers` replaces the whole list. Even an empty change makes a
   * new object and redraws, which `PhoneOwner` relies on after a sign-in.
   */
  change(screen: Partial<PhoneScreen>): void {
    this.screen = { ...this.screen, ...screen };
    for (const listener of this.listeners) listener();
  }

  openEntry(entryName: string, routeName: string, params: Record<string, unknown> = {}): void {
    const tag = this.nextId++;
    // Later spreads win: the caller's `params` override the host's additions, and those override
    // the defaults. `prePage` is still the page below, as the new layer isn't in the list yet.
    const routeParams = {
      isMain: true,
      bundleName: entryName,
      prePage: this.topPageName,
      ...this.describeContainer(routeName),
      ...params,
    };
    const props = { routeName, routeParams, rootTag: tag, uuid: `container-${tag}` };
    this.change({ layers: [...this.screen.layers, { kind: 'entry', tag, entryName, props, routes: [] }] });
  }

  openNative({ code, params = {} }: JumpRecord): void {
    this.change({ layers: [...this.screen.layers, { kind: 'native', tag: this.nextId++, code, params }] });
  }

  close(tag: number | undefined = this.screen.layers.at(-1)?.tag): void {
    // With no layers or an unknown tag nothing is found, and the call does nothing.
    const closed = this.screen.layers.find((layer) => layer.tag === tag);
    if (!closed) return;
    // Has to be settled before the layer is removed. With an entry 1 under a native page 2,
    // closing 2 reports entry 1 as uncovered; closing 1 reports nothing, as 2 stays on top.
    const isOnTop = closed === this.screen.layers.at(-1);
    const closedPage = pageName(closed);
    this.change({ layers: this.screen.layers.filter((layer) => layer !== closed) });
    const below = this.screen.layers.at(-1);
    if (isOnTop && below?.kind === 'entry') this.onUncovered(below, closedPage);
  }

  /**
   * Native pages stay open, and `onUncovered` isn't called.
   */
  closeAllEntries(): void {
    this.change({ layers: this.screen.layers.filter(({ kind }) => kind !== 'entry') });
  }

  private get topPageName(): string {
    const top = this.screen.layers.at(-1);
    return top ? pageName(top) : '';
  }

  setRoutes(routes: RouteEntry[]): void {
    // Native pages above are skipped. The layer is changed in place and no listener is told, so
    // new routes cause no redraw by themselves.
    const top = this.screen.layers.findLast((layer): layer is EntryLayer => layer.kind === 'entry');
    if (top) top.routes = routes;
  }

  /** A dialog of the host, over everything else. Each button closes it. */
  showDialog(title: string, message: string, buttons: PhoneDialog['buttons'], onBack?: () => void): void {
    this.change({ dialog: { title, message, buttons, onBack } });
  }

  showToast(text: string): void {
    // An empty text is neither shown nor recorded, and leaves a toast on screen as it is.
    if (!text) return;
    this.toasts.push(text);
    this.change({ toast: { id: this.nextId++, text } });
  }
}
