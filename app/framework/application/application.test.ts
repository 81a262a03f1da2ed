/*
 * Checks the app's events and its wait indicator through a simulated phone. Both wait tests open a
 * page, show and hide waits by way of DApplication or that page, and read from the phone's screen
 * which text is left.
 */
import { openScreen, settle } from '~simulator/testing/openScreen';
import { DApplication } from './DApplication';

/**
 * Looked up anew at each call: the last entry of the route map.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;

test('a listener that throws stops nobody else', () => {
  // Keeps the expected error out of the output and lets it be counted.
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  const heard: unknown[] = [];
  const listeners = [
    DApplication.addListener('change', () => {
      throw new Error('no luck');
    }),
    DApplication.addListener('change', (data) => heard.push(data)),
  ];
  DApplication.emit('change', 5);
  expect(heard).toEqual([5]);
  expect(error).toHaveBeenCalledTimes(1);
  for (const listener of listeners) listener.remove();
  error.mockRestore();
});

test('the wait indicator stays until the last call has ended', async () => {
  const { phone } = await openScreen('Example');
  const ends: (() => void)[] = [];
  const call = () => new Promise<void>((resolve) => void ends.push(resolve));
  const wait = () => phone.getScreen().wait;
  // Both calls stay open until their entry in `ends` is run, so the test decides which ends first.
  await settle(() => void Promise.all([page().callWithWait(call, '保存中'), page().callWithWait(call, '删除中')]));
  expect(wait()).toBe('删除中');
  await settle(() => ends[1]?.());
  expect(wait()).toBe('保存中');
  // A hide without an owner must not end the wait of a call that still runs.
  await settle(() => DApplication.hideWait());
  expect(wait()).toBe('保存中');
  await settle(() => ends[0]?.());
  expect(wait()).toBeNull();
});

test('a wait that nobody owns belongs to the page on top', async () => {
  const { phone } = await openScreen('Example');
  await settle(() => DApplication.showWait('支付中...'));
  // A stranger as owner hides nothing; the page on top does.
  await settle(() => DApplication.hideWait({}));
  expect(phone.getScreen().wait).toBe('支付中...');
  await settle(() => DApplication.hideWait(page()));
  expect(phone.getScreen().wait).toBeNull();

  const closed = page();
  await settle(() => DApplication.showWait());
  await settle(() => closed.dissmissViewController());
  expect(phone.getScreen().wait).toBeNull();
  // A wait for a page that is already closed must not appear, or nobody would end it.
  await settle(() => DApplication.showWait('太晚了', closed));
  expect(phone.getScreen().wait).toBeNull();
});
