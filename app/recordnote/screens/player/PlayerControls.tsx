/*
 * Draws the bar under a player: a seek bar, the time so far and the full time, and the play button
 * between two side buttons. Nothing about the sound is kept here: it is read from the player's
 * `playback`, and presses go back to it as `toggle` and `seekTo`. The one state of its own is the
 * place of a thumb that is being dragged, which hides the real position until the thumb is let go.
 */
import { type ReactNode, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatMinSec } from '@/framework/utils/dates';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SeekBar } from '@/widgets/media/SeekBar';
import type { SentencePlayer } from '../../flows/SentencePlayer';

export interface PlayerButton {
  title: string;
  icon: ImageName;
  /** It can only say why it does nothing. */
  isPale?: boolean;
  onPress: () => void;
}

interface PlayerControlsProps {
  player: SentencePlayer;
  left?: PlayerButton;
  right: PlayerButton;
}

/**
 * The outer view is drawn without a button, too. It takes its share of the row, so the play button
 * stays in the middle when `left` is missing. A pale button can still be pressed.
 */
const renderSide = (button: PlayerButton | undefined): ReactNode => (
  <View style={styles.side}>
    {button && (
      <Button accessibilityLabel={button.title} style={styles.button} onPress={button.onPress}>
        <ImageView source={G_IMAGE(button.icon)} style={[styles.icon, button.isPale && styles.pale]} />
        <Text noFit numberOfLines={1} style={[ViewProps.TEXT_SMALL, button.isPale && styles.pale]}>
          {button.title}
        </Text>
      </Button>
    )}
  </View>
);

/** How far the sound is, and what can be done with it. */
export function PlayerControls({ player, left, right }: PlayerControlsProps) {
  // React compares the snapshots by identity, so `playback` has to be a new object after a change
  // and the same one between changes. `subscribe` is handed over without its player and must not
  // rely on being called as a method.
  const { isPlaying, currentTime, duration } = useSyncExternalStore(player.subscribe, () => player.playback);
  const [dragged, setDragged] = useState<number>();
  // A fraction of the duration: 30 of 120 seconds is 0.25. It needs `??`, as a thumb dragged to 0
  // counts. While the duration is 0, the check avoids dividing by it, which would give NaN.
  const position = dragged ?? (duration > 0 ? currentTime / duration : 0);
  return (
    <View style={styles.controls}>
      <SeekBar
        value={position}
        playedColor={ViewProps.COLOR_MAIN}
        restColor={ViewProps.COLOR_SPLIT}
        thumbColor={ViewProps.COLOR_MAIN}
        onValueChange={setDragged}
        onSlidingComplete={(value) => {
          // From here on the bar follows the player again; a value left behind would hold the
          // thumb still while the sound goes on.
          setDragged(undefined);
          player.seekTo(value * duration);
        }}
      />
      <View style={styles.times}>
        <Text style={styles.time}>{formatMinSec(position * duration)}</Text>
        <Text style={styles.time}>{formatMinSec(duration)}</Text>
      </View>
      <View style={styles.buttons}>
        {renderSide(left)}
        <Button accessibilityLabel={isPlaying ? '暂停' : '播放'} onPress={() => player.toggle()}>
          <ImageView
            source={G_IMAGE(isPlaying ? 'record_note_icon_pause.png' : 'record_note_icon_play.png')}
            style={styles.play}
          />
        </Button>
        {renderSide(right)}
      </View>
    </View>
  );
}

/**
 * Digits of equal width keep the times from shifting while they count.
 */
const styles = StyleSheet.create({
  controls: {
    paddingTop: 8,
    paddingHorizontal: ViewProps.SPACE,
    paddingBottom: 12 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 -3px 6px #4D63801A',
  },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -6, paddingHorizontal: 8 },
  time: { ...ViewProps.TEXT_SMALL, fontVariant: ['tabular-nums'] },
  buttons: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  side: { flex: 1, alignItems: 'center' },
  button: { minWidth: 64, alignItems: 'center', gap: 4 },
  pale: { opacity: 0.7 },
  icon: { width: 24, height: 24 },
  play: { width: 56, height: 56 },
});
