/*
 * Answers the calls for joining a group, either free or with punch coupons. A free join goes
 * straight into the group book. A paid one takes two steps: the preview chooses coupons and files
 * an order under a new sign, and the join happens when that order's settle function is run. Group
 * book, coupon wallet and orders all belong to the world that is passed in.
 */
import { coinPaths } from '@/domain/coins/coinPaths';
import { GroupApi } from '@/groups/api/GroupApi';
import { groupPaths } from '@/groups/api/paths';
import { PunchType } from '@/groups/GroupConsts';
import { samplePicture } from '../../media/sampleMedia';
import { answer, answerTo, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import type { World } from '../../world/World';
import { describeCoupon, isUsable, walletOf } from '../store/coupons';
import { PUNCH_COUPON } from '../store/goods';
import { ordersOf } from '../store/orders';
import { findGroup, groups, NEXT_RUN, type StoredGroup } from './catalogue';
import { bookOf } from './GroupBook';

const RULES = '加入后21天内每天都能打卡*#*打卡满天数就能领取奖励，奖励寄到家*#*付费加入的打卡券不退还';

function needGroup(kind: PunchType, uid: unknown): StoredGroup {
  const group = findGroup(kind, uid);
  if (!group) throw new Refusal('课程已经下架了', 404);
  return group;
}

/** What joining costs, signed together with the coupons that were chosen. Without a choice it takes the first ones. */
function preview(world: World, group: StoredGroup, scheduleId: unknown, query: Record<string, string>) {
  const { uid, name, price, picture } = group;
  const usable = walletOf(world).coupons.filter((coupon) => coupon.category === 'punch' && isUsable(coupon));
  // Undefined when no choice was sent, which differs from a choice that matches nothing: the
  // former takes the first coupons, the latter selects none.
  const chosen = query.selectedCouponIds?.split(',');
  const isChosen = (couponId: number, index: number) => (chosen ? chosen.includes(String(couponId)) : index < price);
  // At a price of 3 and without a choice, the first three usable coupons are taken. The slice also
  // limits an explicit choice, so no more coupons are spent than the price asks for.
  const selected =
    query.disableCoupon === 'true' ? [] : usable.filter((coupon, index) => isChosen(coupon.uid, index)).slice(0, price);
  const member = bookOf(world).find(group.kind, uid, scheduleId);
  const orders = ordersOf(world);
  // Each preview gets its own sign, so a later preview with other coupons does not replace an
  // earlier order.
  const signStr = `sign-${orders.nextSign++}`;
  const trade = {
    name,
    icon: samplePicture('group', picture),
    price,
    servicePkgId: uid,
    selectedCouponIds: selected.length > 0 ? selected.map((coupon) => coupon.uid) : null,
    attr: { limitdesc: null },
    jump: null,
  };
  orders.others.set(signStr, {
    trade: JSON.stringify(trade),
    // Nothing is joined or spent until this runs. It keeps the group, run and coupons of its
    // preview. Joining comes first, so if that throws, the coupons stay unused.
    settle: () => {
      bookOf(world).join(group, true, Number(scheduleId));
      for (const coupon of selected) coupon.isUsed = true;
    },
  });
  // The two flags differ: with 5 usable coupons, a price of 3 and 2 selected, the wallet is
  // sufficient but the order is still disabled. A membership that has not ended disables it as
  // well, while an ended one may be joined again.
  return {
    trade,
    signStr,
    coupons: [{ usable: usable.map(describeCoupon) }],
    sufficient: usable.length >= price,
    disableOrder: selected.length < price || Boolean(member && !bookOf(world).hasEnded(member)),
    confirmTips: RULES,
    buyCouponTips: {
      name: '购买打卡券',
      jump: { code: 'CommodityPay', params: { uid: PUNCH_COUPON, type: 'service' } },
    },
  };
}

/** Joining a group free or with punch coupons. */
export function answerJoining(server: SimulatedServer): void {
  const { course, daily, activity } = PunchType;
  const free = [
    [groupPaths.GET_GROUP_JOIN_FREE_INFO, course],
    [groupPaths.GET_GROUP_JOIN_FREE_INFO_DAY, daily],
    [groupPaths.GET_GROUP_JOIN_FREE_INFO_ACTIVITY, activity],
  ] as const;
  for (const [path, kind] of free) {
    server
      .on(
        'GET',
        path,
        answerTo(GroupApi.getGroupJoinFree, ({ params }) => {
          const { name: title, picture } = needGroup(kind, params.activityId ?? params.courseId);
          return { title, coverUrl: samplePicture('group', picture), tips: RULES };
        }),
      )
      .on(
        'POST',
        path,
        answer(({ params, query, world }) =>
          bookOf(world).join(needGroup(kind, params.activityId ?? params.courseId), false, Number(query.scheduleId)),
        ),
      );
  }
  // Each kind is found by another query field. A course is named by its run: with a first run of
  // 40, the runs 40, 40 + NEXT_RUN and 40 + 2 * NEXT_RUN lead to it. Courses whose scheduleId is 0
  // match no run.
  const paid: [path: string, find: (query: Record<string, string>) => StoredGroup][] = [
    [
      'service/detail/punchCourse',
      ({ scheduleId }) => needGroup(course, groups.find((group) => isRunOf(group, scheduleId))?.uid),
    ],
    ['service/detail/dailyCourse', ({ courseId }) => needGroup(daily, courseId)],
    ['service/detail/punchActivity', ({ activityId }) => needGroup(activity, activityId)],
  ];
  for (const [path, find] of paid) {
    server.on(
      'GET',
      coinPaths.GET_SERVICE_DETAIL + path,
      oldAnswerTo(GroupApi.getServiceDetail, ({ query, world }) =>
        preview(world, find(query), query.scheduleId, query),
      ),
    );
  }
}

/** A course can have runs after this one. */
const isRunOf = ({ scheduleId }: StoredGroup, asked: unknown): boolean =>
  scheduleId > 0 && Number(asked) >= scheduleId && (Number(asked) - scheduleId) % NEXT_RUN === 0;
