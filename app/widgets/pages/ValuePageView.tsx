import { BasePageView, type Loaded } from '@/framework';
import type { EventMap } from '@/framework/screen/EmitterMixin';

interface ReloadEvents {
  onReloadPress: [];
}

/**
 * The view of a page about one thing that the server knows; its controller hands over what its `LoadedValue` has:
 *
 *     export class WarrantyView extends ValuePageView<Warranty, object, { onPressHelp: [] }> {
 *       override renderChildren(): ReactNode {
 *         const { value: warranty = new Warranty() } = this.state;
 *         ... <Page {...this.loading}>
 */
export class ValuePageView<
  Value,
  Args = object,
  Events extends EventMap<Events> = object,
  State extends Loaded<Value> = Loaded<Value>,
> extends BasePageView<Args, Events & ReloadEvents, State> {
  /** A page that shows more than the value says what it begins with. */
  override state = { status: 'loading' } as State;

  reloadData({ value, status }: Loaded<Value>): void {
    this.setState({ value, status });
  }

  /** Goes to the `Page`: it waits, and offers to load again. */
  protected get loading() {
    // The base class reports its own event whatever events a page adds.
    const page = this as unknown as ValuePageView<Value>;
    return { status: this.state.status, onReloadPress: () => page.emit('onReloadPress') };
  }
}
