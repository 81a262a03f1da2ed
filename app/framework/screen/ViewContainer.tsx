import { Component, type ComponentClass, type ReactNode } from 'react';
import { HWContext } from '../style/HWContext';

interface ChildEntry {
  key: string;
  element: ReactNode;
}

/** What a container can hold: a component class whose instance gets its arguments as `args`. */
export type ChildView = Component<{ args: unknown }>;
export type ViewClass<View> = new (props: never) => View;
export type ArgsOf<View> = View extends { props: { args: infer Args } } ? Args : never;

interface ViewContainerProps {
  /** 1 holds the page view, 2 above it the overlays. */
  level: number;
}

interface ViewContainerState {
  children: ChildEntry[];
}

/** A controller puts its page view and its overlays into containers like this one. */
export class ViewContainer extends Component<ViewContainerProps, ViewContainerState> {
  static override contextType = HWContext;

  override state: ViewContainerState = { children: [] };

  private readonly mounted = new Map<object, string>();
  /** Ends the waits for children that the closing screen no longer mounts. */
  private readonly pending = new Set<() => void>();
  private nextKey = 0;
  private isClosing = false;

  /** Answers the mounted instance; nothing when no class is given or the screen is already closing. */
  addChild<View extends ChildView>(
    viewClass: ViewClass<View> | undefined,
    args: ArgsOf<View>,
  ): Promise<View | undefined> {
    if (!viewClass || this.isClosing) return Promise.resolve(undefined);
    const Child = viewClass as unknown as ComponentClass<{ args: unknown }>;
    const key = `view_${this.nextKey++}`;
    return new Promise((resolve) => {
      const giveUp = () => resolve(undefined);
      this.pending.add(giveUp);
      const onMount = (view: ChildView | null) => {
        if (!view || this.mounted.has(view)) return;
        this.mounted.set(view, key);
        this.pending.delete(giveUp);
        resolve(view as View);
      };
      const child = { key, element: <Child key={key} ref={onMount} args={args} /> };
      this.setState(({ children }) => ({ children: [...children, child] }));
    });
  }

  /** The one of these views that lies above the others. */
  findTop<View extends object>(views: View[]): View | undefined {
    return [...this.mounted.keys()].findLast((view): view is View => views.includes(view as View));
  }

  removeChild(view: object): boolean {
    const key = this.mounted.get(view);
    if (key === undefined) return false;
    this.mounted.delete(view);
    this.removeChildEl(key);
    return true;
  }

  removeChildEl(key: string): void {
    if (this.isClosing) return;
    this.setState(({ children }) => ({ children: children.filter((child) => child.key !== key) }));
  }

  override componentWillUnmount(): void {
    this.isClosing = true;
    for (const giveUp of this.pending) giveUp();
  }

  override render(): ReactNode {
    return this.state.children.map(({ element }) => element);
  }
}
