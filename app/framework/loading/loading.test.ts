/*
 * These tests pin down how a value read from a server behaves on a page when answers come late,
 * out of order or not at all, and when changes are written meanwhile. A test usually opens a
 * simulated screen, hangs a LoadedValue on the newest page and plays the server itself by settling
 * the recorded requests one by one. The index into `calls` is the order of asking, so a number
 * such as `calls[3]` also proves that exactly three requests went before it. An extra or a missing
 * read shifts these numbers, and the wrong request is then answered. Two tests need no page and
 * check the pure list functions.
 */
import { DApplication, LatestCall, type Loaded, LoadedValue } from '@/framework';
import { openScreen, settle } from '~simulator/testing/openScreen';
import { LostAnswer } from '../http/Failure';
import { findSubject } from '../http/inNameOf';
import { ENTRY_GONE, mergeEntries, removeEntry, replaceEntry, sortEntries } from './entries';
import { SharedValue } from './SharedValue';

/**
 * The route map keeps pages in the order of opening, so its last entry is the page on top. The `!`
 * holds only after a screen was opened, and the result changes with each page that is opened or
 * closed.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;

/** A server whose answers the test gives when it likes, in any order. */
function slowServer<Value>() {
  // One entry for each request, in the order of asking. Entries stay after they are answered, and
  // settling one a second time does nothing, since a promise settles once.
  const calls: { question: unknown; answer: (value: Value) => void; fail: () => void }[] = [];
  const load = (question?: unknown) =>
    new Promise<Value>((resolve, reject) => {
      // Fails with a plain object that carries a message, the form in which a refusal reaches the
      // page. This text is what the tests later expect as a toast.
      calls.push({ question, answer: resolve, fail: () => reject({ msg: '服务器忙' }) });
    });
  return { calls, load };
}

/**
 * Collects each state that is handed to `show`, so a test can check the whole sequence with
 * `shown` or just the newest with `last()`, which is undefined before anything was shown.
 */
function createValue(owner: ReturnType<typeof page>) {
  const { calls, load } = slowServer<string[]>();
  const shown: Loaded<string[]>[] = [];
  const value = new LoadedValue<string[], string>(owner, { load, show: (loaded) => void shown.push(loaded) });
  return { calls, value, last: () => shown.at(-1), shown };
}

/**
 * The screen has to be open before `createValue(page())` runs, since the value belongs to the page
 * that is on top at that moment.
 */
async function openPeriods() {
  const simulator = await openScreen('Example');
  const { value: periods, ...others } = createValue(page());
  return { ...simulator, ...others, periods };
}

test('only the latest question is answered, also when an earlier one fails', async () => {
  const { phone, calls, periods, shown } = await openPeriods();
  periods.load('周一');
  periods.load('周二');
  // Tuesday, asked second, is answered first. Monday's failure then comes too late: it may neither
  // replace the value nor raise a toast.
  await settle(() => calls[1]?.answer(['08:00']));
  await settle(() => calls[0]?.fail());
  expect(calls.map(({ question }) => question)).toEqual(['周一', '周二']);
  // Each `load` shows 'loading' as long as there is no value, hence two of them before the only
  // answer that counts.
  expect(shown).toEqual([{ status: 'loading' }, { status: 'loading' }, { status: 'ready', value: ['08:00'] }]);
  expect(phone.toasts).toEqual([]);
});

test('on a page that stays, what belongs to another child goes at once, and the new one is asked for', async () => {
  const { calls, periods, last } = await openPeriods();
  periods.load('周一');
  await settle(() => calls[0]?.answer(['08:00']));
  // Nobody calls `load` here: the page's news alone drops the old list and repeats the last
  // question, which creates `calls[1]`.
  await settle(() => page().emit('switch'));
  expect(last()).toEqual({ status: 'loading' });
  await settle(() => calls[1]?.answer(['09:00']));
  expect(last()).toEqual({ status: 'ready', value: ['09:00'] });
});

test('what belongs to the user stays while it is read again for another child', async () => {
  const shown: Loaded<string[]>[] = [];
  await openScreen('Example');
  const { calls, load } = slowServer<string[]>();
  const families = new LoadedValue<string[]>(page(), {
    load,
    show: (loaded) => void shown.push(loaded),
    isOfUser: true,
  });
  await settle(() => families.load());
  await settle(() => calls[0]?.answer(['我的家']));
  await settle(() => page().emit('switch'));
  // With `isOfUser` the old value stays visible during the new read, so the state is 'refreshing'
  // where the test above expects 'loading'.
  expect(shown.at(-1)).toEqual({ status: 'refreshing', value: ['我的家'] });
  await settle(() => calls[1]?.answer(['我的家', '外婆家']));
  expect(families.value).toHaveLength(2);
});

test("a change while the page reads itself again doesn't lose what it was reading", async () => {
  await openScreen('Example');
  const { calls, load } = slowServer<{ order: string; isCached: boolean }>();
  const launcher = new LoadedValue<{ order: string; isCached: boolean }>(page(), { load, show: () => {} });
  await settle(() => launcher.load());
  await settle(() => calls[0]?.answer({ order: '旧', isCached: false }));
  // `refresh` is handed over without its object, so it has to work unbound.
  await settle(launcher.refresh);
  // The write comes while the refresh is still unanswered and only touches `isCached`. If it
  // simply made that refresh void, `order` would stay at its old value for good.
  await settle(
    () =>
      void launcher.write(
        async () => {},
        (before) => ({ ...before, isCached: true }),
      ),
  );
  await settle(() => calls.at(-1)?.answer({ order: '新', isCached: true }));
  expect(launcher.value).toEqual({ order: '新', isCached: true });
});

test('while another child is in use, nothing of that one is read into a page that waits below', async () => {
  const { world } = await openScreen('Example');
  let period = '08:00';
  // Reads `period` at the moment of the call, so the value tells which read was taken over.
  const periods = new LoadedValue<string[]>(page(), { load: async () => [period], show: () => {} });
  await settle(() => periods.load());
  const below = page();
  await settle(() => below.pushViewController('Example'));
  const { currentBabyId } = world;
  // Switches the child in the simulated world without sending 'switch' to the pages. The covered
  // page therefore has to find out by itself that an answer is about somebody else.
  Object.assign(world, { currentBabyId: 304 });
  period = '21:00';
  // The server would now say 21:00, which belongs to the other child, so the page must keep 08:00.
  await settle(periods.refresh);
  expect(periods.value).toEqual(['08:00']);
  Object.assign(world, { currentBabyId });
  period = '09:00';
  // Closing the upper page uncovers the one below, which reads again by itself. The first child is
  // back in use, so 09:00 is accepted.
  await settle(() => page().dissmissViewController());
  expect(periods.value).toEqual(['09:00']);
});

test('a list is only written after it was read', async () => {
  const { phone, calls, periods, last } = await openPeriods();
  periods.load('周一');
  await settle(() => calls[0]?.fail());
  expect(last()).toEqual({ status: 'failed' });

  // Stands for a server call that returns the list as stored. Nothing is kept anywhere, so the
  // test has to put earlier additions into its later answers.
  const add = (period: string) => periods.change(async (before) => [...before, period]);
  let isWritten: boolean | undefined;
  // There is no list yet, so `change` first reads one, as `calls[1]`, while the screen shows a
  // wait. When that read fails, nothing is written, the result is false and the message is shown.
  await settle(() => void add('10:00').then((result) => (isWritten = result)));
  expect(phone.getScreen().wait).toBe('');
  await settle(() => calls[1]?.fail());
  expect([isWritten, last(), phone.toasts]).toEqual([false, { status: 'failed' }, ['服务器忙']]);

  // Two changes at once run one after the other. The first reads 08:00 and adds 10:00; only then
  // does the second ask, as `calls[3]`, and add 11:00 to what it gets. Side by side, both would
  // start from 08:00 and one addition would be lost.
  await settle(() => void Promise.all([add('10:00'), add('11:00')]));
  await settle(() => calls[2]?.answer(['08:00']));
  await settle(() => calls[3]?.answer(['08:00', '10:00']));
  expect(last()).toEqual({ status: 'ready', value: ['08:00', '10:00', '11:00'] });
  expect(phone.getScreen().wait).toBeNull();
});

test('a whole list is written from what the server has at that moment', async () => {
  const { calls, periods, last } = await openPeriods();
  periods.load('周一');
  await settle(() => calls[0]?.answer(['08:00']));
  const add = (period: string) => void periods.change(async (before) => [...before, period]);
  // Answers the newest request. If nothing new was asked since, this hits a settled promise and
  // has no effect.
  const answerLast = (value: string[]) => settle(() => calls.at(-1)?.answer(value));

  // Another parent has added a period.
  await settle(() => add('10:00'));
  // The page still shows only 08:00, but the read before the write brings 09:00 too. Adding to the
  // shown list would have wiped out the other parent's period.
  await answerLast(['08:00', '09:00']);
  expect(last()?.value).toEqual(['08:00', '09:00', '10:00']);

  // A notice comes while it is read for the write: that answer is old, too.
  periods.refresh();
  await settle(() => add('14:00'));
  const first = calls.at(-1);
  periods.refresh();
  // Another refresh has made this answer old. Had the write started from it, the result would be
  // 14:00 alone.
  await settle(() => first?.answer([]));
  await answerLast(['13:00']);
  await answerLast(['13:00']);
  expect(last()?.value).toEqual(['13:00', '14:00']);
});

test('a change goes on where notices come quicker than answers', async () => {
  const { calls, periods, last } = await openPeriods();
  periods.load('周一');
  await settle(() => calls[0]?.answer(['08:00']));
  await settle(() => void periods.change(async (before) => [...before, '10:00']));
  // In each round a notice arrives before the pending read is answered, so no answer is ever up to
  // date. The change must still get through within ten rounds; the limit lets a change that waits
  // forever fail at the check below and not hang the test.
  for (let notice = 0; notice < 10 && last()?.value?.length === 1; notice++) {
    const asked = calls.at(-1)!;
    periods.refresh();
    await settle(() => asked.answer(['08:00']));
  }
  // What the last notice was about is read afterwards.
  expect(last()).toEqual({ value: ['08:00', '10:00'], status: 'refreshing' });
});

test('what one page writes the others show at once, and write on from there', async () => {
  const { phone, calls, periods, last } = await openPeriods();
  const shared = new SharedValue<string[]>();
  const server = slowServer<string[]>();
  const shownBelow: Loaded<string[]>[] = [];
  // Both values get the same SharedValue and the same server, so `server.calls` counts the
  // requests of the two together.
  const below = new LoadedValue<string[]>(page(), {
    load: server.load,
    show: (loaded) => void shownBelow.push(loaded),
    shared,
  });
  below.load();
  await settle(() => server.calls[0]?.answer(['08:00']));
  // A stand-alone owner that inherits everything from the open page but has its own
  // `controllerIsActive`. The editor can thus be closed without closing the page below.
  const owner = Object.assign(Object.create(page()) as ReturnType<typeof page>, { controllerIsActive: true });
  const editor = new LoadedValue<string[]>(owner, { load: server.load, show: () => {}, shared });
  editor.load();
  await settle(() => server.calls[1]?.answer(['08:00']));

  // The parent goes back while the editor writes, and adds another one at once.
  let finish = (): void => {};
  const written: string[][] = [];
  const add = (list: LoadedValue<string[]>, period: string) =>
    list.change(async (before) => {
      // Holds the write until the test calls `finish`, which points to the write that started
      // last.
      await new Promise<void>((resolve) => (finish = resolve));
      written.push([...before, period]);
      return [...before, period];
    });
  // This read becomes `server.calls[2]` and stays open until both writes are done, so that its
  // answer is certainly older than they are.
  below.refresh();
  await settle(() => void add(editor, '09:00'));
  await settle(() => server.calls[3]?.answer(['08:00']));
  // Closes the editor in the middle of its write. The write goes on, and its result must still
  // reach the page below.
  owner.controllerIsActive = false;
  // This change waits for the editor's. Its own read, `server.calls[4]`, is made only after the
  // first `finish()`, and so it starts from a list that already contains 09:00.
  await settle(() => void add(below, '10:00'));
  await settle(() => finish());
  expect(shownBelow.at(-1)).toEqual({ status: 'ready', value: ['08:00', '09:00'] });
  await settle(() => server.calls[4]?.answer(['08:00', '09:00']));
  await settle(() => finish());
  expect(written).toEqual([
    ['08:00', '09:00'],
    ['08:00', '09:00', '10:00'],
  ]);
  // The answer from before both writes.
  await settle(() => server.calls[2]?.answer(['08:00']));
  expect(shownBelow.at(-1)).toEqual({ status: 'ready', value: ['08:00', '09:00', '10:00'] });

  // Adjusts the common list without a write of its own. The page shows the result at once, yet as
  // 'refreshing', since it is read again to confirm it.
  await settle(() => shared.adjust(page(), (list) => list.filter((period) => period !== '08:00')));
  expect(shownBelow.at(-1)).toEqual({ status: 'refreshing', value: ['09:00', '10:00'] });
  // The value from `openPeriods` has no part in `shared` and was never loaded, so it must have
  // asked for nothing and shown nothing.
  expect([calls.length, periods.value, last(), phone.toasts]).toEqual([0, undefined, undefined, []]);
});

test('two children each have their own of what pages share, and neither waits for the other', async () => {
  const { world } = await openScreen('Example');
  const shared = new SharedValue<string[]>();
  const open = (period: string, owner = page()) =>
    new LoadedValue<string[]>(owner, { load: async () => [period], show: () => {}, shared });
  const first = open('08:00');
  await settle(() => first.load());
  let finish = (): void => {};
  const answer = new Promise<void>((resolve) => (finish = resolve));
  // Leaves the first child's change hanging until `finish`, so that the second child's change has
  // to overtake it.
  await settle(() => void first.change((before) => answer.then(() => [...before, '09:00'])));
  const { currentBabyId } = world;
  Object.assign(world, { currentBabyId: 304 });
  // `findSubject()` has to run after the child was switched in the world: it ties this owner to
  // the second child, while `first` still belongs to the one before.
  const second = open('21:00', Object.assign(Object.create(page()), { openedFor: findSubject() }));
  await settle(() => second.load());
  await settle(() => void second.change(async (before) => [...before, '22:00']));
  // Taken while the first change still hangs: the first list is unchanged, and the second already
  // has 22:00.
  const before = [first.value, second.value];
  // The first child's write ends while the other child is in use. It must land in the first
  // child's list only.
  await settle(finish);
  const after = [first.value];
  Object.assign(world, { currentBabyId });
  // What was refused because of something newer shows that on the other pages, too.
  const third = open('10:00');
  // `third` was never loaded, so the change reads first and gets 10:00. The write is refused, but
  // the list that was read is newer than what `first` shows and reaches it as well.
  await settle(() => void third.change(() => Promise.reject({ msg: '时间冲突' })));
  expect(first.value).toEqual(['10:00']);
  expect([...before, ...after, second.value]).toEqual([
    ['08:00'],
    ['21:00', '22:00'],
    ['08:00', '09:00'],
    ['21:00', '22:00'],
  ]);
});

test('an edited entry takes the place that it has in the newest list', () => {
  // Entries are told apart by this key and not by identity, which is why a fresh `{ from: 9 }`
  // removes `second`.
  const keyOf = ({ from }: { from: number }) => from;
  const [first, second] = [{ from: 8 }, { from: 9 }];
  const edited = { from: 10 };
  // An edited entry takes over the position of the old one, even where the keys would sort
  // differently; without an old entry it goes to the end.
  expect([
    replaceEntry([second, first], second, edited, keyOf),
    replaceEntry([first], undefined, edited, keyOf),
    removeEntry([second, first], { from: 9 }, keyOf),
  ]).toEqual([[edited, first], [first, edited], [first]]);
  // Somebody else has changed it: theirs stays.
  expect(() => replaceEntry([first], second, edited, keyOf)).toThrow(expect.objectContaining(ENTRY_GONE));
});

test('what was changed in an older copy of a list is changed in the newest one, and nothing else', () => {
  const merge = (rows: string[], before: string[], after: string[]) => mergeEntries(rows, before, after, (row) => row);
  // The difference between `before` and `after` is applied to `rows`. In the second case a goes
  // and c comes, while x, unknown to the older copy, stays. In the third, c is already there and
  // isn't added twice, and a, untouched by the edit but gone from the newest list, doesn't come
  // back.
  expect([
    merge(['a', 'b'], ['a', 'b'], ['c', 'b']),
    merge(['a', 'x', 'b'], ['a', 'b'], ['c', 'b']),
    merge(['b', 'c'], ['a', 'b'], ['a', 'b', 'c']),
  ]).toEqual([
    ['c', 'b'],
    ['x', 'b', 'c'],
    ['b', 'c'],
  ]);
  // An order may name a key that has no row any more: 'gone' adds nothing to the result.
  expect(sortEntries(['a', 'x', 'b'], ['b', 'gone', 'a'], (row) => row)).toEqual(['b', 'a', 'x']);
});

test('a write that is refused is said and shows what holds; an older answer does not undo a write', async () => {
  const { phone, calls, periods, last, shown } = await openPeriods();
  periods.load('周一');
  await settle(() => calls[0]?.answer(['08:00']));
  const before = shown.length;
  await settle(() => void periods.change(() => Promise.reject({ msg: '' })));
  // Answers the read that goes before the write. It brings 09:00, so what is shown after the
  // refusal is this newer list and not the one from the first load.
  await settle(() => calls[1]?.answer(['08:00', '09:00']));
  // Shown again, so that a switch flips back.
  expect([shown.length, last(), phone.toasts]).toEqual([
    before + 1,
    { status: 'ready', value: ['08:00', '09:00'] },
    ['网络超时，请检查网络环境'],
  ]);

  periods.refresh();
  // A failed refresh keeps the value and marks it as outdated, so the page doesn't lose what it
  // has.
  await settle(() => calls[2]?.fail());
  expect(last()).toEqual({ status: 'ready', value: ['08:00', '09:00'], isOutdated: true });
  // A part that was written doesn't make the rest new.
  await settle(
    () =>
      void periods.write(
        async () => {},
        (value) => [...value, '10:00'],
      ),
  );
  // The written part is shown at once. The list was outdated before, though, so the whole is asked
  // for again, as `calls[3]`.
  expect(last()).toEqual({ status: 'refreshing', value: ['08:00', '09:00', '10:00'] });
  await settle(() => void periods.change(async () => []));
  await settle(() => calls[4]?.answer(['08:00']));
  // `calls[3]` was asked before the list was emptied. Its 08:00 must not bring back what the write
  // has removed.
  await settle(() => calls[3]?.answer(['08:00']));
  expect(last()).toEqual({ status: 'ready', value: [] });
});

test.each([
  ['has arrived', ['08:00', '09:00'], true],
  ['has not', ['08:00'], false],
])('a write whose answer was lost %s, as the server tells', async (_case, stored, isWritten) => {
  const { phone, calls, periods, last } = await openPeriods();
  periods.load('周一');
  await settle(() => calls[0]?.answer(['08:00']));
  let answer: boolean | undefined;
  // The server may have carried this out before the answer was lost, so neither success nor
  // failure can be told from the error itself.
  const write = () => Promise.reject(new LostAnswer(408));
  await settle(() => void periods.change(write).then((result) => (answer = result)));
  await settle(() => calls[1]?.answer(['08:00']));
  // Both cases run the same until here, and only `stored` differs. A list that has gained 09:00
  // since `calls[1]` counts as written, with true and no toast; an unchanged one gives false and
  // the message.
  await settle(() => calls[2]?.answer(stored));
  await settle(() => calls[3]?.answer(stored));
  expect([answer, last()]).toEqual([isWritten, { status: 'ready', value: stored }]);
  expect(phone.toasts).toEqual(isWritten ? [] : ['网络超时，请检查网络环境']);
});

test.each([
  ['is saved', async (before: string[]) => [...before, '12:00']],
  ['was lost', () => Promise.reject(new LostAnswer(408))],
])('what %s for Monday never stands on the page that shows Tuesday by then', async (_end, write) => {
  const { calls, periods, last } = await openPeriods();
  // Answers every request made for that day so far. Older ones are settled already and ignore it,
  // so the helper needs no index.
  const answerFor = async (day: string, value: string[]) => {
    const asked = calls.filter(({ question }) => question === day);
    await settle(() => asked.forEach(({ answer }) => answer(value)));
  };
  periods.load('周一');
  await answerFor('周一', ['08:00']);
  let send = (): void => {};
  const sending = new Promise<void>((resolve) => (send = resolve));
  // Holds the write back until `send`, so the page can move on to Tuesday while Monday's write is
  // under way.
  await settle(() => void periods.change((before) => sending.then(() => write(before))));
  await answerFor('周一', ['08:00']);
  periods.load('周二');
  await answerFor('周二', ['20:00']);
  await settle(send);
  // After a lost answer Monday may be read again, and each answer can lead to another read.
  // Several rounds let all of that finish before the page is checked.
  for (let look = 0; look < 3; look++) await answerFor('周一', ['08:00']);
  expect(last()?.value).toEqual(['20:00']);
});

test('what an editor has saved for Monday never stands on the page below that shows Tuesday', async () => {
  await openScreen('Example');
  const shared = new SharedValue<string[]>();
  // Both lists are on the same page and share one value, but they ask different questions. The
  // question has to be part of what tells shared lists apart.
  const open = (day: string, period: string) => {
    const list = new LoadedValue<string[], string>(page(), { load: async () => [period], show: () => {}, shared });
    list.load(day);
    return list;
  };
  const below = await settle(() => open('周二', '20:00'));
  const editor = await settle(() => open('周一', '08:00'));
  await settle(() => void editor.change(async (before) => [...before, '09:00']));
  expect([editor.value, below.value]).toEqual([['08:00', '09:00'], ['20:00']]);
});

test('what was written for one child never stands on the page that shows another one by then', async () => {
  await openScreen('Example');
  let child = '小满';
  // A getter, so that the owner changes hands when `child` does, without any 'switch' being sent.
  const owner = Object.defineProperty(Object.create(page()) as ReturnType<typeof page>, 'belongsTo', {
    get: () => child,
  });
  const load = async () => (child === '小满' ? ['08:00'] : ['21:00']);
  const shown: unknown[] = [];
  const periods = new LoadedValue<string[]>(owner, { load, show: ({ value }) => void shown.push(value) });
  await settle(() => periods.load());
  let send = (): void => {};
  const sending = new Promise<void>((resolve) => (send = resolve));
  await settle(() => void periods.change((before) => sending.then(() => [...before, '09:00'])));
  child = '豆豆';
  await settle(periods.reload);
  // Forgets the states from before the switch, where 09:00 would do no harm. Only what is shown
  // after the late write counts.
  shown.length = 0;
  await settle(send);
  expect(shown.flat()).not.toContain('09:00');
  expect(periods.value).toEqual(['21:00']);
});

test('what happens while a page reads makes that answer old, and a refused change is looked into', async () => {
  const { calls, periods, last } = await openPeriods();
  periods.load('周一');
  await settle(() => page().emit('doubt'));
  // There is no list yet that the heard change could be applied to. It only makes the answers that
  // are under way unreliable.
  await settle(() => periods.hear(() => ['09:00']));
  await settle(() => calls[0]?.answer(['08:00']));
  await settle(() => calls[1]?.answer(['08:00']));
  // Neither of the first two answers may be taken, since something happened after they were asked
  // for. The page keeps loading until `calls[2]`.
  expect(last()).toEqual({ status: 'loading' });
  await settle(() => calls[2]?.answer(['09:00']));
  const refuse = () => Promise.reject({ code: 1403, msg: '已被删除' });
  // The second function would empty the list, but it must not be applied when the write is
  // refused.
  await settle(() => void periods.write(refuse, () => []));
  // Once to see whether the other parent has done the same, and then by the page.
  await settle(() => calls[3]?.answer(['09:00']));
  await settle(() => calls[4]?.answer(['10:00']));
  expect(periods.value).toEqual(['10:00']);
});

test('what nobody could tell is read again when the phone has a network, also by the pages below', async () => {
  const { phone, events, calls, periods, last } = await openPeriods();
  // A second value on the same page with its own server, so both hear the same news and their
  // requests are counted apart.
  const below = createValue(page());
  periods.load('周一');
  below.value.load('周二');
  await settle(() => calls[0]?.answer(['08:00']));
  await settle(() => below.calls[0]?.answer(['10:00']));
  await settle(() => void periods.change(() => Promise.reject(new LostAnswer(408))));
  await settle(() => calls[1]?.answer(['08:00']));
  // These reads follow the lost write and fail too, so nobody knows what the server has.
  await settle(() => calls[2]?.fail());
  await settle(() => calls[3]?.fail());
  await settle(() => below.calls[1]?.fail());
  // The write and three reads have failed, but the user is told once, and the old value stays,
  // marked as outdated.
  expect([last(), phone.toasts]).toEqual([
    { status: 'ready', value: ['08:00'], isOutdated: true },
    ['网络超时，请检查网络环境'],
  ]);
  // The event comes from the phone and not from the page. It must make both values ask again
  // without any call from the test.
  await settle(() => events.emit('netInfoChange', { type: 'wifi' }));
  await settle(() => calls[4]?.answer(['08:00', '09:00']));
  await settle(() => below.calls[2]?.answer(['11:00']));
  expect([last()?.value, below.value.value]).toEqual([['08:00', '09:00'], ['11:00']]);
});

test('a covered page stays silent when it cannot be refreshed', async () => {
  const { phone, calls, periods } = await openPeriods();
  periods.load('周一');
  await settle(() => calls[0]?.answer(['08:00']));
  await settle(() => page().pushViewController('Example'));
  await settle(() => periods.refresh());
  await settle(() => calls[1]?.fail());
  expect(phone.toasts).toEqual([]);
  // Coming back into view triggers a third request, which makes up for the read that failed
  // silently.
  await settle(() => page().dissmissViewController());
  await settle(() => calls[2]?.answer(['09:00']));
  expect(periods.value).toEqual(['09:00']);
});

test('what failed is read again when the user returns', async () => {
  const { phone, calls, periods, last } = await openPeriods();
  periods.load('周一');
  await settle(() => calls[0]?.fail());
  const comeBack = async () => {
    // Opening something native over the app and closing it counts as a return to the page.
    await settle(() => phone.openNative({ code: 'LoginHome' }));
    await settle(() => phone.close());
  };
  await comeBack();
  await settle(() => calls[1]?.answer(['08:00']));
  await comeBack();
  // The first return repeated the failed read. The second finds a value that holds and asks for
  // nothing, so there are still two requests.
  expect([calls.length, last()]).toEqual([2, { status: 'ready', value: ['08:00'] }]);
});

test('a closed page gets no answer', async () => {
  await openScreen('Example');
  const controller = page();
  const { calls, load } = slowServer<object>();
  // Not awaited yet: the answer has to come after the page has closed.
  const answer = new LatestCall(controller).run(load);
  await settle(() => controller.dissmissViewController());
  calls[0]?.fail();
  // The call resolves with undefined instead of rejecting, so callers on a closed page need no
  // error handling, but they must expect undefined.
  await expect(answer).resolves.toBeUndefined();
});

test('what follows from a value stays when the same is read again, and begins anew for another child', async () => {
  await openScreen('Example');
  const { calls, load } = slowServer<string[]>();
  const follow = jest.fn();
  const tabs = new LoadedValue<string[]>(page(), { load, show: () => {}, follow });
  tabs.load();
  await settle(() => calls[0]?.answer(['听', '说']));
  await settle(() => page().emit('doubt'));
  await settle(() => calls[1]?.answer(['听', '说']));
  // The second answer is a new array with the same contents, so values are compared by content.
  // `follow` has run once.
  expect(follow.mock.calls).toEqual([[['听', '说']]]);
  await settle(() => page().emit('switch'));
  await settle(() => calls[2]?.answer(['听', '说']));
  await settle(() => tabs.refresh());
  await settle(() => calls[3]?.answer(['听']));
  // After the switch `follow` runs even though the contents are the same, because they are about
  // another child. The last call comes from a list that really differs.
  expect(follow.mock.calls.slice(1)).toEqual([[['听', '说']], [['听']]]);
});
