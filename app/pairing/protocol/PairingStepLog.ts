/**
 * Builds the log lines that stand under a pairing step, from a free text or from an id and a
 * status that pick one out of a fixed table. The second way ends in the first, so a line made from
 * an id carries ID_NONE and STATUS_NORMAL as well.
 */
const ID_NONE = 0;
const ID_SEND_VERIFY = 1;
const ID_SEND_WIFI = 2;
const ID_SEND_NOTIFY_BINDING = 3;
const ID_SEND_BOUND_RESULT = 4;
const ID_VERIFY_RESULT = 5;
const ID_DEVICE_CONNECT_WIFI = 6;
const ID_DEVICE_GET_CODE = 7;

const STATUS_NORMAL = 0;
const STATUS_SUCCESS = 1;
const STATUS_FAIL = -1;

type Texts = Record<number, string>;

/**
 * Adds the three endings to the base; own is spread last and replaces just the texts it names.
 * texts('设备连接网络') gives '设备连接网络失败' for STATUS_FAIL.
 */
const texts = (base: string, own: Texts = {}): Texts => ({
  [STATUS_NORMAL]: `${base}中...`,
  [STATUS_SUCCESS]: `${base}成功`,
  [STATUS_FAIL]: `${base}失败`,
  ...own,
});

const TEXTS: Record<number, Texts> = {
  [ID_SEND_VERIFY]: texts('手机发送校验信息'),
  [ID_SEND_WIFI]: texts('手机发送Wi-Fi账号密码', { [STATUS_NORMAL]: '手机给设备发送Wi-Fi账号密码' }),
  [ID_SEND_NOTIFY_BINDING]: texts('手机开始绑定，通知设备'),
  [ID_SEND_BOUND_RESULT]: texts('手机通知设备绑定结果'),
  [ID_VERIFY_RESULT]: texts('设备校验信息', { [STATUS_NORMAL]: '等待设备回复校验信息' }),
  [ID_DEVICE_CONNECT_WIFI]: texts('设备连接网络'),
  [ID_DEVICE_GET_CODE]: texts('手机接收绑定信息', { [STATUS_NORMAL]: '手机等待接收绑定信息中...' }),
};

/** One line under a step. */
export class PairingStepLog {
  /**
   * Repeats the module constants, which the table needs before the class exists.
   */
  static readonly ID_NONE = ID_NONE;
  static readonly ID_SEND_VERIFY = ID_SEND_VERIFY;
  static readonly ID_SEND_WIFI = ID_SEND_WIFI;
  static readonly ID_SEND_NOTIFY_BINDING = ID_SEND_NOTIFY_BINDING;
  static readonly ID_SEND_BOUND_RESULT = ID_SEND_BOUND_RESULT;
  static readonly ID_VERIFY_RESULT = ID_VERIFY_RESULT;
  static readonly ID_DEVICE_CONNECT_WIFI = ID_DEVICE_CONNECT_WIFI;
  static readonly ID_DEVICE_GET_CODE = ID_DEVICE_GET_CODE;

  static readonly STATUS_NORMAL = STATUS_NORMAL;
  static readonly STATUS_SUCCESS = STATUS_SUCCESS;
  static readonly STATUS_FAIL = STATUS_FAIL;

  constructor(
    readonly id: number,
    readonly status: number,
    readonly text: string,
  ) {}

  static fromText(text: string, status: number = STATUS_NORMAL): PairingStepLog {
    return new PairingStepLog(ID_NONE, status, text);
  }

  /** The status only chooses the text: these lines all look alike, and only reasons for a failure are red. */
  static fromId(id: number, status: number = STATUS_NORMAL): PairingStepLog {
    const ofId = TEXTS[id];
    // ID_NONE has no entry in the table and ends here too.
    if (!ofId) throw 'PairingStepLog 未定义的ID';
    // A status without a text gives an empty line instead of an error.
    return PairingStepLog.fromText(ofId[status] ?? '');
  }
}
