import { HostButton } from '../../phone/HostButton';
import { useSimulator } from '../../phone/SimulatorContext';
import type { NativePageProps } from '../SimulatedArea';
import { bindPunchCard } from './bindings';

const TYPES = new Set(['punchCourse', 'dailyCourse']);

/** The host's page that binds a card to a course: the device punches in when it reads the card. */
export function CardBinding({ params, close }: NativePageProps) {
  const { world, events } = useSimulator();
  const type = String(params.type);
  if (!TYPES.has(type)) return null;
  const bind = () => {
    bindPunchCard(world, type, Number(params.uid));
    close();
    events.emit('NotifyReplaceNfc', {});
  };
  return <HostButton title="把NFC卡贴近手机" onPress={bind} />;
}
