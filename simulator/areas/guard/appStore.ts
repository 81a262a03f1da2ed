/*
 * Answers for the app store and follows an app as it is installed on or removed from a device.
 * What the store offers is fixed in OFFERS; the installed versions and the steps under way are
 * kept for each device. progressApp writes these two and describe joins them with the offer, so
 * the next list or detail shows the new state. Complaints are gathered for the world.
 */
import { guardPaths } from '@/domain/parentRules/guardPaths';
import type { AppComplaint } from '@/guard/api/appCalls';
import { GuardApi } from '@/guard/api/GuardApi';
import type { InstallStatus } from '@/guard/records/AppstoreApp';
import { samplePicture } from '../../media/sampleMedia';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { remember, rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { apps, type DeviceApp, installedVersionsOf } from '../settings/apps/deviceApps';

const MEGABYTE = 1024 * 1024;

/**
 * By the entranceId of the app. An entry here is what puts an app into the store. Sizes are in
 * megabytes.
 */
const OFFERS: Record<string, { version: string; size: number; info: string; introduce: string; versionInfo?: string }> =
  {
    201: {
      version: '2.4.0',
      size: 38.6,
      info: '一千张图片，认识身边的事物',
      introduce: '按主题认识动物、食物和交通工具，每张图片都有标准发音。\n适合三到六岁的孩子。',
    },
    202: {
      version: '1.9.0',
      size: 52.25,
      info: '跟着小动物学拼音',
      introduce: '声母、韵母和整体认读音节，一课一个小游戏。',
      versionInfo: '新增声调练习\n修复了几处读音',
    },
    203: {
      version: '3.0.2',
      size: 120.4,
      info: '在家就能做的三十个小实验，从会跳舞的葡萄干到自己做彩虹',
      introduce: '每个实验都有视频和材料清单。',
    },
    204: { version: '1.2.0', size: 24.1, info: '一笔一画写好字', introduce: '常用汉字三百个，笔顺动画和描红练习。' },
    205: { version: '4.1.3', size: 17.8, info: '画画涂色，保存孩子的作品', introduce: '三十种画笔，一百张涂色卡。' },
    206: { version: '2.0.0', size: 64, info: '每天十分钟英语磨耳朵', introduce: '分级听力材料，听完有小测验。' },
    207: { version: '1.0.5', size: 210.9, info: '走进恐龙的世界', introduce: '八十种恐龙的模型、叫声和故事。' },
  };

const page = (name: string) => `https://m.velko.example/fh5/apps/${name}`;

/**
 * Extract keeps only the names that InstallStatus knows too. WAITING_INSTALL and UPDATED are left
 * out because describe works them out from the versions.
 */
export type AppProgress = Extract<InstallStatus, 'DOWNLOADING' | 'INSTALLATION' | 'INSTALLED' | 'UNINSTALL'>;

/** What the device has begun with an app, or that it had it before. */
const progressOf = rememberByDevice(() => new Map<string, AppProgress>());

const complaintsOf = remember(() => [] as (AppComplaint & { uid: string })[]);

/**
 * Only for offered apps: without an entry in OFFERS, reading the version would throw. The list
 * filters for this, and the detail goes through find.
 */
function describe(
  { entranceId: uid, entrancePackName: pkgName, name, iconUrl }: DeviceApp,
  world: World,
  device?: string,
) {
  const offer = OFFERS[uid]!;
  const installed = installedVersionsOf(world, device).get(uid);
  // App 202 is offered as 1.9.0: with 1.9.0 on the device it is INSTALLED, with any other version
  // UPDATED, and with none WAITING_INSTALL. Versions are only compared for equality, not for which
  // is newer.
  const status = installed ? (installed === offer.version ? 'INSTALLED' : 'UPDATED') : 'WAITING_INSTALL';
  // The size must follow the spread offer, to replace megabytes with bytes: 52.25 becomes
  // 54788096. A step under way goes before the status worked out from the versions.
  return {
    uid: Number(uid),
    name,
    iconUrl,
    pkgName,
    ...offer,
    size: Math.round(offer.size * MEGABYTE),
    status: progressOf(world, device).get(uid) ?? status,
    installed: installed ? 1 : 0,
    developer: 'Velko应用工作室',
    userAgreement: page('agreement'),
    privacyPolicy: page('privacy'),
    roleExplain: page('permissions'),
    screenshotUrls: [1, 2, 3].map((page) => samplePicture('app', `${name}${page}`)),
  };
}

const isOffered = ({ entranceId }: DeviceApp): boolean => entranceId in OFFERS;

/** The current device goes on with an app: the server learns it, and the app comes into the device's lists or leaves them. */
export function progressApp(world: World, packageName: string, progress: AppProgress, version = ''): void {
  // Looks among all known apps, offered or not; an unknown package name changes nothing.
  const app = apps.find(({ entrancePackName }) => entrancePackName === packageName);
  if (!app) return;
  const { currentDeviceId: deviceId } = world;
  const versions = installedVersionsOf(world, deviceId);
  if (progress === 'INSTALLED') {
    // A finished app needs no step any more. If it stayed, it would hide the status that the
    // versions give, such as UPDATED.
    progressOf(world, deviceId).delete(app.entranceId);
    versions.set(app.entranceId, version);
  } else {
    // During DOWNLOADING and INSTALLATION the old version stays, so an app being updated still
    // counts as installed. After UNINSTALL the version is gone, but the step remains and is shown
    // until the next one.
    progressOf(world, deviceId).set(app.entranceId, progress);
    if (progress === 'UNINSTALL') versions.delete(app.entranceId);
  }
}

/** The apps that the device can have, and what parents say about them. */
export function answerAppStore(server: SimulatedServer): void {
  const { world } = server;
  // Apps that exist but are not offered are refused just like unknown ones.
  const find = (uid?: string): DeviceApp => {
    const app = apps.find((each) => isOffered(each) && each.entranceId === uid);
    if (!app) throw new Refusal('应用已下架', 404);
    return app;
  };
  server
    .on(
      'GET',
      guardPaths.GET_APPSTORE_CENTER,
      answerTo(GuardApi.getAppstoreCenter, ({ query: { deviceId, offset, limit } }) => {
        // The count is that of all offers before paging, so that the app can tell whether more
        // follow.
        const offered = world.isEmpty ? [] : apps.filter(isOffered);
        const datas = offered.slice(Number(offset), Number(offset) + Number(limit));
        return { datas: datas.map((app) => describe(app, world, deviceId)), count: offered.length };
      }),
    )
    .on(
      'GET',
      guardPaths.GET_APPSTORE_APP_DETAIL,
      answer(({ params, query }) => describe(find(params.uid), world, query.deviceId)),
    )
    .on<AppComplaint>(
      'POST',
      guardPaths.POST_APPSTORE_APP_COMPLAINT,
      answer(({ params: { uid = '' }, body }) => {
        // Called for its refusal alone: a complaint about an app outside the store is turned away
        // before it is stored.
        find(uid);
        complaintsOf(world).push({ uid, ...body });
      }),
    );
}
