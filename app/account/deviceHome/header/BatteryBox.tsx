/*
 * Draws the battery's state as a small picture with a text beside it. The colours and the text
 * come from batteryStatus, so this code only adds the bar and the charging sign.
 */
import { StyleSheet, View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';
import { type BatteryState, batteryLevel, batteryText } from './batteryStatus';
import { STATUS_COLORS, StatusBox } from './StatusBox';

/**
 * The bar's width at 100 percent: 82 gives 15 * 82 / 100 = 12.3. Higher values are capped at 100,
 * or the bar would run out of its frame.
 */
const FULL_BAR = 15;

export function BatteryBox(battery: BatteryState) {
  const { isOnline, power, isCharge, endPowerTime } = battery;
  const { disc, box } = STATUS_COLORS[batteryLevel(battery)];
  return (
    <StatusBox
      icon={
        <View style={styles.battery}>
          <ImageView source={G_IMAGE('remote_power_bg.png')} style={styles.frame} />
          <View style={[styles.bar, { width: (FULL_BAR * Math.min(power, 100)) / 100 }]} />
          {isCharge && <ImageView source={G_IMAGE('baby_charge_icon.png')} style={styles.charge} />}
        </View>
      }
      discColor={disc}
      boxColor={box}
      text={batteryText(battery)}
      note={isOnline ? undefined : endPowerTime}
    />
  );
}

const styles = StyleSheet.create({
  battery: { width: 24, height: 12 },
  frame: { width: 24, height: 12 },
  bar: { position: 'absolute', left: 3, top: 3, height: 6, borderRadius: 1, backgroundColor: '#fff' },
  charge: { position: 'absolute', left: 6, top: -2, width: 13, height: 16 },
});
