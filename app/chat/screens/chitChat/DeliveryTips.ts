/*
 * Turns a device state into at most one dialog: TIP_OF chooses the tip, TEXTS or offerToWake gives
 * its words. The answered set lives as long as the instance, so a new one tells everything again.
 * The dialog for a missing device passes by both and comes each time.
 */
import { type BaseController, DApplication, ViewProps } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';
import { UIKit } from '@/widgets/UIKit';
import { PLAYS } from './DevicePresence';

type Tip = 'offline' | 'asleep' | 'plan' | 'nfc';

/**
 * Codes of PLAYS and of DeviceStatus share one number, deviceState, so one lookup serves both.
 * Music, for one, has no entry of its own.
 */
const TIP_OF: Record<number, Tip> = {
  [DeviceStatus.BabyCreated]: 'offline',
  [DeviceStatus.DeviceUnbound]: 'offline',
  [DeviceStatus.DeviceBound]: 'asleep',
  [PLAYS.plan.code]: 'plan',
  [PLAYS.nfc.code]: 'nfc',
};

const TEXTS: Record<Exclude<Tip, 'asleep'>, string> = {
  offline: '离线状态哦，设备正常状态即可收到消息哈',
  plan: '正在熏陶课程哦，课程结束后即可收到消息哈',
  nfc: '正在播放NFC内容，NFC内容结束后即可收到消息哈',
};

/** Says after a message when the device can't play it at once. A tip that was answered doesn't come again. */
export class DeliveryTips {
  private readonly answered = new Set<Tip>();

  constructor(private readonly page: BaseController) {}

  show(deviceState: number, name: string, hasDevice: boolean): void {
    if (!this.page.controllerIsActive) return;
    if (!hasDevice) return this.tell('当前暂无设备，设备无法收到消息哦～');
    const tip = TIP_OF[deviceState];
    if (!tip || this.answered.has(tip)) return;
    // The tip counts as answered when the dialog is dismissed, not when it is shown.
    const dismiss = () => void this.answered.add(tip);
    if (tip === 'asleep') this.offerToWake(dismiss);
    else this.tell((name || '设备') + TEXTS[tip], dismiss);
  }

  private tell(message: string, onDismiss?: () => void): void {
    const linearColors = [ViewProps.COLOR_BRAND, ViewProps.COLOR_BRAND] as const;
    UIKit.showConfirmDialog(this.page, '', message, null, { linearColors }, onDismiss);
  }

  private offerToWake(dismiss: () => void): void {
    const wake = (): void => {
      // Waking is an answer too, so either button ends this tip.
      dismiss();
      VLKNativePlugin.doDevicePower();
      DApplication.showToast('已经发送唤醒小Vel指令');
    };
    const titles = { cancelTitle: '不再提醒', enterTitle: '唤醒' };
    UIKit.showConfirmDialog(this.page, '提示', '小Vel正在睡觉，要不要叫醒他?', wake, titles, dismiss);
  }
}
