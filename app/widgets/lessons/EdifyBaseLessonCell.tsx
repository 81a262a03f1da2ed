/*
 * Draws one lesson as a row that is a single large button, with the time, the track and the card
 * inside. A second button, if there is a handler for it, lies over the card as a sibling of the
 * row, while an empty box in the card keeps its place free. The sizes below tie the two together,
 * so a change to the row's padding, the card's padding or the button's size has to keep them
 * aligned.
 */
import { memo } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { LessonTrack } from './LessonTrack';

/**
 * The component is memoized with a shallow comparison, so a handler or style object made anew by
 * the parent draws the row again.
 */
interface EdifyBaseLessonCellProps {
  timeText: string;
  titleText: string;
  /**
   * May take two lines while `durationText` is empty, but only one beside the clock and the
   * duration.
   */
  progressText: string;
  /** Empty hides the clock too. */
  durationText: string;
  /**
   * Shown only together with `onPressBtn`; the button's spoken name joins it to the title, which
   * tells the buttons of several rows apart.
   */
  btnText: string;
  onPressCell?: () => void;
  /** Without it the row ends in an arrow. */
  onPressBtn?: () => void;
  ballBG: ColorValue;
  cardBG: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/**
 * The track gets the same length as the row, so the tracks of rows that follow each other without
 * a gap meet.
 */
const ROW_HEIGHT = G_PD_WIDTH(105);
/**
 * Lower than the row and centred in it: 105 - 90 leaves about 7.5 above and below, which separates
 * the cards.
 */
const CARD_HEIGHT = G_PD_WIDTH(90);
/**
 * Used for the button and for the empty box under it, so that the texts end before the button.
 */
const BUTTON_WIDTH = G_PD_WIDTH(72);
const BUTTON_HEIGHT = G_PD_WIDTH(30);
const MARGIN = G_PD_WIDTH(12);

/** The layout of a lesson in a day's list: its time, the dotted track, and a card with a button or an arrow. */
export const EdifyBaseLessonCell = memo(function EdifyBaseLessonCell(props: EdifyBaseLessonCellProps) {
  const { timeText, titleText, progressText, durationText, btnText, onPressCell, onPressBtn } = props;
  // Empty parts are left out, so the name has no stray commas: '08:00', '儿歌', '' and '' give
  // '08:00，儿歌'.
  const name = [timeText, titleText, progressText, durationText].filter(Boolean).join('，');
  return (
    <View style={props.style}>
      <Button accessibilityLabel={name} style={styles.row} onPress={onPressCell}>
        <Text noFit numberOfLines={1} style={styles.time}>
          {timeText}
        </Text>
        <LessonTrack length={ROW_HEIGHT} ballBG={props.ballBG} />
        <View style={[styles.card, { backgroundColor: props.cardBG }]}>
          <View style={styles.texts}>
            <Text numberOfLines={2} style={styles.title}>
              {titleText}
            </Text>
            <View style={styles.details}>
              <Text numberOfLines={durationText ? 1 : 2} style={styles.progress}>
                {progressText}
              </Text>
              {durationText ? (
                <>
                  <Image source={G_IMAGE('icon_tarck_time.png') as number} style={styles.clock} />
                  <Text numberOfLines={1} style={styles.duration}>
                    {durationText}
                  </Text>
                </>
              ) : null}
            </View>
          </View>
          {onPressBtn ? (
            <View style={styles.buttonSpace} />
          ) : (
            <View style={styles.arrowBox}>
              <Image source={G_IMAGE('icon_cell_forward.png') as number} contentFit="contain" style={styles.arrow} />
            </View>
          )}
        </View>
      </Button>
      {/* Beside the row's button, not in it: screen readers don't find a button inside another. */}
      {onPressBtn && (
        <View style={styles.buttonPlace}>
          <Button accessibilityLabel={`${btnText}，${titleText}`} style={styles.button} onPress={onPressBtn}>
            <Text noFit numberOfLines={1} style={styles.buttonText}>
              {btnText}
            </Text>
          </Button>
        </View>
      )}
    </View>
  );
});

/**
 * `buttonPlace` repeats the card's layout by hand: its right distance of two margins is the row's
 * padding plus the card's, and its top, (105 - 30) / 2 = 37.5 before `G_PD_WIDTH`, centres it in
 * the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: ROW_HEIGHT, paddingRight: MARGIN },
  time: { width: G_PD_WIDTH(58), fontSize: 14, textAlign: 'center', color: ViewProps.COLOR_BODY },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: CARD_HEIGHT,
    marginLeft: MARGIN,
    paddingHorizontal: MARGIN,
    borderRadius: 12,
  },
  texts: { flex: 1 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  details: { flexDirection: 'row', alignItems: 'center', marginTop: 5 },
  progress: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: ViewProps.COLOR_SUBTITLE },
  clock: { width: 12, height: 12, marginLeft: 8, marginRight: 3 },
  duration: { flexShrink: 0, fontSize: 11, lineHeight: 15, color: ViewProps.COLOR_SUBTITLE },
  buttonSpace: { width: BUTTON_WIDTH, marginLeft: 8 },
  buttonPlace: { position: 'absolute', right: MARGIN * 2, top: (ROW_HEIGHT - BUTTON_HEIGHT) / 2 },
  button: {
    width: BUTTON_WIDTH,
    height: BUTTON_HEIGHT,
    borderWidth: 1,
    borderRadius: BUTTON_HEIGHT / 2,
    borderColor: ViewProps.COLOR_MAIN,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: 12, fontWeight: '500', color: ViewProps.COLOR_MAIN },
  arrowBox: { width: 25, height: 25, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 9, height: 9 },
});
