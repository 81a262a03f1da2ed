import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';

interface PriceLineProps {
  price: number;
  /** What it cost before. It shows only when something is paid, and that is less. */
  originPrice?: number;
  /** With its currency. */
  format: (price: number) => string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  formerStyle?: StyleProp<TextStyle>;
}

/** What something costs, and struck through what it cost before. */
export function PriceLine({ price, originPrice = 0, format, style, textStyle, formerStyle }: PriceLineProps) {
  const isReduced = price > 0 && price < originPrice;
  return (
    <View style={[styles.line, style]}>
      <Text noFit numberOfLines={1} style={[styles.price, textStyle]}>
        {format(price)}
      </Text>
      {isReduced && (
        <Text
          noFit
          accessibilityLabel={`原价${format(originPrice)}`}
          numberOfLines={1}
          style={[styles.former, formerStyle]}
        >
          {format(originPrice)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Where both don't fit beside each other, the former price goes under the one that is paid.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  price: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: ViewProps.COLOR_WARNING },
  former: { fontSize: 11, lineHeight: 16, color: ViewProps.COLOR_SUBTITLE, textDecorationLine: 'line-through' },
});
