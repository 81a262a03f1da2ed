import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { requireConnectedDevice } from '@/widgets/flows/requireConnectedDevice';

/** These keep their plan themselves and have to hear of each change. */
const MODELS = new Set(['vlkk2', 'vlkd2']);

const keepsPlan = (codeName: string): boolean => codeName.includes('vlkk1') || MODELS.has(codeName);

/** Before a change of the plan: whether the device can take it over, where it must. */
export async function requirePlanDevice(isConcerned = keepsPlan): Promise<boolean> {
  const { codeName = '' } = await DeviceUtil.getDeviceInfo();
  return isConcerned(codeName) ? requireConnectedDevice() : true;
}
