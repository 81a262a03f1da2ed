import { Pressable, StyleSheet, Text } from 'react-native';
import { signIn } from '../world/families';
import { usePhoneScreen, useSimulator } from './SimulatorContext';

/** Whose phone this is. The others of the family have theirs too, and all of them see the same server. */
export function PhoneOwner() {
  const { world, phone } = useSimulator();
  usePhoneScreen();
  const lendTo = (uid: number) => {
    signIn(world, uid);
    phone.change({});
  };
  const choose = () =>
    phone.showDialog(
      '换一部手机',
      '每位家人都有自己的账号',
      world.people.map(({ uid, name = '' }) => ({ title: name, onPress: () => lendTo(uid) })),
    );
  return (
    <Pressable accessibilityRole="button" style={styles.button} onPress={choose}>
      <Text style={styles.text}>{world.user ? `${world.user.name}的手机` : '未登录'} · 换一部</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { height: 40, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 13, color: '#7A8A99' },
});
