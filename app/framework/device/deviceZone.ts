import { DApplication } from '../application/DApplication';
import { getCommonIds, lastInUse } from '../host/whoIsInUse';
import { followDays } from '../loading/followDays';
import { tellPages } from '../loading/pageNews';
import { clockIn, deviceTime, goByZone, serverTime } from '../utils/zones';

/** The parents may change it on another phone. */
const KNOWN_FOR_MS = 10 * 60_000;
const MINUTE_MS = 60_000;
const LONGEST_ASK_MS = 2000;
/** After a question that nobody has answered. */
const ASK_AGAIN_MS = 10_000;

/** By device. One that names no zone goes by the phone's. `askedAt` is 0 as long as nobody has heard of it. */
const zones = new Map<number, { zone?: string; askedAt: number }>();
let readZone: () => Promise<unknown> = async () => {};

const keyOf = (deviceId: number): string => `deviceZone/${deviceId}`;

const isSameTime = (one: Date, other: Date): boolean => Math.abs(one.getTime() - other.getTime()) < MINUTE_MS;

/** Nearly all families are at home, with their devices: their pages don't wait for what everybody knows. */
const isPhoneAtHome = (): boolean => isSameTime(serverTime(), new Date(Date.now()));

/** Its zone may change soon: the device is on a journey, or the phone. */
const isOnJourney = (zone = ''): boolean =>
  !isPhoneAtHome() || !isSameTime(clockIn(zone) ?? serverTime(), serverTime());

/** Whoever reads or writes the zone of the device in use tells it here. */
export function learnDeviceZone(zone: string | undefined, deviceId = lastInUse.deviceId, askedAt = Date.now()): void {
  if (!deviceId) return;
  const before = deviceTime();
  zones.set(deviceId, { zone, askedAt });
  DApplication.setStorageValue(keyOf(deviceId), { zone });
  if (isSameTime(before, deviceTime())) return;
  // What open pages show of today was another day, or another hour.
  followDays();
  tellPages('newDay');
}

let asking: Promise<void> | undefined;

/** Who asks while somebody else does gets the same answer. */
function askDeviceZone(): Promise<void> {
  asking ??= askServer().finally(() => {
    asking = undefined;
  });
  return asking;
}

async function askServer(): Promise<void> {
  const { deviceId } = lastInUse;
  if (!deviceId) return;
  if (!zones.has(deviceId)) await recall(deviceId);
  let askedAt = Date.now();
  try {
    await readZone();
  } catch (failure) {
    Logger.info("The device's time zone stays as it was last heard.", failure);
    askedAt += ASK_AGAIN_MS - KNOWN_FOR_MS;
  }
  // Also when nobody has told it: it isn't asked for again at once.
  zones.set(deviceId, { ...zones.get(deviceId), askedAt });
}

async function recall(deviceId: number): Promise<void> {
  zones.set(deviceId, { askedAt: 0 });
  const stored = await DApplication.getStorageValue<{ zone?: string }>(keyOf(deviceId));
  // The server may have told it meanwhile. What was stored was heard long ago: on a journey it is asked for at once.
  if (stored?.zone && !zones.get(deviceId)?.askedAt) learnDeviceZone(stored.zone, deviceId, 1);
}

/** Lets `deviceTime` go by the zone of the device in use; `read` asks the server for it. */
export function followDeviceZone(read: typeof readZone): void {
  readZone = read;
  zones.clear();
  goByZone(() => {
    const { deviceId } = lastInUse;
    if (!deviceId) return undefined;
    const known = zones.get(deviceId);
    if (!known) void recall(deviceId);
    else if (Math.abs(Date.now() - known.askedAt) > KNOWN_FOR_MS && isOnJourney(known.zone)) void askDeviceZone();
    return known?.zone;
  });
}

/** `deviceTime` for what is written or deleted for a day: the zone is asked for just now. */
export async function askDeviceClock(): Promise<Date> {
  await getCommonIds();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const longest = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, LONGEST_ASK_MS);
  });
  await Promise.race([askDeviceZone(), longest]);
  clearTimeout(timer);
  return deviceTime();
}

/**
 * The day of what the server lists as today's. It goes by the device's zone, and by its own clock where the device names none:
 * what is taken out of the list is taken out of that weekday.
 */
export async function askListedDay(): Promise<Date> {
  const today = await askDeviceClock();
  const { zone } = zones.get(lastInUse.deviceId ?? 0) ?? {};
  return zone && clockIn(zone) ? today : serverTime();
}

/** Where the phone is abroad, a page only opens when it is known which day the child has. */
export function isDeviceClockKnown(): boolean {
  const { userId, deviceId } = lastInUse;
  return isPhoneAtHome() || (userId !== undefined && (!deviceId || Boolean(zones.get(deviceId)?.askedAt)));
}
