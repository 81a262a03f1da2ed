import { RouteRow } from '../../../phone/RouteRow';
import { MALL } from '../../store/goods';

/** The host's page for members: here the memberships are sold. */
export const Memberships = () =>
  MALL.filter(({ name }) => name.includes('会员')).map(({ uid, name }) => (
    <RouteRow key={uid} title={name} routeName="CommodityPay" params={{ uid, type: 'service' }} />
  ));
