import { fireEvent, render, screen } from '@testing-library/react-native';
import { NativeModules, StyleSheet } from 'react-native';
import { IntroPage } from './IntroPage';

NativeModules.RNCWebViewModule ??= {};

const webView = () => screen.container.queryAll(({ type }) => type === 'RNCWebView')[0]!;
const height = () => StyleSheet.flatten(webView().parent?.parent?.props.style).height;

test('a page sets its height, and only a page of the maker may ask for more', async () => {
  const onPressItem = jest.fn();
  const firstShowAll = jest.fn();
  await render(
    <IntroPage
      source={{ html: '<p>介绍</p>', baseUrl: '' }}
      initHeight={80}
      onPressItem={onPressItem}
      firstShowAll={firstShowAll}
    />,
  );
  const post = (data: string, url = 'about:blank') => fireEvent(webView(), 'message', { nativeEvent: { data, url } });

  await post('{"type":"setHeight","height":50}');
  expect(height()).toBe(80);
  await post('{"type":"setHeight","height":51}');
  expect(height()).toBe(51);
  await post('{"type":"heightIsEqual","height":300}');
  expect(firstShowAll).toHaveBeenCalledWith(300);

  await post('not JSON');
  await post('{"type":"execCmd"}', 'https://evil.example/');
  expect(onPressItem).not.toHaveBeenCalled();
  await post('{"type":"doJump","data":{"code":"1"},"from":"page"}');
  expect(onPressItem).toHaveBeenCalledWith({ type: 'doJump', data: { code: '1' }, from: 'page' });
});
