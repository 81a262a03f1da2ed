import type { WechatContent } from '@/framework/host/HostModules';
import { HostButton } from '../../phone/HostButton';
import { useSimulator } from '../../phone/SimulatorContext';
import { signIn } from '../../world/families';
import type { NativePageProps } from '../SimulatedArea';

/** The server's answer to an invitation holds this link. */
const INVITATION_ADDRESS = 'https://m.velko.example/family/invite';

/** Who gets an invitation opens it on a phone of their own: from then on this phone is theirs. */
export function InvitationLink({ params }: NativePageProps) {
  const { world, phone } = useSimulator();
  const { url = '' } = (params.content ?? {}) as WechatContent;
  if (!url.startsWith(INVITATION_ADDRESS)) return null;
  const inviteCode = new URL(url).searchParams.get('code') ?? '';
  const family = world.families.find((known) => known.inviteCode === inviteCode);
  const guest = world.people.find(({ uid }) => !family?.members.some(({ userId }) => userId === uid));
  if (!guest) return null;

  const open = () => {
    signIn(world, guest.uid);
    phone.change({ layers: [] });
    phone.openEntry('account', 'AccountFamilyApply', { inviteCode });
  };
  return <HostButton title={`在${guest.name}的手机上打开`} onPress={open} />;
}
