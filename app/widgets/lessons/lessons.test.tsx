/*
 * Checks how a lesson's start is read and shown: whether its time is still to come, which hour it
 * names in different time zones, and what the row and the tag draw. The first group calls the
 * cell's method directly; the later ones render.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { travelTo } from '~simulator/testing/travelTo';
import { EdifyLessonCell, type LessonRecord } from './EdifyLessonCell';
import { EdifyTag } from './EdifyTag';
import { clockOfStart, toCellStart } from './lessonStart';

/**
 * As getDay counts, where Sunday is 0.
 */
const MONDAY = 1;
const lesson: LessonRecord = { start: '2024-01-01 09:00:00', duration: 1500, name: '早安儿歌', info: '第3节' };

describe('on a Monday at 08:30', () => {
  // Months count from 0, so this is 6 May 2024, a Monday, in the local zone.
  beforeEach(() => jest.setSystemTime(new Date(2024, 4, 6, 8, 30)));

  test.each([
    [MONDAY, '07:55', false],
    [MONDAY, '08:30', false],
    [MONDAY, '08:31', true],
    [undefined, '08:31', true],
    [undefined, '08:30', false],
    [MONDAY + 1, '07:55', true],
  ])('weekday %s, %s: the time is yet to come: %s', (day, time, expected) => {
    // No rendering is needed, since judgeTime reads only the props and the clock.
    const cell = new EdifyLessonCell({ data: lesson, day });
    // The date lies months back and must not matter. The 59 seconds must not either: 08:30:59 is
    // cut to 08:30, which is not later than 08:30.
    expect(cell.judgeTime(`2023-11-20 ${time}:59`)).toBe(expected);
  });
});

test.each(['Asia/Shanghai', 'America/New_York', 'Asia/Singapore', 'UTC'])(
  'a lesson starts at its hour in %s',
  (zone) => {
    travelTo(zone);
    const starts = [
      toCellStart(20 * 3600),
      '1970-01-01T20:00:00+08:00',
      // From a phone in Singapore, whose offset was another one then.
      '1970-01-01T20:00:00+07:30',
      '1970-01-01T20:00:00',
      // As a change of the whole week was once written.
      '1970-01-01T12:00:00+00:00',
      '1970-01-01T12:00:00Z',
    ];
    // A set of one shows that all six spellings agree. The two in UTC name 12:00 and gain 8 hours,
    // which makes 20:00.
    expect(new Set(starts.map(clockOfStart))).toEqual(new Set(['20:00']));
    expect(starts[0]).toBe('1970-01-01T20:00:00+08:00');
  },
);

test('a lesson to come shows its time, progress and length; one that is over only says so', async () => {
  const { rerender } = await render(<EdifyLessonCell data={lesson} />);
  // 1500 seconds make 25 minutes.
  for (const text of ['09:00', '早安儿歌', '第3节', '25分钟']) screen.getByText(text);

  await rerender(<EdifyLessonCell data={{ ...lesson, status: 'finished' }} />);
  for (const text of ['已结束', '点击可重新熏陶或删除课表']) screen.getByText(text);
  expect(screen.queryByText('25分钟')).toBeNull();
});

test('the row and its button report apart', async () => {
  const taps: string[] = [];
  await render(
    <EdifyLessonCell data={lesson} onPressCell={() => taps.push('row')} onPressBtn={() => taps.push('button')} />,
  );
  await userEvent.press(screen.getByText('熏陶本节'));
  await userEvent.press(screen.getByText('早安儿歌'));
  // One entry per tap shows that pressing the button doesn't also press the row.
  expect(taps).toEqual(['button', 'row']);
});

test('a tag that is no text draws nothing', async () => {
  // The cast gets a number past the type, as server data would.
  await render(<EdifyTag text={3 as unknown as string} />);
  expect(screen.toJSON()).toBeNull();
});
