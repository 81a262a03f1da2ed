import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import type { EventMap } from '@/framework/screen/EmitterMixin';
import { GroupNetErrorView } from '../basic/GroupNetErrorView';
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

  private change(loadState: 'loading' | 'failed'): void {
    this.loadState = loadState;
    this.forceUpdate();
  }

  private readonly reload = (): void => {
    this.change('loading');
    (this as unknown as BasePageView<unknown, LoadingPageEvents>).emit('onReloadPress');
  };

  override renderChildren(): ReactNode {
    return (
      <View style={ViewProps.CONTAINER_NORMAL_STYLE}>
        {this.loadState === 'loaded' && this.renderContent()}
        {this.loadState === 'loading' && this.renderLoading()}
        {this.loadState === 'failed' && <GroupNetErrorView style={styles.failure} onReloadPress={this.reload} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  failure: { backgroundColor: ViewProps.BG_COLOR_2 },
});
