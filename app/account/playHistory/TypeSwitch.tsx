import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import type { PlayHistoryType } from '../deviceHome/DeviceHomeState';

interface TypeSwitchProps {
  type: PlayHistoryType;
  onChange: (type: PlayHistoryType) => void;
}

const TYPES: readonly [PlayHistoryType, string][] = [
  ['track', '音频'],
  ['album', '专辑'],
];

/** Stands in the place of the page's title. */
export const TypeSwitch = ({ type, onChange }: TypeSwitchProps) => (
  <View accessibilityRole="tablist" style={styles.box}>
    {TYPES.map(([shown, title]) => (
      <Button
        key={shown}
        accessibilityRole="tab"
        aria-selected={shown === type}
        style={[styles.type, shown === type && styles.active]}
        onPress={() => onChange(shown)}
      >
        <Text noFit style={[styles.title, shown === type && styles.activeTitle]}>
          {title}
        </Text>
      </Button>
    ))}
  </View>
);

const styles = StyleSheet.create({
  box: { flexDirection: 'row', padding: 2, borderRadius: 17, backgroundColor: ViewProps.COLOR_BG_LABEL },
  type: { width: 74, height: 30, alignItems: 'center', justifyContent: 'center', borderRadius: 15 },
  active: { backgroundColor: ViewProps.COLOR_MAIN },
  title: { fontSize: 15, color: ViewProps.COLOR_BODY_MINOR },
  activeTitle: { fontWeight: '600', color: '#FFF' },
});
