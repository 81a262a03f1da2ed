/*
 * Drives the card screens of the English area through the simulator and checks what is shown,
 * which page opens and what goes to the reading device. Short walks stand in tables of page, steps
 * and expected result. The longer tests open a screen themselves because they change the simulated
 * world between steps, for example by taking the server down and bringing it back. Requests,
 * sounds and calls to the native plugin are recorded, so that a test can check them after its
 * taps.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { SoundPlayer } from '@/framework/host';
import { tellPages } from '@/framework/loading/pageNews';
import { studyPushed } from '~simulator/areas/english/studyLog';
import type { Simulator } from '~simulator/createSimulator';
import { CLOSED, move, press, type Step, testErrands, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { englishPaths } from '../../api/paths';

/** What the phone plays from now on. */
function listen({ host }: Simulator): string[] {
  // The real createSound still runs, so playback goes on as usual while the first argument of each
  // call is noted. The list is returned at once and fills up later.
  const { sounds } = host.phone;
  // Taken and bound before the spy replaces the method. Looked up inside the mock instead, it
  // would be the mock itself and would call itself without end.
  const create = sounds.createSound.bind(sounds);
  const heard: string[] = [];
  jest.spyOn(sounds, 'createSound').mockImplementation((...args: Parameters<SoundPlayer['createSound']>) => {
    heard.push(args[0]);
    return create(...args);
  });
  return heard;
}

/**
 * Compares the end of the path, so a short tail such as '/82001/evaluations' is enough. The
 * requests keep their order, which is why at(-1) below gives the latest.
 */
const asked = ({ server }: Simulator, path: string) => server.requests.filter((request) => request.path.endsWith(path));

/**
 * Matches a title that ends in a phonetic between slashes, such as 'fish  /fɪʃ/', and so tells
 * cards from the other texts on a screen.
 */
const TITLE = /^.+ \/.+\/$/;
const titles = (): string[] => screen.getAllByText(TITLE).map(({ props }) => props.children as string);

// Cards are about days.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

const onReader = { scenario: 'reading-device' } as const;
const SOUNDS =
  '当日音素 超过了54%的同龄宝宝 学习 4 次 成绩 85 分 时长 3 分钟 sh /ʃ/ chair / chicken / fish 学习：1次 成绩：74分 ch';

// A row holds the page, the labels to tap in order, what must come of it, and where needed a
// scenario or page parameters. An empty list of steps checks the page as it opens.
testErrands([
  ['LetterCard', [], { shows: '累计学习 超过了88%的同龄宝宝 学习 1208 次 成绩 80 分 时长 806 分钟' }],
  ['LetterCard', ['字母', 'B  b bear / bag / ball'], { opens: ['LetterDetail', { uid: 82_002 }] }],
  ['LetterCard', ['学习记录', '查看日历', '收起日历', '返回', '返回'], { opens: CLOSED }],
  ['LetterCard', ['活动'], { opens: 'ETClassify' }],
  ['LetterCard', ['说明'], { opens: ['AppActiveH5Home', { linkUrl: expect.stringContaining('study-cards') }] }],
  ['LetterCard', ['用户未登录'], { opens: 'LoginHome' }, { scenario: 'signed-out' }],
  ['LetterCalendar', ['2027年01月06日', move('日', -2), '确定'], { shows: SOUNDS }, onReader],
  [
    'LetterCalendar',
    ['4日', 'ch  /tʃ/ chair / chicken / kitchen'],
    { opens: ['PhonemeDetail', { uid: 83_004 }] },
    onReader,
  ],
  ['LetterCalendar', ['4日', press('分享')], { shows: `2027年01月04日 学习的音素 ${SOUNDS}` }, onReader],
  ['PhonemeDetail', ['查看13个关联单词'], { shows: 'leaf /liːf/ 叶子' }],
  ['WordList', ['fish  /fɪʃ/ 鱼'], { opens: ['WordDetail', { uid: 81_048 }], shows: '时长: 1分钟 播放评测 100 分' }],
  ['LetterCardShare', ['分享', '朋友圈'], { opens: ['WeChatShare', { scene: 1 }] }],
  ['PhonemeDetail', [], { shows: '2026-12-28 19:30 熟练度： 时长: 59秒 播放评测 99 分' }, { params: { uid: 83_002 } }],
  ['WordDetail', ['开始学习'], { opens: 'LoginHome' }, { scenario: 'signed-out' }],
  ['WordDetail', ['开始学习', '去升级'], { opens: 'UpgradeDeviceVersion' }, { scenario: 'old-reading-device' }],
  ['SpellingDetail', [], { shows: 'B b bear / bag / ball', hides: '开始学习' }],
]);

// Here the uids themselves matter, not just that something was sent. The twelve words of the last
// row have uids 7 apart, from 81063 to 81063 + 7 * 11 = 81140.
test.each<[page: string, steps: Step[], uids: number[], kind: string]>([
  ['LetterCard', ['音素', '开始学习'], [83_001, 83_002], 'phoneme'],
  ['LetterDetail', ['开始学习'], [82_001], 'letter'],
  ['SyncStudyReportTest', ['推送学习'], Array.from({ length: 12 }, (_, index) => 81_063 + 7 * index), 'word'],
])('%s sends the device what it shows', async (page, steps, uids, kind) => {
  let sent: jest.SpyInstance | undefined;
  // The spy needs the simulator's own plugin, so it is set up in prepare, and the assignment also
  // hands it to the test for the check after the walk.
  const prepare = ({ native }: Simulator) => (sent = jest.spyOn(native.VLKNativePlugin, 'sendLetterCardToDevice'));
  await walk(page, [...steps, '开启学习'], { ...onReader, prepare });
  // Comparing the whole list of calls also proves that there was exactly one.
  expect(sent?.mock.calls).toEqual([[uids, kind]]);
});

test('the words of a textbook go to the reading device, and come back as what the child has studied', async () => {
  const simulator = await openScreen('ETClassify', {}, { scenario: 'reading-device' });
  // Listening starts before the first tap, so the single sound expected at the end covers the
  // whole test.
  const heard = listen(simulator);
  await tap('二年级');
  await tap('英语二年级下册（人教版）');
  await tap('第二单元');
  // The first two words on the screen. One stays selected and the other is given up, so that the
  // calendar can be checked for both.
  const [first = '', second = ''] = titles();
  await tap('开始学习');
  expect(screen.getByText('已选10个词汇')).toBeTruthy();
  // All ten words are selected at this point, so a tap takes this one out again.
  await tap(second);
  await tap('开始学习');
  await tap('开启学习');
  expect(simulator.phone.toasts).toEqual(['已推送到设备!']);

  await wait(5000);
  // Closing every entry makes the calendar start afresh, with what the server knows by now and
  // nothing left over from the earlier pages.
  await settle(() => simulator.phone.closeAllEntries());
  await settle(() => simulator.phone.openEntry('english', 'LetterCalendar'));
  expect(titles()[0]).toBe(first);
  expect(titles()).not.toContain(second);
  await tap(first);
  await settle(() => fireEvent.press(screen.getAllByLabelText('播放评测')[0]!));
  expect(heard).toHaveLength(1);
});

type Prepare = (simulator: Simulator) => void;
/**
 * Makes a prepare step that turns the first simulated device into the given model and firmware.
 * Without a version it gets 4.0.0.0.
 */
const reading =
  (codeName: string, swVer = '4.0.0.0'): Prepare =>
  ({ world }) =>
    Object.assign(world.devices[0]!, { codeName, swVer });
const NOT_FOR_THIS = '抱歉！该功能仅支持读书版使用！';
const TOO_OLD = '需要升级Pagoro固件才能继续哦！';
const ASKS = '确定要推送设备开始学习吗？';
const NO_DEVICE = '需要绑定设备才能继续哦！';

// The two texts of a row are the answers for a word and for a letter. They differ for vlkd1 with
// 3.1.5, which may take words but not letters, while 3.10.0 may take both. The model counts as
// well: vlkd1s passes with 1.0.0, though vlkd1 is refused with 2.9.9.
test.each<[why: string, Prepare, word: string, letter: string]>([
  ['no device', ({ world }) => (world.currentDeviceId = 0), NO_DEVICE, NO_DEVICE],
  ['another device', () => {}, NOT_FOR_THIS, NOT_FOR_THIS],
  ['an old firmware', reading('vlkd1', '2.9.9'), TOO_OLD, TOO_OLD],
  ['one that only knows words', reading('vlkd1', '3.1.5'), ASKS, TOO_OLD],
  ['versions that are numbers', reading('vlkd1', '3.10.0'), ASKS, ASKS],
  ['the newer device', reading('vlkd1s', '1.0.0'), ASKS, ASKS],
  [
    'a device that is off',
    (simulator) => {
      // The model is set first to one that passes the other checks, so being off is the reason
      // left for a refusal.
      reading('vlkd1s')(simulator);
      simulator.world.devices[0]!.isOnline = false;
    },
    ...(['先开机才能开始学习哦！', '先开机才能开始学习哦！'] as const),
  ],
])('cards for %s', async (_why, prepare, word, letter) => {
  for (const [route, uid, answer] of [
    ['WordDetail', 81_037, word],
    ['LetterDetail', 82_001, letter],
  ] as const) {
    const { phone } = await openScreen(route, { uid }, { prepare });
    await tap('开始学习');
    // getByText throws when the answer is missing, and the empty list shows that it didn't come as
    // a toast.
    expect([screen.getByText(answer), phone.toasts]).toEqual([expect.anything(), []]);
  }
});

test('a day is shown with its own kinds, figures and marks, also when it could not be loaded', async () => {
  const simulator = await openScreen('LetterCalendar', {}, { scenario: 'reading-device' });
  // Of this day there are only phonemes.
  await tap('4日');
  // The page opened on 6 January and asked for words. The tap on the 4th went straight to
  // phonemes, so there is still just one request for words, and it is for the 6th.
  expect([screen.getByText('当日音素'), asked(simulator, englishPaths.GET_WORD_HISTORY)]).toEqual([
    expect.anything(),
    [expect.objectContaining({ query: expect.objectContaining({ date: '2027-01-06' }) })],
  ]);
  simulator.world.isServerDown = true;
  await tap('5日');
  // The figures and the share button of the 4th must not stay on the screen under the date of the
  // 5th.
  expect([screen.queryByText('当日音素'), screen.queryByLabelText('分享')]).toEqual([null, null]);
  simulator.world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByText('2027年01月05日')).toBeTruthy();
  // The server says how many words stand on a page, and no more go to the device at once.
  const sent = jest.spyOn(simulator.native.VLKNativePlugin, 'sendLetterCardToDevice');
  await settle(() => fireEvent(screen.getAllByText(TITLE)[0]!, 'endReached'));
  // The second page starts after the 20 words of the first. Query values are compared as strings.
  expect(asked(simulator, englishPaths.GET_WORD_HISTORY).at(-1)?.query.offset).toBe('20');
  await tap('开始复习');
  await tap('开启学习');
  // More than one page has been asked for by now, yet 20 uids go out, the limit that came with the
  // page.
  expect(sent.mock.calls.map(([uids, kind]) => [uids.length, kind])).toEqual([[20, 'word']]);
});

test('after an outage a tab is loaded again where it is, with what stands over its cards', async () => {
  // Both ways back are tried on both screens: the button on the page, and the news that the
  // network is there again.
  for (const tryAgain of [() => tap('重新加载'), () => settle(() => tellPages('online'))]) {
    const calendar = await openScreen('LetterCalendar', { date: '2027-01-04' }, { scenario: 'reading-device' });
    calendar.world.isServerDown = true;
    // The server is already down when the tab changes, so it is the letters that fail and must
    // come back, not the phonemes that were in front before.
    await settle(() => fireEvent.press(screen.getByRole('tab', { name: '字母' })));
    await screen.findByText('数据加载失败');
    calendar.world.isServerDown = false;
    await tryAgain();
    // That day there were only phonemes, but the parent wants to know about letters.
    expect(screen.getByText('当日字母')).toBeTruthy();

    // This screen has had no successful load at all, so its total figures and the activity button
    // must come with the retry as well.
    const { world } = await openScreen('LetterCard', {}, { scenario: 'server-down' });
    world.isServerDown = false;
    await tryAgain();
    expect([screen.getByText('累计学习'), screen.getByLabelText('活动')]).toHaveLength(2);
  }
});

test('figures that have failed are asked for again when their tab is shown', async () => {
  // Counts the answers given, and hides the helper of the same name within this test. The first
  // request finds 0 and gets code 500; later ones find 1 or more and get the title.
  let asked = 0;
  const refuseOnce = ({ server }: Simulator) =>
    server.on('GET', englishPaths.GET_PHONEME_STUDY_DATA, () =>
      asked++ ? { code: 200, data: { title: '当日音素' } } : { code: 500 },
    );
  await openScreen('LetterCalendar', { date: '2027-01-04' }, { scenario: 'reading-device', prepare: refuseOnce });
  // Leaving the phonemes and coming back is what makes the page ask again, as no reload button is
  // pressed here.
  for (const name of ['音素', '单词', '音素'])
    await settle(() => fireEvent.press(screen.getByRole('tab', { name })), 500);
  expect(await screen.findByText('当日音素')).toBeTruthy();
});

test('an item tells each time that it was studied, page by page', async () => {
  const simulator = await openScreen('LetterDetail', { uid: 82_001 }, { scenario: 'server-down' });
  // Without a loaded item there is nothing to send, so the button is left out.
  expect(screen.queryByText('开始学习')).toBeNull();
  simulator.world.isServerDown = false;
  // The same letter is studied twelve times. That must give twelve entries and not one, which is
  // two more than a page of ten holds.
  studyPushed(simulator.world, Array(12).fill(82_001), 'letter');
  await wait(5000);
  await tap('重新加载');
  expect(screen.getAllByText(/^时长: \d+秒$/)).toHaveLength(10);
  await settle(() => fireEvent(screen.getAllByText(/^时长/)[0]!, 'endReached'));
  // Ten rows are there, so the next page begins at offset 10.
  expect(asked(simulator, '/82001/evaluations').at(-1)?.query.offset).toBe('10');
  expect(screen.getByText(/^查看\d+个关联单词$/)).toBeTruthy();
  // The count in this label comes from the data, so the exact text is read off the screen and then
  // tapped.
  await tap(screen.getByText(/^查看\d+个关联单词$/).props.children as string);
  expect(screen.getByText('关联单词')).toBeTruthy();
});

test('a shared picture holds sixty cards, and its code only while it is shared', async () => {
  // One card more than the picture holds. The phonetic gives each card a title that TITLE matches,
  // so the cards can be counted.
  const datas = Array.from({ length: 61 }, (_, uid) => ({ uid, word: `word${uid}`, phonetic: 'a' }));
  await openScreen('LetterCardShare', { date: '2027-01-05', type: 'LETTER_WORD', datas });
  expect([screen.getAllByText(TITLE).length, screen.getByText('仅展示前60个学习内容')]).toEqual([
    60,
    expect.anything(),
  ]);
  await tap('分享');
  // Nobody can read the page under an open sheet, but it is drawn.
  expect(screen.getByText('扫码一起学英语', { includeHiddenElements: true })).toBeTruthy();
  await tap('取消');
  expect(screen.queryByText('扫码一起学英语')).toBeNull();
});
