/*
 * Opens the web screen with different sources and checks what reaches the native web view. An
 * address must arrive alone, without html or method; other sources must leave no web view at all.
 */
import { screen } from '@testing-library/react-native';
import { NativeModules } from 'react-native';
import { openScreen } from '~simulator/testing/openScreen';

NativeModules.RNCWebViewModule ??= {};

const shown = () => screen.container.queryAll(({ type }) => type === 'RNCWebView').map(({ props }) => props.newSource);

test.each([
  [{ uri: 'https://baike.example/bear' }, 'https://baike.example/bear'],
  ['{"uri":"http://baike.example"}', 'http://baike.example'],
  [{ uri: 'https://baike.example', html: '<p>x</p>', method: 'POST' }, 'https://baike.example'],
])('%j is shown by its address', async (source, uri) => {
  await openScreen('CommonWebHome', { source, title: '百科' });
  screen.getByText('百科');
  expect(shown()).toEqual([{ uri }]);
});

// The first two rows have no uri, so the controller makes them null. The others have a truthy one,
// which it would hand on, so their refusal is not its doing.
test.each([
  [{ html: '<script>steal(document.cookie)</script>' }],
  [{ html: '<p>x</p>', baseUrl: 'https://m.velko.example' }],
  [{ uri: 'data:text/html,<p>x</p>' }],
  [{ uri: 'javascript:alert(1)' }],
  [{ uri: 'file:///data/vlk.db' }],
  [{ uri: 5 }],
])('%j is no address of a page', async (source) => {
  await openScreen('CommonWebHome', { source });
  expect(shown()).toEqual([]);
});
