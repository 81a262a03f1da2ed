/*
 * Draws a fixed map with a pin, and below it the name and place of the current device and a row
 * leading to the position settings. The device is read from the world on each render; the drawing
 * does not depend on it.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { RouteRow } from '../../../phone/RouteRow';
import { useSimulator } from '../../../phone/SimulatorContext';
import { currentDevice } from '../../../world/World';

/** Where the device is, and the way to what guards the child on the way to school. */
export function DeviceMap() {
  // There may be no device. The name then has its own text, while the place falls to the offline
  // text, since a missing `isOnline` counts as false.
  const device = currentDevice(useSimulator().world);
  return (
    <View>
      <Svg viewBox="0 0 350 420" style={styles.map}>
        <Rect width="350" height="420" fill="#EAF2E4" />
        <Path d="M0 300Q120 250 200 330T350 340V420H0Z" fill="#BFE0F5" />
        <Path d="M-10 120H360M70-10V300M210-10V320M-10 220H360M300-10V330" stroke="#fff" strokeWidth="14" fill="none" />
        <Path d="M175 214c-24-32-34-44-34-62a34 34 0 0 1 68 0c0 18-10 30-34 62z" fill="#FF7A63" />
        <Circle cx="175" cy="152" r="13" fill="#fff" />
      </Svg>
      <Text style={styles.name}>{device?.deviceName ?? '还没有设备'}</Text>
      <Text style={styles.place}>{device?.isOnline ? '上海市黄浦区人民大道 · 刚刚' : '设备已离线，暂时没有位置'}</Text>
      <RouteRow title="上学守护" routeName="AccountEnablePositionSetting" />
    </View>
  );
}

/**
 * The ratio repeats that of the `viewBox`, so the drawing fills its box without gaps: 350 wide
 * makes 420 high. Change both together.
 */
const styles = StyleSheet.create({
  map: { width: '100%', aspectRatio: 350 / 420, borderRadius: 12, overflow: 'hidden' },
  name: { marginTop: 16, fontSize: 17, fontWeight: '600', color: '#26323F' },
  place: { marginTop: 6, marginBottom: 20, fontSize: 14, color: '#7A8A99' },
});
