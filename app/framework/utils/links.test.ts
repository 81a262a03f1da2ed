/*
 * Checks that only a plain http or https address yields a host, and that secrets are emptied while
 * the rest of the address stays.
 */
import { getWebHost, withoutSecrets } from './links';

// A browser takes what stands before an "@" for user data and goes to the host behind it, so such
// rows expect ''.
test.each([
  ['https://pan.baidu.com/s/1AbC?pwd=x1y2', 'pan.baidu.com'],
  ['http://PAN.Baidu.com:80#top', 'pan.baidu.com'],
  ['https://pan.baidu.com.evil.example/s/1AbC', 'pan.baidu.com.evil.example'],
  ['https://evil.example/https://pan.baidu.com', 'evil.example'],
  ['https://pan.baidu.com@evil.example/', ''],
  ['https://pan.baidu.com:x@evil.example/', ''],
  ['https://pan.baidu.com\\@evil.example/', ''],
  ['https://pan.baidu.com\t.evil.example/', ''],
  ['ftp://pan.baidu.com/', ''],
  ['javascript:alert("https://pan.baidu.com")', ''],
  ['', ''],
])('%j leads to %j', (address, host) => expect(getWebHost(address)).toBe(host));

test('an address is kept without what opens the file behind it', () =>
  expect(withoutSecrets('https://d.example/file?fid=7&access_token=121.ab&Sign=x%3D&rt=pr#top')).toBe(
    'https://d.example/file?fid=7&access_token=&Sign=&rt=pr#top',
  ));
