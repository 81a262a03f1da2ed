/*
 * Sends requests through a simulated host and server, and checks how each one ends: what it
 * resolves to, or the `code` and `msg` it rejects with. Each test starts its own simulator before
 * it calls, mostly with the server's answers laid down in `prepare`. The later tests turn to
 * addresses: how they are filled, and that nothing is sent when that fails.
 */
import type { HostPlatform } from '@/framework/host';
import { startSimulator } from '~simulator/testing/openScreen';
import { getUserApi } from './addresses';
import { NETWORK_FAILURE_TEXT, NO_DATA } from './Failure';
import { fillTemplate } from './fillTemplate';
import { HttpWrap } from './HttpWrap';
import { get, getIfAny, oldGet } from './requests';

const platforms: HostPlatform[] = ['android', 'ios'];

describe.each(platforms)('a server call through an %s host', (platform) => {
  const start = (answer: object | null) =>
    startSimulator({ platform, prepare: ({ server }) => answer && server.on('GET', '/test', () => answer) });

  // The whole envelope comes back, not only its `data`, and `data` may be missing.
  test.each([
    [{ code: 200 }, { code: 200 }],
    [
      { code: 200, data: [1] },
      { code: 200, data: [1] },
    ],
  ])('newer envelope %j is a success', async (answer, expected) => {
    start(answer);
    await expect(HttpWrap.promiseNewGet('/test')).resolves.toEqual(expected);
  });

  // Only the number 200 is a success, so an envelope without a code fails too. Where both texts
  // are there, `message` wins over `msg`.
  test.each([
    [
      { code: '200', msg: 'a text is no 200' },
      { code: '200', msg: 'a text is no 200' },
    ],
    [
      { code: 500, message: '服务器忙', msg: 'x' },
      { code: 500, msg: '服务器忙' },
    ],
    [{ data: [] }, { code: undefined, msg: undefined }],
  ])('newer envelope %j is a failure', async (answer, failure) => {
    start(answer);
    await expect(HttpWrap.promiseNewGet('/test')).rejects.toEqual(failure);
  });

  // An `errCode` of 0 and none at all mean the same here.
  test.each([
    [
      { errCode: 0, list: [1] },
      { errCode: 0, list: [1] },
    ],
    [{ list: [] }, { list: [] }],
  ])('older envelope %j is a success', async (answer, expected) => {
    start(answer);
    await expect(HttpWrap.promiseGet('/test')).resolves.toEqual(expected);
  });

  // The network text stands in only for a missing `msg`; an empty one stays empty.
  test.each([
    [{ errCode: 7 }, { code: 7, msg: NETWORK_FAILURE_TEXT }],
    [
      { errCode: 7, msg: '' },
      { code: 7, msg: '' },
    ],
  ])('older envelope %j is a failure', async (answer, failure) => {
    start(answer);
    await expect(HttpWrap.promiseGet('/test')).rejects.toEqual(failure);
  });

  // The same lost server shows in three ways: the newer call leaves `msg` open, the older one
  // fills in the network text, and `promiseOutGet` resolves with an empty object.
  test('no server: each way of asking ends', async () => {
    startSimulator({ platform, scenario: 'server-down' });
    await expect(HttpWrap.promiseNewPost('/test', {})).rejects.toEqual({ code: 409, msg: undefined });
    await expect(HttpWrap.promisePost('/test', {})).rejects.toEqual({ code: 409, msg: NETWORK_FAILURE_TEXT });
    await expect(HttpWrap.promiseOutGet('/test')).resolves.toEqual({});
  });
});

test('what the server has nothing of is no failure, unless it has to be there', async () => {
  startSimulator({
    prepare: ({ server }) =>
      server.on('GET', '/null', () => ({ code: 200, data: null })).on('GET', '/missing', () => ({ code: 200 })),
  });
  // `getIfAny` turns null into undefined, and `toEqual` takes an undefined `data` for a missing
  // one, so both paths match the same envelope.
  for (const path of ['/null', '/missing']) {
    await expect(getIfAny(path)).resolves.toEqual({ code: 200 });
    await expect(get(path)).rejects.toEqual(NO_DATA);
  }
});

test('what cannot be sent or understood is a failure, not a wait without end', async () => {
  const { native } = startSimulator({ platform: 'android' });
  await expect(HttpWrap.promiseNewGet('')).rejects.toEqual({ msg: 'HTTP请求url为空' });
  // Text that isn't JSON has to reject the call; the function is deleted only afterwards, for the
  // case where the host doesn't have it.
  native.VLKNativePlugin.netApiRequest = (_method, _url, _body, callback) => callback(null, '<html>');
  await expect(HttpWrap.promiseNewGet('/test')).rejects.toMatchObject({ code: 'HOST_ANSWER_INVALID' });
  delete native.VLKNativePlugin.netApiRequest;
  await expect(HttpWrap.promiseNewGet('/test')).rejects.toMatchObject({ code: 'HOST_FUNCTION_MISSING' });
});

test('the callback may stand in the place of the body or behind another argument', async () => {
  const { server } = startSimulator({
    prepare: ({ server }) => server.on('GET', '/test', () => ({})).on('POST', '/test', ({ body }) => body),
  });
  await new Promise((resolve) => HttpWrap.httpGet('/test', resolve));
  const answer = await new Promise((resolve) =>
    HttpWrap.httpPost('/test', { a: 1 }, {}, (_: unknown, data: unknown) => resolve(data)),
  );
  // The null shows that the callback in the body's place was not sent as a body.
  expect(server.requests.map(({ body }) => body)).toEqual([null, { a: 1 }]);
  expect(answer).toEqual({ a: 1 });
});

test('an address that cannot be put together ends the call', async () => {
  const { server } = startSimulator({
    prepare: ({ server }) => server.on('GET', '/books/5', () => ({ title: '月亮' })),
  });
  // The cast gets the missing `bookId` past the type check, so that it is first noticed when the
  // path is filled.
  const values = {} as { bookId: number };
  await expect(oldGet(getUserApi('/books/{bookId}', values))).rejects.toEqual(expect.any(Error));
  await expect(oldGet(Promise.resolve(''))).rejects.toEqual({ msg: 'HTTP请求url为空' });
  // Has to stand before the next call, which does reach the server.
  expect(server.requests).toEqual([]);
  await expect(oldGet(getUserApi('/books/{bookId}', { bookId: 5 }))).resolves.toEqual({ title: '月亮' });
});

// `oldGet` itself looks only at `err`, where any truthy value counts, even `true`; a set `errCode`
// has already been rejected by the request beneath it.
test.each([
  [
    { err: 7, msg: '你不在这个家庭中' },
    { code: 7, msg: '你不在这个家庭中' },
  ],
  [{ err: true }, { code: true, msg: NETWORK_FAILURE_TEXT }],
  [{ errCode: 7 }, { code: 7, msg: NETWORK_FAILURE_TEXT }],
])('an older call that answers %j has failed', async (answer, failure) => {
  startSimulator({ prepare: ({ server }) => server.on('GET', '/test', () => answer) });
  await expect(oldGet('/test')).rejects.toEqual(failure);
});

test('an address holds the identities that are known, and the call has the last word', async () => {
  // Without a user and with a baby id of 0, only the device is left for the query.
  startSimulator({ prepare: ({ world }) => Object.assign(world, { user: null, currentBabyId: 0 }) });
  await expect(getUserApi('/books/{bookId}', { bookId: 5 }, { name: '小 熊' })).resolves.toBe(
    `/books/5?deviceId=701&name=${encodeURIComponent('小 熊')}`,
  );
  // The call's own parameters are spread over the common ones, so 9 replaces 701, and an undefined
  // `page` leaves no trace.
  await expect(getUserApi('/books', {}, { deviceId: 9, page: undefined })).resolves.toBe('/books?deviceId=9');
  const values = {} as { bookId: number };
  // `fillTemplate` throws at once instead of rejecting, hence the function around it.
  expect(() => fillTemplate('/books/{bookId}', values)).toThrow('bookId');
});
