/*
 * Checks how a coupon code is typed, pasted and activated and what the coupon pages then show,
 * against a simulated server. The first two tables call changeBox directly, without a screen. The
 * rest open a screen, tap visible texts and read back the screen, the toasts or the simulator's
 * state. Boxes count from 0 in changeBox, but from 1 in the labels that the `type` helper looks
 * for.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { coinPaths } from '@/domain/coins/coinPaths';
import { walletOf } from '~simulator/areas/store/coupons';
import type { Simulator } from '~simulator/createSimulator';
import { readScreen, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { changeBox } from './couponCode/codeBoxes';

// The columns are the texts before, the changed box, its new text, what that box then shows and
// which box gets the focus. 'EFGHI' in box 2 leaves 'EFGH' there and leads to box 3. An undefined
// focus means that the cursor stays.
test.each([
  ['a fifth character leads to the next box with room', ['ABCD', '', 'EFGH', ''], 2, 'EFGHI', 'EFGH', 3],
  ['boxes before have room, too', ['ABCD', '', 'EFGH', 'IJK'], 3, 'IJKL', 'IJKL', 1],
  ['a complete code leaves the cursor', ['ABCD', 'EFGH', 'IJKL', 'MNO'], 3, 'MNOP', 'MNOP', undefined],
  ['an emptied box leads back', ['ABCD', 'EFGH', 'I', ''], 2, '', '', 1],
  ['but not the first one', ['A', '', '', ''], 0, '', '', 0],
])('typing a code: %s', (_title, texts, box, text, shown, focus) => {
  const changed = changeBox({ texts }, box, text);
  expect([changed.texts[box], changed.focus]).toEqual([shown, focus]);
});

// A field reports its whole text, so pasting 'ABCDEFG' behind 'AB' arrives as 'ABABCDEFG', and the
// old 'AB' must go. In the same way 'CDEFGH' between A and B arrives as 'ACDEFGHB' and replaces
// both letters and the X of the next box. The last row also begins with the old text, but there it
// belongs to the code and must stay.
test.each([
  ['into an empty box', ['', '', '', ''], 1, 'ABCDEFGHIJ', ['ABCD', 'EFGH', 'IJ', ''], 2],
  ['too much', ['', '', '', ''], 0, 'ABCDEFGHIJKLMNOPQ', ['ABCD', 'EFGH', 'IJKL', 'MNOP'], undefined],
  ['behind the beginning of itself', ['AB', '', '', ''], 0, 'ABABCDEFG', ['ABCD', 'EFG', '', ''], 1],
  ['between two letters', ['AB', 'X', '', ''], 0, 'ACDEFGHB', ['CDEF', 'GH', '', ''], 1],
  [
    'over the beginning of itself',
    ['ABCD', '', '', ''],
    0,
    'ABCDEFGHIJKLMNOP',
    ['ABCD', 'EFGH', 'IJKL', 'MNOP'],
    undefined,
  ],
])('what was pasted fills the boxes: %s', (_title, texts, box, text, shown, focus) => {
  // Compares all four boxes, unlike the table above, which looks only at the changed one.
  expect(changeBox({ texts }, box, text)).toEqual({ texts: shown, ...(focus !== undefined && { focus }) });
});

testErrands([
  ['CouponHome', ['50Vel币会员券'], { opens: 'MallHome' }],
  ['CouponHome', ['说明'], { opens: ['AppActiveH5Home', { title: '优惠券' }] }],
  ['CouponHome', ['兑换券'], { shows: '任选一张精品专辑，永久收听 免费' }],
  [
    'SelectCoupon',
    [],
    { shows: '✓ 新春暖心陪伴专享内容大礼券', hides: '✓ 60' },
    { params: { selectedCouponIds: [2] } },
  ],
]);

/**
 * Sets the whole text of a box at once, since changeText hands over the full value and not a
 * keystroke.
 */
const type = (box: number, text: string) =>
  settle(() => fireEvent.changeText(screen.getByLabelText(`激活码第${box}组`), text));

test('a pasted code shows its coupon, which is in the wallet once it is activated', async () => {
  const simulator = await openScreen('CouponHome');
  await tap('输入激活码');
  // All 16 characters go into the first box and in lower case; they must still find the coupon of
  // VELKO2027COUPON1.
  await type(1, 'velko2027coupon1');
  expect(screen.getByText('50Vel币内容券')).toBeOnTheScreen();
  await tap('确定激活');
  expect(simulator.phone.toasts).toEqual(['激活成功']);
  await tap('内容券');
  expect(readScreen()).toMatch(/50Vel币内容券 有效期至\S+ 减50 无门槛/);
});

// With 0 for `following` one tap must be enough. With 1 the parent has to act once more, by
// tapping again or by retyping the last box.
test.each([
  ['at once', 0, async () => {}],
  ['when the parent tries again', 1, () => tap('确定激活')],
  [
    'when the code is typed again',
    1,
    async () => {
      // The box holds 'PON1' already. Making it incomplete first turns the second call into a real
      // change.
      await type(4, 'PON');
      await type(4, 'PON1');
    },
  ],
])(
  'a parent learns that a coupon is in the wallet although the answer was lost: %s',
  async (_when, following, goOn) => {
    const simulator = await openScreen('CouponHome');
    await tap('内容券');
    await tap('输入激活码');
    for (const [index, text] of ['VELK', 'O202', '7COU', 'PON1'].entries()) await type(index + 1, text);
    // Comes after the typing, so the coupon has been found before answers get lost.
    loseAnswers(simulator, following);
    await tap('确定激活');
    await goOn();
    expect(simulator.phone.toasts.at(-1)).toBe('激活成功，请到“我的优惠券”查看');
    expect(screen.getByText('50Vel币内容券')).toBeOnTheScreen();
  },
);

test('a server that refuses everything has not activated the code', async () => {
  const { server, phone } = await openScreen('CouponCode', { codes: 'VELKO2027COUPON1' });
  // Bound, because the replacement calls it as a plain function and it would otherwise lose its
  // `this`.
  const request = server.request.bind(server);
  server.request = async (method, url, body) => {
    if (method !== 'POST') return request(method, url, body);
    // From the first POST on, the coupon's details and the categories fail as well, so neither can
    // tell whether the code was used. The timeout must then be reported as a failure.
    for (const path of [coinPaths.GET_COUPON_DETAIL, coinPaths.GET_COUPON_CATEGORIES]) {
      server.on('GET', path, () => ({ errCode: 503, msg: '服务器正在维护' }));
    }
    return { error: 408 };
  };
  await tap('确定激活');
  expect(phone.toasts).toEqual(['网络超时，请检查网络环境']);
});

test('a wallet without categories is empty', async () => {
  const prepare = ({ server }: Simulator) => server.on('GET', coinPaths.GET_COUPON_CATEGORIES, () => ({ errCode: 0 }));
  await openScreen('CouponHome', {}, { prepare });
  expect(screen.getByText('呀，木有找到内容～')).toBeOnTheScreen();
});

test('only the coupon of the code in the boxes is shown and activated', async () => {
  const simulator = await openScreen('CouponCode', { codes: 'VELKO2027COUPON1' });
  const answers = holdAnswers(simulator, coinPaths.GET_COUPON_DETAIL);
  // No answer about a coupon arrives before arrive() is called. By then the box holds 'PON', so
  // the late answer for 'PON1' must not bring the button back.
  await type(4, 'PON2');
  expect(screen.queryByText('确定激活')).toBeNull();
  await type(4, 'PON1');
  await type(4, 'PON');
  await answers.arrive();
  expect(screen.queryByText('确定激活')).toBeNull();
  await type(4, 'PO-1');
  expect(simulator.phone.toasts).toEqual(['请输入正确激活码']);
  expect(walletOf(simulator.world).usedCodes.size).toBe(0);
});

test('a data plan goes to a device that is online', async () => {
  const codes = 'VELKO2027DATA001';
  const simulator = await openScreen('CouponCode', { codes }, { scenario: 'device-offline' });
  await tap('确定激活');
  // The code is the same in both attempts, so the failed one must not have used it up.
  simulator.world.devices[0]!.isOnline = true;
  await tap('确定激活');
  expect(simulator.phone.toasts).toEqual(['激活失败，请保持设备在线后重试。', '激活成功，流量已经到账']);
});

test('the wallet tells used coupons from those that expired', async () => {
  const { server } = await openScreen('CouponHome');
  expect(screen.getByText('100Vel币会员券')).toBeOnTheScreen();
  await tap('已使用');
  expect(screen.queryByText('100Vel币会员券')).toBeNull();
  expect(screen.getAllByLabelText('已使用').length).toBeGreaterThan(1);
  await tap('11Vel币会员券');
  // The event climbs from the coupon's name to the nearest ancestor that handles it, which is how
  // the list learns that its end was reached. The next request must keep the status filter and go
  // on at offset 20.
  await settle(() => fireEvent(screen.getByText('11Vel币会员券'), 'endReached'));
  expect(server.requests.at(-1)?.query).toMatchObject({ status: 'used', offset: '20' });
  await tap('已过期');
  await tap('内容券');
  expect(screen.getByText('80Vel币内容券')).toBeOnTheScreen();
});

test('the coupons stay for who comes back from the codes where there is no network', async () => {
  const { backButton, world } = await openScreen('CouponHome');
  await tap('输入激活码');
  // Goes down only after the coupons have loaded, so a reload on the way back could not bring
  // them.
  world.isServerDown = true;
  await settle(() => backButton.press());
  expect(screen.getByText('100Vel币会员券')).toBeOnTheScreen();
});
