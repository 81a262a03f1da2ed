/** What cells show of the account's and the store's server objects: wrap one where it is drawn and ask its getters. */
export { BabyEntity } from '@/domain/babies/BabyEntity';
export { CoinRecordEntity } from './CoinRecordEntity';
export { CommodityEntity } from './CommodityEntity';
export { CouponEntity } from './CouponEntity';
export { FamilyEntity } from './FamilyEntity';
export { RechargeRecordEntity } from './RechargeRecordEntity';
export { ServiceEntity } from './ServiceEntity';
export { TaskEntity } from './TaskEntity';
export { UserEntity } from './UserEntity';
export { VipEntity } from './VipEntity';
