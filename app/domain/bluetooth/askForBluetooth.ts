import { type BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { confirm } from '@/widgets/flows/confirm';
import { hintOnIphones } from '@/widgets/permission/hintOnIphones';
import { BleBridge } from './BleBridge';

/** An iPhone says that Bluetooth is off also when only this app may not use it. */
export const MAYBE_REFUSED = '如果蓝牙已打开，请在手机设置中允许Velko使用“蓝牙”';

export async function openBluetoothSettings(): Promise<void> {
  try {
    await BleBridge.gotoBleSetting();
  } catch {
    DApplication.showToast('无法打开蓝牙设置');
  }
}

/** Leads to where the phone's location is switched on. */
export async function askForLocation(page: BaseController): Promise<void> {
  const message = '定位服务未开启，请在设置中打开定位服务以使用该功能';
  if (await confirm(page, message, { enterTitle: '去设置' })) VLKNativePlugin.gotoLocationSetting();
}

/** Leads to where Bluetooth is switched on. Answers whether the user has given up instead. */
export async function askForBluetooth(page: BaseController, cancelTitle: string): Promise<boolean> {
  const message = hintOnIphones('当前手机未开启蓝牙，请先开启后继续配网!', MAYBE_REFUSED);
  const opensSettings = await confirm(page, message, { enterTitle: '去开启', cancelTitle });
  if (opensSettings) await openBluetoothSettings();
  return opensSettings === false;
}
