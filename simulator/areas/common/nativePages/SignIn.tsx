/*
 * Lists the accounts of the simulated world and signs in the one that is tapped, without a
 * password or code.
 */
import { Text } from 'react-native';
import { HostRow } from '../../../phone/HostRow';
import { useSimulator } from '../../../phone/SimulatorContext';
import { signIn } from '../../../world/families';
import type { NativePageProps } from '../../SimulatedArea';

/** Everybody who has an account, instead of phone numbers and text messages. */
export function SignIn({ close }: NativePageProps) {
  const { world, events } = useSimulator();
  const enter = (uid: number) => {
    // The world changes first and the event comes last, so whoever reloads on it already finds the
    // new user.
    signIn(world, uid);
    close();
    events.emit('NOTIFY_REFRESH_BIGBABY', {});
  };
  if (world.people.length === 0) return <Text>没有可以登录的账号</Text>;
  return world.people.map(({ uid, name, phoneNumber }) => (
    <HostRow key={uid} title={`${name}  ${phoneNumber}`} onPress={() => enter(uid)} />
  ));
}
