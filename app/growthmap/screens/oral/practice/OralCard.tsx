/*
 * Draws one sentence as a card with its picture, text and translation, and lets the card tilt and
 * slide off to the left. Setting `isMoving` triggers a timeline of 700 ms, from which both the
 * shift and the rotation are read. `onGone` goes to that timeline as its end callback, so the
 * owner can bring the next sentence then. The picture's size is worked out from the window and
 * from the heights that the head and the buttons take.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { OralSection } from '../../../records/OralSection';
import { HEAD_HEIGHT, PAGE_TOP } from '../../../widgets/pageTop';
import { useTimeline } from '../../../widgets/useTimeline';
import { BUTTONS_HEIGHT } from './OralButtons';

interface OralCardProps {
  section: OralSection;
  /** The child can hear the sentence. */
  canPlay: boolean;
  /**
   * Can only be called while `canPlay` is true, since the play button isn't rendered otherwise.
   */
  onPlay: () => void;
  /** The card flies away. */
  isMoving: boolean;
  onGone: () => void;
  /** Over the picture, so that the child can read. */
  children?: ReactNode;
}

/**
 * The two phases follow each other: the tilt fills 0 to 200 ms, the slide 200 to 700 ms.
 */
const TILT_MS = 200;
const SLIDE_MS = 500;
/** Longer sentences are written smaller, so that the picture keeps its room. */
const SHORT = 24;

export function OralCard({ section, canPlay, onPlay, isMoving, onGone, children }: OralCardProps) {
  const time = useTimeline({ duration: TILT_MS + SLIDE_MS, trigger: isMoving, onEnd: onGone });
  // Both output ranges below need one value for each of these three moments.
  const inputRange = [0, TILT_MS, TILT_MS + SLIDE_MS];
  // The order matters: with the shift before the rotation the card moves along the screen's
  // horizontal. The other way round it would slide along its own tilted axis. On a window 390 wide
  // it ends at -590, the additional 200 taking the tilted corners along.
  const transform = [
    { translateX: time.interpolate({ inputRange, outputRange: [0, 0, -(G_WIN_WIDTH + 200)] }) },
    { rotate: time.interpolate({ inputRange, outputRange: ['0deg', '-36deg', '-36deg'] }) },
  ];
  return (
    <Animated.View style={[styles.card, { transform }]}>
      <ImageView
        source={G_IMAGE('subject_oral_content_bg_2.png')}
        resizeMode="stretch"
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.pictureArea}>
        <View style={styles.frame}>
          <ImageView
            needPlaceholder
            source={G_URI_IMAGE(section.imgKeyUrl)}
            resizeMode="cover"
            style={styles.picture}
          />
          {canPlay && (
            <Button style={styles.play} onPress={onPlay}>
              <ImageView source={G_IMAGE('subject_oral_play_sound.png')} style={styles.playPicture} />
              <Text noFit style={styles.playText}>
                播放
              </Text>
            </Button>
          )}
        </View>
        {children}
      </View>
      <Text noFit style={[styles.text, section.text.length > SHORT && styles.longText]}>
        {section.text}
      </Text>
      <Text noFit style={styles.translation}>
        {section.translate}
      </Text>
    </Animated.View>
  );
}

/** What a small phone has left between the head, the texts and the buttons. */
const SIDE = Math.min(
  G_WIN_WIDTH - 68,
  G_WIN_HEIGHT - PAGE_TOP - HEAD_HEIGHT - BUTTONS_HEIGHT - G_IOS_IPHONEX_MARGIN_BOTTOM - 182,
);

/**
 * The 68 that SIDE takes from the window's width is twice `paddingHorizontal` of the card, so the
 * two belong together. `maxHeight` lets the frame shrink below SIDE when the texts need more
 * lines, and `aspectRatio` keeps it square.
 */
const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', paddingTop: 34, paddingBottom: 30, paddingHorizontal: 34 },
  pictureArea: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  /** Long sentences leave it less. */
  frame: { height: SIDE, maxHeight: '100%', aspectRatio: 1 },
  picture: { width: '100%', height: '100%', borderRadius: 15, overflow: 'hidden' },
  text: { marginTop: 8, fontSize: 30, lineHeight: 42, fontWeight: '600', textAlign: 'center', color: '#5B3A0E' },
  longText: { fontSize: 22, lineHeight: 30 },
  translation: { marginTop: 4, fontSize: 17, lineHeight: 22, textAlign: 'center', color: '#8D5815' },
  play: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: '#FFFFFFE6',
  },
  playPicture: { width: 24, height: 24 },
  playText: { fontSize: 14, color: '#8D5815' },
});
