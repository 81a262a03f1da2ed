import { type BaseController, DApplication } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import type { HostEvents } from '@/framework/host/HostModules';
import { VLKNotification } from '@/framework/host/VLKNotification';

/** What the device does: a `DeviceStatus`, or what it plays. */
export const PLAYS = {
  plan: { code: 5, text: '正在熏陶' },
  nfc: { code: 6, text: '正在播放NFC卡内容' },
  bluetooth: { code: 7, text: '正在通过蓝牙播放' },
  chat: { code: 8, text: '正在播放聊天语音' },
  host: { code: 9, text: '正在播放订阅的音频' },
  temp: { code: 10, text: '正在播放音频' },
  music: { code: 11, text: '正在播放音乐收藏夹' },
  english: { code: 12, text: '正在播放英语收藏夹' },
  story: { code: 13, text: '正在播放故事收藏夹' },
  guoxue: { code: 14, text: '正在播放国学收藏夹' },
  nfctask: { code: 15, text: '正在播放打卡任务音频' },
} as const;

const NO_DEVICE = '暂无设备';

const isChannel = (channel: unknown): channel is keyof typeof PLAYS => Object.hasOwn(PLAYS, String(channel));

type DeviceNotice = HostEvents['handleDeviceStatusChange'];

/** Keeps what the page says of the device true, and knows whether the device hears a message at once. */
export class DevicePresence {
  deviceState: number = DeviceStatus.Login;
  private line = '';

  constructor(
    private readonly page: BaseController,
    private readonly hasDevice: () => boolean,
    private readonly show: (line: string) => void,
  ) {}

  listen(): void {
    const catchUp = () => void this.catchUp();
    this.page.addEventListener(VLKNotification.HANDLE_DEVICE_PLAY_INFO_CHANGE, this.handlePlay);
    this.page.addEventListener(VLKNotification.HANDLE_DEVICE_STATUS_CHANGE, ({ state }: DeviceNotice) => {
      void (state === 'standby' ? this.refresh() : this.catchUp());
    });
    this.page.addEventListener(VLKNotification.HANDLE_CONNECT_STATUS_CHANGE, catchUp);
  }

  /** The host can't say what a device plays: one that is still online goes on with what it began. */
  async catchUp(): Promise<void> {
    const { status, desc } = await DApplication.getDeviceStatus();
    const play = Object.values(PLAYS).find(({ code }) => code === this.deviceState);
    if (play && status === DeviceStatus.DeviceOnline) this.change(play.text);
    else this.change(desc, status);
  }

  /** Asks the host anew. */
  async refresh(): Promise<void> {
    const { status, desc } = await DApplication.getDeviceStatus();
    this.change(desc, status);
  }

  /** The device plays something that the app has no name for. */
  private async describe(): Promise<void> {
    this.change((await DApplication.getDeviceStatus()).desc);
  }

  /** Without a network, or a child, there is nothing to say. */
  showUnknown(): void {
    this.change('');
  }

  private readonly handlePlay = ({ state, channel, deviceStatus }: HostEvents['handleDeivcePlayInfoChange']): void => {
    if (state === 'play' && isChannel(channel)) this.change(PLAYS[channel].text, PLAYS[channel].code);
    else if (state === 'stop' && deviceStatus === 'shutdown') this.change('待机', DeviceStatus.DeviceBound);
    else if (state === 'stop' && deviceStatus === 'recording') this.change('正在录音中...');
    else if (state === 'stop') void this.refresh();
    else if (state === 'play') void this.describe();
  };

  private change(line: string, deviceState = this.deviceState): void {
    this.deviceState = deviceState;
    const shown = this.hasDevice() ? line : NO_DEVICE;
    if (shown === this.line) return;
    this.line = shown;
    this.show(shown);
  }
}
