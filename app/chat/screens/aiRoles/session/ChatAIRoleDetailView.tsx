/*
 * Shows one conversation as a list that can grow at both ends. The controller hands over dialogs,
 * whether more follow, and a status; the status is split into the flags that the list understands.
 * Pulling at the top and reaching the bottom go out as the same event with opposite directions.
 */
import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Page } from '@/widgets/basic/Page';
import type { AIRoleDialog } from '../../../records/AIRoleDialog';
import { AIChatList } from '../../../widgets/ai/AIChatList';
import { AIChatTitleView } from '../../../widgets/ai/AIChatTitleView';

/** To what was said before, at the top, or after, at the bottom. */
export type Direction = 'FORWARD' | 'BACKWARD';

interface SessionEvents {
  onFlatListRefresh: [direction: Direction];
  onReloadPress: [];
  onShowImage: [address: string];
}

interface SessionState {
  chatItems: AIRoleDialog[];
  hasMoreData: boolean;
  status: 'loading' | 'ready' | 'failed' | 'moreFailed';
}

export class ChatAIRoleDetailView extends BasePageView<
  { title: string; sound: PageSound },
  SessionEvents,
  SessionState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(<AIChatTitleView title={this.props.args.title} />);
  /**
   * The page starts as loading, so neither an empty list nor an error is seen before the first
   * answer.
   */
  override state: SessionState = { chatItems: [], hasMoreData: true, status: 'loading' };

  refreshChatDatasource(chatItems: AIRoleDialog[], hasMoreData: boolean, status: SessionState['status']): void {
    // The three are set together, so the list is not drawn with new dialogs and the status of the
    // old ones.
    this.setState({ chatItems, hasMoreData, status });
  }

  override renderChildren(): ReactNode {
    const { chatItems, hasMoreData, status } = this.state;
    // Older dialogs are put in at the top. Holding the visible position keeps the line being read
    // in place instead of pushing it down, and keys made from cursors let rows be recognised
    // afterwards.
    return (
      <Page isFixed>
        <AIChatList
          dialogs={chatItems}
          sound={this.props.args.sound}
          keyExtractor={({ dialog }) => String(dialog.cursor)}
          maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
          hasMoreData={hasMoreData}
          loadMoreFailed={status === 'moreFailed'}
          showLoadingView={status === 'loading'}
          showErrorView={status === 'failed'}
          checkHasLoadData={false}
          onRefresh={() => this.emit('onFlatListRefresh', 'FORWARD')}
          onLoadMore={() => this.emit('onFlatListRefresh', 'BACKWARD')}
          onPressReload={() => this.emit('onReloadPress')}
          onShowImage={(address) => this.emit('onShowImage', address)}
        />
      </Page>
    );
  }
}
