import { HostButton } from '../../phone/HostButton';
import { useSimulator } from '../../phone/SimulatorContext';
import type { NativePageProps } from '../SimulatedArea';
import { ledgerOf } from '../store/CoinLedger';
import { courses, saleAddress } from './catalogue';

/** The page of the web on which some courses are sold: a tap stands for paying. */
export function CoursePurchase({ params: { linkUrl }, close }: NativePageProps) {
  const { world, phone } = useSimulator();
  const course = courses.find(({ uid }) => saleAddress(uid) === linkUrl);
  if (!course) return null;
  const { uid, name, coverUrl: icon } = course;
  const buy = () => {
    ledgerOf(world).buy({ type: 'course', uid, name, icon, totalFee: 0 });
    phone.showToast('购买成功');
    close();
  };
  return <HostButton title={`购买${name}`} onPress={buy} />;
}
