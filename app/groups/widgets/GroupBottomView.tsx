/*
 * Turns a list of join actions into buttons, in the order given, and hands the pressed action back
 * whole. The action's type decides how its button looks: DISABLE turns it off, and PAY adds the
 * price in a second line.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import type { JoinAction } from '../records/GroupDetailEntity';

interface GroupBottomViewProps {
  joinAction: readonly JoinAction[];
  onPressAction: (action: JoinAction) => void;
}

/** A button in two lines: what it does, and the punch coupons that it costs. */
export const CouponButtonText = ({ title, amount = 0 }: Pick<JoinAction, 'title' | 'amount'>) => (
  <View style={styles.texts}>
    <Text noFit numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    <Text noFit numberOfLines={1} style={styles.price}>
      {`(${amount}张打卡券)`}
    </Text>
  </View>
);

/** The ways to join, at the bottom of a group's page. */
export const GroupBottomView = ({ joinAction, onPressAction }: GroupBottomViewProps) => {
  // Without actions the bar itself goes too, rather than standing there empty.
  if (joinAction.length === 0) return null;
  return (
    <BottomBar>
      {joinAction.map((action, index) => {
        const isDisabled = action.type === 'DISABLE';
        // With several actions the first is outlined, so that the later ones stand out: of two,
        // the first has a border and the second none. A lone or disabled first button keeps the
        // usual look.
        return (
          <NButton
            key={index}
            text={action.title ?? ''}
            disabled={isDisabled}
            isBordered={index === 0 && joinAction.length > 1 && !isDisabled}
            renderContent={action.type === 'PAY' ? () => <CouponButtonText {...action} /> : undefined}
            onPress={() => onPressAction(action)}
          />
        );
      })}
    </BottomBar>
  );
};

const styles = StyleSheet.create({
  texts: { alignItems: 'center' },
  title: { fontSize: 16, lineHeight: 20, fontWeight: 'bold', color: '#fff' },
  price: { fontSize: 12, lineHeight: 16, color: '#fff' },
});
