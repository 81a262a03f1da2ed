import { fireEvent, screen } from '@testing-library/react-native';
import { COMING_ISBN } from '~simulator/areas/books/answerBookEntry';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

test('who goes on typing is not thrown into the books of the earlier text', async () => {
  const { world } = await openScreen('BookSearch');
  world.latency = 500;
  const field = () => screen.getByLabelText('搜索');
  await settle(() => fireEvent.changeText(field(), '小熊'));
  await settle(() => fireEvent(field(), 'submitEditing'));
  await settle(() => fireEvent.changeText(field(), '小熊出发'), 1000);
  expect(screen.getByRole('button', { name: '搜一搜小熊出发' })).toBeTruthy();
});

test('who asks for a book that was not found comes back to the earlier searches', async () => {
  const { phone } = await openScreen('BookSearch');
  const field = () => screen.getByLabelText('搜索');
  await settle(() => fireEvent.changeText(field(), '会飞的外婆'));
  await settle(() => fireEvent(field(), 'submitEditing'));
  await settle(() => fireEvent.changeText(field(), ''));
  await tap('申请绘本录入');
  await tap('《会飞的外婆》，正在录制');
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '申请绘本录入' }).at(-1)!));
  expect(phone.toasts).toEqual(['申请录入成功']);
  expect(screen.getByRole('button', { name: '会飞的外婆' })).toBeOnTheScreen();
});

test('a book that was asked for without an answer counts as asked for', async () => {
  const { phone, server } = await openScreen('BookrackIsbnResult', { isbnCode: COMING_ISBN }, { prepare: loseAnswers });
  await tap('会飞的外婆');
  await tap('加急+1');
  expect([phone.toasts, server.writes]).toEqual([['加急成功'], 1]);
});
