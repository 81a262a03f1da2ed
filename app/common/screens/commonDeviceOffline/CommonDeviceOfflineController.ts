/*
 * Gathers the model code, the power state and the baby's name into one record and hands it to the
 * view through `LoadedValue`. The mount waits for the view and binds its events before it starts
 * the load, so that the result finds a page to go to. Presses on the power switch change nothing
 * here; they are answered with a toast.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { DeviceLevelApi } from '../../api/DeviceLevelApi';
import { CommonDeviceOfflineView, type DeviceOfflineData } from './CommonDeviceOfflineView';
import { getIntroduction } from './DeviceOfflineUrl';

const NOTE = '注：开启或关闭省电模式后无法立即生效，需手动开机一次同步配置后生效；';

function explain(babyName: string, powerSaving: boolean): string {
  const mode = powerSaving
    ? '已开启省电模式，该模式下无法远程开机。将省电模式关闭后，可远程开机，但Velko待机时间会缩短。'
    : '已关闭省电模式，该模式下可远程开机。';
  return `目前${babyName}${mode}\n\n${NOTE}`;
}

async function loadPage(): Promise<DeviceOfflineData> {
  const codeName = (await VLKNativePlugin.getCurrentDeviceInfo())?.codeName;
  const url = getIntroduction(codeName);
  // This model returns early, without a request for the power state or the name. Its card holds a
  // row that leads to the mode page, where neither is shown.
  if (codeName === 'vlkf2') return { display: true, powerSaving: false, tips: '', isF2: true, url };
  // Fields missing from the answer count as false, so without `display` the power card stays
  // hidden.
  const { display = false, powerSaving = false } = await DeviceLevelApi.getDevicePower();
  const babyName = (await DApplication.getCurrentBabyInfo())?.name ?? '';
  return { display, powerSaving, tips: explain(babyName, powerSaving), isF2: false, url };
}

/** Tells why the current device can't be switched on from afar. */
export class CommonDeviceOfflineController extends BaseController<object, CommonDeviceOfflineView> {
  private readonly offline = new LoadedValue<DeviceOfflineData>(this, {
    load: loadPage,
    show: (offline) => this.viewPage?.reloadData(offline),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(CommonDeviceOfflineView);
    page
      .on('onPressSwitch', () =>
        DApplication.showToast(
          `Velko不在线，${this.offline.value?.powerSaving ? '不能关闭省电模式' : '不能开启省电模式'}`,
        ),
      )
      .on('onPressDeviceMode', () => this.openPage('DeviceModeHome'))
      .on('onReloadPress', this.offline.reload);
    this.offline.load();
  }
}
