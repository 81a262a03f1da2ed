/*
 * Draws a 50 by 50 touch area around a white chip with a down arrow, and leaves what a press does
 * to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';

/** Stands at the end of a tab bar and opens its category panel. */
export function PullDownButton({ onPress }: { onPress: () => void }) {
  return (
    <Button accessibilityLabel="全部分类" style={styles.touchArea} onPress={onPress}>
      <View style={styles.clip}>
        <View style={styles.chip}>
          <Image source={G_IMAGE('arrow_yellow_down.png') as number} contentFit="contain" style={styles.arrow} />
        </View>
      </View>
    </Button>
  );
}

/**
 * The clip is 5 wider than the chip, which leaves room for the shadow on the left, while the equal
 * height of 30 cuts it off above and below.
 */
const styles = StyleSheet.create({
  touchArea: { width: 50, height: 50, alignItems: 'flex-end', justifyContent: 'center' },
  clip: { width: 50, height: 30, alignItems: 'flex-end', overflow: 'hidden' },
  chip: {
    width: 45,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFF',
    boxShadow: '-2px 0 2px rgba(77, 99, 128, 0.12)',
  },
  arrow: { width: 14, height: 7 },
});
