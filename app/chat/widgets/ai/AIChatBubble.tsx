/*
 * Turns one dialog into a bubble chosen by its `messageType`. `Ground` supplies the background for
 * each kind except pictures, and `Voice` fills it for recordings with a play button, a transcript
 * and a fold button. Nothing is remembered here: the caller owns the fold state, and taps go back
 * to it with the dialog. A plan attached to a text or voice answer changes what a tap on it does.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { StayAwake } from '@/framework/screen/StayAwake';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { MovingPicture } from '@/widgets/media/MovingPicture';
import type { AIRoleDialog } from '../../records/AIRoleDialog';
import { VoiceRipple } from '../VoiceRipple';
import { voiceLength } from '../voiceLength';
import { EdifyPlanCard } from './EdifyPlanCard';

export interface AIChatBubbleProps {
  dialog: AIRoleDialog;
  side: 'left' | 'right';
  sound: PageSound;
  /** By what name the page's player knows the voice. */
  item: string;
  /**
   * Matters only for `AUDIO`, the one kind with a transcript to fold.
   */
  isUnfolded: boolean;
  onToggleFold: (dialog: AIRoleDialog) => void;
  onPressVoice: (dialog: AIRoleDialog) => void;
  onShowImage: (address: string) => void;
  /** Only where plans are proposed. */
  onAddEdify?: (dialog: AIRoleDialog) => void;
  /**
   * Reached only from the card of an `EDIFY` dialog; a plan inside a text or voice answer offers
   * just the tap that accepts it.
   */
  onDeclineEdify?: (dialog: AIRoleDialog) => void;
}

const ROLE_COLORS = ['#4FB0FF', '#7162FF', '#F662EA'] as const;
/** The rest of the row: the avatar, and the distances. */
const BESIDE_TEXT = 116;
/**
 * Text bubbles may grow up to their limit, while voice bubbles always take the full width: in a
 * window of 390, at most 274 against exactly 284.
 */
const BESIDE_VOICE = 106;

/**
 * Whatever is neither `side` nor `children` is gathered into `size` and used as a style, after the
 * shared ones so that it wins.
 */
interface GroundProps {
  side: AIChatBubbleProps['side'];
  width?: number;
  maxWidth?: number;
  children?: ReactNode;
}

/** The roles speak on bright colours, the child and the parents on white. */
function Ground({ side, children, ...size }: GroundProps) {
  if (side === 'right') return <View style={[styles.bubble, styles.own, size]}>{children}</View>;
  return (
    <LinearGradient colors={ROLE_COLORS} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={[styles.bubble, size]}>
      {children}
    </LinearGradient>
  );
}

/**
 * Builds the pieces once and then orders them by side, so that the two sides mirror each other: a
 * role has its ripple before the length, the others after it.
 */
function Voice(props: AIChatBubbleProps) {
  const { dialog, side, sound, item, isUnfolded, onToggleFold, onPressVoice } = props;
  const isRole = side === 'left';
  const color = isRole ? styles.roleText : null;
  const ripple = <VoiceRipple side={side} sound={sound} item={item} tintColor={isRole ? '#fff' : undefined} />;
  const length = (
    <Text noFit style={[styles.text, color]}>
      {voiceLength(dialog.duration)}
    </Text>
  );
  // Folded, the text is held to one line and takes the room that the fold button leaves in the
  // row. Unfolded, `undefined` lifts the limit and the two stand in a column.
  const text = (
    <Text numberOfLines={isUnfolded ? undefined : 1} style={[styles.text, color, !isUnfolded && styles.folded]}>
      {dialog.message}
    </Text>
  );
  // Kept outside the voice button, so that folding does not also trigger `onPressVoice`.
  const fold = (
    <Button
      style={[styles.fold, { backgroundColor: isRole ? '#FFFFFF33' : ViewProps.COLOR_BG_LABEL }]}
      onPress={() => onToggleFold(dialog)}
    >
      <Text noFit style={[styles.foldText, color]}>
        {isUnfolded ? '收起' : '展开'}
      </Text>
    </Button>
  );
  // For screen readers the two quote marks in the length are replaced by the word for seconds: a
  // length of 5'' is read as 5秒.
  return (
    <>
      <Button
        accessibilityLabel={`语音，${voiceLength(dialog.duration).replace("''", '秒')}`}
        accessibilityHint="播放或停止"
        style={[styles.voice, !isRole && styles.ownVoice]}
        onPress={() => onPressVoice(dialog)}
      >
        {isRole && ripple}
        {length}
        {!isRole && ripple}
      </Button>
      <View style={[styles.divider, isRole && styles.roleDivider]} />
      <View style={isUnfolded ? styles.unfolded : styles.line}>
        {isRole || isUnfolded ? (
          <>
            {text}
            {fold}
          </>
        ) : (
          <>
            {fold}
            {text}
          </>
        )}
      </View>
    </>
  );
}

/** What was said, in the way that it was said. A kind that the app doesn't know has none. */
export function AIChatBubble(props: AIChatBubbleProps) {
  const { dialog, side, sound, item, onShowImage, onAddEdify, onDeclineEdify } = props;
  const { width: window } = useHWContext();
  // However an answer comes: a tap takes the plan that is in it.
  const onPress = dialog.edify && onAddEdify ? onAddEdify : props.onPressVoice;
  switch (dialog.messageType) {
    // Only a text with a plan is wrapped in a button; a plain one does not react to taps.
    case 'TXT': {
      const text = <Text style={[styles.text, side === 'left' && styles.roleText]}>{dialog.message}</Text>;
      return (
        <Ground side={side} maxWidth={window - BESIDE_TEXT}>
          {dialog.edify ? <Button onPress={() => onPress(dialog)}>{text}</Button> : text}
        </Ground>
      );
    }
    // `onPressVoice` has to follow the spread to replace the caller's own. With a plan and
    // `onAddEdify` present, tapping the voice therefore takes the plan instead of calling the
    // caller's voice handler.
    case 'AUDIO':
      return (
        <Ground side={side} width={window - BESIDE_VOICE}>
          <Voice {...props} onPressVoice={onPress} />
        </Ground>
      );
    // For this kind `message` holds the picture's address, which serves both the thumbnail and
    // `onShowImage`.
    case 'IMG':
      return (
        <ImageView
          needPlaceholder
          accessibilityLabel="图片"
          source={G_URI_IMAGE(dialog.message)}
          resizeMode="cover"
          style={styles.picture}
          onPress={() => onShowImage(dialog.message)}
        />
      );
    // `StayAwake` is mounted only while the dialog is of this kind, and goes when the answer
    // replaces it.
    case 'LOADING':
      return (
        <Ground side={side} width={60}>
          <StayAwake />
          <MovingPicture name="ai_chat_loading.gif" accessibilityLabel="正在思考" style={styles.waiting} />
        </Ground>
      );
    // An answer with no length or transcript on show, just the ripple. The tint is white whatever
    // the side.
    case 'SPEAKING':
      return (
        <Ground side={side} width={60}>
          <Button accessibilityLabel="语音回答" style={styles.voice} onPress={() => onPress(dialog)}>
            <VoiceRipple side={side} sound={sound} item={item} tintColor="#fff" />
          </Button>
        </Ground>
      );
    // Without a plan the ground is drawn empty. A callback that the page left out makes its button
    // do nothing.
    case 'EDIFY':
      return (
        <Ground side={side} width={window - BESIDE_VOICE}>
          {dialog.edify && (
            <EdifyPlanCard
              plan={dialog.edify}
              onConfirm={() => onAddEdify?.(dialog)}
              onDecline={() => onDeclineEdify?.(dialog)}
            />
          )}
        </Ground>
      );
    default:
      return null;
  }
}

/**
 * The square corner points to the speaker: top left in `bubble`, while `own` rounds that one again
 * and squares the top right. `own` must therefore come after `bubble` in the style list.
 */
const styles = StyleSheet.create({
  bubble: { minWidth: 50, minHeight: 40, padding: 12, borderRadius: ViewProps.CORNER, borderTopLeftRadius: 0 },
  own: {
    borderTopLeftRadius: ViewProps.CORNER,
    borderTopRightRadius: 0,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  text: { fontSize: 15, lineHeight: 22, color: ViewProps.COLOR_TITLE },
  roleText: { color: '#fff' },
  voice: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 22 },
  ownVoice: { justifyContent: 'flex-end' },
  divider: { height: BORDER_SIZE_1, marginVertical: 8, backgroundColor: ViewProps.COLOR_SPLIT },
  roleDivider: { backgroundColor: '#FFFFFF66' },
  line: { flexDirection: 'row', alignItems: 'center', gap: ViewProps.SPACE_SMALL },
  unfolded: { alignItems: 'flex-start', gap: ViewProps.SPACE_SMALL },
  folded: { flex: 1 },
  fold: { height: 22, justifyContent: 'center', paddingHorizontal: 8, borderRadius: 11 },
  foldText: { fontSize: 12, color: ViewProps.COLOR_BODY },
  picture: { width: 90, height: 120, borderRadius: ViewProps.CORNER_SMALL },
  waiting: { width: 36, height: 16 },
});
