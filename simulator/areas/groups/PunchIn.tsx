/*
 * Renders a button that punches for the current child on the current device and shows the outcome
 * in a toast on the phone: the names returned by the punch, or a hint that nothing is bound.
 */
import { useSimulator } from '../../phone/SimulatorContext';
import { SmallButton } from '../../phone/SmallButton';
import { currentBaby, currentDevice } from '../../world/World';
import { punchIn } from './punchIn';

/** Stands for the child, who holds its card to the device and listens. */
export function PunchIn() {
  const { world, phone } = useSimulator();
  // The hook above must run before this return, because React needs the same hooks on each render.
  if (!world.currentDeviceId) return null;
  const punch = () => {
    if (!currentDevice(world)?.isOnline) {
      phone.showToast('设备已离线');
      return;
    }
    const names = punchIn(world);
    const child = currentBaby(world)?.name ?? '宝宝';
    phone.showToast(names.length > 0 ? `${child}打卡了：${names.join('、')}` : '还没有绑定NFC卡或日程的课程');
  };
  return <SmallButton title="宝宝在设备上打卡" onPress={punch} />;
}
