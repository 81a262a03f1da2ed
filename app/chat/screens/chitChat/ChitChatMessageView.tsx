/*
 * Draws the talk between the parent and the child's device, and passes on what the parent does as
 * events. Data comes in through the refresh methods: messages become rows in the state, while the
 * recording panel, the list and the title are steered through refs and a plain object beside the
 * state. Touches go out through emit, with the message or text that they concern. Which kind of
 * bubble a message gets depends on the user in the state, so refreshUser has to be called before
 * the parent's messages are drawn as their own.
 */
import { createRef, type ReactNode } from 'react';
import { type FlatList, StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { isSame } from '@/framework/loading/isSame';
import type { PageSound } from '@/framework/media/PageSound';
import { KeyboardArea } from '@/framework/screen/KeyboardArea';
import type { ChatPhrase } from '@/framework/storage/ChatPharsesStorageModel';
import { phoneTime } from '@/framework/utils/zones';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { type ChatRecord, momentOf } from '../../records/ChatRecord';
import { type BubbleAction, type BubbleFrame, BubbleMenu } from '../../widgets/bubbles/BubbleMenu';
import { ChatReceiveCell } from '../../widgets/bubbles/ChatReceiveCell';
import { ChatSendCell } from '../../widgets/bubbles/ChatSendCell';
import { labelTimes } from '../../widgets/messageTimes';
import { ChitChatRecording } from '../../widgets/recording/ChitChatRecording';
import { ChatGuideView } from './ChatGuideView';
import { ChatNetMaskView, NET_MASK_HEIGHT } from './ChatNetMaskView';
import { ChatTitleView } from './ChatTitleView';
import { ChatInputBar, type SubmittedText } from './input/ChatInputBar';

interface ChitChatArgs {
  sound: PageSound;
}

interface ChitChatEvents {
  onStartRecordSpeex: [];
  onStopRecordSpeex: [];
  onCancelRecordSpeex: [];
  onStartPlayVoice: [message: ChatRecord];
  onStopPlayVoice: [message: ChatRecord];
  onPreSendChatMsg: [message: ChatRecord];
  onDoSendAgain: [message: ChatRecord];
  onDoCopy: [text: string];
  onChangeText: [text: string];
  onSubmitText: [text: SubmittedText];
  /** The parent has come to the oldest message shown. */
  onFlatListRefresh: [];
  onReloadPress: [];
  onOpenNetSetting: [];
}

/**
 * A message with the label that belongs to it. The time is null where labelTimes gave none.
 */
interface Row {
  message: ChatRecord;
  time: string | null;
}

interface ChitChatState {
  paged: PagedRows<Row>;
  phrases: readonly ChatPhrase[];
  /** Of the signed-in parent. */
  user: { userId: number; avatarUrl?: string };
  canRecord: boolean;
  isOffline: boolean;
  isGuideShown: boolean;
  menu?: { message: ChatRecord; frame: BubbleFrame };
}

/**
 * The list and keepRows must share this key. String() makes it the same whether a uid is a number
 * or text, so 7 and "7" mean one message.
 */
const keyOfRow = ({ message }: Row): string => String(message.uid);

/** The list begins at its lower end: so it opens there, and older messages push nothing away. */
const newestFirst = (messages: readonly ChatRecord[]): Row[] => {
  // Labels are made while the messages are still in the order they came in, because each label is
  // matched to its message by index.
  const moments = messages.map((message) => ({ created: momentOf(message) }));
  const times = labelTimes(moments, phoneTime());
  // Reversing comes last: messages [a, b] with times [t, null] become [{b, null}, {a, t}]. It
  // turns round the new array from map, so the caller's list keeps its order.
  return messages.map((message, index) => ({ message, time: times[index] ?? null })).reverse();
};

/** What looks the same stays the same record: only the other rows are drawn. */
function keepRows(rows: Row[], known: readonly Row[]): Row[] {
  const before = new Map(known.map((row) => [keyOfRow(row), row]));
  return rows.map((row) => {
    // The time is part of the row that is compared, so a message whose label alone has changed is
    // drawn again too.
    const same = before.get(keyOfRow(row));
    return same && isSame(same, row) ? same : row;
  });
}

/** Talking with the child's device. */
export class ChitChatMessageView extends BasePageView<ChitChatArgs, ChitChatEvents, ChitChatState> {
  override hasIPhoneXBottom = true;
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    <ChatTitleView name="" line="" />,
    G_IMAGE('icon_about.png'),
    undefined,
    { style: { borderBottomWidth: 0 }, rightButtonStyle: { width: 20, height: 20 } },
  );
  /**
   * Until refreshUser is called the user is 0, and a message with a real user id is drawn as
   * received. Recording stays off until refreshRecordButtonEnable allows it.
   */
  override state: ChitChatState = {
    paged: NOTHING_LOADED,
    phrases: [],
    user: { userId: 0 },
    canRecord: false,
    isOffline: false,
    isGuideShown: false,
  };

  private readonly recording = createRef<ChitChatRecording>();
  private readonly list = createRef<FlatList<Row>>();
  /**
   * Kept outside the state because name and line arrive by separate calls, and each call must
   * leave the other half as it was.
   */
  private readonly title = { name: '', line: '' };

  // ---- What the controller shows ----

  refreshChatDatasource({ rows, ...paged }: PagedRows<ChatRecord>): void {
    // The known rows are read inside the updater, so two refreshes in quick succession each
    // compare with the latest rows and not with those of the last drawing.
    this.setState(({ paged: { rows: known } }) => ({ paged: { ...paged, rows: keepRows(newestFirst(rows), known) } }));
    // No rows alone is not enough: with another status, such as while loading, messages may still
    // come. The guide waits for an empty list that is 'ready'.
    const isFirstTalk = rows.length === 0 && paged.status === 'ready';
    if (isFirstTalk) this.showGuideView();
  }

  refreshChatPhrasesDataSource(phrases: readonly ChatPhrase[]): void {
    // An empty list changes nothing, so phrases that were shown before stay.
    if (phrases.length > 0) this.setState({ phrases });
  }

  refreshUser(user: ChitChatState['user']): void {
    this.setState({ user });
  }

  refreshChatTitleText(name: string): void {
    this.refreshTitle({ name });
  }

  refreshChatTitleStatus(line: string): void {
    this.refreshTitle({ line });
  }

  private refreshTitle(change: Partial<ChitChatMessageView['title']>): void {
    // Object.assign changes this.title and returns it: after { name }, a later { line } still
    // draws both.
    this.setNavBarTitle(<ChatTitleView {...Object.assign(this.title, change)} />);
  }

  refreshRecordButtonEnable(canRecord: boolean): void {
    this.setState({ canRecord });
  }

  refreshNetConntectStatus(isOffline: boolean): void {
    this.setState({ isOffline });
  }

  /** "short": nothing was said in so short a time. */
  refreshShowRecordStatus(state: 'stop' | 'short'): void {
    // Both calls are skipped while the panel isn't mounted. 'stop' leaves it at 'normal', so no
    // hint remains from the recording before.
    this.recording.current?.show(false);
    this.recording.current?.setStatus(state === 'short' ? 'short' : 'normal');
  }

  refreshSoundMeterLv(volume: number): void {
    this.recording.current?.startAnimateWithVolume(volume);
  }

  /** To the newest message. */
  scrollToEnd(): void {
    // The list is inverted, so offset 0 is its lower end on the screen.
    this.list.current?.scrollToOffset({ offset: 0 });
  }

  showGuideView(): void {
    this.setState({ isGuideShown: true });
  }

  // ---- What the parent does ----

  private readonly hideGuide = (): void => this.setState({ isGuideShown: false });

  private readonly startRecording = (): void => {
    // The status is reset before the panel shows, or it could open with the 'cancel' or 'short' of
    // the last time.
    this.recording.current?.setStatus('normal');
    this.recording.current?.show(true);
    this.emit('onStartRecordSpeex');
  };

  private readonly endRecording = (isCancelled: boolean): void => {
    // A cancelled recording hides the panel here. After a normal end it stays until
    // refreshShowRecordStatus is called from outside, which also knows whether the recording was
    // too short.
    if (isCancelled) this.refreshShowRecordStatus('stop');
    this.emit(isCancelled ? 'onCancelRecordSpeex' : 'onStopRecordSpeex');
  };

  private readonly toggleVoice = (message: ChatRecord): void => {
    // 'loading' counts as playing, so a second tap stops a voice that hasn't begun to sound yet.
    // The status is asked for at the tap, not kept in the state.
    const isPlaying = ['loading', 'playing'].includes(this.props.args.sound.statusOf(String(message.uid)));
    this.emit(isPlaying ? 'onStopPlayVoice' : 'onStartPlayVoice', message);
  };

  private readonly openMenu = (message: ChatRecord, frame: BubbleFrame): void => {
    // A received voice has no actions, and a long press on it opens nothing.
    if (this.actionsOf(message).length > 0) this.setState({ menu: { message, frame } });
  };

  private actionsOf(message: ChatRecord): BubbleAction[] {
    // A message still in status 'create' isn't offered for sending once more.
    const isSaid = message.status !== 'create';
    // The parts add up: the parent's own text gets both actions, their own voice just the second,
    // a received text just the first.
    return [
      ...(message.mapType === 'text'
        ? [{ title: '复制', onPress: () => this.emit('onDoCopy', message.text ?? '') }]
        : []),
      ...(this.isOwn(message) && isSaid
        ? [{ title: '再次发送', onPress: () => this.emit('onDoSendAgain', message) }]
        : []),
    ];
  }

  private isOwn({ userId }: ChatRecord): boolean {
    return userId === this.state.user.userId;
  }

  private renderMessage({ message, time }: Row): ReactNode {
    const cell = {
      message,
      time,
      sound: this.props.args.sound,
      onPress: this.toggleVoice,
      onLongPress: this.openMenu,
    };
    if (!this.isOwn(message)) return <ChatReceiveCell {...cell} />;
    // The button on a message emits onPreSendChatMsg, while the menu's action emits onDoSendAgain.
    // The listeners can thus tell a retry from a repetition.
    const resend = (failed: ChatRecord) => this.emit('onPreSendChatMsg', failed);
    return <ChatSendCell {...cell} avatarUrl={this.state.user.avatarUrl} onResend={resend} />;
  }

  override renderChildren(): ReactNode {
    const { paged, phrases, canRecord, isOffline, isGuideShown, menu } = this.state;
    // Handed to Page as its bottom. The recording panel follows the finger through the ref, so a
    // change between 'cancel' and 'normal' doesn't set this page's state.
    const bar = (
      <ChatInputBar
        canRecord={canRecord}
        phrases={phrases}
        onStart={this.startRecording}
        onCancelChange={(willCancel) => this.recording.current?.setStatus(willCancel ? 'cancel' : 'normal')}
        onEnd={this.endRecording}
        onChangeText={(text) => this.emit('onChangeText', text)}
        onSubmitText={(text) => this.emit('onSubmitText', text)}
        onChangeMode={() => this.scrollToEnd()}
      />
    );
    // The panel and the menu stand after KeyboardArea and outside it: they are drawn over the
    // page. The menu's actions are worked out anew at each drawing from the message that was
    // pressed.
    return (
      <>
        <KeyboardArea style={StyleSheet.absoluteFill}>
          <Page isFixed bottom={bar}>
            <PListView
              ref={this.list}
              inverted
              // Whoever reads older messages stays there when a new one comes.
              maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 50 }}
              paged={paged}
              keyExtractor={keyOfRow}
              renderItem={({ item }) => this.renderMessage(item)}
              onLoadMore={() => this.emit('onFlatListRefresh')}
              onPressReload={() => this.emit('onReloadPress')}
              showEmptyView={false}
              hideBottomView
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={[styles.messages, isOffline && styles.underMask]}
            />
            {isOffline && <ChatNetMaskView onPress={() => this.emit('onOpenNetSetting')} />}
            {isGuideShown && <ChatGuideView onEnd={this.hideGuide} />}
          </Page>
        </KeyboardArea>
        <ChitChatRecording ref={this.recording} />
        {menu && (
          <BubbleMenu
            frame={menu.frame}
            actions={this.actionsOf(menu.message)}
            onClose={() => this.setState({ menu: undefined })}
          />
        )}
      </>
    );
  }
}

/**
 * In the inverted list paddingBottom lies at the upper end on the screen, so underMask leaves room
 * there as high as the network mask.
 */
const styles = StyleSheet.create({
  // Upside down: few messages stand at the top, and the last one keeps its distance from the bar.
  messages: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: ViewProps.SPACE },
  underMask: { paddingBottom: NET_MASK_HEIGHT },
});
