import { type ColorValue, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

/** The title of a page about a day: a press chooses another one. Dark, unless it stands on a colour. */
export const DayTitle = ({ text, color }: { text: string; color?: ColorValue }) => (
  <View style={styles.title}>
    <Text noFit numberOfLines={1} style={[styles.text, color !== undefined && { color }]}>
      {text}
    </Text>
    <ImageView
      source={G_IMAGE(color === undefined ? 'icon_down_black_arrow.png' : 'icon_down_white_arrow.png')}
      style={styles.arrow}
    />
  </View>
);

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  arrow: { width: 10, height: 10 },
});
