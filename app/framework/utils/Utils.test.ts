/*
 * Tries the functions gathered in `Utils`, and `withoutNulls` beside them, mostly by comparing
 * lists of inputs with the results expected. Many inputs are awkward on purpose: missing versions,
 * texts without a link, broken JSON, nulls at several depths. The log and the clipboard are looked
 * at as well, since some effects don't show in a return value.
 */
import { getHost } from '../host';
import { withoutNulls } from './records';
import { Utils } from './Utils';

test.each([
  ['3.0.0', '3.2.0', true],
  ['3.2.0', '3.0.0', false],
  ['4.9.9.9', '5.0.0', true],
  ['5.0.0', '5.0.0.1', true],
  ['5.0.19.4', '5.0.19.4', false],
  ['3.10.0', '3.9.0', false],
  ['3.1', '9.0.0', false],
  [undefined, '9.0.0', false],
  ['3.0.0', null, false],
])('version %s is older than %s: %s', (a, b, older) => expect(Utils.compareVersion(a, b)).toBe(older));

/**
 * The link carries the code x1y2 and the text z3w4; as they differ, the tests can tell which of
 * them a function has read.
 */
const SHARE = '链接：https://pan.baidu.com/s/1aB-cd_EfGh?pwd=x1y2，提取码：z3w4 复制这段内容后打开网盘';

test('takes link and extraction code out of a pasted share', () => {
  expect(Utils.getLinkFromText(SHARE)).toBe('https://pan.baidu.com/s/1aB-cd_EfGh?pwd=x1y2');
  // The 1 after `/s/` isn't part of the result.
  expect(Utils.getPathFromWebUrl(SHARE)).toBe('aB-cd_EfGh');
  expect(Utils.getBaiduPwd(SHARE)).toBe('x1y2');
  expect(Utils.getBaiduPwdFromClips(SHARE)).toBe('z3w4');
  // With no space or comma around it, the link still begins at https and ends before the first
  // Chinese character.
  expect(Utils.getLinkFromText('见https://pan.baidu.com/s/1abc提取码z3w4')).toBe('https://pan.baidu.com/s/1abc');
  for (const read of [Utils.getLinkFromText, Utils.getPathFromWebUrl, Utils.getBaiduPwd, Utils.getBaiduPwdFromClips]) {
    expect(read('没有链接')).toBe('');
  }
});

test('a pasted share does not reach the log', () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  Utils.getPathFromWebUrl(SHARE);
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/x1y2|z3w4|EfGh/);
});

test('knows what the device plays and why the net disk refuses', () => {
  // The ending counts in either case, but it needs a name and a dot before it and must stand last:
  // 'mp3' and '.mp3/封面' both fail.
  expect(['故事.MP3', 'a.b.mkv', 'mp3', '说明.txt', '.mp3/封面'].map(Utils.isSupportBaidu)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
  expect(Utils.isSupportBaiduAudio('/故事/a.mkv')).toBe(false);
  expect(Utils.getGroupTransferErrorMsg(12)).toBe('分享已过期');
  expect(Utils.getGroupTransferErrorMsg(3)).toBe('服务器异常，请重试');
  expect(Utils.getBaiduErrorMSG(987654)).toBe('服务器异常，请重试');
});

test('checks and cleans texts', () => {
  expect(Utils.removeSpace(' 小 王\n子 ')).toBe('小王子');
  expect(Utils.stripAllSymbol('，。！? ~…😀')).toBe('');
  expect(Utils.stripAllSymbol('你好，Tom!')).toBe('你好Tom');
  // Thai letters are dropped altogether, whereas Chinese ones and digits stay and only the spaces
  // between them go.
  expect(Utils.stripWord('สวัสดี')).toBe('');
  expect(Utils.stripWord('早上 8 点')).toBe('早上8点');
  expect(['糖糖 2号', 'Léa', '糖@', '糖😀'].map(Utils.isContainSpecialCharacters)).toEqual([false, false, true, true]);
});

test('no null is left in what comes from outside but is signed; lists of numbers keep their places', () => {
  const answer = { name: null, baby: { swVer: null, uid: 5 }, rows: [null, { descs: null }], minutes: [3, null, 0] };
  // `toStrictEqual` would also notice a field that is left behind as undefined. The null in
  // `minutes` stays, because removing it would move the 0 to another place.
  expect(withoutNulls(answer)).toStrictEqual({ baby: { uid: 5 }, rows: [{}], minutes: [3, null, 0] });
  const order = {
    trade: { price: 3, right: null, attr: { limit: null }, rights: [null] },
    signStr: 'sign',
    tips: null,
  };
  // Beside a `signStr` the trade keeps its nulls, as a signature fits only the unchanged content;
  // the outer `tips` still goes. The same trade on its own is cleaned like any record.
  expect(withoutNulls(order)).toStrictEqual({ trade: order.trade, signStr: 'sign' });
  expect(withoutNulls(order.trade)).toStrictEqual({ price: 3, attr: {}, rights: [] });
  expect([withoutNulls(null), withoutNulls('null'), withoutNulls([null, 'a'])]).toEqual([null, 'null', ['a']]);
});

test('reads records and colours', () => {
  expect(Utils.getJSON<{ uid: number }>('{"uid":5}')).toEqual({ uid: 5 });
  expect(Utils.getJSON({ uid: 5 })).toEqual({ uid: 5 });
  // Broken JSON gives null and doesn't throw.
  expect(Utils.getJSON('{uid')).toBeNull();
  expect(Utils.optionsMerge({ title: 'a', size: 1 }, { title: 'b' })).toEqual({ title: 'b', size: 1 });
  // The alpha moves from the front to the end: '#80FF7040' becomes '#FF704080'. A colour without
  // alpha stays as it is.
  expect(['#80FF7040', '#FF7040', undefined].map(Utils.getHexAlphaColorWithColor)).toEqual([
    '#FF704080',
    '#FF7040',
    'transparent',
  ]);
});

test('copies to the clipboard', async () => {
  await Utils.setClipboardContent('邀请码');
  expect(await getHost().phone.clipboard.getText()).toBe('邀请码');
});
