import type { TrackAttributes } from '../host';
import { TrackManager } from './TrackManager';

/** What a report reads of a screen's controller. */
interface TrackedController {
  pageName: string;
  traceId?: string;
  mUid?: string | number;
  mModuleCode?: string;
}

export interface Press {
  /** The controller's properties by name. */
  controller: TrackedController & TrackAttributes;
  args: readonly unknown[];
  /** `p_catId` and `traceId`, what every report tells. */
  identity: TrackAttributes;
}

interface PressReport {
  attributes: TrackAttributes;
  /** Takes the place of the controller's own. */
  moduleCode?: string;
}

type AnyMethod = (...args: never[]) => unknown;

/** Names that are known while compiling have to be properties of the controller, and not private ones. */
type CheckNames<Names, C> = string extends Names ? unknown : [Names] extends [keyof C] ? unknown : never;

export type PressDecorator<Names extends string = never> = <C extends TrackedController, M extends AnyMethod>(
  controller: C & CheckNames<Names, C>,
  name: string,
  method: TypedPropertyDescriptor<M>,
) => void;

/** Reports the press before the method runs, so that a press whose method fails is known too. */
export function trackPress<Names extends string>(describe: (press: Press) => PressReport): PressDecorator<Names> {
  return (_controller, name, descriptor) => {
    const method = descriptor.value as unknown as (this: unknown, ...args: unknown[]) => unknown;

    function tracked(this: Press['controller'], ...args: unknown[]): unknown {
      const identity = { p_catId: this.mUid || '', traceId: this.traceId || '' };
      const { attributes, moduleCode = this.mModuleCode } = describe({ controller: this, args, identity });
      TrackManager.trackClick(this.pageName, this.pageName, moduleCode || '', name, attributes);
      return method.apply(this, args);
    }

    descriptor.value = tracked as unknown as typeof descriptor.value;
  };
}
