/*
 * Draws a back arrow and a page's title side by side, with the title kept to one line.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

/** For the back button of a page whose title stands beside the arrow. */
export const BackTitle = ({ title }: { title: string; accessibilityLabel?: string }) => (
  <View style={styles.line}>
    <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.arrow} />
    <Text noFit numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </View>
);

/**
 * flexShrink lets a long title give way and be cut, instead of running out of the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  arrow: { width: 8, height: 14 },
  title: { flexShrink: 1, fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
