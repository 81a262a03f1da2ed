import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { titleOfDay } from './PlayDay';

interface DaySwitcherProps {
  /** The newest day first. */
  days: readonly string[];
  index: number;
  onChange: (index: number) => void;
}

/** The title of a page that shows one day, with the way to the days beside it. */
export function DaySwitcher({ days, index, onChange }: DaySwitcherProps) {
  const renderArrow = (image: ImageName, name: string, target: number) =>
    days[target] === undefined ? (
      <View style={styles.arrow} />
    ) : (
      <Button
        // The next day may be tapped right after this one.
        preventDoubleClick={false}
        accessibilityLabel={name}
        style={styles.arrow}
        onPress={() => onChange(target)}
      >
        <ImageView source={G_IMAGE(image)} style={styles.picture} />
      </Button>
    );
  const day = days[index];
  return (
    <View style={styles.row}>
      {renderArrow('icon_controller_last.png', '前一天', index + 1)}
      <Text noFit accessibilityRole="header" style={styles.day}>
        {day && titleOfDay(day)}
      </Text>
      {renderArrow('icon_controller_next.png', '后一天', index - 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 16, height: 16 },
  day: { minWidth: 60, fontSize: 18, fontWeight: 'bold', textAlign: 'center', color: ViewProps.COLOR_TITLE },
});
