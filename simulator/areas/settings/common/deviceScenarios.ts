import { OptionID } from '@/domain/deviceSettings/OptionID';
import { currentDevice, type World } from '../../../world/World';

/** The family has another model. */
const withModel =
  (codeName: string, swVer = '4.3.2.1') =>
  (world: World) => {
    const device = currentDevice(world);
    if (device) Object.assign(device, { codeName, swVer });
  };

/** Setting pages differ most between these devices. */
export const deviceScenarios = {
  'device-max': withModel('vlkk2max'),
  'device-h1pro': withModel('vlkh1pro'),
  'device-y1': withModel('vlky1'),
  'device-x1': withModel('vlkx1'),
  /** The device was away when the parents have set something. */
  'settings-waiting': (world: World) => {
    world.settingValues.write(world.currentDeviceId, OptionID.SysCoreTimeWorkdayEnable, true);
    currentDevice(world)!.isOnline = false;
  },
  'no-lock-password': (world: World) => {
    world.settingValues.write(world.currentDeviceId, OptionID.SysCoreGuardLockPwd, '');
  },
};
