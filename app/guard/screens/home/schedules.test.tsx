/*
 * Tests the schedule settings, the simple mode and the date behind a baby's age on simulated
 * screens. Short cases stand in a table of page, steps and expected outcome; longer ones open a
 * screen themselves and look at the simulated world as well as at the texts. The clock is faked
 * where a result depends on the time, and device calls or server answers are replaced before the
 * step that needs them.
 */
import { screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { familyPaths } from '@/domain/families/familyPaths';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { rulesOf } from '~simulator/areas/guard/rules';
import { planOf } from '~simulator/areas/schedule/schedules';
import type { Simulator } from '~simulator/createSimulator';
import { move, pick, press, testErrands, turn, walk } from '~simulator/testing/errands';
import { openScreen, tap } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { travelTo } from '~simulator/testing/travelTo';

// Each entry names a page, the steps taken on it and what must then be shown, sent or opened. A
// turn flips a switch, so the value false sent for the automatic cache means that it was on
// before. The birthday case sets the clock first, since moving the year by -6 has to end on a
// known date.
testErrands([
  ['ScheduleSetting', [turn('日程不重复提醒')], { sends: { disableAutoAlarm: true } }],
  ['ScheduleSetting', [turn('日程暂停'), '确定', pick('无限期', 3, '暂停天数')], { shows: '日程将于3天后' }],
  ['ScheduleSetting', ['熏听历史记录'], { opens: 'EdifyHistory' }],
  [
    'DeviceSimpleMode',
    [turn('自动缓存')],
    { shows: '自动缓存 管理主屏内容', sends: { data: [{ id: OptionID.SysLauncherViewSimpleCache, value: false }] } },
  ],
  ['DeviceSimpleMode', ['排序', move('睡前故事 排序'), '保存'], { shows: '英文儿歌 播放 编辑 睡前故事 播放 编辑' }],
  ['DeviceSimpleMode', [press('编辑', 4)], { opens: ['AlbumSheetDetailHome', { uid: 75 }] }],
  [
    'BabyInfoCard',
    ['照片', '从手机相册选择图片', '生日', move('年', -6), '确定'],
    { shows: '2021年01月06日' },
    { prepare: () => void jest.setSystemTime(new Date(2027, 0, 6, 10, 30)) },
  ],
]);

// The mock is put in place while the simulator is prepared. It must still be unused after the
// press on play, and the exact list of calls proves that the confirmation sends the collection
// once.
test('the device plays what was pressed on its simple screen, once the parent has confirmed it', async () => {
  const play = jest.fn();
  const prepare = ({ native }: Simulator) =>
    void Object.assign(native.VLKNativePlugin, { pushCompilationsToDevice: play });
  await walk('DeviceSimpleMode', [press('播放', 2)], { prepare });
  expect(play).not.toHaveBeenCalled();
  await tap('推送设备');
  expect(play.mock.calls).toEqual([[{ channel: 'collections', collectionId: 72 }]]);
});

// The results are those of rounding the days up: 36 / 24 = 1.5 gives 2, 2 hours give 1, and -30 /
// 24 = -1.25 gives -1.
test.each([
  [36, 2],
  [2, 1],
  [24, 1],
  [-1, 0],
  [-30, -1],
])('a time in %i hours is %i days away', (hours, days) => {
  expect(EdifyTableUtil.calRestDay(dayjs().add(hours, 'hour').unix())).toBe(days);
});

// The clock goes back one hour within these three days. A pause is 3 × 24 = 72 hours, so one begun
// at 09:30 ends at 08:30 local time. Counted by the calendar it would last 73 hours, and rounding
// up would then show 4 days.
test('a pause of three days is one, also where summer time ends meanwhile', async () => {
  travelTo('America/New_York');
  jest.setSystemTime(new Date('2027-11-05T09:30:00-04:00'));
  const { world } = await openScreen('SettingSchedule');
  await pickRow('暂停日程', 3, '暂停天数');
  expect(screen.getByText('3天')).toBeOnTheScreen();
  const deadline = world.settingValues.get(world.currentDeviceId, OptionID.SysScheduleSettingPauseDeadline)?.value;
  expect(deadline).toBe(Date.parse('2027-11-08T13:30:00Z') / 1000);
});

test('schedules rest until the parent ends it', async () => {
  const { world } = await openScreen('ScheduleSetting');
  await tap('日程暂停');
  await tap('确定');
  // Read anew at each call, so that the same function serves before and after the pause is ended.
  const deadline = () =>
    world.settingValues.get(world.currentDeviceId, OptionID.SysScheduleSettingPauseDeadline)?.value;
  // -1 is the stored mark for no end. The text is found once, on the button, so the picker has
  // closed.
  expect([deadline(), screen.queryAllByText('无限期').length]).toEqual([-1, 1]);
  await tap('日程暂停');
  expect([deadline(), screen.queryAllByText('无限期').length]).toEqual([0, 0]);
});

test('a pause says when it ends; one that is over is none', async () => {
  const openUntil = (end: dayjs.Dayjs, page = 'ScheduleSetting') =>
    openScreen(
      page,
      {},
      {
        // The stamp is written into the world before the page opens, so the first load already
        // finds it.
        prepare: ({ world }) => {
          rulesOf(world, world.currentDeviceId).schedulePauseDeadlineStamp = end.unix();
        },
      },
    );
  const end = dayjs().add(36, 'hour');
  await openUntil(end);
  expect(screen.getByRole('button', { name: '2天' })).toBeTruthy();
  expect(screen.getByText(end.format('YYYY-MM-DD'))).toBeTruthy();

  // A stamp in the past is still a number other than 0, so passed on unchanged it would turn the
  // switch on and show the days. The page must treat it as no pause.
  await openUntil(dayjs().subtract(30, 'hour'));
  expect(screen.getByRole('switch', { name: '日程暂停' })).not.toBeChecked();
  expect(screen.queryByText('暂停天数')).toBeNull();
  await openUntil(dayjs().subtract(30, 'hour'), 'SchedulePlanList');
  expect(screen.queryByText('立即恢复')).toBeNull();
});

test('a switch that the server refuses stays; all schedules go only after a question', async () => {
  const { server, world, phone } = await openScreen('ScheduleSetting');
  // Answers the family's update with an error, so the message shown has to be the server's own.
  server.on('POST', familyPaths.POST_UPDATE_FAMILY, () => ({ code: 500, message: '稍后再试' }));
  await tap('熏听自动播放');
  expect(phone.getScreen().toast?.text).toBe('稍后再试');
  // Still on, because the switch follows the family's settings and the refused change never
  // reached them.
  expect(screen.getByRole('switch', { name: '熏听自动播放' })).toBeChecked();
  await tap('日程清空');
  await tap('取消');
  await tap('日程清空');
  // Checked with the second question open: neither the cancelled one nor the mere asking may clear
  // the plan.
  expect(planOf(world, world.currentDeviceId).list.length).toBeGreaterThan(0);
  await tap('确定');
  expect(planOf(world, world.currentDeviceId).list).toEqual([]);
});

// Turning the switch on the page must change the stored setting of the device, where 1 stands for
// on, and the switch must then show it.
test('the simple mode has one truth with the setting pages', async () => {
  const { world } = await walk('DeviceSimpleMode', [turn('极简模式')]);
  expect(world.settingValues.get(world.currentDeviceId, OptionID.SysLauncherMainviewMode)?.value).toBe(1);
  expect(screen.getByRole('switch', { name: '极简模式' })).toBeChecked();
});
