/*
 * Checks how an edited entry of a list is merged into the list as it is stored by then, which
 * another parent or an earlier save may have changed. Each test opens an entry, saves it against
 * such a list and compares the list that comes back.
 */
import { EditedEntry } from './EditedEntry';

interface Lesson {
  time: string;
  minutes: number;
  volume: number;
}

const lesson = (time: string, minutes: number, volume: number): Lesson => ({ time, minutes, volume });
/**
 * The time tells which stored lesson is meant; without an opened lesson the entry is a new one.
 */
const edit = (opened?: Lesson) => new EditedEntry<Lesson>(opened, ({ time }) => time);
const accept = () => false as const;

test('what another parent has changed of the same entry stays beside what was changed here', () => {
  const entry = edit(lesson('08:00', 20, 5));
  const refuse = jest.fn(accept);
  // Volume was not touched here, so the stored 2 wins over the opened 5, while the new time and
  // minutes hold.
  const [saved] = entry.saveIn([lesson('08:00', 20, 2)], lesson('09:00', 30, 5), refuse);
  expect(saved).toEqual(lesson('09:00', 30, 2));
  expect(refuse).toHaveBeenCalledWith([saved], saved);
});

test.each([
  ['arrived', lesson('08:00', 30, 5)],
  ['never arrived', lesson('08:00', 20, 5)],
])('whatever is wished in the end holds, when what was sent before has %s', (_what, stored) => {
  const entry = edit(lesson('08:00', 20, 5));
  entry.saveIn([lesson('08:00', 20, 5)], lesson('08:00', 30, 5), accept);
  // 20 is the value the lesson was opened with. Taken for untouched, it would leave the stored 30
  // in place.
  for (const minutes of [20, 30, 40]) {
    expect(entry.saveIn([stored], lesson('08:00', minutes, 5), accept)).toEqual([lesson('08:00', minutes, 5)]);
  }
});

test('an entry is found where one of several tries to move it has arrived', () => {
  const entry = edit(lesson('08:00', 20, 5));
  let stored = entry.saveIn([lesson('08:00', 20, 5)], lesson('09:00', 20, 5), accept);
  // The result is dropped as if this save had got lost, so the list still has the lesson at 09:00
  // when it moves to 11:00.
  entry.saveIn(stored, lesson('10:00', 20, 5), accept);
  stored = entry.saveIn(stored, lesson('11:00', 20, 5), accept);
  expect(stored).toEqual([lesson('11:00', 20, 5)]);
});

test('a new entry is saved as it is, also where another parent has added one at its time since it was sent', () => {
  const entry = edit();
  entry.saveIn([], lesson('08:00', 20, 5), accept);
  // A new entry has no opened state to compare with, so 30 and 9 are replaced, not merged.
  expect(entry.saveIn([lesson('08:00', 30, 9)], lesson('08:00', 20, 5), accept)).toEqual([lesson('08:00', 20, 5)]);
});
