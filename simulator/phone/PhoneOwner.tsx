import { signIn } from '../world/families';
import { usePhoneScreen, useSimulator } from './SimulatorContext';
import { SmallButton } from './SmallButton';

/** Whose phone this is. The others of the family have theirs too, and all of them see the same server. */
export function PhoneOwner() {
  const { world, phone } = useSimulator();
  usePhoneScreen();
  const lendTo = (uid: number) => {
    signIn(world, uid);
    phone.change({});
  };
  const choose = () =>
    phone.showDialog('换一部手机', '每位家人都有自己的账号', [
      ...world.people.map(({ uid, name = '' }) => ({ title: name, onPress: () => lendTo(uid) })),
      { title: '取消' },
    ]);
  return <SmallButton title={world.user ? `${world.user.name}的手机` : '未登录'} onPress={choose} />;
}
