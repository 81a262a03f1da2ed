import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import type { OfficialCourse, SaleOption } from '../../../records/OfficialCourse';

interface CourseSaleBarProps {
  course: OfficialCourse;
  onPress: (option: SaleOption) => void;
  /** For a course that costs nothing. */
  joinButton: ReactNode;
}

/** What a course costs, and the ways to get it. */
export function CourseSaleBar({ course: { saleDetail, saleList }, onPress, joinButton }: CourseSaleBarProps) {
  const { normalPrice = 0, originPrice = 0 } = saleDetail;
  if (normalPrice <= 0) {
    return (
      <BottomBar>
        <View style={styles.free}>
          <Text style={styles.price}>限时免费</Text>
        </View>
        {joinButton}
      </BottomBar>
    );
  }
  return (
    <BottomBar>
      <View style={styles.row}>
        <View>
          <Text noFit numberOfLines={1} style={styles.price}>{`优惠价：${normalPrice}Vel币`}</Text>
          <Text noFit numberOfLines={1} style={styles.former}>{`原价：${originPrice}Vel币`}</Text>
        </View>
        {saleList.toReversed().map((option, index) => (
          <NButton
            key={index}
            isBordered={index === 0}
            text={option.title ?? ''}
            style={styles.button}
            containerStyle={styles.buttonInside}
            textStyle={styles.buttonText}
            onPress={() => onPress(option)}
          />
        ))}
      </View>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  free: { minHeight: 44, justifyContent: 'center' },
  // The price is never cut: the buttons share what it leaves.
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  price: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_WARNING },
  former: { ...ViewProps.TEXT_SMALL, textDecorationLine: 'line-through' },
  button: { flex: 1, height: 44 },
  buttonInside: { paddingHorizontal: 4 },
  buttonText: { fontSize: 15 },
});
