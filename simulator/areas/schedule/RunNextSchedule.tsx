/*
 * Shows a button that runs the next undone item of today's plan on the current device, and shows
 * nothing while there is no current device. A press looks the item up, pushes it with its content
 * filled in and starts it; the item counts as done only once it plays.
 */
import { findPushed } from '../../device/findPushed';
import { playOnDevice } from '../../device/playOnDevice';
import { useSimulator } from '../../phone/SimulatorContext';
import { SmallButton } from '../../phone/SmallButton';
import { punchBySchedule } from '../groups/punchIn';
import { markDone, nextSchedule } from './schedules';

/** Nobody waits until half past seven: the device does at once what comes next in its plan. */
export function RunNextSchedule() {
  const { world, phone } = useSimulator();
  if (!world.currentDeviceId) return null;
  const run = async () => {
    const next = nextSchedule(world, String(world.currentDeviceId));
    if (!next) {
      phone.showToast('今天的日程都完成了');
      return;
    }
    const { albumName, name, uid } = next.content;
    const title = albumName ?? name ?? next.typeName;
    // Content can lack a numeric uid, and then the schedule's own is sent: entry 8104 has just an
    // albumId, so it goes out with uid 8104.
    const content = { ...next.content, uid: Number(uid) || next.uid, name: title };
    const isPlaying = playOnDevice(world, await findPushed(world, 'sendExecuteSchedule', { ...next, content }));
    // An offline device leaves the item undone, so the next press tries the same one again.
    if (isPlaying) markDone(world, String(world.currentDeviceId), next);
    if (isPlaying && next.remindType === 'punch_course') punchBySchedule(world, next.content.uid);
    phone.showToast(isPlaying ? `设备开始：${title}` : '设备已离线');
  };
  return <SmallButton title="马上执行下一个日程" onPress={() => void run()} />;
}
