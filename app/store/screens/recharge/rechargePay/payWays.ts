import type { PayWay } from '@/domain/coins/records/CommodityEntity';
import type { ImageName } from '@/resources/images';

export interface ShownPayWay extends PayWay {
  logo: ImageName;
}

export const APP_STORE = 'IAP';

const LOGOS: Partial<Record<string, ImageName>> = {
  WX: 'pay_way_wechat.png',
  ALIPAY: 'pay_way_ali.png',
  [APP_STORE]: 'pay_way_apple.png',
};

/** Where the server names none. */
const USUAL_WAYS: PayWay[] = [
  { code: 'WX', name: '微信支付' },
  { code: 'ALIPAY', name: '支付宝' },
];

/** Ways that the app doesn't know can't be paid from here. */
export const findPayWays = (ways: PayWay[] | null | undefined): ShownPayWay[] =>
  (ways ?? USUAL_WAYS).flatMap((way) => {
    const logo = LOGOS[way.code ?? ''];
    return logo ? [{ ...way, logo }] : [];
  });
