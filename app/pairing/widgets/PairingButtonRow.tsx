import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { NButton } from '@/widgets/basic/NButton';

export interface PairingButton {
  title: string;
  disabled?: boolean;
  onPress: () => void;
}

/** The places at the bottom of a pairing page. */
export interface PairingButtons {
  left?: PairingButton;
  right?: PairingButton;
  center?: PairingButton;
}

export function PairingButtonRow({ left, right, center }: PairingButtons) {
  if (!left && !right && !center) return <View style={styles.none} />;
  return (
    <View style={styles.row}>
      {[left, right, center].map((button) =>
        button ? (
          <NButton
            key={button.title}
            text={button.title}
            isBordered={button === left}
            disabled={button.disabled}
            style={button === center ? styles.center : styles.half}
            textStyle={button !== center && styles.halfText}
            onPress={button.onPress}
          />
        ) : null,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: ViewProps.SPACE,
    paddingTop: 12,
    paddingHorizontal: ViewProps.SPACE,
    paddingBottom: 20 + G_IOS_IPHONEX_MARGIN_BOTTOM,
  },
  /** What stands above ends above the phone's own bar. */
  none: { height: G_IOS_IPHONEX_MARGIN_BOTTOM },
  half: { flex: 1, height: 44 },
  center: { width: G_DP(241), height: 44 },
  /** Two buttons in a row leave little room on small phones. */
  halfText: { fontSize: 15 },
});
