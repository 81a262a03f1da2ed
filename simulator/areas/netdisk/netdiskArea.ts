/*
 * Bundles the net disk's part of the simulator: the answers to requests, the handler for pushed
 * files, the pages for authorisation and the scenarios. A scenario works by changing the state of
 * the given world, which netDiskOf, accountOf or currentDevice hands out, so code that reads the
 * same objects afterwards sees the change.
 */
import { currentDevice, type World } from '../../world/World';
import type { SimulatedArea } from '../SimulatedArea';
import { answerAccount } from './answerAccount';
import { answerPlatform } from './answerPlatform';
import { answerSpaces } from './answerSpaces';
import { AUTHORISATION, Authorisation } from './authorisation';
import { netDiskExamples } from './examples';
import { accountOf, netDiskOf } from './netDisk';
import { playPushed } from './playPushed';

/**
 * Takes the model first and the world later, so that a scenario can be made from a code name
 * alone. Without a current device it changes nothing.
 */
const becomes = (codeName: string) => (world: World) => {
  const device = currentDevice(world);
  if (device) Object.assign(device, { codeName, swVer: '5.1.0.0' });
};

export const netdiskArea = {
  answers: [answerPlatform, answerSpaces, answerAccount],
  pushes: { pushCompilationsToDevice: playPushed },
  nativePages: { AppActiveH5Home: { Content: Authorisation } },
  webPages: { [AUTHORISATION]: '<h1>百度网盘授权</h1><p>允许 Velko 读取你的网盘文件，并在孩子的设备上播放。</p>' },
  scenarios: {
    'max-device': becomes('vlkk2max'),
    'h1-device': becomes('vlkh1'),
    'disk-not-authorised': (world) => {
      netDiskOf(world).isAuthorised = false;
    },
    'disk-not-a-member': (world) => {
      accountOf(world).isMember = false;
    },
    'disk-full': (world) => {
      netDiskOf(world).isDiskFull = true;
    },
    'device-full': (world) => {
      netDiskOf(world).isDeviceFull = true;
    },
    'share-expired': (world) => {
      // Cancelling also ends the shares whose period is 0, which no date would end.
      for (const share of netDiskOf(world).shares) share.isCancelled = true;
    },
  },
  exampleParams: netDiskExamples,
} satisfies SimulatedArea;
