import { BasePageView } from '@/framework';
import type { EventMap } from '@/framework/screen/EmitterMixin';
import { NOTHING_LOADED, type PagedRows } from '../lists/PagedList';

interface ListEvents {
  onLoadMore: [];
  onReloadPress: [];
}

export interface ListState<Row> {
  paged: PagedRows<Row>;
}

/**
 * The view of a page that is one list; its controller hands over what its `PagedList` has:
 *
 *     export class StoriesView extends ListPageView<Story, object, { onPressStory: [story: Story] }> {
 *       override navBarOptions = ViewProps.NAVBAR_STYLE('故事');
 *
 *       override renderChildren(): ReactNode {
 *         ... <PListView {...this.list} renderItem={...} />
 */
export class ListPageView<
  Row,
  Args = object,
  Events extends EventMap<Events> = object,
  State extends ListState<Row> = ListState<Row>,
> extends BasePageView<Args, Events & ListEvents, State> {
  override hasIPhoneXBottom = true;
  /** A page that shows more than its list says what it begins with. */
  override state = { paged: NOTHING_LOADED } as unknown as State;

  reloadData(paged: PagedRows<Row>): void {
    this.setState({ paged });
  }

  /** Goes to the page's list as it is, whichever of the kit's lists that is. */
  protected get list() {
    // The base class reports its own events whatever events a page adds.
    const page = this as unknown as ListPageView<Row>;
    return {
      paged: this.state.paged,
      onLoadMore: () => page.emit('onLoadMore'),
      onPressReload: () => page.emit('onReloadPress'),
    };
  }
}
