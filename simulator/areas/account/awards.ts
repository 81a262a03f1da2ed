/*
 * Serves the list of won prizes and the chips that can be composed into one. Prizes are remembered
 * per world, while chips live in the closure of answerAwards, where listing and composing share
 * them. Composing takes chips away and puts a new prize at the head of the prize list, so the next
 * listing shows both effects. Other code can add a prize through addPrize.
 */
import { accountPaths } from '@/account/api/accountPaths';
import type { ChipEntity } from '@/account/records/ChipEntity';
import type { PrizeEntity } from '@/account/records/PrizeEntity';
import type { Sent } from '@/framework/records/Sent';
import { samplePicture } from '../../media/sampleMedia';
import { ok, page, refuse } from '../../server/answers';
import type { ServerCall, SimulatedServer } from '../../server/SimulatedServer';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';

const webPage = (title: string, path: string) => ({
  code: 'AppActiveH5Home',
  params: { title, linkUrl: `https://m.velko.example/fh5/awards/${path}` },
});

const PRIZES = [
  { awardName: '儿童手表彩色表带一条', image: samplePicture('gift', '手表表带') },
  { awardName: '儿童水彩笔套装二十四色，可水洗，送画本一册', image: samplePicture('gift', '水彩笔') },
  { awardName: '绘本《晚安，小星星》', image: samplePicture('gift', '晚安小星星') },
  { awardName: '恐龙拼图', image: samplePicture('gift', '恐龙拼图') },
  { awardName: '亲子野餐垫', image: samplePicture('gift', '野餐垫') },
];

/**
 * Builds a prize from its position alone, so the same index gives the same prize. The five samples
 * repeat through the remainder: index 7 shows sample 2. Index 0 still lacks an address, index 1
 * waits for delivery, and from index 2 on the prize is delivered and has parcel details.
 */
function createPrize(index: number): Partial<PrizeEntity> {
  const prize = {
    uid: 8000 + index,
    ...PRIZES[index % PRIZES.length],
    remark: index % 2 ? '二十一天打卡活动' : '五月幸运抽奖，集满三枚勋章的家庭都可以参加',
  };
  if (index === 0) return { ...prize, status: 'LackAddress' };
  if (index === 1) return { ...prize, status: 'WaitDelivery' };
  // The index makes the number differ per prize: index 2 adds 74 and gives SF104527267.
  const expressNumber = `SF10${4_527_193 + index * 37}`;
  return {
    ...prize,
    status: 'Delivered',
    expressNumber,
    expressName: '顺丰速运',
    expressJump: webPage('物流信息', `parcels/${expressNumber}`),
  };
}

const createChips = (): Partial<ChipEntity>[] => [
  {
    awardId: 71,
    activityId: 5,
    awardName: '星空投影灯',
    image: samplePicture('gift', '星空投影灯'),
    amount: 3,
    composeCount: 3,
  },
  {
    awardId: 72,
    activityId: 5,
    awardName: '木质积木一百二十块收纳桶装',
    image: samplePicture('gift', '积木'),
    amount: 2,
    composeCount: 5,
  },
];

const prizesOf = remember(({ isEmpty }): Sent<PrizeEntity>[] =>
  Array.from({ length: isEmpty ? 0 : 45 }, (_, index) => createPrize(index)),
);

/** It is sent once the family has given its address. */
export function addPrize(world: World, prize: Sent<PrizeEntity>): void {
  const prizes = prizesOf(world);
  // The length is read before the insertion. With 45 prizes present the new uid is 9045, then
  // 9046, which stays clear of the 8000 range used by createPrize.
  prizes.unshift({ ...prize, uid: 9000 + prizes.length, status: 'LackAddress' });
}

/** What the user has won. Chips that were composed are a prize afterwards. */
export function answerAwards(server: SimulatedServer): void {
  const chips = createChips();

  // Although requested with GET, this alters chips and prizes, hence the changes flag at its
  // registration.
  const composeChip = ({ query, world }: ServerCall) => {
    const chip = chips.find(({ awardId }) => awardId === Number(query.awardId));
    const { amount = 0, composeCount = 0, awardName, image } = chip ?? {};
    // An unknown award gets the same refusal as too few chips. Award 71 has 3 of 3 and succeeds
    // once, leaving 0; award 72 has 2 of 5 and is refused.
    if (!chip || amount < composeCount) return refuse(4001, '碎片数量不足');
    chip.amount = amount - composeCount;
    addPrize(world, { awardName, image, remark: '碎片合成' });
    return ok({ name: awardName, image });
  };

  server
    .on('GET', accountPaths.GET_ACCOUNT_MY_AWARDS, ({ query: { offset, limit, type }, world }) => {
      // Types other than 'goods' get the chips, which need their own isEmpty test because they do
      // not come from the world.
      const all: object[] = type === 'goods' ? prizesOf(world) : world.isEmpty ? [] : chips;
      const datas = page(all, { offset: Number(offset), limit: Number(limit) });
      // The count is that of the whole list, not of the page, so the caller can tell whether more
      // follows.
      return ok({ datas, count: all.length, addressJump: webPage('收货地址', 'address') });
    })
    .on('GET', accountPaths.GET_ACCOUNT_AWARD_COMPOSE_CHIP, composeChip, { changes: true });
}
