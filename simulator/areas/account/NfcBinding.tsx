import { bindCard } from './nfcCards';
import { HostButton } from '../../phone/HostButton';
import type { NativeLayer } from '../../phone/PhoneState';
import { useSimulator } from '../../phone/SimulatorContext';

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
  return <HostButton title="把NFC卡贴近手机" onPress={bind} />;
}
