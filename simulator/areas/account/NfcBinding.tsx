import { HostButton } from '../../phone/HostButton';
import { useSimulator } from '../../phone/SimulatorContext';
import type { NativePageProps } from '../SimulatedArea';
import { bindCard } from './nfcCards';

/** The host's pages that bind an NFC card: a tap stands for holding the card to the phone. */
export function NfcBinding({ params, close }: NativePageProps) {
  const { world, events } = useSimulator();
  const { uid, type } = params;
  // The scanner also binds devices and courses; those don't come from a list of cards.
  if (!uid || type === 'punchCourse' || type === 'dailyCourse') return null;

  const bind = () => {
    bindCard(world, Number(uid));
    close();
    events.emit('NotifyReplaceNfc', {});
  };
  return <HostButton title="把NFC卡贴近手机" onPress={bind} />;
}
