/*
 * Draws a small outlined button with a text and an arrow. The label is apart from the text, so
 * buttons that look the same can still be told apart by screen readers and tests.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

/** Under a few books: the way to all of them. */
export const SeeAllButton = ({ text, label, onPress }: { text: string; label: string; onPress: () => void }) => (
  <Button accessibilityLabel={label} style={styles.button} onPress={onPress}>
    <Text noFit style={styles.text}>
      {text}
    </Text>
    <ImageView resizeMode="contain" source={G_IMAGE('icon_right_yellow_arrow.png')} style={styles.arrow} />
  </Button>
);

/**
 * The radius of 15 is half the height of 30, which rounds the ends fully; change them together.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: ViewProps.COLOR_MAIN,
  },
  text: { fontSize: 12, color: ViewProps.COLOR_MAIN },
  arrow: { width: 8, height: 8 },
});
