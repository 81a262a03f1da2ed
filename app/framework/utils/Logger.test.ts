import { Logger } from './Logger';

test('no phone number, token or name is ever logged', () => {
  const write = jest.spyOn(console, 'log').mockImplementation(() => {});
  Logger.info(
    '请求 /users?name=%E7%B3%96&userId=5&token=abc 13800001001',
    { user: { name: '糖糖', phone: 13800001001, uid: 5 }, code: 200, msg: '成功 13800001001' },
    'Authorization: Bearer abc.def',
    ['糖糖'],
    { code: 200, message: 'success', data: { datas: [{ message: '糖糖说想听故事' }] } },
  );
  const text = JSON.stringify(write.mock.calls);
  expect(text).not.toMatch(/糖|%E7|abc|13800001001/);
  expect(text).toMatch(/userId=5/);
  expect(text).toMatch(/"uid":5/);
  expect(text).toMatch(/成功/);
  expect(text).toMatch(/success/);
});
