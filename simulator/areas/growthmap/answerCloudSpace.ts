/*
 * Answers the history of gained cloud space from 45 made-up changes, one every two days back from
 * now, filtered by world and child and cut into pages.
 */
import { GrowthMapApi } from '@/growthmap/api/GrowthMapApi';
import { growthMapPaths } from '@/growthmap/api/paths';
import { page } from '../../server/answers';
import { answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';

const DAY_MS = 24 * 3600 * 1000;
const WITH_CHILD = ['完成打卡课程', '绑定新设备'];
const EVENTS = ['每日签到', WITH_CHILD[0]!, '邀请好友', '开通会员', WITH_CHILD[1]!];

const changes = Array.from({ length: 45 }, (_, index) => ({
  eventName: EVENTS[(index * 3) % EVENTS.length]!,
  duration: 600 + ((index * 397) % 3000),
  createdTime: Date.now() - index * 2 * DAY_MS,
}));

export function answerCloudSpace(server: SimulatedServer): void {
  server.on(
    'GET',
    growthMapPaths.GET_CLOUD_SPACE_DETAIL_NEW,
    answerTo(GrowthMapApi.getCloudSpaceDetail, ({ query, world }) => {
      const hasChild = Boolean(world.currentBabyId);
      // Filtering comes before paging, so count and offset refer to what this family can see;
      // without a current child, both WITH_CHILD events are left out.
      const all = world.isEmpty ? [] : changes.filter(({ eventName }) => hasChild || !WITH_CHILD.includes(eventName));
      const [offset, limit] = [Number(query.offset), Number(query.limit)];
      return { count: all.length, offset, datas: page(all, { offset, limit }) };
    }),
  );
}
