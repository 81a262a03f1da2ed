/*
 * Times how long MqttManager takes to dispatch 10,000 messages, beside merely parsing the same
 * texts. The texts are made before the timing starts, and a listener counts what arrives.
 */
import { MqttManager } from '@/framework/mqtt/MqttManager';
import { report, timeSideBySide } from './sideBySide';

const COUNT = 10_000;

/** A device tells every second what it plays; a reply or another report comes now and then. */
function makeMessage(index: number): string {
  // Of ten messages one is a reply (0, 10, 20), one a battery report (5, 15, 25) and eight tell
  // what is playing.
  if (index % 10 === 0) return JSON.stringify({ cmd: 'replysetVolume', data: { replyTo: `m${index}`, code: 200 } });
  if (index % 10 === 5) return JSON.stringify({ cmd: 'batteryInfo', data: { level: index % 100, isCharging: false } });
  const track = {
    id: index % 40,
    name: '小猪的第一次露营',
    albumId: 12,
    duration: 312,
    url: 'https://a.example/1.mp3',
  };
  return JSON.stringify({ cmd: 'playInfo', data: { state: 'playing', position: index % 312, volume: 8, track } });
}

test('device messages', async () => {
  const texts = Array.from({ length: COUNT }, (_, index) => makeMessage(index));
  const manager = MqttManager.getInstance();
  let heard = 0;
  manager.registerListener({ onReceiveMessage: () => heard++ });
  const { ours, theirs } = await timeSideBySide(
    () => {
      for (const mqtt of texts) manager.dispatchMessage({ mqtt });
    },
    () => {
      for (const text of texts) JSON.parse(text);
    },
  );
  // However many rounds were run, whole rounds leave no remainder. A count of zero would pass too,
  // hence the next check.
  expect(heard % COUNT).toBe(0);
  expect(heard).toBeGreaterThan(0);
  report({
    what: '10,000 device messages dispatched',
    ours,
    against: { what: 'parsing their JSON', theirs },
    unit: 'ms',
  });
});
