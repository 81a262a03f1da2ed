/*
 * Draws a capsule that looks like a text field but takes no typing. Pressing the hint calls
 * `onSearchPress`, and a non-empty `value` adds a button that calls `onDeletePress`. The bar keeps
 * no state, so what follows a press is up to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { Button } from '../basic/Button';
import { ImageView } from '../basic/ImageView';

interface SearchBarProps {
  /** With a text the bar can be cleared. */
  value?: string;
  onSearchPress?: () => void;
  /**
   * The bar doesn't empty itself: the delete button goes away when the parent passes an empty
   * `value` or none.
   */
  onDeletePress?: () => void;
  onChangeText?: (text: string) => void;
}

/** Looks like a search field, and leads to the page that has one. */
export function SearchBar({ value, onSearchPress, onDeletePress }: SearchBarProps) {
  return (
    <View style={styles.row}>
      <View style={styles.capsule}>
        <ImageView source={G_IMAGE('searchIcon.png')} style={styles.icon} />
        <Button accessibilityLabel="搜索绘本" style={styles.search} onPress={onSearchPress}>
          <Text noFit numberOfLines={1} style={styles.hint}>
            搜索绘本
          </Text>
        </Button>
        {value ? (
          <Button accessibilityLabel="清除" style={styles.delete} onPress={onDeletePress}>
            <ImageView source={G_IMAGE('group_searc_delete.png')} style={styles.deletePicture} />
          </Button>
        ) : null}
      </View>
    </View>
  );
}

/**
 * `flex: 1` makes the bar grow along its parent's main axis, so the parent decides about the
 * height around the 32 high capsule. The delete button is 32 by 32 around a picture of 15, which
 * leaves more room for the finger.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', backgroundColor: ViewProps.BG_COLOR_2 },
  capsule: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    marginLeft: 8,
    borderRadius: 16,
    backgroundColor: ViewProps.BG_COLOR_1,
  },
  icon: { width: 14, height: 14, marginLeft: 14, marginRight: 6 },
  search: { flex: 1, height: 32, justifyContent: 'center' },
  hint: { fontSize: 12, color: '#BBBABA' },
  delete: { width: 32, height: 32, marginRight: 8, alignItems: 'center', justifyContent: 'center' },
  deletePicture: { width: 15, height: 15 },
});
