export const GOODS_CODE = 'goods';
export const CHIP_CODE = 'chip';

export type AwardCode = typeof GOODS_CODE | typeof CHIP_CODE;

/** The tabs of the award page, in their order. */
export const TAB_DATA: readonly { code: AwardCode; title: string }[] = [
  { code: GOODS_CODE, title: '奖品' },
  { code: CHIP_CODE, title: '碎片' },
];
