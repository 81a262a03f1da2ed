/*
 * Opens a page one minute before midnight and checks that the old day's content goes once the date
 * has changed. Midnight passes either with the app awake, through its timers, or asleep, through
 * the app state alone.
 */
import { screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { openScreen, settle, wait } from '~simulator/testing/openScreen';

let listeners: jest.SpyInstance<unknown, Parameters<typeof AppState.addEventListener>>;

beforeEach(() => {
  listeners = jest.spyOn(AppState, 'addEventListener');
});

const stayAwake = () => wait(120_000);

/** Its timers stand still. */
async function sleepUntilMorning(): Promise<void> {
  // Moves only the clock and runs no timers; months count from 0, so this is January 9.
  jest.setSystemTime(new Date(2027, 0, 9, 7));
  await settle(() => listeners.mock.calls.forEach(([, listen]) => listen('active')));
}

test.each([
  ['ParentGuardHome', '07:00-08:00', stayAwake],
  ['ParentGuardHome', '07:00-08:00', sleepUntilMorning],
  ['LetterCard', '苹果', sleepUntilMorning],
])('%s, open over midnight, no longer shows %s of the day before', async (page, ofFriday, pass) => {
  jest.setSystemTime(new Date(2027, 0, 8, 23, 59));
  await openScreen(page);
  expect(screen.getByText(ofFriday)).toBeOnTheScreen();
  await pass();
  expect(screen.queryByText(ofFriday)).toBeNull();
});
