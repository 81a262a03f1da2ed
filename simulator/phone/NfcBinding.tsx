import { Pressable, StyleSheet, Text } from 'react-native';
import { bindCard } from '../world/nfcCards';
import type { NativeLayer } from './PhoneState';
import { useSimulator } from './SimulatorContext';

/** The host's pages that bind an NFC card: a tap stands for holding the card to the phone. */
export function NfcBinding({ layer }: { layer: NativeLayer }) {
  const { world, phone, events } = useSimulator();
  const { uid } = layer.params;
  // The scanner also binds devices; those don't come from a list of cards.
  if (!uid) return null;

  const bind = () => {
    bindCard(world, Number(uid));
    phone.close(layer.tag);
    events.emit('NotifyReplaceNfc', {});
  };
  return (
    <Pressable accessibilityRole="button" style={styles.button} onPress={bind}>
      <Text style={styles.text}>把NFC卡贴近手机</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 44,
    marginBottom: 16,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFB604',
  },
  text: { fontSize: 15, fontWeight: '600', color: '#fff' },
});
