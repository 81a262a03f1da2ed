import { deviceTime } from '../../../world/clocks';
import { headStartOf } from '../../../world/headStart';
import type { World } from '../../../world/World';
import { appsOn, type DeviceApp } from './deviceApps';

const MINUTE = 60;

/** On the launcher, each day. */
export const LAUNCHER_SECONDS = 4 * MINUTE;

/** The minutes that the child has spent with some apps today, by their ids; it goes on with the first of them. */
const TODAY = new Map([
  ['201', 15],
  ['105', 11],
]);
const [IN_USE] = TODAY.keys();

/** How many seconds the child has used an app on a day. One that is over never changes. */
export function useOf(world: World, { entranceId }: DeviceApp, day = deviceTime(world)): number {
  const headStart = headStartOf(world) ?? 0;
  if (!day.isSame(deviceTime(world), 'day'))
    return ((day.date() * 7 + Number(entranceId) * 23 + headStart) % 30) * MINUTE;
  const minutesNow = entranceId === IN_USE ? Math.floor(world.secondsPassed / MINUTE) : 0;
  const minutes = TODAY.get(entranceId);
  return ((minutes ? minutes + headStart : 0) + minutesNow) * MINUTE;
}

/** How many seconds the child has used the device today. */
export const usedToday = (world: World, deviceId?: string): number =>
  appsOn(world, deviceId).reduce((sum, app) => sum + useOf(world, app), LAUNCHER_SECONDS);
