/*
 * Draws a row of tabs from the items it is given and reports the item that was tapped. It holds no
 * selection of its own: a tap changes nothing on screen until the owner passes items with another
 * isSelected.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import type { CommentOrder } from '../shared/ApiUtils';

export interface CommentSortItem {
  isSelected: boolean;
  name: string;
  /**
   * Serves as the React key too, so no two items may share a code.
   */
  code: CommentOrder;
}

interface CommentSortProps {
  data: CommentSortItem[];
  /**
   * Also called for the item that is already selected; the receiver has to ignore that if it
   * matters.
   */
  onPressItem?: (item: CommentSortItem) => void;
  style?: StyleProp<ViewStyle>;
}

/** The orders that a list of comments can have. */
export const CommentSort = ({ data, onPressItem, style }: CommentSortProps) => (
  <View accessibilityRole="tablist" style={[styles.row, style]}>
    {data.map((item) => (
      <Button
        key={item.code}
        accessibilityRole="tab"
        accessibilityLabel={item.name}
        accessibilityState={{ selected: item.isSelected }}
        style={[styles.pill, item.isSelected && styles.selectedPill]}
        onPress={() => onPressItem?.(item)}
      >
        <Text style={[styles.name, item.isSelected && styles.selectedName]}>{item.name}</Text>
      </Button>
    ))}
  </View>
);

/**
 * The radius is half the height of 28, which makes the ends round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15, paddingVertical: 12, gap: 8 },
  pill: { height: 28, paddingHorizontal: 14, borderRadius: 14, justifyContent: 'center' },
  selectedPill: { backgroundColor: '#FFF6E0' },
  name: { fontSize: 12, color: ViewProps.COLOR_BODY_MINOR },
  selectedName: { color: ViewProps.COLOR_MAIN },
});
