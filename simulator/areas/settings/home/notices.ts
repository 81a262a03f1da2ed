/*
 * Works out a device's notices from the state of the world at each request, and stores nothing but
 * the count at which a notice was dismissed. `listNotices` builds them all and then hides those
 * with nothing new; `dismissNotices` goes through the same list and notes the counts.
 */
import { samplePicture } from '../../../media/sampleMedia';
import { remember } from '../../../world/remember';
import { currentDevice, type World } from '../../../world/World';
import { iconsOfRequests, openRequestsOf, pagesOfRequests } from '../requests/childRequests';
import { describePlacesOf } from './catalogue';

const WAITING = 'SettingsWaiting';
/**
 * Also written out in `homePart`, where it chooses the list of details; both have to stay the
 * same.
 */
const COURSE_MISSED = 'EdifyTaskFail';

interface Notice {
  code: string;
  name: string;
  count: number;
  iconUrl: string;
  jump?: { code: string; params: object };
}

/** A dismissed notice comes back when there is more of it. */
const dismissedOf = remember(() => new Map<string, number>());

/**
 * Counts pages, not settings: two waiting settings of one page give one place.
 */
export const listWaitingPlaces = (world: World, deviceId = '') =>
  describePlacesOf(world.settingValues.waitingIds(deviceId));

export const listMissedCourses = (world: World) =>
  world.isEmpty || !currentDevice(world)
    ? []
    : [
        {
          name: '自然拼读启蒙课',
          iconUrl: samplePicture('sign', '熏听课程'),
          jump: null,
          info: '昨天 19:30 第12课',
          reason: '设备当时处于关机状态',
        },
      ];

/** What a parent should know: all of it is so. A device that is online takes a setting within seconds. */
export function listNotices(world: World, deviceId = ''): Notice[] {
  // `uid` is made a string because the device's number comes as text from the query.
  const isOnline = world.devices.some((device) => String(device.uid) === deviceId && device.isOnline);
  const requests = world.isEmpty ? [] : openRequestsOf(world, deviceId);
  const notices: Notice[] = [
    {
      code: WAITING,
      name: '设置未生效',
      count: isOnline ? 0 : listWaitingPlaces(world, deviceId).length,
      iconUrl: samplePicture('sign', '设置未生效'),
      jump: { code: 'SettingNoticeDetail', params: { code: WAITING } },
    },
    {
      code: COURSE_MISSED,
      name: '日程未执行',
      count: listMissedCourses(world).length,
      iconUrl: samplePicture('sign', '日程未执行'),
      jump: { code: 'SettingScheduleFailList', params: { code: COURSE_MISSED } },
    },
    ...requests.map(({ uid, kind, tips }) => ({
      code: `request-${uid}`,
      name: tips,
      count: 1,
      iconUrl: samplePicture('sign', iconsOfRequests[kind]),
      jump: { code: pagesOfRequests[kind], params: { id: String(uid) } },
    })),
  ];
  const dismissed = dismissedOf(world);
  // Shows a notice only above its dismissed count, or above 0 if it never was dismissed. Dismissed
  // at 2, it stays hidden at 2 and returns at 3. A request has a count of 1 and so doesn't return
  // under the same code.
  return notices.filter(({ code, count }) => count > (dismissed.get(code) ?? 0));
}

export function dismissNotices(world: World, deviceId = '', code?: string): void {
  for (const notice of listNotices(world, deviceId)) {
    if (!code || notice.code === code) dismissedOf(world).set(notice.code, notice.count);
  }
}
