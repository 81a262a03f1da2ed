/*
 * Checks that the clocks of server and device read the same wherever the phone is, and that a
 * reading leads back to its moment. `travelTo` sets the phone's zone, `goByZone` the device's.
 */
import dayjs from 'dayjs';
import { travelTo } from '~simulator/testing/travelTo';
import { clockIn, deviceTime, goByZone, momentOfDevice, serverTime } from './zones';

/**
 * Half past midnight on the next day in Beijing, so a wrong zone shows in the date too.
 */
const WINTER = Date.parse('2027-01-08T16:30:00Z');
const SUMMER = Date.parse('2027-07-08T16:30:00Z');

const text = (date: Date | undefined) => date && dayjs(date).format('YYYY-MM-DD HH:mm');

test.each(['Asia/Shanghai', 'America/New_York', 'Asia/Singapore', 'UTC'])('clocks read the same in %s', (phone) => {
  travelTo(phone);
  expect(text(serverTime(WINTER))).toBe('2027-01-09 00:30');
  const zones = ['Asia/Shanghai', 'Europe/London', 'America/New_York', 'Asia/Kolkata', 'Europe/Nowhere', ''];
  expect(zones.map((zone) => text(clockIn(zone, WINTER)))).toEqual([
    '2027-01-09 00:30',
    '2027-01-08 16:30',
    '2027-01-08 11:30',
    '2027-01-08 22:00',
    undefined,
    undefined,
  ]);
  expect(text(clockIn('Europe/London', SUMMER))).toBe('2027-07-08 17:30');
});

test.each([undefined, 'Asia/Shanghai', 'Europe/London'])('what a clock in %s shows has its moment', (device) => {
  travelTo('America/New_York');
  goByZone(() => device);
  // The last is in the night in which New York goes back to winter time.
  for (const moment of [WINTER, SUMMER, Date.parse('2027-11-07T12:00:00Z')]) {
    // Exact equality needs moments of whole seconds, because `clockIn` drops the milliseconds.
    expect(momentOfDevice(deviceTime(moment))).toBe(moment);
  }
});
