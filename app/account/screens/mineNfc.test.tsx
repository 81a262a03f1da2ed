/*
 * Runs the AccountMineNfc screen against a simulated phone and server, and checks which lists it
 * asks for, when it loads them again and where a tap or long press on a card leads. The tests act
 * through visible text, then read the screen or the simulator's requests, toasts and layers. Some
 * change the simulated world midway, to see the same action fail and then work.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { Simulator } from '~simulator/createSimulator';
import { testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const isShown = (text: string) => screen.queryAllByText(text).length > 0;
const topLayer = ({ phone }: Simulator) => phone.getScreen().layers.at(-1);
/**
 * The last part of each card request's path, in the order of the requests. Repeats are kept, so a
 * needless reload shows up as an extra entry.
 */
const askedTypes = ({ server }: Simulator) =>
  server.requests.filter(({ path }) => path.includes('nfc-cards/')).map(({ path }) => path.split('/').at(-1));

type Measure = (callback: (x: number, y: number, width: number, height: number) => void) => void;

/** Views have no place in tests. */
const { measureInWindow } = jest.requireActual<{ default: { measureInWindow: jest.Mock<void, Parameters<Measure>> } }>(
  '@react-native/jest-preset/jest/MockNativeMethods',
).default;
// Each measured view gets the same box, 100 high and 180 from the top, and the callback runs at
// once.
beforeEach(() => measureInWindow.mockImplementation((callback) => callback(0, 180, 390, 100)));

testErrands([
  ['AccountMineNfc', ['说明'], { opens: ['AppActiveH5Home', { title: 'NFC' }] }],
  ['AccountMineNfc', ['Rain, Rain, Go Away'], { shows: '播放 Rain, Rain, Go Away' }],
  [
    'AccountMineNfc',
    ['专辑', '英文儿歌100首：从摇篮曲到动作歌，跟着节奏学会第一批单词'],
    { opens: ['AlbumDetail', { uid: 4102 }] },
  ],
  ['AccountMineNfc', ['专辑'], { shows: '声音：48 3206 12.8万 ID:0001200458' }],
  ['AccountMineNfc', ['打卡', '每天一首古诗'], { opens: ['GroupCourseDetail', { uid: 5201 }] }],
]);

async function pressLong(text: string): Promise<void> {
  await settle(() => fireEvent(screen.getByText(text), 'longPress'));
}

// The opening type is not always the type asked for: 'radio' asks for 'album', and 'punchCourse'
// for three lists, whose order is checked too.
test.each([
  [undefined, ['track']],
  ['radio', ['album']],
  ['punchCourse', ['group', 'punchCourse', 'dailyCourse']],
  ['app', ['app']],
  ['groupBindNFC', ['group']],
])('opened for %s it asks for %j', async (type, types) => {
  expect(askedTypes(await openScreen('AccountMineNfc', { type }))).toEqual(types);
});

test('a tab that comes back is not loaded again, until a card has changed', async () => {
  const simulator = await openScreen('AccountMineNfc');
  await tap('专辑');
  await tap('音频');
  expect(askedTypes(simulator)).toEqual(['track', 'album']);
  // The audio tab is open at this moment, so 'track' is expected again before 'album', whose tab
  // is tapped afterwards.
  await settle(() => simulator.events.emit('NotifyReplaceNfc', {}));
  await tap('专辑');
  expect(askedTypes(simulator)).toEqual(['track', 'album', 'track', 'album']);
});

test('unbinding asks first, and takes the card from the list once it has worked', async () => {
  const simulator = await openScreen('AccountMineNfc');
  const name = 'Rain, Rain, Go Away';
  simulator.world.isServerDown = true;
  const unbind = async () => {
    await pressLong(name);
    await tap('解除绑定');
    await tap('确定');
  };
  await unbind();
  // The card is still listed after the failure, and the one toast gives the reason; the second try
  // needs the whole way through the menu again.
  expect([isShown(name), simulator.phone.toasts]).toEqual([true, ['网络超时，请检查网络环境']]);
  simulator.world.isServerDown = false;
  await unbind();
  expect(isShown(name)).toBe(false);
});

test('a card can be given something else', async () => {
  const simulator = await openScreen('AccountMineNfc');
  await pressLong('Rain, Rain, Go Away');
  await tap('更换绑定');
  expect(topLayer(simulator)).toMatchObject({ params: { nfcId: '0001200457' } });
});

test('functions get a card by the scanner, and only then can lose it', async () => {
  const simulator = await openScreen('AccountMineNfc', { type: 'app' });
  // No card is bound yet, so the long press must not offer to unbind.
  await pressLong('打电话给妈妈');
  expect(isShown('解除绑定')).toBe(false);
  await tap('绑卡');
  await tap('把NFC卡贴近手机');
  expect(isShown('绑卡')).toBe(false);
  await pressLong('打电话给妈妈');
  expect([isShown('解除绑定'), isShown('更换绑定')]).toEqual([true, false]);
  // The fourth argument names the handler. Binding is the only click reported in the whole flow;
  // the long presses add none.
  expect(simulator.reports.filter(({ name }) => name === 'trackClick').map(({ args }) => args[3])).toEqual([
    'onPressBindNfc',
  ]);
});

test('a study group takes one of the group cards, and the page is done', async () => {
  const simulator = await openScreen('AccountMineNfc', { type: 'groupBindNFC', uid: 9, name: '早起小队' });
  await tap('寒假读书月');
  expect(topLayer(simulator)).toMatchObject({
    code: 'ScanNFCResultHome',
    params: { nfcId: '0001200460', uid: 9, name: '早起小队', type: 'groupBindNFC' },
  });
  // One layer is left: the result page has taken the place of the card page instead of lying on
  // top of it.
  expect(simulator.phone.getScreen().layers).toHaveLength(1);
});
