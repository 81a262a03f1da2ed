/*
 * Lets the parent pick the home Wi-Fi from the names that the device reports. The request goes out
 * through the native plugin and the answer comes back as a host event, so only the view's state
 * joins the two: ask() starts the loading, the event fills the list, and a timer ends the wait.
 * Saving writes the name alone, then adjusts the shared guard, calls the opener back and closes
 * the page.
 */
import { SchoolGuardEntity } from '@/domain/devicePhone/SchoolGuardEntity';
import { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { type Subscription, VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { readReport } from '@/framework/mqtt/MqttMessage';
import { toText } from '@/framework/utils/records';
import { callOnce } from '@/widgets/flows/callOnce';
import { schoolGuard, writeGuard } from '../guardCalls';
import { AccountHomeWifiView } from './AccountHomeWifiView';

const ANSWERS_WITHIN_MS = 15_000;

/** Android hosts hand the names over as a JSON text. They come from the device, which may send anything. */
function readNames(data: unknown): string[] {
  const names = readReport(data);
  // A name for which toText gives nothing falls out, as flatMap flattens the empty array away.
  // Anything but an array counts as no names.
  return Array.isArray(names) ? names.flatMap((name) => toText(name) || []) : [];
}

/** The Wi-Fi that tells that the child is home, chosen from those that the device sees. */
export class AccountHomeWifiController extends BaseController<
  { wifiName?: string; refreshCallback?: (wifiName: string) => void },
  AccountHomeWifiView
> {
  override readonly whenSwitched = 'close';

  private silence: Subscription | undefined;

  override async controllerMount({ wifiName = '' }: { wifiName?: string }): Promise<void> {
    const page = await this.initPageView(AccountHomeWifiView, { wifiName });
    page.on('onPressSave', (name) => void this.save(name)).on('onReloadPress', () => void this.ask());
    this.endWithScreen(
      listenToHost('NOTIFY_GET_DEVICE_ACTIVITIES_WIFI', ({ data }) => page.showNames(readNames(data))),
    );
    // Asked only after the listener is in place, so that a quick answer is not missed.
    await this.ask();
  }

  private async ask(): Promise<void> {
    if (!(await DeviceUtil.isDeviceOnline())) {
      this.viewPage?.showNames([]);
      return;
    }
    this.viewPage?.showLoading();
    VLKNativePlugin.getDeviceActivitiesWiFi();
    // Without this, the timer of an earlier request would end the loading of the new one too soon.
    this.silence?.remove();
    this.silence = this.startTimer(() => this.viewPage?.endLoading(), ANSWERS_WITHIN_MS);
  }

  private async save(wifiName: string): Promise<void> {
    if (!(await callOnce(this, () => writeGuard({ wifiName })))) return;
    // Replaces the name alone, so that whatever else the shared guard holds by now stays.
    schoolGuard.adjust(this, (guard) => SchoolGuardEntity.copy(guard, { wifiName }));
    this.emitCallbackListener('refreshCallback', wifiName);
    this.dissmissViewController();
  }
}
