/*
 * Sends one connection notice in each platform's shape and checks both ways out: the hub gets the
 * record as sent, the slot gets one with `connect` filled in.
 */
import { startSimulator } from '~simulator/testing/openScreen';
import { DApplication } from '../application/DApplication';
import type { HostPlatform } from './Host';
import { VLKNotification } from './VLKNotification';

test.each<[HostPlatform, object]>([
  ['android', { type: 'MQTT', isConnect: false }],
  ['ios', { type: 'MQTT', connect: false }],
])('screens hear the notices of an %s host as records', (platform, notice) => {
  const { events } = startSimulator({ platform });
  const [onHub, inSlot] = [jest.fn(), jest.fn()];
  const subscription = DApplication.addListener(VLKNotification.HANDLE_CONNECT_STATUS_CHANGE, onHub);
  VLKNotification.onDeviceConnectStatusChange = inSlot;
  VLKNotification.init();
  events.emit('handleConnectStatusChange', notice);
  VLKNotification.release();
  // Sent again after `release()`, so a listener left behind would show up as a second recorded
  // call.
  events.emit('handleConnectStatusChange', notice);
  subscription.remove();
  expect(onHub.mock.calls).toEqual([[notice]]);
  expect(inSlot.mock.calls).toEqual([[expect.objectContaining({ connect: false })]]);
});
