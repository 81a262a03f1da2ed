/*
 * Holds the fields of a device's upgrade report and a table that turns its state number into an
 * outcome and a line of text. `describe` takes the whole report, so a line can include its speed,
 * progress or error.
 */
import { Entity } from '@/framework/records/Entity';

/** What a device reports while it upgrades. */
export class UpgradeReport extends Entity {
  /** A key of `UPGRADE_STATES`. */
  upgradeState = -1;
  progress: number | string = 0;
  speed: number | string = '';
  error: number | string = '';
}

type UpgradeOutcome = 'running' | 'success' | 'failure';

interface UpgradeState {
  outcome: UpgradeOutcome;
  describe: (report: UpgradeReport) => string | undefined;
}

const running = (describe: UpgradeState['describe']): UpgradeState => ({ outcome: 'running', describe });

const INSTALLING_TEXT =
  '设备升级过程中会断开网络连接，预计升级过程需要5-10分钟。\n升级期间可以退出该界面，升级成功后将通过系统发送消息通知，请耐心等待。';

/**
 * The type promises an entry for every number, but 77 or the initial -1 finds undefined, so a
 * reader has to check.
 */
export const UPGRADE_STATES: Record<number, UpgradeState> = {
  8: running(() => '设备开始下载升级包'),
  1: running(({ speed, progress }) => `设备正在下载升级包：速度：${speed}，进度${progress}%`),
  9: running(() => '设备暂停下载升级包'),
  2: running(() => '设备下载升级包成功'),
  4: running(({ progress }) => `设备正在解压升级包：${progress}%`),
  5: running(({ progress }) => `设备正在升级中：${progress}%`),
  3: { outcome: 'success', describe: () => INSTALLING_TEXT },
  0: { outcome: 'failure', describe: () => '设备下载升级包失败' },
  10: { outcome: 'failure', describe: ({ error }) => String(error) },
};
