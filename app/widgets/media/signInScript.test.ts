/*
 * Checks which pages get the sign-in cookie by running the script in a bare context that has only
 * a location and a document. Addresses that don't qualify must yield an empty script, so there is
 * nothing to run.
 */
import { runInNewContext } from 'node:vm';
import { signInScript } from './signInScript';

/** The cookie of a page that has loaded at one address and stands at another when the script arrives. */
function cookieOf(loaded: string, current = loaded): string {
  const page = { cookie: '' };
  // Two spaces, a quote and a backslash must come through the script's string unchanged.
  runInNewContext(signInScript(loaded, 'Bearer  t0"k\\en'), { location: new URL(current), document: page });
  return page.cookie;
}

test.each([
  'https://m.velko.example/fh5/help/nfc',
  'https://m-demo.velko.example?vipType=vip',
  'https://M.Velko.example#top',
  'https://m.velko.example',
])('%s gets the sign-in', (address) =>
  expect(cookieOf(address)).toBe('Authorization=Bearer  t0"k\\en; path=/; secure'),
);

test.each([
  'http://m.velko.example/',
  'https://m.velko.example.evil.com/',
  'https://evil-velko.example/',
  'https://m.velko.example@evil.com/',
  'https://m.velko.example:8443/',
  'https://evil.com/?from=https://m.velko.example/',
  'https://evil.com/https://m.velko.example',
  'https://m.velko.example\\.evil.com/',
  'data:text/html,https://m.velko.example/',
  'about:blank',
])('%s never sees it', (address) => expect(signInScript(address, 'Bearer  token')).toBe(''));

// The script isn't empty here; its own comparison of the origin, made when it runs, holds the
// cookie back.
test('a page that was left in the meantime gets nothing', () =>
  expect(cookieOf('https://m.velko.example/a', 'https://evil.com/')).toBe(''));
