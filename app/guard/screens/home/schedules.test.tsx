import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { familyPaths } from '@/domain/families/familyPaths';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { rulesOf } from '~simulator/areas/guard/rules';
import { planOf } from '~simulator/areas/schedule/schedules';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { travelTo } from '~simulator/testing/travelTo';

const turn = async (name: string) => {
  await fireEvent.press(screen.getByRole('switch', { name }));
  await settle();
};

test.each([
  [36, 2],
  [2, 1],
  [24, 1],
  [-1, 0],
  [-30, -1],
])('a time in %i hours is %i days away', (hours, days) => {
  expect(EdifyTableUtil.calRestDay(dayjs().add(hours, 'hour').unix())).toBe(days);
});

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
  await turn('日程暂停');
  await tap('确定');
  const deadline = () =>
    world.settingValues.get(world.currentDeviceId, OptionID.SysScheduleSettingPauseDeadline)?.value;
  expect([deadline(), screen.queryAllByText('无限期').length]).toEqual([-1, 1]);
  await turn('日程暂停');
  expect([deadline(), screen.queryAllByText('无限期').length]).toEqual([0, 0]);
});

test('a pause says when it ends; one that is over is none', async () => {
  const openUntil = (end: dayjs.Dayjs, page = 'ScheduleSetting') =>
    openScreen(
      page,
      {},
      {
        prepare: ({ world }) => {
          rulesOf(world, world.currentDeviceId).schedulePauseDeadlineStamp = end.unix();
        },
      },
    );
  const end = dayjs().add(36, 'hour');
  await openUntil(end);
  expect(screen.getByRole('button', { name: '2天' })).toBeTruthy();
  expect(screen.getByText(end.format('YYYY-MM-DD'))).toBeTruthy();

  await openUntil(dayjs().subtract(30, 'hour'));
  expect(screen.getByRole('switch', { name: '日程暂停' })).not.toBeChecked();
  expect(screen.queryByText('暂停天数')).toBeNull();
  await openUntil(dayjs().subtract(30, 'hour'), 'SchedulePlanList');
  expect(screen.queryByText('立即恢复')).toBeNull();
});

test('a switch that the server refuses stays; all schedules go only after a question', async () => {
  const { server, world, phone } = await openScreen('ScheduleSetting');
  server.on('POST', familyPaths.POST_UPDATE_FAMILY, () => ({ code: 500, message: '稍后再试' }));
  await turn('熏听自动播放');
  expect(phone.getScreen().toast?.text).toBe('稍后再试');
  expect(screen.getByRole('switch', { name: '熏听自动播放' })).toBeChecked();
  await tap('日程清空');
  expect(planOf(world, world.currentDeviceId).list.length).toBeGreaterThan(0);
  await tap('确定');
  expect(planOf(world, world.currentDeviceId).list).toEqual([]);
});

test('the simple mode has one truth with the setting pages', async () => {
  const { world } = await openScreen('DeviceSimpleMode');
  await turn('极简模式');
  expect(world.settingValues.get(world.currentDeviceId, OptionID.SysLauncherMainviewMode)?.value).toBe(1);
  expect(screen.getByRole('switch', { name: '极简模式' })).toBeChecked();
});
