/*
 * Checks the plain logic behind the device page with tables of cases: the texts for network and
 * battery, the records pushed back to the device, and the page that a schedule opens. Nothing is
 * rendered here.
 */
import { scheduleJump } from '@/domain/weekPlan/scheduleJump';
import { TodaySchedule } from '@/domain/weekPlan/TodaySchedule';
import { AlbumPlayLogEntity } from '../records/AlbumPlayLogEntity';
import { TrackPlayLogEntity } from '../records/TrackPlayLogEntity';
import { batteryLevel, batteryText } from './header/batteryStatus';
import { networkStatus } from './header/networkStatus';

// The Wi-Fi name wins over any SIM card. Without one, slot picks the card: 0 reads sim1 and 1
// reads sim2. An unknown card has a different fallback in each slot, and a card that isn't given
// at all leaves only the online state.
test.each([
  [{ ssid: 'Home', slot: 1, sim2: 'unknown' }, 'Home'],
  [{ ssid: '', slot: 0, sim1: '中国移动' }, '中国移动'],
  [{ ssid: '', slot: 0, sim1: 'unknown' }, 'sim卡'],
  [{ ssid: '', slot: 1, sim1: '中国移动', sim2: 'unknown' }, '王卡'],
  [{ ssid: '', slot: 0 }, '状态:在线'],
])('the network %j of a device that is online', (network, text) => {
  expect(networkStatus(true, network).text).toBe(text);
  // Offline, the same text is expected whatever the network holds.
  expect(networkStatus(false, network).text).toBe('已断开连接');
});

/**
 * An online device at 82 percent that isn't charging; each case below overrides only what it
 * tests.
 */
const battery = { isOnline: true, power: 82, isCharge: false, endPowerTime: '', isNormalDevie: false };

// A power of 0 means that the charge isn't known, not that the battery is empty. Offline, the last
// charge is shown only along with the time it was read, and the level is unknown either way.
test.each([
  [{}, '当前电量:82%', 'good'],
  [{ power: 30 }, '当前电量:30%', 'low'],
  [{ power: 0 }, '当前电量:暂无', 'unknown'],
  [{ isCharge: true }, '正在充电:82%', 'good'],
  [{ isCharge: true, power: 0 }, '正在充电', 'unknown'],
  [{ isNormalDevie: true }, '', 'good'],
  [{ isNormalDevie: true, isCharge: true }, '正在充电', 'good'],
  [{ isOnline: false, endPowerTime: '昨天 21:30' }, '最后电量：82%', 'unknown'],
  [{ isOnline: false }, '暂无信息', 'unknown'],
])('the battery %j', (change, text, level) => {
  expect(batteryText({ ...battery, ...change })).toBe(text);
  expect(batteryLevel({ ...battery, ...change })).toBe(level);
});

// The full length is worked out from the part played: 120 at 40 percent gives 120 / 0.4 = 300. A
// percentage of 0 must give 0 instead of a division by zero. The first case also shows trackId
// standing in for uid.
test.each([
  [
    { trackId: 5, playPercent: 40, playDuration: 120 },
    { uid: 5, lastPlayPercent: 40, duration: 300 },
  ],
  [
    { uid: 5, playPercent: 50 },
    { uid: 5, lastPlayPercent: 50, duration: 0.2 },
  ],
  [
    { uid: 5, playDuration: 120 },
    { uid: 5, lastPlayPercent: 0, duration: 0 },
  ],
])('the track %j goes back to the device as %j', (track, record) => {
  expect(TrackPlayLogEntity.entityWithObject(track).pushRecord).toEqual(record);
});

// Here the percentage is worked out instead: 30 of 120 gives 25. The case of 29 of 100 matters
// because 0.29 * 100 falls just below 29 in floating point, so cutting off the decimals would give
// 28. A length of 0 or a missing track gives zeros.
test.each([
  [
    { uid: 5, duration: 30, trackDuration: 120 },
    { uid: 5, lastPlayPercent: 25, duration: 120 },
  ],
  [
    { uid: 5, duration: 29, trackDuration: 100 },
    { uid: 5, lastPlayPercent: 29, duration: 100 },
  ],
  [
    { uid: 5, duration: 30, trackDuration: 0 },
    { uid: 5, lastPlayPercent: 0, duration: 0 },
  ],
  [undefined, { uid: 0, lastPlayPercent: 0, duration: 0 }],
])('an album with the last track %j goes back as %j', (lastPlayTrack, record) => {
  expect(AlbumPlayLogEntity.entityWithObject({ albumId: 9, lastPlayTrack }).pushRecord).toEqual(record);
});

/**
 * Weekdays count from 1 here, yet the first case below expects day 0 for the same Sunday.
 */
const SUNDAY = 1;

// Hour 7 and minute 5 must come out padded, as 07:05. A finished course opens nothing, so it has
// no params to compare.
test.each([
  ['edify', {}, 'EdifyLesson', { start: '1970-01-01T07:05:00+08:00', day: 0 }],
  [
    'edify_course',
    {},
    'EdifyLessonNew',
    { alarmID: 3, courseId: 8, weekday: 1, hour: '07', minutes: '05', time: '07:05' },
  ],
  ['edify_course', { status: 'FINISHED' }, undefined, undefined],
  ['book', {}, 'ScheduleDetails', { isEdit: true, index: 1, scheduleItem: { uid: 3, extra: true } }],
])('a schedule of kind %s with %j opens %s', (remindType, content, code, params) => {
  const record = { uid: 3, extra: true, remindType, hour: 7, minutes: 5, content: { uid: 8, ...content } };
  const jump = scheduleJump(TodaySchedule.entityWithObject(record), SUNDAY);
  expect(jump?.code).toBe(code);
  // Compares only the listed params; the jump may carry more.
  if (params) expect(jump?.params).toMatchObject(params);
});
