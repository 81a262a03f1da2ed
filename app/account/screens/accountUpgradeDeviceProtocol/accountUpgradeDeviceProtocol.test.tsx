/*
 * Drives the screen of the upgrade notice from outside: a test opens it by its route, acts on it
 * through labels, taps and web view messages, and checks the button's text, the toasts or the open
 * layers. The first test walks the whole way from the count of nine seconds to the page that opens
 * after agreeing. The others look at how the notice reports its size, at an unknown type, and at a
 * server that comes back.
 */
import { runInNewContext } from 'node:vm';
import { fireEvent, screen } from '@testing-library/react-native';
import type { BaseController } from '@/framework';
import { DApplication } from '@/framework';
import { tellPages } from '@/framework/loading/pageNews';
import { refuse } from '~simulator/server/answers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { accountPaths } from '../../api/accountPaths';
import type { AccountUpgradeDeviceProtocolView } from './AccountUpgradeDeviceProtocolView';

const AGREEMENT = '我已确认了解并同意升级后的功能变更';

/**
 * Reads the route map anew on every call and takes its last controller, so it may only be called
 * once openScreen has finished.
 */
const page = () =>
  ([...DApplication.getRouteMap().values()].at(-1) as BaseController).viewPage as AccountUpgradeDeviceProtocolView;

test('the parent reads, scrolls to the end and agrees before the upgrade can go on', async () => {
  const { server, phone } = await openScreen('AccountUpgradeDeviceProtocol', { type: 'max' });
  screen.getByText('请仔细阅读（9）');
  await wait(9000);
  screen.getByText('请滑动阅读全部内容');
  // The end is set straight on the page here, without a scroll event from the notice.
  await settle(() => page().reloadData({ isScrollToEnd: true }));
  screen.getByText('请勾选确认了解并同意');
  await tap(AGREEMENT);

  server.on('POST', accountPaths.POST_AGREE_UPGRADE_PROTOCOL, () => refuse(500, '服务异常'));
  await tap('确认升级');
  // A refusal must leave no waiting sign behind and no further layer, or the second tap could not
  // go on from here.
  expect(phone.getScreen()).toMatchObject({ wait: null, layers: [{ kind: 'entry' }] });
  expect(phone.toasts).toEqual(['服务异常']);

  server.on('POST', accountPaths.POST_AGREE_UPGRADE_PROTOCOL, () => ({ code: 200, data: {} }));
  await tap('确认升级');
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'AppActiveH5Home' });
});

test.each([
  ['fits into the window can be agreed to', 'complete', 600, 0, '确认升级'],
  ['only fills itself later is read first', 'complete', 2000, 0, '请滑动阅读全部内容'],
  ['was read to its end can be agreed to before a slow picture has come', 'interactive', 2000, 1400, '确认升级'],
])('a notice that %s', async (_name, readyState, scrollHeight, scrollTop, button) => {
  await openScreen('AccountUpgradeDeviceProtocol', { type: 'max' });
  // The last web view on the screen is taken as the notice.
  const notice = screen.container.queryAll(({ type }) => type === 'RNCWebView').at(-1)!;
  const report = (data: string) => void fireEvent(notice, 'message', { nativeEvent: { data, url: '' } });
  const window = Object.assign(new EventTarget(), { innerHeight: 600, ReactNativeWebView: { postMessage: report } });
  const document = { documentElement: { scrollHeight: 600, scrollTop: 0 }, readyState };
  runInNewContext(notice.props.injectedJavaScript as string, { window, document, setTimeout });
  await tap(AGREEMENT);
  // Only now does the notice get its final height, after the script was started at 600. In the
  // last row 1400 scrolled plus a window of 600 make the full 2000.
  document.documentElement = { scrollHeight, scrollTop };
  if (scrollTop > 0) await settle(() => void window.dispatchEvent(new Event('scroll')));
  await wait(9000);
  screen.getByText(button);
});

test('without the notice there is nothing to agree to', async () => {
  await openScreen('AccountUpgradeDeviceProtocol', { type: 'unknown' });
  screen.getByText('数据加载失败');
  expect(screen.queryByLabelText(AGREEMENT)).toBeNull();
});

test('the notice is read as soon as the phone has its network again', async () => {
  const { world } = await openScreen('AccountUpgradeDeviceProtocol', { type: 'max' }, { scenario: 'server-down' });
  // The server has to be back before the pages are told, or the new request would fail like the
  // first.
  world.isServerDown = false;
  await settle(() => tellPages('online'));
  screen.getByText('请仔细阅读（9）');
});
