import type { SvipRight } from '@/domain/coins/records/CommodityEntity';
import type { Service } from '@/domain/coins/records/ServiceEntity';
import { samplePicture } from '../../media/sampleMedia';
import { findAlbum } from '../content/catalogue';
import { courseGoods } from '../memoro/catalogue';

/** Something that is sold for coins. */
export interface Goods {
  uid: number;
  name: string;
  icon: string;
  price: number;
  originPrice: number;
  /** Of a membership: what comes with it. The buyer chooses one; its value is the coins that it takes off. */
  rights?: SvipRight[];
  /** As HTML. */
  limit?: string;
}

type MallItem = Goods & Pick<Service, 'jump' | 'stocksSufficient'> & { saleTag?: string; publicizeId?: number };

const item = (uid: number, name: string, price: number, more: Partial<MallItem> = {}): MallItem => ({
  uid,
  name,
  price,
  originPrice: price,
  icon: samplePicture('gift', name),
  ...more,
});

const MEMBERSHIP_LIMIT = '<p>会员从购买当天起生效，可以和家人一起使用。<b>开通后不能退款。</b></p>';

/** What each of the memberships adds to the one that the family has. */
export const MEMBER_MONTHS: Record<number, number> = { 6101: 12, 6102: 1 };

const NAMED: MallItem[] = [
  item(6101, 'Velko会员年卡', 1980, {
    icon: samplePicture('gift', '会员年卡'),
    originPrice: 2680,
    saleTag: '限时特惠',
    publicizeId: 4201,
    limit: MEMBERSHIP_LIMIT,
    rights: [
      { name: '再减100Vel币', value: 100 },
      { name: '再减50Vel币，并赠故事机贴纸', value: 50 },
    ],
  }),
  item(6102, 'Velko会员月卡', 250, { icon: samplePicture('gift', '会员月卡'), limit: MEMBERSHIP_LIMIT }),
  item(6103, '睡前一百夜听单', 680, {
    icon: samplePicture('album', '睡前一百夜'),
    originPrice: 980,
    jump: { code: 'AlbumCombineDetail', params: { uid: 1 } },
  }),
  item(6104, '故事机保护套（柔软亲肤，适合所有型号，可以放进洗衣机）', 460, {
    icon: samplePicture('gift', '故事机保护套'),
    saleTag: '新品',
    publicizeId: 4202,
  }),
  item(6105, '录音笔记云空间10GB', 120, {
    icon: samplePicture('gift', '录音笔记云空间'),
    stocksSufficient: false,
    publicizeId: 4203,
  }),
  item(6106, '新年贴纸', 0),
];

const EXTRAS = ['故事机挂绳', '绘本书签', '小夜灯', '识字卡片', '耳机收纳盒', '音乐贴纸'];

/** The coin mall, some pages long. */
export const MALL: readonly MallItem[] = [
  ...NAMED,
  ...Array.from({ length: 84 }, (_, index) =>
    item(6107 + index, `${EXTRAS[index % EXTRAS.length]}${Math.floor(index / EXTRAS.length) + 1}号`, 60 + index * 5, {
      icon: samplePicture('gift', EXTRAS[index % EXTRAS.length]!),
      originPrice: index % 3 ? 60 + index * 5 : 80 + index * 6,
    }),
  ),
];

export const describeMallItem = ({
  saleTag,
  publicizeId = 0,
  rights: _rights,
  limit: _limit,
  ...sold
}: MallItem): Service => ({
  ...sold,
  attr: { publicizeId, ...(saleTag && { saleTag }) },
});

/** Albums that aren't free cost as much as they are long. */
export function albumGoods(uid: number): Goods | undefined {
  const album = findAlbum(uid);
  if (!album || !('isFree' in album) || album.isFree) return undefined;
  const price = 60 + album.trackCnt * 10;
  return { uid, name: album.name, icon: album.coverUrl, price, originPrice: uid % 2 ? price : price + 80 };
}

/** Sold where groups are joined, not in the mall. */
export const PUNCH_COUPON = 6099;
/** Sold where the card of a device is looked after. */
export const DATA_PLAN = 6098;

const named = (name: string, price: number, icon: string) => (uid: number) =>
  item(uid, name, price, { icon, originPrice: price + 300 });

const ELSEWHERE = [
  item(PUNCH_COUPON, '打卡券一张', 60, { icon: samplePicture('gift', '打卡券') }),
  item(DATA_PLAN, '手表流量续费一年', 980, { icon: samplePicture('gift', '手表表带') }),
];

/** What is sold, by its kind and id. */
export const GOODS: Record<string, (uid: number) => Goods | undefined> = {
  service: (uid) => [...ELSEWHERE, ...MALL].find((sold) => sold.uid === uid),
  album: albumGoods,
  albumCombine: named('睡前一百夜', 680, samplePicture('album', '睡前一百夜')),
  group: named('21天英语启蒙打卡营', 299, samplePicture('group', '21天英语启蒙打卡营')),
  course: courseGoods,
};
