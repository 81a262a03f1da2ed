/*
 * Runs the screens for joining courses against a simulated server and device. The table at the top
 * gives a screen, the steps taken on it and what must follow: a body that is sent, a text on
 * screen or a toast. The tests below cover what needs more than a row, namely a course removed
 * from a plan and an album that is gone.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { coursesOf } from '~simulator/areas/edify/courses';
import type { Simulator } from '~simulator/createSimulator';
import { later, pick, STAY, testErrands, tick, turn, type } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { edifyPaths } from '../../api/paths';

/**
 * The label of the second time below: 1800 seconds are its 30 minutes.
 */
const LATE = '21:00 预计播放30分钟,熏陶默音量为默认';
const TWO_TIMES = {
  params: {
    schedules: [
      { startTime: '20:00', duration: 900, weekdays: [2] },
      { startTime: '21:00', duration: 1800, weekdays: [3, 4] },
    ],
  },
};

// Weekdays count from Sunday as 1. So ticking 周二 takes 3 out of the full week and leaves [1, 2, 4,
// 5, 6, 7], and ticking 周五 adds 6 to [3, 4].
testErrands([
  [
    'EdifyAdjustPlanNew',
    ['顺序播放', '每首重复 3', '整体重复 5', '倍速 1.2X', turn('片头片尾'), ...STAY, '添加熏陶'],
    {
      sends: {
        resources: [{ learningMode: 'SEQUENCE', repeatNum: 3, cycleNum: 5, speedTimes: 1.2, skipHeadAndTail: true }],
      },
    },
    TWO_TIMES,
  ],
  [
    'EdifyAdjustPlanNew',
    [type('专辑名称：', '四季'), tick('周二'), '每次新学音频数上限 5', '添加熏陶'],
    { sends: { name: '四季', resources: [{ newLearningNum: 5, newLearningWeekdays: [1, 2, 4, 5, 6, 7] }] } },
    TWO_TIMES,
  ],
  [
    'EdifyAdjustPlanNew',
    [LATE, tick('周五'), pick('熏陶音量', 5, '音量等级'), ...STAY, '确定', '添加熏陶'],
    { sends: { resources: [{ schedules: [{ weekdays: [2] }, { weekdays: [3, 4, 6], volume: 5 }] }] } },
    TWO_TIMES,
  ],
  [
    'EdifyAdjustPlanNew',
    [LATE, '移除', '添加熏陶'],
    { sends: { resources: [{ schedules: [{ weekdays: [2] }] }] } },
    TWO_TIMES,
  ],
  ['EdifyAdjustPlanNew', ['数量', later(3500), '确定'], { shows: '还没添加时间哦' }, TWO_TIMES],
  ['EdifyAdjustPlanNew', ['查看全部排课计划'], { shows: '第15天 复习3音频 排课详情' }, TWO_TIMES],
  ['EdifyAdjustPlanNew', ['第2天 新学3音频复习3音频'], { shows: '新学内容 音乐启蒙：四季的声音 第4集' }, TWO_TIMES],
  ['EdifyAdjustPlanNew', ['多选删除'], { shows: '全部音频（29） 全选' }],
  [
    'EdifyAddSchedule',
    ['确定'],
    { toasts: ['服务器正在维护，暂时不能修改'], shows: '自然拼读：长元音 每周3节课' },
    { scenario: 'writes-refused' },
  ],
  [
    'EdifyAddSchedule',
    ['调整', '每首重复 3', '添加熏陶', ...STAY, '确定'],
    { sends: { resources: [{ resourceId: 4519, repeatNum: 3, schedules: [{ startTime: '16:00' }] }] } },
  ],
]);

const course = (uid: number, name: string, startTime: string) => ({
  uid,
  name,
  startTime,
  duration: 900,
  weekdays: [2],
  learningMode: 'SEQUENCE',
  lessonMode: 'DURATION',
  newLearningNum: 3,
  sessionId: 9500,
});

test('a course that is taken out of a plan is not joined with the others', async () => {
  const data = { uid: 7, name: '晨读计划', resources: [course(4524, '故事', '07:10'), course(4505, '成语', '07:40')] };
  const { world } = await openScreen('EdifyAddSchedule', { data, sourceType: 'EDIFY_PLAN' });
  // The device may have courses already; their number is taken before joining, so that the slice
  // at the end holds only the new ones.
  const known = coursesOf(world, world.currentDeviceId).list.length;
  // The second button belongs to 成语, the second course in `data`.
  await userEvent.press(screen.getAllByText('调整')[1]!);
  await settle();
  await tap('更多');
  await tap('删除该专辑');
  await tap('确定');
  // The first 确定 confirms the removal, this one joins what is left of the plan.
  await tap('确定');
  const joined = coursesOf(world, world.currentDeviceId).list.slice(known);
  expect(joined.map(({ name }) => name)).toEqual(['故事']);
});

// The code 200 stands for an answer that looks successful but brings only a message and no album;
// it has to end in the same toast.
test.each([
  ['EdifyAlbumDetailNew', 404],
  ['EdifyAdjustPlanNew', 404],
  ['EdifyAdjustPlanNew', 200],
])('%s shows why an album is gone (%i)', async (routeName, code) => {
  const gone = () => ({ code, message: '专辑已下架' });
  const prepare = ({ server }: Simulator) => void server.on('GET', edifyPaths.GET_EDIFY_ALBUM_DETAIL_NEW, gone);
  const params = { uid: 4505, sourceType: 'EDIFY_ALBUM', sourceId: 4505, resourceId: 4505 };
  const { phone } = await openScreen(routeName, params, { prepare });
  // Compares the whole list, so the same message shown twice would fail too.
  expect(phone.toasts).toEqual(['专辑已下架']);
});
