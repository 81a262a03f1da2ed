/*
 * Checks that a packet's fields keep only values fit to show, whatever shape its data has.
 */
import { DevicePacket } from './DevicePacket';

const fieldsOf = (data: unknown) =>
  DevicePacket.parse(JSON.stringify({ cmd: 'replyDeviceDetailStatus', data }))?.fields;

// toEqual skips undefined keys, so msg and ver may be there without a value.
test.each([
  [
    { code: 1, msg: '密码错误' },
    { code: 1, msg: '密码错误' },
  ],
  ['{"code":"1","msg":5,"ver":4}', { code: '1', msg: '5', ver: '4' }],
  [{ code: {}, msg: { text: '密码错误' }, ext: [], deviceId: null }, {}],
  [5, {}],
  [null, {}],
])('%j tells %j, and nothing that the page could not show', (data, fields) => expect(fieldsOf(data)).toEqual(fields));
