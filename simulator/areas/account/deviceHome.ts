/*
 * Answers what the device tab asks for: recent plays, cards and entrances, the state of the device
 * and the followed broadcasters. Answers are put together from the world at the time of the call,
 * mostly around the current device, and nothing is stored here. Lock settings come from
 * familySettingsOf, the same source that the family settings routes change, so an update there
 * shows up here. answerDeviceHome is the entry point that registers the groups, the upgrade notice
 * among them.
 */
import { AccountApi } from '@/account/api/AccountApi';
import { accountPaths } from '@/account/api/accountPaths';
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { familyPaths } from '@/domain/families/familyPaths';
import type { JumpRecord } from '@/framework/host';
import type { ImageName } from '@/resources/images';
import { SettingApi } from '@/settings/api/SettingApi';
import { samplePicture } from '../../media/sampleMedia';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { pictureAddress } from '../../world/deviceIcon';
import { type Play, playsOf } from '../../world/plays';
import { currentBaby, currentDevice } from '../../world/World';
import { aiSessionsOf } from '../chat/aiSessions';
import { ENGLISH_CAMP } from '../groups/catalogue';
import { familySettingsOf } from './familySettings';
import { albumOf, describeAlbum, describeTrack, playsOfEach, trackOf } from './playedRecords';
import { answerUpgradeNotice } from './upgradeNotice';

const GUIDE = {
  code: 'AppActiveH5Home',
  params: { title: '使用指南', linkUrl: 'https://m.velko.example/fh5/help/device' },
};

/**
 * Used as the age of the battery report when the device has no lastSeen.
 */
const REPORTED_BEFORE_MS = 40 * 60 * 1000;

/** The latest play of each, as often as one was repeated. */
const latestOf = (plays: readonly Play[], idOf: (play: Play) => number, limit: number): Play[] =>
  playsOfEach(plays, idOf)
    .slice(0, limit)
    .map(([latest]) => latest!);

/**
 * Both histories run through latestOf and differ in the id they group by and in their field names:
 * tracks come as list with start, albums as datas with createTime. The limit counts groups, not
 * plays, so a track played ten times takes one place. It must be sent, because Number of a missing
 * limit is NaN, and slice then returns an empty list.
 */
function answerPlays(server: SimulatedServer): void {
  server
    .on(
      'GET',
      accountPaths.GET_TRACK_PLAY_HISTORY,
      answerTo(AccountApi.getTrackPlayHistory, ({ query, world }) => ({
        list: latestOf(playsOf(world), trackOf, Number(query.limit)).map((play) => ({
          ...describeTrack(play),
          trackId: trackOf(play),
          start: play.start,
        })),
      })),
    )
    .on(
      'GET',
      accountPaths.GET_ALBUM_PLAY_HISTORY,
      answerTo(AccountApi.getAlbumPlayHistory, ({ query, world }) => ({
        datas: latestOf(playsOf(world), albumOf, Number(query.limit)).map((play) => ({
          ...describeAlbum(play),
          createTime: play.start,
        })),
      })),
    );
}

/**
 * Two entries open the same RecordNoteCategory page and are told apart there by the action
 * parameter. The icons are image names, turned into addresses when the answer is built.
 */
const ENTRANCES: [name: string, icon: ImageName, code: string, params?: object][] = [
  ['家长管控', 'guard_password.png', 'AccountParents'],
  ['防疲劳', 'guard_eye_guard.png', 'AccountAntiFatigue'],
  ['睡眠模式', 'guard_sleep.png', 'AccountParentsSleepMode'],
  ['功能控制', 'guard_app_manage.png', 'AccountFunctionManagement'],
  ['电话', 'guard_phone.png', 'AccountBabyPhone'],
  ['录音笔记', 'guard_record_note.png', 'RecordNoteCategory', { action: 'RECORD' }],
  ['领读管理', 'record_note_icon_radio.png', 'RecordNoteCategory', { action: 'ECHO' }],
  ['网盘', 'guard_file.png', 'BaiduNetHome'],
  ['护耳', 'guard_ear_protection.png', 'DeviceEarProtection'],
];

/**
 * These have no icon file. Their picture is generated from the name, so renaming an entry also
 * changes its sign.
 */
const MORE_ENTRANCES: [name: string, code: string, params?: object][] = [
  ['我的NFC', 'AccountMineNfc'],
  ['关注主播', 'AccountKOCList', { title: '我关注的主播' }],
  ['我的奖品', 'AccountMyAward'],
  ['系统升级', 'AccountUpgradeDeviceProtocol', { type: 'max' }],
];

const BANNERS: [title: string, jump: JumpRecord][] = [
  ['21天英语启蒙', { code: 'GroupCourseDetail', params: { uid: ENGLISH_CAMP } }],
  ['周末亲子共读', { code: 'BookCategory' }],
];

/**
 * Registers the cards of the tab. The AI sessions are cut to the first two, and banners are sent
 * for the position 'homePageBanner' alone; another position gets an empty list, as does an empty
 * world.
 */
function answerCards(server: SimulatedServer): void {
  server
    .on(
      'GET',
      accountPaths.GET_AI_LATEST_SESSIONS,
      answer(({ world }) => aiSessionsOf(world).slice(0, 2)),
    )
    .on(
      'GET',
      accountPaths.GET_DEVICE_HOME_ENTRANCES,
      answer(({ world }) => {
        // Entries without params get params: undefined in their jump, which JSON leaves out.
        const list = ENTRANCES.map(([name, icon, code, params]) => ({
          name,
          iconUrl: pictureAddress(icon),
          jump: { code, params },
        }));
        const more = MORE_ENTRANCES.map(([name, code, params]) => ({
          name,
          iconUrl: samplePicture('sign', name),
          jump: { code, params },
        }));
        // An empty world gets no groups at all, rather than two groups with empty lists.
        if (world.isEmpty) return [];
        return [
          { name: '家长守护', list },
          { name: '更多服务', list: more },
        ];
      }),
    )
    .on(
      'GET',
      deviceSettingPaths.GET_BANNER_OR_AD,
      answerTo(SettingApi.getBannerOrAd, ({ query, world }) =>
        world.isEmpty || query.position !== 'homePageBanner'
          ? []
          : BANNERS.map(([title, jump]) => ({ coverUrl: samplePicture('banner', title), jump })),
      ),
    );
}

/**
 * Registers what is known about the device itself. A location is given while the current device is
 * online; when it is offline, or there is no device, the answer is an empty object rather than a
 * refusal.
 */
function answerDevice(server: SimulatedServer): void {
  server
    .on(
      'GET',
      deviceSettingPaths.GET_CURRENT_BABY_INFO,
      answerTo(SettingApi.getCurrentBabyInfo, ({ world }) => {
        const device = currentDevice(world);
        // The baby's fields are spread first, so deviceId and deviceName from the current device
        // win over fields of the same name. Without a device both are undefined.
        return { ...currentBaby(world), deviceId: device?.uid, deviceName: device?.deviceName };
      }),
    )
    .on(
      'GET',
      deviceSettingPaths.GET_BATTERY_CAPACITY_LATEST,
      answerTo(SettingApi.getBatteryCapacitylatest, ({ world }) => {
        // The empty object lets the destructuring work without a current device; the capacity is
        // then undefined.
        const { battery, lastSeen } = currentDevice(world) ?? {};
        // Without lastSeen the report is dated 40 minutes back: asked at 12:40, the starting point
        // is 12:00, which serverTime then converts before it is written as text.
        const endAt = serverTime(lastSeen ?? Date.now() - REPORTED_BEFORE_MS);
        return { capacity: battery, endAt: timeText(endAt) };
      }),
    )
    .on(
      'GET',
      familyPaths.GET_DEVICE_PAGE_EXTRA_INFO,
      answer(({ query: { deviceId = '' }, world }) => {
        // The locks belong to the device named in the query, while the unified setting below is
        // decided by the current device's codeName.
        const { unlockPwd, childLock } = familySettingsOf(world, deviceId);
        // This flag also decides whether simpleJump is sent, so the two fields agree.
        const enableUnifiedSetting = currentDevice(world)?.codeName === 'vlkk1w';
        return {
          enableUnifiedSetting,
          unlockPwd,
          childLock,
          simpleJump: enableUnifiedSetting ? { code: 'SimpleModeHome' } : undefined,
          guide: GUIDE,
        };
      }),
    )
    .on(
      'GET',
      accountPaths.GET_BABY_CEFR_LEVEL,
      answerTo(AccountApi.getBabyCEFRLevel, () => ({ level: 'A1', jump: { code: 'SubjectEnglishNode' } })),
    )
    .on(
      'GET',
      accountPaths.GET_DEVICE_LOCATION,
      answer(({ world }) => (currentDevice(world)?.isOnline ? { latitude: 31.2304, longitude: 121.4737 } : {})),
    );
}

/**
 * Each row holds the name, the word handed to samplePicture, and the introduction. The position
 * gives the uid, from 7001 to 7003, so reordering the rows changes the ids.
 */
const BROADCASTERS = [
  ['小鹿姐姐', '小鹿', '每天晚上八点半，给你讲一个暖暖的睡前故事'],
  ['老虎爷爷', '老虎', '会讲历史，也会讲笑话。从三皇五帝到宋元明清，一集一个人物，陪孩子把中国历史听成一条长长的河'],
  ['Emily老师', '老师', '英文儿歌与自然拼读'],
];

/** What the device tab asks, and the followed broadcasters. */
export function answerDeviceHome(server: SimulatedServer): void {
  answerPlays(server);
  answerCards(server);
  answerDevice(server);
  // Registered from here, so the account area does not list the upgrade notice among its own
  // answers.
  answerUpgradeNotice(server);
  server.on(
    'GET',
    accountPaths.GET_KOC_LIST,
    answerTo(AccountApi.getKOCList, ({ world }) => ({
      datas: (world.isEmpty ? [] : BROADCASTERS).map(([name, face = '', introduce], index) => ({
        uid: 7001 + index,
        cover: samplePicture('person', face),
        name,
        introduce,
      })),
    })),
  );
}
