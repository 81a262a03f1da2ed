/*
 * Draws a chat in which the parent holds a button to talk and the answers appear in a list. What
 * it shows comes in from outside through the two refresh methods, which write the state, while
 * presses and holds go out as events. The recording overlay is not part of that state: it is
 * driven directly through a ref while the finger is down, from the start of a hold over its
 * changes of mind to its end.
 */
import { createRef, type ReactNode } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Page } from '@/widgets/basic/Page';
import { HoldToTalkButton } from '@/widgets/media/HoldToTalkButton';
import type { AIRoleDialog } from '../../records/AIRoleDialog';
import { AIChatList } from '../../widgets/ai/AIChatList';
import { AIChatTitleView } from '../../widgets/ai/AIChatTitleView';
import { ChitChatRecording } from '../../widgets/recording/ChitChatRecording';

interface ChatAIEdifyEvents {
  onStartRecord: [];
  /** False: the parent has taken it back. */
  onStopRecord: [isMeant: boolean];
  onAddEdify: [message: AIRoleDialog];
  onDeclineEdify: [message: AIRoleDialog];
  onShowImage: [address: string];
}

interface ChatAIEdifyState {
  chatItems: AIRoleDialog[];
  canRecord: boolean;
}

export class ChatAIEdifyView extends BasePageView<
  { title: string; sound: PageSound },
  ChatAIEdifyEvents,
  ChatAIEdifyState
> {
  override hasIPhoneXBottom = true;
  override navBarOptions = ViewProps.NAVBAR_STYLE(<AIChatTitleView title={this.props.args.title} />);
  override state: ChatAIEdifyState = { chatItems: [], canRecord: true };

  private readonly recording = createRef<ChitChatRecording>();
  private readonly list = createRef<FlatList>();

  refreshChatDatasource(chatItems: AIRoleDialog[]): void {
    this.setState({ chatItems });
  }

  /** To what was said last. */
  scrollToEnd(): void {
    // The list is laid out with the newest entry first, so offset 0 is the end of the talk and not
    // its beginning.
    this.list.current?.scrollToOffset({ offset: 0 });
  }

  refreshRecordButtonEnable(canRecord: boolean): void {
    this.setState({ canRecord });
    // Allowing the next recording also hides an overlay that is still up. Forbidding it leaves the
    // overlay as it stands.
    if (canRecord) this.recording.current?.show(false);
  }

  private readonly startRecording = (): void => {
    // The last hold may have ended as 'cancel', and its end merely hid the overlay. Without this
    // reset the next hold would open with the old status.
    this.recording.current?.setStatus('normal');
    this.recording.current?.show(true);
    this.emit('onStartRecord');
  };

  private readonly endRecording = (isCancelled: boolean): void => {
    this.recording.current?.show(false);
    // The button tells whether the hold was cancelled, the event whether it was meant, hence the
    // negation.
    this.emit('onStopRecord', !isCancelled);
  };

  override renderChildren(): ReactNode {
    const { chatItems, canRecord } = this.state;
    const bar = (
      <View style={styles.bar}>
        <HoldToTalkButton
          canRecord={canRecord}
          onStart={this.startRecording}
          onCancelChange={(willCancel) => this.recording.current?.setStatus(willCancel ? 'cancel' : 'normal')}
          onEnd={this.endRecording}
        />
      </View>
    );
    // The overlay comes after the page, so it is drawn above it. It stays mounted while hidden, so
    // its ref is filled before the first hold.
    return (
      <>
        <Page isFixed bottom={bar}>
          <AIChatList
            ref={this.list}
            newestFirst
            dialogs={chatItems}
            sound={this.props.args.sound}
            hideBottomView
            onShowImage={(address) => this.emit('onShowImage', address)}
            onAddEdify={(message) => this.emit('onAddEdify', message)}
            onDeclineEdify={(message) => this.emit('onDeclineEdify', message)}
          />
        </Page>
        <ChitChatRecording ref={this.recording} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    padding: 10,
    paddingBottom: 10 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 -3px 6px #4D63801A',
  },
});
