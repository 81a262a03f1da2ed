import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';

/** A way to buy albums that are sold together. */
export interface SaleOption {
  title?: string;
  jump?: JumpRecord;
}

interface SaleBarProps {
  /** With what it is the price of, and its currency. */
  price: string;
  /** What they cost before. */
  former: string;
  options: readonly SaleOption[];
  onPress: (option: SaleOption) => void;
}

/** What albums that are sold together cost, and the ways to get them. */
export const SaleBar = ({ price, former, options, onPress }: SaleBarProps) => (
  <BottomBar>
    <View style={styles.row}>
      <View>
        <Text noFit numberOfLines={1} style={styles.price}>
          {price}
        </Text>
        <Text noFit numberOfLines={1} style={styles.former}>
          {former}
        </Text>
      </View>
      {options.toReversed().map((option, index) => (
        <NButton
          key={index}
          text={option.title ?? ''}
          isBordered={index === 0}
          style={styles.button}
          containerStyle={styles.buttonInside}
          textStyle={styles.buttonText}
          onPress={() => onPress(option)}
        />
      ))}
    </View>
  </BottomBar>
);

const styles = StyleSheet.create({
  // The price is never cut: the buttons share what it leaves.
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  price: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_WARNING },
  former: { ...ViewProps.TEXT_SMALL, textDecorationLine: 'line-through' },
  button: { flex: 1, height: 44 },
  buttonInside: { paddingHorizontal: 4 },
  buttonText: { fontSize: 15 },
});
