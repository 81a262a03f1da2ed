/*
 * Draws one period as a coloured row with its time at the left and its settings as lines of text
 * at the right. The colour follows the default volume, and the lines depend on what the client and
 * the device support. A press goes straight to the caller, which knows the index of the row.
 */
import { StyleSheet, View } from 'react-native';
import { type EarProtectionPeriod, MODE_NAMES } from '@/domain/parentRules/EarProtectionPeriod';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';

interface PeriodRowProps {
  period: EarProtectionPeriod;
  hasModeControl: boolean;
  isSupportMaxVolume: boolean;
  onPress: () => void;
}

/** Green is quiet, orange is loud. */
function colorOf(volume = 0): string {
  // Up to 4 is green, 5 to 12 is the middle colour and from 13 on it is orange. A missing volume
  // counts as 0 and so is green.
  if (volume <= 4) return '#82DD6F';
  return volume <= 12 ? '#FFBE1D' : '#FF7F53';
}

/** How loud a level is stands in brackets, where the server has said it. */
const describeVolume = (level: number, decibel: string | number): string =>
  `${level}级${decibel ? `(${decibel})` : ''}`;

function describe({ period, hasModeControl, isSupportMaxVolume }: Omit<PeriodRowProps, 'onPress'>): string[] {
  // One to four lines result. A client with mode control on a device that can't limit the volume
  // gets only the default volume; where the limit is supported it gets all four. A client without
  // mode control gets the two volumes.
  const { defaultVolume = 0, defaultDecibel, maxVolume = 0, maxDecibel, mode, outHouseSwitch } = period;
  const lines = [`默认音量：${describeVolume(defaultVolume, defaultDecibel)}`];
  if (isSupportMaxVolume || !hasModeControl) lines.push(`最大音量：${describeVolume(maxVolume, maxDecibel)}`);
  if (isSupportMaxVolume && hasModeControl) {
    lines.push(`默认模式：${mode ? MODE_NAMES[mode] : ''}`, `户外模式：${outHouseSwitch ? '允许' : '禁止'}`);
  }
  return lines;
}

export function PeriodRow({ onPress, ...shown }: PeriodRowProps) {
  // All properties except onPress are in shown, which is just what describe needs. Its lines begin
  // with different labels, so each can serve as its own key.
  const { period } = shown;
  return (
    <Button
      accessibilityLabel={period.text}
      style={[styles.row, { backgroundColor: colorOf(period.defaultVolume) }]}
      onPress={onPress}
    >
      <Text style={styles.time}>{period.text}</Text>
      <View style={styles.lines}>
        {describe(shown).map((line) => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
    </Button>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    margin: 10,
    marginBottom: 0,
    padding: 14,
    borderRadius: ViewProps.CORNER_SMALL,
  },
  time: { fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  lines: { flexShrink: 1 },
  line: { fontSize: 13, lineHeight: 20, color: ViewProps.COLOR_TITLE },
});
