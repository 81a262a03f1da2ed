import { StyleSheet, View } from 'react-native';
import { useSimulator } from './SimulatorContext';
import { TABS_HEIGHT } from './tabs';

/** The host's own row of tabs, at the bottom of a page that is one of them. */
export function HostTabs() {
  const { platform, phone } = useSimulator().host;
  const place =
    platform === 'android'
      ? { bottom: -TABS_HEIGHT, height: TABS_HEIGHT + phone.screen.bars.bottom }
      : { bottom: 0, height: G_TABBAR_HEIGHT + G_IOS_IPHONEX_MARGIN_BOTTOM };
  return <View style={[styles.tabs, place]} />;
}

const styles = StyleSheet.create({
  tabs: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#E0E0E0',
    backgroundColor: '#FAFAFA',
  },
});
