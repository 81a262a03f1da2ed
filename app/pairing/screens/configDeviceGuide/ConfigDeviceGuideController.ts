/*
 * Opens the guide page, fills it with steps and decides where its button leads. For a new device
 * (`BLE` or `CODE`) the steps come from the server, with the local ones as a fallback; any other
 * action uses the local ones at once. A press leads to the QR scanner, the pairing page or, for an
 * X3, the upgrade page, which opens only if nothing stands in the way of a Bluetooth scan.
 */
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { findScanRefusal, type ScanRefusal } from '@/domain/bluetooth/findScanRefusal';
import { BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { rowsWith } from '@/framework/records/rowsWith';
import { confirm } from '@/widgets/flows/confirm';
import { untilBack } from '@/widgets/permission/untilBack';
import { ConfigApi } from '../../api/ConfigApi';
import type { DeviceOwner } from '../../protocol/BaseConfigStrategy';
import { ConfigDeviceGuideView } from './ConfigDeviceGuideView';
import { getLocalGuideSteps } from './localGuideSteps';

interface ConfigDeviceGuideParams extends DeviceOwner {
  action: ConfigAction;
  codeName?: string;
  /** Passed on as it came. */
  wifiInfo?: Record<string, unknown>;
}

const X3 = 'vlkx3';

/** Shows what to do on the device before the phone can find it. */
export class ConfigDeviceGuideController extends BaseController<ConfigDeviceGuideParams> {
  override readonly whenSwitched = 'stay';

  override async controllerMount({ action, codeName }: ConfigDeviceGuideParams): Promise<void> {
    const page = await this.initPageView(ConfigDeviceGuideView);
    page.on('onPressNext', () => void this.onPressNext());
    if (action === ConfigAction.BLE || action === ConfigAction.CODE) await this.loadSteps(page, codeName);
    else page.reloadData({ steps: getLocalGuideSteps(codeName) });
  }

  /** Where the server can't be reached, the app's own steps still say what to do. */
  private async loadSteps(page: ConfigDeviceGuideView, codeName = ''): Promise<void> {
    DApplication.showWait('', this);
    try {
      const { data } = await ConfigApi.getBabyBindSteps(codeName);
      // A row without `typeUrl` gets an empty one, because the view takes it to be text.
      page.reloadData({
        steps: rowsWith(data.steps, 'content').map(({ typeUrl = '', ...step }) => ({ ...step, typeUrl })),
      });
    } catch (failure) {
      Logger.info('The steps of the guide could not be loaded.', failure);
      page.reloadData({ steps: getLocalGuideSteps(codeName) });
    } finally {
      // Runs after success and failure alike, so the wait shown for this controller can't outlast
      // the request.
      DApplication.hideWait(this);
    }
  }

  private async onPressNext(): Promise<void> {
    const { action, codeName, babyId, child, wifiInfo } = this.getParams();
    // The action is tested before the model: an X3 with `CODE` goes to the scanner as well,
    // without the check for a scan.
    if (action === ConfigAction.CODE) VLKNativePlugin.openQrScanPage(codeName ?? '');
    else if (codeName !== X3) this.openPage('ConfigPairing', { babyId, child, action, codeName, wifiInfo });
    else {
      const refusal = await findScanRefusal(this);
      if (refusal) await this.explain(refusal);
      else this.openPage('ConfigX3Upgrade', { action, codeName });
    }
  }

  private async explain(refusal: ScanRefusal): Promise<void> {
    // Android has named the permission before: who has allowed it since isn't asked for it once more.
    void untilBack(this).then(() => this.removeModalTaggle());
    // `untilBack` isn't awaited, so it runs beside the question. A refused permission leads to the
    // app's settings, any other refusal to those for location, and both only after a yes.
    if (refusal === 'permission_deny') {
      if (await confirm(this, '请打开VelkoAPP的蓝牙和定位权限', { title: '提示' })) VLKNativePlugin.gotoSetting();
    } else if (await confirm(this, '请打开手机定位服务', { title: '提示' })) {
      VLKNativePlugin.gotoLocationSetting();
    }
  }
}
