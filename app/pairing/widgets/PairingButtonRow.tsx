import { StyleSheet, View } from 'react-native';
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
  if (!left && !right && !center) return null;
  return (
    <View style={styles.row}>
      {[left, right, center].map((button) =>
        button ? (
          <View key={button.title} style={button === center ? styles.center : styles.half}>
            <NButton
              text={button.title}
              isBordered={button === left}
              disabled={button.disabled}
              style={styles.button}
              textStyle={button !== center && styles.halfText}
              onPress={button.onPress}
            />
          </View>
        ) : null,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 15, paddingTop: 12 },
  half: { flex: 1 },
  center: { width: G_DP(241) },
  button: { height: 44 },
  /** Two buttons in a row leave little room on small phones. */
  halfText: { fontSize: 15 },
});
