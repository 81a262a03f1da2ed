import type { EventMap } from '@/framework/screen/EmitterMixin';
import { type CodedTab, NO_TABS, type ShownTabs } from '../tabs/PagedTabs';
import { StatePageView } from './StatePageView';

interface TabsEvents {
  onChangeTab: [from: number, to: number];
  onLoadMore: [code: string];
  onPressReload: [code: string];
}

export interface TabsState<Tab extends CodedTab, Row> {
  shown: ShownTabs<Tab, Row>;
}

/**
 * The view of a page of tabs that each have a list; its controller hands over what its `PagedTabs` have:
 *
 *     export class ShelfView extends TabsPageView<object, { onPressBook: [book: Book] }, TabsState<CodedTab, Book>> {
 *       override renderChildren(): ReactNode {
 *         ... <PagedTabView {...this.tabs} renderPage={...} />
 *
 *     show: (shown) => this.viewPage?.reloadData({ shown }),
 */
export class TabsPageView<
  Args,
  Events extends EventMap<Events>,
  State extends TabsState<CodedTab, unknown>,
> extends StatePageView<Args, Events & TabsEvents, State> {
  override hasIPhoneXBottom = true;
  /** A page that shows more than its tabs says what it begins with. */
  override state = { shown: NO_TABS } as unknown as State;

  /** Goes to the `PagedTabView` as it is. */
  protected get tabs() {
    // The base class reports its own events whatever events a page adds.
    const page = this as unknown as StatePageView<Args, TabsEvents>;
    return {
      shown: this.state.shown as State['shown'],
      onChangeTab: (from: number, to: number) => page.emit('onChangeTab', from, to),
      onLoadMore: (code: string) => page.emit('onLoadMore', code),
      onPressReload: (code: string) => page.emit('onPressReload', code),
    };
  }
}
