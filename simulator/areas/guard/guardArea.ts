import { familySettingsOf } from '../account/familySettings';
import type { SimulatedArea } from '../SimulatedArea';
import { answerAppStore } from './appStore';
import { answerDeviceApps } from './deviceApps';
import { answerEarProtectionRules } from './earProtection';
import { answerRules } from './rules';

export const guardArea = {
  answers: [answerRules, answerEarProtectionRules, answerDeviceApps, answerAppStore],
  exampleParams: {
    ApplicationDetail: { uid: 202 },
    ApplicationComplaint: { uid: 202 },
    DeviceAppManageSetting: { status: 'NO_LIMIT' },
    DeviceAppDetails: { data: { packName: 'com.velko.netdisk', durationLimit: 3600 } },
    DeviceAppRecommendShield: {
      packName: 'com.velko.music',
      extraSettingList: {
        type: 'multi',
        name: '推荐屏蔽',
        options: [{ name: '直播' }, { name: '短视频', chosen: true }],
      },
    },
  },
  scenarios: {
    'no-parent-password': (world) => {
      familySettingsOf(world, world.currentDeviceId).unlockPwd = '';
    },
  },
} satisfies SimulatedArea;
