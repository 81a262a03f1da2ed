import { BasePageView } from '@/framework';
import type { EventMap } from '@/framework/screen/EmitterMixin';

/** The view of a page whose controller hands over what has changed: `this.viewPage?.reloadData({ isPaused: true })`. */
export class StatePageView<
  Args = object,
  Events extends EventMap<Events> = object,
  State = object,
> extends BasePageView<Args, Events, State> {
  reloadData(changes: Partial<State>): void {
    this.setState(changes as State);
  }
}
