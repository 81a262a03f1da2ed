/*
 * Turns reports of volume into strokes of bars. The owner calls `startAnimateWithVolume` through a
 * ref, and the strokes change animated values directly, so no report causes a render. Each bar
 * remembers whether it is moving, which keeps a new report from breaking into a running stroke.
 */
import { Component, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ON_ANIMATION_THREAD } from '@/framework/style/animation';

/**
 * The time for one way; up and down take 400.
 */
const STROKE_MS = 200;
const GROUPS = 6;
const BARS_IN_GROUP = 5;
const MIDDLE_GROUP = Math.floor(GROUPS / 2);
const MIDDLE_BAR = Math.floor(BARS_IN_GROUP / 2);
const HIGHEST = 6;
/** The level from which on a voice isn't louder. */
const LOUDEST = 12;

/** One bar, which rises and falls once for each stroke. */
class VolumeBar {
  /**
   * 1 is the height at rest.
   */
  readonly scale = new Animated.Value(1);
  isInStroke = false;

  stroke(peak: number, delay: number): void {
    this.isInStroke = true;
    const moveTo = (toValue: number) =>
      Animated.timing(this.scale, { toValue, duration: STROKE_MS, ...ON_ANIMATION_THREAD });
    // The delay is part of the stroke, so a waiting bar already counts as moving.
    Animated.sequence([Animated.delay(delay), moveTo(peak), moveTo(1)]).start(() => {
      this.isInStroke = false;
    });
  }
}

const createGroups = () =>
  Array.from({ length: GROUPS }, () => Array.from({ length: BARS_IN_GROUP }, () => new VolumeBar()));

/** How loud the parent speaks. Each report moves every other group of bars, the middle ones most. */
export class VolumeBarsView extends Component {
  private readonly groups = createGroups();
  private reports = 0;

  startAnimateWithVolume(volume: number): void {
    // Silence doesn't use up a turn.
    if (volume === 0) return;
    this.reports += 1;
    this.groups.forEach((bars, group) => {
      // The first report moves groups 1, 3 and 5, the second 0, 2 and 4.
      const isItsTurn = group % 2 === this.reports % 2;
      // One moving bar holds back its whole group, so that the bars of a group keep their common
      // wave. The report still counts as a turn.
      if (!isItsTurn || bars.some(({ isInStroke }) => isInStroke)) return;
      // Group 3 gets the full 6, group 0 only 6 * 0.7 = 4.2.
      const strength = HIGHEST * (1 - 0.1 * Math.abs(MIDDLE_GROUP - group));
      bars.forEach((bar, place) => {
        const distance = Math.abs(MIDDLE_BAR - place);
        const height = strength * (1 - 0.2 * distance);
        // At volume 6 the middle bar of group 3 peaks at 0.5 * 6 * 1.5 = 4.5, and its outermost at
        // 2.7 after a delay of 200. The wave thus runs outwards.
        bar.stroke(0.5 * height * (1 + Math.min(volume, LOUDEST) / LOUDEST), 100 * distance);
      });
    });
  }

  override render(): ReactNode {
    return (
      <View style={styles.row}>
        {this.groups.flat().map(({ scale }, index) => (
          <Animated.View key={index} style={[styles.bar, { transform: [{ scaleY: scale }] }]} />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2 },
  bar: { width: 2, height: 10, borderRadius: 1, backgroundColor: '#fff' },
});
