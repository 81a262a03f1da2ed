import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

/** Looks like a search field, and leads to the page that has one. */
export const SearchEntry = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <View style={styles.place}>
    <Button accessibilityLabel={text} style={styles.field} onPress={onPress}>
      <ImageView source={G_IMAGE('ui_bar_search.png')} style={styles.picture} />
      <Text noFit numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </Button>
  </View>
);

const styles = StyleSheet.create({
  place: { paddingHorizontal: ViewProps.SPACE, paddingVertical: 10, backgroundColor: ViewProps.BG_COLOR_2 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 38,
    paddingHorizontal: 14,
    borderRadius: 19,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  picture: { width: 14, height: 14 },
  text: { flex: 1, fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
});
