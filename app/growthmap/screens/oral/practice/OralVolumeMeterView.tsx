/*
 * Turns the host's volume into a stack of white bars beside a microphone picture, above a line of
 * text that asks the child to read aloud. A volume comes in through refreshVolumeMeter and is kept
 * in state; levelOf makes a level of it, and render takes both the number and the widths of the
 * bars from that level.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

const STEPS = 12;
/**
 * Twelve steps with a cap of ten fill the meter before the volume is at its highest: 50 gives 6,
 * and from about 84 upwards the level stays at 10.
 */
const MOST_BARS = 10;

/** The host's 0 to 100 as a level: there is always one bar. */
export const levelOf = (volume: number): number => Math.min((volume * STEPS) / 100, MOST_BARS) || 1;

/** Shows the child that it is heard. */
export class OralVolumeMeterView extends Component<object, { volume: number }> {
  override state = { volume: 0 };

  refreshVolumeMeter(volume: number): void {
    this.setState({ volume });
  }

  override render(): ReactNode {
    // The level may be a fraction: a volume of 30 gives 3.6, so 4 bars that narrow downwards from
    // 13.6 to 10.6. At 0 one bar of 11 is left.
    const level = levelOf(this.state.volume);
    return (
      <View style={styles.box}>
        <View style={styles.row}>
          <ImageView source={G_IMAGE('icon_record_mic_1.png')} style={styles.microphone} />
          <View style={styles.bars}>
            {Array.from({ length: Math.ceil(level) }, (_, index) => (
              <View key={index} style={[styles.bar, { width: 10 + level - index }]} />
            ))}
          </View>
        </View>
        <Text noFit style={styles.text}>
          正在听，大声朗读吧
        </Text>
      </View>
    );
  }
}

/** A small phone needs its room for the sentence. */
const IS_SMALL = G_WIN_HEIGHT < 600;

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: IS_SMALL ? 4 : 12,
    paddingVertical: IS_SMALL ? 6 : 18,
    paddingHorizontal: 22,
    borderRadius: 12,
    backgroundColor: '#262626B2',
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  microphone: IS_SMALL ? { width: 36, height: 50 } : { width: 50, height: 70 },
  bars: { width: 22, justifyContent: 'flex-end', gap: 2 },
  bar: { height: 4, borderRadius: 2, backgroundColor: '#fff' },
  text: { fontSize: 12, lineHeight: 17, color: '#fff' },
});
