/*
 * Checks how `IntroPage` treats what its web page posts: height reports change the layout or reach
 * `firstShowAll`, while other messages reach `onPressItem` only from an accepted sender. The
 * helpers find the native web view in the drawn tree and fire its events by hand, so no real page
 * is loaded.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { NativeModules, StyleSheet } from 'react-native';
import { IntroPage } from './IntroPage';

NativeModules.RNCWebViewModule ??= {};

/**
 * A frame sandboxed without its own origin has an opaque one, which browsers write as the word
 * null.
 */
const ADVERT = 'null';

/**
 * Gives undefined when no web view is drawn, in spite of the `!`; the last test relies on that.
 */
const webView = () => screen.container.queryAll(({ type }) => type === 'RNCWebView')[0]!;
const height = () => StyleSheet.flatten(webView().parent?.parent?.props.style).height;
const post = (data: string, url = 'https://m.velko.example') =>
  fireEvent(webView(), 'message', { nativeEvent: { data, url } });

test('a page sets its height, also one that a link led to', async () => {
  const firstShowAll = jest.fn();
  await render(<IntroPage source={{ html: '<p>介绍</p>' }} initHeight={80} firstShowAll={firstShowAll} />);
  await post('{"type":"setHeight","height":50}');
  await post('{"type":"setHeight","height":"90%"}');
  // 50 is not above the smallest height and "90%" is not a number, so the initial 80 stays.
  expect(height()).toBe(80);
  await post('{"type":"setHeight","height":51}');
  expect(height()).toBe(51);
  await post('{"type":"setHeight","height":60}', 'https://baike.example/');
  expect(height()).toBe(60);
  await post('{"type":"heightIsEqual","height":300}');
  expect(firstShowAll).toHaveBeenCalledWith(300);
});

test('only a page of the maker may ask for more, and an advert in it is none', async () => {
  const onPressItem = jest.fn();
  await render(<IntroPage source={{ html: '<iframe sandbox="allow-scripts"></iframe>' }} onPressItem={onPressItem} />);
  await post('not JSON');
  for (const sender of [ADVERT, '', 'about:blank', 'about:srcdoc', 'data:text/html,x', 'https://evil.example/']) {
    await post('{"type":"execCmd","data":{"cmd":"CleanAllData"}}', sender);
  }
  // Neither the text that isn't JSON nor a command from one of these senders gets through.
  expect(onPressItem).not.toHaveBeenCalled();
  await post('{"type":"doJump","data":{"code":"1"},"from":"page"}');
  expect(onPressItem).toHaveBeenCalledWith({ type: 'doJump', data: { code: '1' }, from: 'page' });
});

test('a page that could not be reached can be loaded again', async () => {
  await render(<IntroPage source={{ uri: 'https://m.velko.example/help' }} />);
  await fireEvent(webView(), 'loadingError', { nativeEvent: {}, persist: () => {}, isDefaultPrevented: () => false });
  expect(webView()).toBeUndefined();
  await fireEvent.press(screen.getByText('重新加载'));
  expect(webView()).toBeTruthy();
});
