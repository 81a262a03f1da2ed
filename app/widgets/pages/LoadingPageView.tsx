import type { ReactNode } from 'react';
import { BasePageView, type Loaded } from '@/framework';
import type { EventMap } from '@/framework/screen/EmitterMixin';
import { Page } from '../basic/Page';
import { LoadingCover } from '../lists/LoadingView';

interface LoadingPageEvents {
  onReloadPress: [];
}

/**
 * A page that loads everything at once. Its content shows when there is some (`showLoaded`); a load that failed
 * (`showFailure`) offers to try again.
 */
export abstract class LoadingPageView<
  Args = unknown,
  Events extends EventMap<Events> = object,
  State = object,
> extends BasePageView<Args, Events & LoadingPageEvents, State> {
  private loadState: 'loading' | 'loaded' | 'failed' = 'loading';

  /** A `Page`. */
  protected abstract renderContent(): ReactNode;

  /** Pages behind the phone's wait indicator show nothing here. */
  protected renderLoading(): ReactNode {
    return <LoadingCover />;
  }

  protected showLoaded(data: Partial<State>): void {
    this.loadState = 'loaded';
    this.setState(data as State);
  }

  /** What is shown already stays. */
  showFailure(): void {
    if (this.loadState !== 'loaded') this.change('failed');
  }

  /** Nothing is known (any more), as when the user has switched to another device. */
  showNothing(status: Loaded<unknown>['status']): void {
    this.change(status === 'failed' ? 'failed' : 'loading');
  }

  private change(loadState: 'loading' | 'failed'): void {
    this.loadState = loadState;
    this.forceUpdate();
  }

  private readonly reload = (): void => {
    this.change('loading');
    (this as unknown as BasePageView<unknown, LoadingPageEvents>).emit('onReloadPress');
  };

  override renderChildren(): ReactNode {
    if (this.loadState === 'loaded') return this.renderContent();
    return (
      <Page isFixed isFailed={this.loadState === 'failed'} onReloadPress={this.reload}>
        {this.renderLoading()}
      </Page>
    );
  }
}
