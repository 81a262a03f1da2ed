import type { BindStep } from '../../api/ConfigApi';

const X3_STEPS: BindStep[] = [
  {
    typeUrl: 'x3_guide_upgrade_1.png',
    isLocalImage: true,
    content: '1、长按开机键直至听到开机提示音：“Velko，你好”后即开机成功。',
  },
  {
    typeUrl: 'x3_guide_upgrade_2.png',
    isLocalImage: true,
    content: '2、打开底部硅胶防水塞，短按蓝牙键，开启蓝牙。',
  },
];

const OTHER_STEPS: BindStep[] = [
  {
    typeUrl: 'ble_wifi.gif',
    isLocalImage: true,
    content: '短按HOME键和音量减打开蓝牙，当听到蓝牙已开启时，继续下一步',
  },
];

/** How to switch Bluetooth on at a device that is bound already. */
export const getLocalGuideSteps = (codeName?: string): BindStep[] => (codeName === 'vlkx3' ? X3_STEPS : OTHER_STEPS);
