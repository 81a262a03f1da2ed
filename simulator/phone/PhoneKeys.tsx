/*
 * Offers the phone's own ways out while at least one layer is open: a bar to tap or swipe on iOS,
 * a row of keys otherwise. Both share goHome, which drops the layers at once, while the back key
 * leaves it to pressBack what a single step is.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { KEEPS_FINGER } from '@/widgets/basic/keepsFinger';
import { pressBack } from './pressBack';
import { usePhoneScreen, useSimulator } from './SimulatorContext';

const HOME = '回到手机主屏幕';
/**
 * Used for the bar's style and for telling a swipe from a tap; the two must agree.
 */
const HOME_BAR_HEIGHT = 18;

/** The way out of pages that have no back button, because the real host shows them beside its own tabs. */
export function PhoneKeys() {
  const simulator = useSimulator();
  const { layers, otherApp } = usePhoneScreen();
  if (layers.length === 0) return null;
  const goHome = () => {
    // Waiting box, dialog and guide go together with the layers, or they would still lie over the
    // home screen. The guide ends without its onDone or onSkip.
    simulator.phone.change({ layers: [], wait: null, dialog: null, guide: null });
    // Only a phone that shows another app may come back: comeBack reports the time since leaving,
    // and before a first leave that would count from zero.
    if (otherApp !== null) simulator.front.comeBack();
  };
  const { platform, phone } = simulator.host;
  if (platform === 'ios') {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={HOME}
        style={styles.homeBar}
        onPress={goHome}
        // It is also swiped up.
        onTouchEnd={(event) => {
          const { pageY } = event.nativeEvent.changedTouches[0]!;
          // In a window 800 high, a finger lifted at 782 or lower down is still on the bar and is
          // left to onPress; one lifted at 700 has swiped.
          if (pageY >= phone.screen.getWindowSize().height - HOME_BAR_HEIGHT) return;
          // A browser may take a short swipe for a tap, too, and then taps what has come below.
          event.preventDefault();
          goHome();
        }}
      >
        <View style={styles.homeLine} />
      </Pressable>
    );
  }
  // The third key is a plain View and does nothing when tapped.
  return (
    <View style={[styles.keys, { height: phone.screen.bars.bottom }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="手机返回键"
        style={styles.key}
        onPress={() => pressBack(simulator)}
      >
        <View style={styles.back} />
      </Pressable>
      <Pressable accessibilityRole="button" accessibilityLabel={HOME} style={styles.key} onPress={goHome}>
        <View style={styles.home} />
      </Pressable>
      <View style={styles.key}>
        <View style={styles.overview} />
      </View>
    </View>
  );
}

const INK = '#26323FB3';

/**
 * The back key's sign is a box without content: its borders make a triangle 13 wide and 16 high
 * that points left, as only the right border has a colour.
 */
const styles = StyleSheet.create({
  homeBar: {
    ...KEEPS_FINGER,
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: 150,
    height: HOME_BAR_HEIGHT,
    alignItems: 'center',
  },
  homeLine: { width: 130, height: 5, marginTop: 6, borderRadius: 3, backgroundColor: INK },
  keys: { position: 'absolute', left: 0, right: 0, bottom: 0, flexDirection: 'row', backgroundColor: '#FFFFFFB3' },
  key: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  back: {
    borderTopWidth: 8,
    borderBottomWidth: 8,
    borderRightWidth: 13,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
    borderRightColor: INK,
  },
  home: { width: 16, height: 16, borderRadius: 8, backgroundColor: INK },
  overview: { width: 14, height: 14, borderRadius: 2, backgroundColor: INK },
});
