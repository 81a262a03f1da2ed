/*
 * Shows how much space each kind takes and tells the device to clean one when its row is pressed.
 * The sizes come first from the page's parameters, if given, and then from the device's messages.
 * Cleaning writes no size itself, so a new number appears only with a later message.
 */
import { BaseController, Consts } from '@/framework';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { askDevice } from '@/widgets/flows/askDevice';
import { confirm } from '@/widgets/flows/confirm';
import { readSpaces, type StorageSpaceInfo } from '../../../records/deviceStorage';
import type { SpaceKind } from './kinds';
import { spaceUsedView } from './spaceUsedView';

/** What fills the device, kind by kind. */
export class spaceUsedController extends BaseController<{ spaceData?: Partial<StorageSpaceInfo> }, spaceUsedView> {
  override async controllerMount({ spaceData }: { spaceData?: Partial<StorageSpaceInfo> }): Promise<void> {
    const page = await this.initPageView(spaceUsedView);
    page.on('onPressClean', (kind) => void this.clean(kind));
    this.registerMqttReceiver();
    if (spaceData) page.reloadData(spaceData);
  }

  override onReceiveMqttMessage(message: MqttMessage): void {
    // A message without sizes becomes an empty object, which adds nothing to the state.
    this.viewPage?.reloadData(readSpaces(message) ?? {});
  }

  private async clean({ type, title, timeoutText }: SpaceKind): Promise<void> {
    const buttons = { cancelTitle: '放弃', enterTitle: '删除' };
    if (!(await confirm(this, `确定要清除${title}的冗余数据？`, buttons))) return;
    await askDevice(this, { cmd: Consts.MQTT_CMD.CleanUsedSpace, data: { type }, timeoutText });
  }
}
