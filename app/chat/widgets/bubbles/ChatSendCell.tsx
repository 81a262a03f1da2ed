/*
 * Lays out a message of the parent with its progress to the left of the bubble: a spinner, a
 * button to resend, or a short text. One status is derived from the message, and a table turns it
 * into the bubble's look and the text. The props for a cell are declared here and shared with the
 * receiving side.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { ChatRecord } from '../../records/ChatRecord';
import { Avatar } from '../Avatar';
import { TimeLabel } from '../TimeLabel';
import { BUBBLE, type BubbleCode, type BubbleEvents, ChatBubble } from './ChatBubble';

export interface ChatCellProps extends BubbleEvents {
  message: ChatRecord;
  time: string | null;
  sound: PageSound;
}

/**
 * 'deviceRead' is derived from `isRead` below.
 */
type Status = 'create' | 'sending' | 'success' | 'failed' | 'deviceRead';

/**
 * The `Record` type makes the compiler ask for an entry when a status is added. Without a text
 * nothing is written beside the bubble: 'sending' has its spinner instead, and 'create' an empty
 * bubble.
 */
const LOOKS: Record<Status, [code: BubbleCode, text?: string]> = {
  create: [BUBBLE.SEND_CREATE],
  sending: [BUBBLE.SEND_SUCCESS],
  success: [BUBBLE.SEND_SUCCESS, '已发送'],
  failed: [BUBBLE.SEND_FAILED, '失败'],
  deviceRead: [BUBBLE.SEND_SUCCESS, '已播放'],
};

interface ChatSendCellProps extends ChatCellProps {
  /**
   * Stands in when the message has no avatar of its own; an empty address counts as none.
   */
  avatarUrl?: string;
  /**
   * Can be reached only while the status is 'failed', as the button isn't drawn otherwise.
   */
  onResend: (message: ChatRecord) => void;
}

/** A message of the parent, and how far it has come. */
export function ChatSendCell({ time, avatarUrl, onResend, ...bubble }: ChatSendCellProps) {
  // `message` also stays in `bubble`, since the bubble needs it too.
  const { message } = bubble;
  // `isRead` outranks the stored status, so a read message shows '已播放' even if its status is still
  // 'sending'. A message without a status counts as being created.
  const status: Status = message.isRead ? 'deviceRead' : (message.status ?? 'create');
  const [code, text] = LOOKS[status];
  return (
    <View>
      <TimeLabel time={time} />
      <View style={styles.row}>
        {status === 'sending' && <ActivityIndicator accessibilityLabel="发送中" color={ViewProps.COLOR_SUBTITLE} />}
        {status === 'failed' && (
          <Button accessibilityLabel="重新发送" style={styles.resend} onPress={() => onResend(message)}>
            <ImageView source={G_IMAGE('icon_voice_send_failed_1.png')} style={styles.failure} />
          </Button>
        )}
        {text && (
          <Text noFit style={styles.status}>
            {text}
          </Text>
        )}
        <ChatBubble code={code} {...bubble} />
        <Avatar url={message.avatarUrl || avatarUrl} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: ViewProps.SPACE_SMALL,
    marginTop: ViewProps.SPACE,
    paddingHorizontal: ViewProps.SPACE,
  },
  resend: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  status: { ...ViewProps.TEXT_SMALL, flexShrink: 0 },
  failure: { width: 20, height: 20 },
});
