import dayjs, { type Dayjs } from 'dayjs';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { clockIn } from '@/framework/utils/zones';
import type { World } from './World';

/*
 * The server and each device have clocks of their own, wherever the phone is. What is read from them has the right day
 * and hour, and is no moment: `momentOf` finds that.
 */

const BEIJING = 'Asia/Shanghai';

/** Such a text names a moment. Others mean what they say. */
const WITH_ZONE = /[+-]\d\d:\d\d$/;

function show(zone: string, time: number | string): Dayjs {
  const moment = typeof time === 'string' && WITH_ZONE.test(time) ? Date.parse(time) : time;
  return dayjs(typeof moment === 'number' ? clockIn(zone, moment) : moment);
}

/** The server is in Beijing. */
export const serverTime = (time: number | string = Date.now()): Dayjs => show(BEIJING, time);

/** When the server's clock shows this. */
export const momentOf = (shown: Dayjs): number => Date.parse(shown.format('YYYY-MM-DDTHH:mm:ss.SSS+08:00'));

/** A device goes by the zone that the parents have set. */
export const zoneOf = (
  { settingValues, currentDeviceId }: World,
  deviceId: number | string = currentDeviceId,
): string =>
  (settingValues.get(deviceId, OptionID.SysSettingGeneralTimeZone)?.value as { uid?: string } | undefined)?.uid ??
  BEIJING;

export const deviceTime = (world: World, deviceId?: number | string, time: number | string = Date.now()): Dayjs =>
  show(zoneOf(world, deviceId), time);
