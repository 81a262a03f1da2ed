/*
 * Walks through the award pages and the ranking in the simulator, pressing labels as a parent
 * would and checking the texts, pages, toasts and native layers that follow. A table of short
 * errands comes first, then the grouping of awards by day, which needs no screen, and then longer
 * walks through joining, claiming and going on to the next month. Several tests change the
 * simulated world or the server's answer before or between presses, so the order of their steps
 * matters.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { groupPaths } from '@/groups/api/paths';
import { AwardShowEnum, PunchType } from '@/groups/GroupConsts';
import { AwardShowEntity } from '@/groups/records/AwardShowEntity';
import { courseOfAge, ENGLISH_CAMP, GOOD_NIGHT, NEW_YEAR, POEMS, SCIENCE } from '~simulator/areas/groups/catalogue';
import { bookOf } from '~simulator/areas/groups/GroupBook';
import { press, testErrands, topPage } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import type { World } from '~simulator/world/World';

/**
 * The schedule's id is derived from the course's, so that one number is enough to name a group: an
 * mUid of 12 would go with the scheduleId 3012.
 */
const groupOf = (mUid: number) => ({ groupType: PunchType.course, mUid, scheduleId: mUid + 3000 });

// Each row names a page, the presses made there in order, and what has to be shown or opened
// afterwards. A row may bring its own params, as the claiming one does to get a group with
// something to claim. After that claim the award of 21 days reads as received, while the one of 14
// days can still be claimed: a claim changes only its own row.
testErrands([
  ['GroupAwardShow', ['说明'], { opens: ['AppActiveH5Home', { title: '奖励说明' }] }],
  ['GroupAwardShow', ['新年贴纸'], { shows: '新年贴纸：打卡满3天就能领取' }],
  ['GroupAwardShow', ['免费加入'], { shows: '新年故事大接龙 报名费用:免费' }],
  ['GroupAwardShow', ['确认免费加入'], { shows: '新年故事大接龙 报名费用:免费' }, { params: { buyType: 'FREE' } }],
  ['GroupGetAward', ['说明'], { opens: ['AppActiveH5Home', { title: '奖励说明' }] }],
  ['GroupGetAward', [], { shows: '奖励期打卡天数 12/21天' }],
  ['GroupGetAward', ['故事机挂绳'], { shows: '故事机挂绳：打卡满14天就能领取' }],
  [
    'GroupGetAward',
    [press('领取', 2)],
    { shows: '14天 故事机挂绳 已完成 领取 21天 绘本一册 已领取' },
    { params: groupOf(GOOD_NIGHT) },
  ],
  ['GroupFirstAward', ['新人礼包'], { shows: '贴纸一套和故事兑换券一张' }],
  ['GroupFirstAward', [], { shows: '3557人已加入 每天一首古诗' }],
]);

/**
 * Awards that carry nothing but their day, which is all that the grouping looks at here.
 */
const awards = (days: unknown[]) => days.map((day) => ({ days: day }));

// With both plans a row reads as day, free awards and paid awards, so '7: 2+1' stands for two free
// ones and a paid one on day 7. With one plan it is the day and a single count. Days are not
// sorted within a plan: 7 stays before 3, and the 5 of the other plan goes in front of the 7.
// Equal days are joined even when they stand apart, as the two 10s around the 5 show. Without
// awards there is no result at all, hence the two undefined.
test.each([
  ['both plans', [3, 7, 7], [5, 7, 10], 'ALL', ['3: 1+0', '5: 0+1', '7: 2+1', '10: 0+1']],
  ['days out of order', [7, 3], [5], 'ALL', ['5: 0+1', '7: 1+0', '3: 1+0']],
  ['one plan', [], [10, 5, 10], 'PAY', ['10: 2', '5: 1']],
  ['none', [], [], undefined, undefined],
])('awards by their days: %s', (_what, free, pay, type, rows) => {
  const taskAward = { freeAwards: awards(free), payAwards: awards(pay) };
  const plans = AwardShowEntity.entityWithObject({ taskAward }).handleAllAwards();
  expect(plans && AwardShowEnum[plans.type]).toBe(type);
  // A row of a single plan has one list named awards; a row of both plans keeps two lists apart.
  // The check for that field decides which text is made.
  expect(
    plans?.awards.map((row) =>
      'awards' in row
        ? `${row.days}: ${row.awards.length}`
        : `${row.days}: ${row.freeAwards.length}+${row.payAwards.length}`,
    ),
  ).toEqual(rows);
});

// Goes from the course to its award plans, reads about one award there and returns to the plans by
// closing the explanation. It ends at the question whether to pay, so no ticket is spent.
test('a parent sees what each way to join brings, and goes on from there', async () => {
  await openScreen('GroupCourseDetail', { uid: SCIENCE });
  await tap('付费加入');
  expect(screen.getByText('打卡有效计算天数：', { exact: false })).toBeOnTheScreen();
  await settle(() => fireEvent.press(screen.getByRole('button', { name: '拼图一盒' })));
  expect(screen.getByText('拼图一盒：打卡满3天就能领取，一周内寄到家。')).toBeOnTheScreen();
  await tap('知道了');
  await tap('确认付费加入');
  expect(screen.getByText('确认支付1张打卡券')).toBeOnTheScreen();
});

// The fd is given only to the course's page, so the award page has to receive it from there on the
// way. The topmost layer must then be the native explanation instead of the question whether to
// pay.
test('a course that was offered for one device is not paid for another, also from its awards', async () => {
  const { phone } = await openScreen('GroupCourseDetail', { uid: SCIENCE, fd: '702' });
  await tap('打卡奖励 查看全部');
  await tap('付费加入');
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ kind: 'native', params: { title: '购买说明' } });
});

// The page is opened once without a choice and once with paying already chosen, where the button's
// label starts with 确认. Both ways have to end in the same disabled button.
test.each([{}, { buyType: 'PAY' }])('what was just joined is no longer on offer: %j', async (choice) => {
  await openScreen('GroupAwardShow', { ...groupOf(SCIENCE), ...choice });
  await tap('buyType' in choice ? '确认付费加入' : '付费加入');
  await tap('确认支付1张打卡券');
  // The button that confirms the notes counts down in its label. Only after the wait does it read
  // (0), which is the label tapped next.
  await wait(4000);
  await tap('我已确认 (0)');
  expect(screen.getByRole('button', { name: '已加入' })).toBeDisabled();
  expect(screen.queryByText(/付费加入/)).toBeNull();
});

test('a group without awards can be joined all the same; a family without a device is told', async () => {
  const { server, world } = await openScreen('GroupAwardShow', groupOf(ENGLISH_CAMP), {
    // The answer leaves the awards out but still has a way to join, at 2 tickets. That amount has
    // to come back in the question at the end.
    prepare: ({ server: answering }) =>
      answering.on('GET', groupPaths.GET_AWARD_LIST_COURSE, () => ({
        code: 200,
        data: { taskAward: null, joinAction: [{ type: 'PAY', title: '付费加入', amount: 2 }] },
      })),
  });
  expect(server.requests.at(-1)?.path).toContain('award-plans');
  // An id of 0 stands for a family without a device. Once the old id is back, the same button
  // leads on to the payment, so the page has to look at the device on each press and not just when
  // it opens.
  const device = world.currentDeviceId;
  world.currentDeviceId = 0;
  await tap('付费加入');
  expect(screen.getByText('需要绑定设备才能继续哦！')).toBeOnTheScreen();
  await tap('知道了');
  world.currentDeviceId = device;
  await tap('付费加入');
  expect(screen.getByText('确认支付2张打卡券')).toBeOnTheScreen();
});

// The unit is 次 here, where courses count in 天, and there is no countdown to the end of joining.
test('activities count times', async () => {
  await openScreen('GroupAwardShow', { groupType: PunchType.activity, mUid: NEW_YEAR });
  expect(screen.getByText('3次')).toBeOnTheScreen();
  expect(screen.queryByText('距离报名结束还有', { exact: false })).toBeNull();
});

test('the award for a first group is claimed once, and leads to the courses that bring it', async () => {
  const simulator = await openScreen('GroupGetAward', groupOf(POEMS));
  const { phone, world } = simulator;
  await tap('首次奖励');
  expect(screen.getByText('5/5天')).toBeOnTheScreen();
  // The first claim is refused and must leave the award claimable, or the second press would find
  // no button. The two toasts show that both attempts were made, in this order.
  world.areWritesRefused = true;
  await tap('领取');
  world.areWritesRefused = false;
  await tap('领取');
  expect(phone.toasts).toEqual(['服务器正在维护，暂时不能修改', '领奖成功!']);
  expect(screen.getByText('已领取')).toBeOnTheScreen();
  await tap('晚安故事接力');
  expect(topPage(simulator)).toMatchObject(['GroupCourseDetail', { uid: GOOD_NIGHT }]);
});

describe('a month that is done', () => {
  // The course for the month of age before the child's present one, so that there is a next month
  // to go on to.
  const month = (world: World) => courseOfAge(bookOf(world).ageMonth - 1);

  // Opens a page for the finished month. The daily course's page takes the course as uid and the
  // award page as mUid, so the caller says which name to use.
  async function openMonth(page: string, uid: 'uid' | 'mUid'): Promise<World> {
    const { world } = await openScreen(
      page,
      { groupType: PunchType.daily },
      {
        // Which course it is can be told only from the prepared world, after the params above were
        // given. So openEntry is wrapped to add the id at the moment the page opens. The original
        // is bound first, because it is called as a plain function afterwards and would lose its
        // object.
        prepare: ({ world: prepared, phone }) => {
          bookOf(prepared).today = 40;
          const open = phone.openEntry.bind(phone);
          phone.openEntry = (entry, route, params) => open(entry, route, { ...params, [uid]: month(prepared).uid });
        },
      },
    );
    return world;
  }

  /** From the page of the daily course, as parents come. */
  async function openAwards(): Promise<World> {
    const world = await openMonth('GroupDayDetail', 'uid');
    await tap('再看看');
    await tap('查看更多');
    return world;
  }

  // Coming from the daily course's page, that page lies below and is returned to. Opened directly,
  // there is nothing to return to, and a new page has to open. The result must look the same.
  test.each([
    ['on the page that the parent came from', openAwards],
    ['on a new page', () => openMonth('GroupGetAward', 'mUid')],
  ])('leads to the next one, %s', async (_where, open) => {
    const world = await open();
    await tap('开启下月');
    // The title has to name the month after the finished one: 11 for a course of 10 months. It may
    // stand on the page more than once, so one match is enough.
    expect(screen.getAllByText(`${(month(world).ageMonth ?? 0) + 1}月龄日课`).length).toBeGreaterThan(0);
    expect(screen.getByText('免费加入')).toBeOnTheScreen();
  });

  test('or to another one', async () => {
    await openAwards();
    await tap('调整月份');
    expect(screen.getByText('调整课程')).toBeOnTheScreen();
  });
});

// All three members at the top have rank 1 and get a medal each. The child has rank 1 as well but
// must not add a fourth, so exactly three labels are expected. A name of ten characters stays
// whole, and one of eleven is cut to ten with dots behind it.
test('the first three of the ranking have medals, whatever their rank; the child keeps its number', async () => {
  const member = (name: string, rank: number) => ({ name, rank, info: '' });
  const memberInfos = [member('一', 1), member('二', 1), member('三', 1), member('名字正好有十个字的人', 4)];
  const { phone } = await openScreen('GroupRankNew', groupOf(POEMS), {
    prepare: ({ server }) =>
      server.on('GET', groupPaths.GET_GROUP_RANK_COURSE, () => ({
        code: 200,
        data: { selfInfo: member('一个名字有十一个字的人', 1), memberInfos },
      })),
  });
  expect(screen.getAllByLabelText('第1名')).toHaveLength(3);
  expect(screen.getByText('名字正好有十个字的人')).toBeOnTheScreen();
  expect(screen.getByText('一个名字有十一个字的...')).toBeOnTheScreen();
  await tap('返回');
  expect(phone.getScreen().layers).toEqual([]);
});
