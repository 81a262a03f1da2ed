import { BaseController, Consts } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { findSubject } from '@/framework/http/inNameOf';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { awaitDeviceMessage } from '@/widgets/flows/awaitDeviceMessage';
import {
  type CacheTaskEntity,
  DOWNLOADS_REPORT,
  readDownloads,
  readSpaces,
  STORAGE_REPORT,
  type StorageSpaceInfo,
} from '../../../records/deviceStorage';
import { DeviceCacheManageView } from './DeviceCacheManageView';

const { EnterCacheManage, CacheManageHeart, ExitCacheManage } = Consts.MQTT_CMD;
const BEATS_EVERY_MS = 10_000;

/** What fills the device. As long as this page is open, the device tells how full it is and what it loads. */
export class DeviceCacheManageController extends BaseController<object, DeviceCacheManageView> {
  private tasks: CacheTaskEntity[] = [];
  private spaces: Partial<StorageSpaceInfo> = {};

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(DeviceCacheManageView);
    page
      .on('onCacheTask', () => this.openPage('CacheTask', { list: this.tasks }))
      .on('onUsedSpace', () => this.openPage('spaceUsed', { spaceData: this.spaces }))
      .on('onOfficialAlbum', () => this.openPage('CacheOfficalAlbum'))
      .on('onBaiduNet', () => this.openPage('BaiduDownList', { isFile: true }));
    this.registerMqttReceiver();
    const isOnline = await DeviceUtil.isDeviceOnline();
    // A device that is told to enter after the page has closed would stay there.
    if (!isOnline || !this.controllerIsActive) return;
    page.reloadData({ isOffline: false });
    this.startInterval(() => void this.sendMqtt({ cmd: CacheManageHeart }), BEATS_EVERY_MS);
    await awaitDeviceMessage(this, { cmd: EnterCacheManage, answers: [STORAGE_REPORT, DOWNLOADS_REPORT] });
  }

  override async controllerUnmount(): Promise<void> {
    // When another device is in use by now, that one has nothing to leave.
    if ((await this.openedFor) === (await findSubject())) await this.sendMqtt({ cmd: ExitCacheManage });
  }

  override onReceiveMqttMessage(message: MqttMessage): void {
    const spaces = readSpaces(message);
    if (spaces) {
      this.spaces = spaces;
      this.viewPage?.reloadData({ usedSpace: spaces.usedSpace, freeSpace: spaces.freeSpace });
    }
    const tasks = readDownloads(message);
    if (tasks) {
      this.tasks = tasks;
      this.viewPage?.reloadData({ taskNum: tasks.length });
    }
  }
}
