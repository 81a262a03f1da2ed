import { Pressable, StyleSheet, Text } from 'react-native';
import { signIn } from '../world/families';
import { useSimulator } from './SimulatorContext';

/** The server's answer to an invitation holds this link. */
export const INVITATION_ADDRESS = 'https://m.velko.example/family/invite';

/** Who gets an invitation opens it on a phone of their own: from then on this phone is theirs. */
export function InvitationLink({ url }: { url: string }) {
  const { world, phone } = useSimulator();
  const inviteCode = new URL(url).searchParams.get('code') ?? '';
  const family = world.families.find((known) => known.inviteCode === inviteCode);
  const guest = world.people.find(({ uid }) => !family?.members.some(({ userId }) => userId === uid));
  if (!guest) return null;

  const open = () => {
    signIn(world, guest.uid);
    phone.change({ layers: [] });
    phone.openEntry('account', 'AccountFamilyApply', { inviteCode });
  };
  return (
    <Pressable accessibilityRole="button" style={styles.button} onPress={open}>
      <Text style={styles.text}>在{guest.name}的手机上打开</Text>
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
