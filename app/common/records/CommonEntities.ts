/** What cells show of the account's and the store's server objects: wrap one where it is drawn and ask its getters. */
export { BabyEntity } from '@/domain/babies/BabyEntity';
export { CoinRecordEntity } from '@/domain/coins/records/CoinRecordEntity';
export { CommodityEntity } from '@/domain/coins/records/CommodityEntity';
export { CouponEntity } from '@/domain/coins/records/CouponEntity';
export { RechargeRecordEntity } from '@/domain/coins/records/RechargeRecordEntity';
export { ServiceEntity } from '@/domain/coins/records/ServiceEntity';
export { TaskEntity } from '@/domain/coins/records/TaskEntity';
export { VipEntity } from '@/domain/coins/records/VipEntity';
export { FamilyEntity } from './FamilyEntity';
export { UserEntity } from './UserEntity';
