/*
 * Checks the month layout, the reserved height and the tap handling of the calendars, using months
 * whose first weekday and row count differ.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { CommonCalendar } from './CommonCalendar';
import { monthCells } from './monthCells';

test.each([
  ['2026-02-11', 'begins on a Sunday', 0, 7, [8, 9, 10, 11, 12, 13, 14]],
  ['2022-10-31', 'ends in a short sixth row', 6, 35, [30, 31]],
  ['2024-05-01', 'begins on a Wednesday', 3, 0, [-1, -1, -1, 1, 2, 3, 4]],
])('the month of %s %s', (date, _title, blanks, startIndex, weekData) => {
  const cells = monthCells(date);
  // Day 1 directly follows the blanks, so its index equals their number.
  expect(cells.monthData.indexOf(1)).toBe(blanks);
  expect(cells).toMatchObject({ startIndex, weekData });
});

test('the height to leave counts the rows of the month', () => {
  // Takes the fixed parts off again, which leaves rows times the item height. The 42 repeats the
  // weekday row's height in CommonCalendar.
  const rowsOf = (date: string) =>
    (CommonCalendar.getCalendarHeight(date, false) - 42 - G_PD_WIDTH(30) - 30) / CommonCalendar.getItemHeight();
  expect(['2026-02-01', '2024-05-01', '2022-10-01'].map(rowsOf)).toEqual([4, 5, 6]);
});

test('a tapped day keeps the time of day; the marked day is not the punched one', async () => {
  const onPressItem = jest.fn();
  const punched = [{ punchDate: '2024-03-08' }];
  await render(<CommonCalendar date="2024-03-20 10:30:00" dates={punched} onPressItem={onPressItem} />);
  expect(screen.getByRole('button', { name: '20日' })).toBeSelected();
  expect(screen.queryByText('收起日历')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: '5日' }));
  // Months count from 0 here, so 2 is March; 10:30 comes from the date prop.
  expect(onPressItem).toHaveBeenCalledWith(new Date(2024, 2, 5, 10, 30));
});
