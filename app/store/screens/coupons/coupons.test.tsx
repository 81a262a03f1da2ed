import { fireEvent, screen } from '@testing-library/react-native';
import { coinPaths } from '@/domain/coins/coinPaths';
import { walletOf } from '~simulator/areas/store/coupons';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { changeBox, fillBoxes, isPaste } from './couponCode/codeBoxes';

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

test('what was pasted fills the boxes, wherever the cursor was', () => {
  expect(fillBoxes('ABCDEFGHIJ')).toEqual({ texts: ['ABCD', 'EFGH', 'IJ', ''], focus: 2 });
  expect(fillBoxes('ABCDEFGHIJKLMNOPQ')).toEqual({ texts: ['ABCD', 'EFGH', 'IJKL', 'MNOP'] });
  expect([isPaste('xABCDE', 'ABCDE', 1), isPaste('ABCDE', 'ABCDE', undefined)]).toEqual([true, true]);
  expect([isPaste('ABCDE', '', 4), isPaste('ABCDE', 'VWXYZ', 4)]).toEqual([false, false]);
});

const type = (box: number, text: string) =>
  settle(() => fireEvent.changeText(screen.getByLabelText(`激活码第${box}组`), text));

test('a pasted code shows its coupon, which is in the wallet once it is activated', async () => {
  const simulator = await openScreen('CouponHome');
  await tap('输入激活码');
  await simulator.host.phone.clipboard.setText('velko2027coupon1');
  await type(1, 'velko2027coupon1');
  expect(screen.getByText('50Vel币内容券')).toBeOnTheScreen();
  await tap('确定激活');
  expect(simulator.phone.toasts).toEqual(['激活成功']);
  await tap('内容券');
  expect(screen.getByText('50Vel币内容券')).toBeOnTheScreen();
});

test('a coupon is in the wallet also when the answer to its code was lost', async () => {
  const simulator = await openScreen('CouponHome');
  await tap('内容券');
  await tap('输入激活码');
  for (const [index, text] of ['VELK', 'O202', '7COU', 'PON1'].entries()) await type(index + 1, text);
  loseAnswers(simulator);
  await tap('确定激活');
  await settle(() => simulator.backButton.press());
  expect(screen.getByText('50Vel币内容券')).toBeOnTheScreen();
});

test('only the coupon of the code in the boxes is shown and activated', async () => {
  const simulator = await openScreen('CouponCode', { codes: 'VELKO2027COUPON1' });
  const answers = holdAnswers(simulator, coinPaths.GET_COUPON_DETAIL);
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
  simulator.world.devices[0]!.isOnline = true;
  await tap('确定激活');
  expect(simulator.phone.toasts).toEqual(['激活失败，请保持设备在线后重试。', '激活成功，流量已经到账']);
});

test('the wallet tells used coupons from those that expired', async () => {
  await openScreen('CouponHome');
  expect(screen.getByText('100Vel币会员券')).toBeOnTheScreen();
  await tap('已使用');
  expect(screen.queryByText('100Vel币会员券')).toBeNull();
  expect(screen.getAllByLabelText('已使用').length).toBeGreaterThan(1);
  await tap('已过期');
  await tap('内容券');
  expect(screen.getByText('80Vel币内容券')).toBeOnTheScreen();
});
