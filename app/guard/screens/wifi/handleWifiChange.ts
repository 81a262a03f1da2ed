import { BleBridge } from '@/domain/bluetooth/BleBridge';
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { type BaseController, Consts, DApplication, DJumpManager } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { awaitDeviceMessage } from '@/widgets/flows/awaitDeviceMessage';
import { confirm } from '@/widgets/flows/confirm';
import type { NetworkChange } from './SavedNetwork';

const { MQTT_CMD } = Consts;

const CHANGES = {
  add: { question: '确定添加该网络吗？', cmd: MQTT_CMD.AddWifi, bleAction: ConfigAction.BLE_ADD_WIFI },
  update: { question: '确定修改该网络吗？', cmd: MQTT_CMD.UpdateWifi, bleAction: ConfigAction.BLE_UPDATE_WIFI },
  delete: { question: '确定删除已保存的网络吗？', cmd: MQTT_CMD.DeleteWifi, bleAction: ConfigAction.BLE_DELETE_WIFI },
  // A device that changes its network would lose the connection that told it to.
  switch: { question: '确定要切换到网络至', cmd: undefined, bleAction: ConfigAction.BLE_SWITCH_WIFI },
};

export type WifiAction = keyof typeof CHANGES;

const isConnectedOverBluetooth = (): Promise<boolean> => new Promise((resolve) => BleBridge.isBleConnect(resolve));

/**
 * Asks, then changes the device's stored networks: over the internet while the device can be reached, else on the
 * pages that carry it over Bluetooth. Answers whether the device has confirmed it.
 */
export async function handleWifiChange(
  page: BaseController,
  action: WifiAction,
  network?: NetworkChange,
): Promise<boolean> {
  if (!network) return false;
  const { question, cmd, bleAction } = CHANGES[action];
  const message = action === 'switch' ? question + (network.ssid ?? '') : question;
  if (!(await confirm(page, message, { cancelTitle: '放弃' }))) return false;

  if (!cmd || !(await DeviceUtil.isDeviceOnline())) {
    const code = (await isConnectedOverBluetooth()) ? 'ConfigPairing' : 'ConfigDeviceGuide';
    await DJumpManager.doJump({ code, params: { action: bleAction, wifiInfo: network } }, page);
    return false;
  }
  const wait = { answers: [`reply${cmd}`], isChange: true, timeoutText: '设备响应超时' };
  const answer = await awaitDeviceMessage(page, { cmd, data: network, ...wait });
  if (answer?.data.msg) DApplication.showToast(answer.data.msg);
  return answer?.data.code === 200;
}
