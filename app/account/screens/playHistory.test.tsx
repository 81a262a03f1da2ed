/*
 * Opens the play history screens in a simulated app and checks what they show, push to the device
 * and ask of the server. The helpers at the top build plays and put them into the simulator's
 * world before a screen opens. A table of short errands covers the pages of one day, and the tests
 * after it cover the months, failures and paging. Dates of plays are reckoned from today, so the
 * cases hold in whatever month they run.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { tellPages } from '@/framework/loading/pageNews';
import type { Simulator } from '~simulator/createSimulator';
import { readScreen, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { type Play, tracks } from '~simulator/world/plays';
import { accountPaths } from '../api/accountPaths';

const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
/**
 * This is the first day of the current month at 10:00, and `lastMonth` is the first of the month
 * before at the same hour.
 */
const middleOfMonth = dayjs().startOf('month').hour(10);
const lastMonth = middleOfMonth.subtract(1, 'month');
/**
 * `share` is the part of the track that was heard: 0.4 gives a play of 40% of its length, which
 * the screen shows as 播放40%.
 */
const play = (index: number, time = middleOfMonth, share = 1): Play => ({
  deviceId: 701,
  track: tracks[index]!,
  start: time.valueOf(),
  duration: tracks[index]!.duration * share,
});
const withPlays = (...plays: Play[]) => ({ prepare: ({ world }: Simulator) => void (world.plays = plays) });
/**
 * Returns the mock's own list of calls, which is still empty here and fills as the screen pushes.
 * It has to run before the push is tapped, or the call goes to the function it replaces.
 */
const pushesOf = ({ native }: Simulator) => {
  const pushTracksToDevice = jest.fn();
  Object.assign(native.VLKNativePlugin, { pushTracksToDevice });
  return pushTracksToDevice.mock.calls;
};

const OF_ONE_DAY = {
  params: { days: [middleOfMonth.format('YYYY-MM-DD')], index: 0 },
  ...withPlays(play(0), play(4)),
};

testErrands([
  ['DevicePlayTrackHistory', [tracks[4]!.name], { shows: `播放 ${tracks[4]!.name}` }, OF_ONE_DAY],
  ['DevicePlayTrackHistory', [`推送 ${tracks[4]!.name}`, '推送设备'], { toasts: ['推送成功'] }, OF_ONE_DAY],
  ['DevicePlayAlbumHistory', [tracks[4]!.album.name], { opens: ['AlbumDetail', { uid: 4102 }] }, OF_ONE_DAY],
]);

test('a track is played on the phone, or goes on where it stopped on the device', async () => {
  const simulator = await openScreen('DevicePlayHistory', {}, withPlays(play(0, middleOfMonth, 0.4), play(4)));
  const { uid, name, duration } = tracks[0]!;
  const pushes = pushesOf(simulator);
  expect(readScreen()).toContain('5 分钟 本月播放时长 2 遍 本月播放总遍数');
  expect(isShown('播放40%｜播放1遍｜听故事')).toBe(true);
  await tap(`推送 ${name}`);
  await tap('推送设备');
  // The whole length of the track is pushed, not the 40% that was heard; `closeTo` lets small
  // rounding differences pass.
  const pushed = { uid, lastPlayPercent: 40, duration: expect.closeTo(duration) };
  expect(pushes).toEqual([[{ tracks: [pushed], albumId: 0 }, 0]]);
  await tap(name);
  expect(simulator.phone.getScreen().layers.at(-1)).toMatchObject({
    code: 'PlayerCenter',
    params: { tracks: [{ uid }] },
  });
});

test('what another app has played stays on the device', async () => {
  const { phone } = await openScreen('DevicePlayHistory', {}, withPlays(play(11)));
  const { name, album } = tracks[11]!;
  await tap(name);
  expect(phone.toasts).toEqual(['第三方资源不支持手机点播']);
  await tap('专辑');
  expect(isShown(`播放至'${name}'`)).toBe(true);
  await fireEvent.press(screen.getByText(album.name));
  // One layer means that pressing the album opened no further screen.
  expect([phone.getScreen().layers.length, isShown('推送')]).toEqual([1, false]);
});

test('the whole of a day opens from its own section, with the way to the days beside it', async () => {
  // Newest first: the 3rd, 2nd and 1st of last month. Only the first and last of them have plays.
  const days = [2, 1, 0].map((day) => lastMonth.add(day, 'day'));
  await openScreen(
    'DevicePlayHistory',
    {},
    {
      prepare: (simulator) => {
        simulator.world.plays = [play(0, days[0]), play(4, days[2])];
        simulator.server.on('GET', accountPaths.GET_TRACK_PLAY_HISTORY_OF_MONTH, ({ query }) => {
          const slices = (index: number) => [{ uid: index, name: tracks[index]!.name, repeat: 1 }];
          const daily = days.map((day, index) => ({
            date: day.format('YYYY-MM-DD'),
            slices: [slices(0), [], slices(4)][index],
          }));
          // The current month gets no `daily` at all, which has to read as an empty history and
          // not as a failure.
          return { code: 200, data: query.month === lastMonth.format('YYYY-MM') ? { daily } : {} };
        });
      },
    },
  );
  expect(isShown('暂无播放记录')).toBe(true);
  await tap(lastMonth.format('YYYY-MM'));
  const title = (index: number) => days[index]!.format('MM-DD');
  // The day with empty slices gets no section of its own, yet it can still be reached by stepping
  // through the days below.
  expect([0, 1, 2].map((index) => isShown(title(index)))).toEqual([true, false, true]);
  // Index 2 is the oldest day, so there is no way further back. Two steps forward pass the empty
  // day and end at index 0, the newest.
  await tap(`${title(2)}，查看全部`);
  expect([screen.queryByLabelText('前一天'), isShown(tracks[4]!.name)]).toEqual([null, true]);
  await tap('后一天');
  expect(isShown('暂无播放记录')).toBe(true);
  await tap('后一天');
  expect([screen.queryByLabelText('后一天'), isShown(/^10:00$/)]).toEqual([null, true]);
});

test('a failed month is no empty month, and of two months the last one tapped is shown', async () => {
  const simulator = await openScreen('DevicePlayHistory', {}, { scenario: 'server-down' });
  expect([isShown('暂无播放记录'), isShown('数据加载失败')]).toEqual([false, true]);
  Object.assign(simulator.world, { isServerDown: false, latency: 30, plays: [play(0), play(4, lastMonth)] });
  // Both months are pressed with no wait between them, so the second is asked for while the first
  // answer is still 30 ms away.
  await fireEvent.press(screen.getByText(middleOfMonth.format('YYYY-MM')));
  await fireEvent.press(screen.getByText(lastMonth.format('YYYY-MM')));
  await wait(150);
  expect([isShown(tracks[0]!.name), isShown(tracks[4]!.name)]).toEqual([false, true]);
});

test('the months are read as soon as the phone has its network again', async () => {
  const { world } = await openScreen('DevicePlayHistory', {}, { scenario: 'server-down' });
  world.isServerDown = false;
  await settle(() => tellPages('online'));
  expect(isShown('数据加载失败')).toBe(false);
});

test('albums of a day come in pages of fifty, and another day starts anew', async () => {
  const simulator = await openScreen(
    'DevicePlayAlbumHistory',
    { days: ['20260502', '20260501'], index: 0 },
    {
      prepare: ({ server }) =>
        server.on('GET', accountPaths.GET_ALBUM_PLAY_HISTORY_OF_DAY, ({ query: { offset, date } }) => {
          // Offsets 0 and 50 give 50 albums each and offset 100 gives the last 20, which makes the
          // `count` of 120.
          const datas = Array.from({ length: Number(offset) === 100 ? 20 : 50 }, (_, index) => ({
            albumId: Number(offset) + index,
            name: `${date} ${Number(offset) + index}`,
          }));
          return { code: 200, data: { datas, count: 120 } };
        }),
    },
  );
  const reachEnd = () => fireEvent(screen.getByText('20260502 0'), 'endReached');
  // Two of the four rounds fetch offsets 50 and 100. The other two must ask for nothing, since all
  // 120 albums are there.
  for (let page = 0; page < 4; page++) {
    await reachEnd();
    await settle();
  }
  await tap('前一天');
  const asked = simulator.server.requests.map(({ query }) => [query.date, Number(query.offset)]);
  expect(asked).toEqual([
    ['20260502', 0],
    ['20260502', 50],
    ['20260502', 100],
    ['20260501', 0],
  ]);
  expect([isShown('20260501 0'), isShown('20260502 0')]).toEqual([true, false]);
});
