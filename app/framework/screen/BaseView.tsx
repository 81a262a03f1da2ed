import { Component } from 'react';
import { HWContext } from '../style/HWContext';
import { type Emitter, EmitterMixin, type EventMap } from './EmitterMixin';

/** What a view knows of the controller that shows it. */
interface ControllerInfo {
  traceId?: string;
  pusherName?: string;
  pageName?: string;
}

export interface ViewProps<Args> {
  args: Args;
}

/**
 * The base of everything that a controller shows: page views and overlays. A view draws what the controller
 * hands it through its methods and reports user actions as events.
 */
// oxlint-disable-next-line no-unused-vars -- the interface below uses it
export class BaseView<Args = unknown, Events extends EventMap<Events> = object, State = object> extends Component<
  ViewProps<Args>,
  State
> {
  static override contextType = HWContext;

  loadControllerParams: ControllerInfo = {};
}

// oxlint-disable-next-line no-unused-vars -- the same type parameters as the class
export interface BaseView<Args, Events extends EventMap<Events>, State> extends Emitter<Events> {}

EmitterMixin.mixin(BaseView.prototype);
