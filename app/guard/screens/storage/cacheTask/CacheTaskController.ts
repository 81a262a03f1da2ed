/*
 * Keeps the page of downloads in step with the device and deletes the tasks chosen there. The list
 * that the opener passed along is shown first; later lists come as messages, whether they were
 * asked for by a refresh or not.
 */
import { BaseController, Consts } from '@/framework';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { askDevice } from '@/widgets/flows/askDevice';
import { awaitDeviceMessage } from '@/widgets/flows/awaitDeviceMessage';
import { confirm } from '@/widgets/flows/confirm';
import { CacheTaskEntity, DOWNLOADS_REPORT, readDownloads } from '../../../records/deviceStorage';
import { OnlineDevice } from '../../../rules/OnlineDevice';
import { CacheTaskView } from './CacheTaskView';

const { CacheManageHeart, DeleteDownloadTask } = Consts.MQTT_CMD;

/** What the device is downloading. */
export class CacheTaskController extends BaseController<{ list?: object[] }, CacheTaskView> {
  private readonly device = new OnlineDevice(this, () => this.navRightButtonPress());

  /**
   * The passed list is shown before the device is asked whether it is online, so the page has
   * content during that wait.
   */
  override async controllerMount({ list }: { list?: object[] }): Promise<void> {
    const page = await this.initPageView(CacheTaskView);
    page.on('onDelete', (tasks) => void this.delete(tasks));
    this.registerMqttReceiver();
    page.reloadData({ list: CacheTaskEntity.entitysWithArray(list) });
    page.reloadData({ isOffline: !(await this.device.isOnline()) });
  }

  /** "刷新": a device that is reminded of this page tells its list again. */
  override navRightButtonPress(): void {
    void awaitDeviceMessage(this, { cmd: CacheManageHeart, answers: [DOWNLOADS_REPORT] });
  }

  /**
   * A downloads report also proves that the device is reachable, so it takes away the offline
   * notice. Other messages change nothing.
   */
  override onReceiveMqttMessage(message: MqttMessage): void {
    const list = readDownloads(message);
    if (list) this.viewPage?.reloadData({ list, isOffline: false });
  }

  /**
   * The rows go only after the user has confirmed and `askDevice` has returned something truthy;
   * if either fails, the list and the choice stay as they are.
   */
  private async delete(tasks: CacheTaskEntity[]): Promise<void> {
    if (!(await confirm(this, '确定删除选中任务吗?'))) return;
    const data = { taskIds: tasks.map(({ taskId }) => taskId) };
    const command = { cmd: DeleteDownloadTask, data, timeoutText: '操作超时，请重试' };
    if (!(await askDevice(this, command))) return;
    this.viewPage?.removeTasks(tasks);
  }
}
