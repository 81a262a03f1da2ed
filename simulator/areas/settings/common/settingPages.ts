/*
 * Answers the questions of setting pages that go beyond plain values: which settings still wait
 * for the device, what choices there are, and where guides and pictures are found. The sync status
 * comes from the world's setting values, while the other answers come from constant tables.
 */
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { samplePicture } from '../../../media/sampleMedia';
import { answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { SETTING_CHOICES } from './settingChoices';

const GUIDES: Record<string, string> = {
  ACCOUNT_VIP: '会员',
  APPLICATIONS: '应用管理',
  BATTERY: '电池',
  COIN_HOME: 'Vel币',
  EYE_PROTECTION: '护眼',
  HOME_SCREEN: '主屏',
  PERIOD_USE_TIME: '可用时段',
  PLAYER: '播放器',
  PROTECT_EAR: '智能护耳',
  SUB_SCREEN: '副屏',
  WHOLE_USE_TIME: '整机时长',
};

/**
 * A type without an entry is answered with undefined, where an unknown guide is refused.
 */
const PICTURES: Record<string, string> = {
  CONTROL_CENTER: samplePicture('screen', '控制中心'),
  SUB_SCREEN: samplePicture('screen', '副屏'),
};

/** What the setting pages ask beside the values themselves. */
export function answerSettings(server: SimulatedServer): void {
  // The first route is a POST that just reads, hence its `changes: false`.
  server
    .on<{ data: SettingId[] }>(
      'POST',
      settingPaths.POST_SETTING_SYNC_STATUS,
      answerTo(SettingApi.postSettingSyncStatus, ({ query: { deviceId = '' }, body, world }) => {
        // Some names stand for all settings that begin with them, with or without "sys.".
        const waiting = world.settingValues.waitingIds(deviceId).map((id) => `${id}.`);
        // The dots keep names whole: a waiting `sys.a.b` is compared as `sys.a.b.`, so `a`,
        // `sys.a` and `sys.a.b` match it, but `sys.a.bc` and `sys.a.b.c` don't.
        const isOf = (each: string, id: string) => each.startsWith(`${id}.`) || each.startsWith(`sys.${id}.`);
        return body.data.filter((id) => waiting.some((each) => isOf(each, id)));
      }),
      { changes: false },
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_BATCH_OPTIONS,
      answerTo(SettingApi.getBabySettingBatchOptions, ({ query: { type = '' } }) =>
        Object.fromEntries(Object.entries(SETTING_CHOICES).filter(([name]) => type.split(',').includes(name))),
      ),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_GUIDE,
      answerTo(SettingApi.getSettingGuide, ({ query: { code = '' } }) => {
        // A request without a code ends here too, since '' has no entry.
        if (!GUIDES[code]) throw new Refusal('没有找到攻略', 404);
        // The address uses the code in lower case, so `COIN_HOME` ends in `coin_home`.
        const linkUrl = `https://m.velko.example/fh5/help/${code.toLowerCase()}`;
        return { code: 'AppActiveH5Home', params: { title: `${GUIDES[code]}攻略`, linkUrl } };
      }),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_IMAGES,
      answerTo(SettingApi.getSettingImages, ({ query: { type = '' } }) => PICTURES[type]),
    );
}
