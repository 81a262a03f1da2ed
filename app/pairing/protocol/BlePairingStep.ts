/*
 * Turns the state of one step of a run into a page row. An id and a status together pick the title
 * from a table, the status also picks the icon or the error colour, and the logs become child
 * rows. The status is changed in place and the row is computed anew on each conversion, so a row
 * built earlier doesn't follow later changes.
 */
import { BlePairingInfo, BlePairingInfoBuilder } from './BlePairingInfo';
import { PairingStepLog } from './PairingStepLog';

/**
 * Kept outside the class because the text helpers and the table use them too; the class
 * republishes the same values for its callers.
 */
const STATUS_RUNNING = 0;
const STATUS_SUCCESS = 1;
const STATUS_FAIL = 2;

const LOG_COLOR = '#757575';

type Texts = Record<number, string>;

/**
 * Builds the three titles from one base: '设备配网' gives '设备配网中...', '设备配网成功' and '设备配网失败'. As own is
 * spread last, its entries replace the standard ones.
 */
const texts = (base: string, own: Texts = {}): Texts => ({
  [STATUS_RUNNING]: `${base}中...`,
  [STATUS_SUCCESS]: `${base}成功`,
  [STATUS_FAIL]: `${base}失败`,
  ...own,
});

/** A step in which the device is waited for says so. */
const waiting = (base: string): Texts => texts(base, { [STATUS_RUNNING]: `等待${base}中...` });

/** One step of a run, with the lines that tell how it goes. */
export class BlePairingStep {
  static readonly ID_CONNECTING = 101;
  static readonly ID_PAIRING = 102;
  static readonly ID_BIND_DEVICE = 103;
  static readonly ID_SWITCH_WIFI = 201;
  static readonly ID_WAIT_SWITCH_WIFI = 202;
  static readonly ID_ADD_WIFI = 203;
  static readonly ID_WAIT_ADD_WIFI = 204;
  static readonly ID_UPDATE_WIFI = 205;
  static readonly ID_WAIT_UPDATE_WIFI = 206;
  static readonly ID_DELETE_WIFI = 207;
  static readonly ID_WAIT_DELETE_WIFI = 208;
  static readonly ID_GET_WIFI_LIST = 209;
  static readonly ID_WAIT_GET_WIFI_LIST = 210;
  static readonly ID_SEND_UPGRADE = 301;
  static readonly ID_UPGRADING = 302;

  static readonly STATUS_RUNNING = STATUS_RUNNING;
  static readonly STATUS_SUCCESS = STATUS_SUCCESS;
  static readonly STATUS_FAIL = STATUS_FAIL;

  /**
   * The order of appending is the order of the lines under the step.
   */
  logs: PairingStepLog[] = [];

  constructor(
    readonly id: number,
    public status: number,
  ) {}

  appendLog(log: PairingStepLog): void {
    this.logs.push(log);
  }

  /**
   * Throws instead of showing a blank title, so a new id needs an entry in TEXTS before it is
   * first shown, and the status has to be 0, 1 or 2.
   */
  getInfoMsg(): string {
    const ofId = TEXTS[this.id];
    if (!ofId) throw `BlePairingStep 未知ID：${this.id}`;
    const text = ofId[this.status];
    if (text === undefined) throw `BlePairingStep 未知状态码:${this.status}`;
    return text;
  }

  convertStepToInfo(): BlePairingInfo {
    const row = new BlePairingInfoBuilder().setTitle(this.getInfoMsg());
    // An unknown status has already thrown in getInfoMsg, so the last branch means failure: it
    // colours the title and leaves the normal icon.
    if (this.status === STATUS_RUNNING) row.setIconStyle(BlePairingInfo.ICON_STYLE_RUNNING);
    else if (this.status === STATUS_SUCCESS) row.setIconStyle(BlePairingInfo.ICON_STYLE_SUCCESS);
    else row.setTitleColor(BlePairingInfo.TITLE_COLOR_ERROR);
    if (this.logs.length > 0) {
      // A line's colour follows its own status, not the step's: a failed line is red even under a
      // step that is still running.
      row.setChildren(
        this.logs.map(({ text, status }) =>
          new BlePairingInfoBuilder()
            .setTitle(text)
            .setTitleColor(status === PairingStepLog.STATUS_FAIL ? BlePairingInfo.TITLE_COLOR_ERROR : LOG_COLOR)
            .build(),
        ),
      );
    }
    return row.build();
  }
}

/**
 * Has to stand below the class, since its keys read the static ids while the module loads.
 * getInfoMsg may still refer to it from above because it runs only later.
 */
const TEXTS: Record<number, Texts> = {
  [BlePairingStep.ID_CONNECTING]: texts('手机连接设备'),
  [BlePairingStep.ID_PAIRING]: texts('设备配网'),
  [BlePairingStep.ID_BIND_DEVICE]: texts('设备绑定', { [STATUS_RUNNING]: '开始绑定设备...' }),
  [BlePairingStep.ID_SWITCH_WIFI]: texts('手机向设备发送切换Wi-Fi信息'),
  [BlePairingStep.ID_WAIT_SWITCH_WIFI]: texts('设备切换Wi-Fi', { [STATUS_RUNNING]: '等待设备切换网络中...' }),
  [BlePairingStep.ID_ADD_WIFI]: texts('手机向设备发送Wi-Fi信息'),
  [BlePairingStep.ID_WAIT_ADD_WIFI]: waiting('设备保存Wi-Fi信息'),
  [BlePairingStep.ID_UPDATE_WIFI]: texts('手机向设备发送修改信息'),
  [BlePairingStep.ID_WAIT_UPDATE_WIFI]: waiting('设备修改信息'),
  [BlePairingStep.ID_DELETE_WIFI]: texts('手机向设备发送删除信息'),
  [BlePairingStep.ID_WAIT_DELETE_WIFI]: waiting('设备删除信息'),
  [BlePairingStep.ID_GET_WIFI_LIST]: texts('手机向设备发送获取Wi-Fi列表信息'),
  [BlePairingStep.ID_WAIT_GET_WIFI_LIST]: waiting('设备发送Wi-Fi列表'),
  [BlePairingStep.ID_SEND_UPGRADE]: texts('手机向设备发送升级信息'),
  [BlePairingStep.ID_UPGRADING]: {
    [STATUS_RUNNING]: '等待设备升级中...',
    [STATUS_SUCCESS]: '设备正在升级中',
    [STATUS_FAIL]: '设备升级失败',
  },
};
