import { type BaseController, DApplication, DJumpManager, MODULE_CODE } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';
import type { StudyItemKind } from '@/framework/host/contract/ContentCalls';
import type { Id } from '@/framework/records/Id';
import { compareVersion } from '@/framework/utils/versions';
import { UIKit } from '@/widgets/UIKit';

const type = { word: 'word', letter: 'letter', phoneme: 'phoneme' } as const;

const KIND_OF_TAB: Record<string, StudyItemKind> = {
  [MODULE_CODE.LETTER_WORD.code]: type.word,
  [MODULE_CODE.LETTER_LETTER.code]: type.letter,
  [MODULE_CODE.LETTER_PHONEME.code]: type.phoneme,
};

/** The older reading device and its successor. */
const READING_DEVICES = ['vlkd1', 'vlkd1s'];

export const isReadingDevice = (codeName = ''): boolean => READING_DEVICES.includes(codeName);

/** These devices have a notebook of words. */
export const isMemoro = (codeName = ''): boolean => codeName.includes('vlkk');

/** The first firmware of the older reading device that takes study cards. */
const NEEDED_VERSION: Record<StudyItemKind, string> = { word: '3.0.0', letter: '3.2.0', phoneme: '3.2.0' };

const TITLE = '温馨提示';
/** A tap beside these dialogs closes them. */
const CLOSES_OUTSIDE = { touchAreaEnable: false };

const UNREACHABLE: Partial<Record<number, string>> = {
  [DeviceStatus.DeviceBound]: '先开机才能开始学习哦！',
  [DeviceStatus.BabyCreated]: 'Velko已离线，检查网络再试试吧！',
  [DeviceStatus.DeviceUnbound]: 'Velko已离线，检查网络再试试吧！',
};

type Refusal = () => unknown;

/** What stands in the way of studying on the current device; nothing when it can begin. */
async function findRefusal(page: BaseController, kind: StudyItemKind, count: number): Promise<Refusal | undefined> {
  const explain =
    (message: string): Refusal =>
    () =>
      UIKit.showSingleButtonConfirmDialog(page, TITLE, message, undefined, undefined, CLOSES_OUTSIDE);

  if (!(await VLKNativePlugin.getUserId())) {
    return () => DJumpManager.doJump({ code: DJumpManager.NATIVE_LOGIN_HOME }, page);
  }
  if (!(await VLKNativePlugin.getBabyId())) return () => VLKNativePlugin.showAddBabyOrDeviceDialog();
  if (count === 0) return () => DApplication.showToast('当前没有单词可以学习!');
  if (!(await VLKNativePlugin.getCurrentDeviceId())) return explain('需要绑定设备才能继续哦！');

  const { codeName, swVer } = (await VLKNativePlugin.getCurrentDeviceInfo()) ?? {};
  if (codeName === 'vlkd1' && compareVersion(swVer, NEEDED_VERSION[kind])) {
    const upgrade = () => page.openPage('UpgradeDeviceVersion');
    const titles = { cancelTitle: '放弃学习', enterTitle: '去升级', ...CLOSES_OUTSIDE };
    return () => UIKit.showDialog(page, TITLE, '需要升级Pagoro固件才能继续哦！', upgrade, titles);
  }
  if (!isReadingDevice(codeName)) return explain('抱歉！该功能仅支持读书版使用！');

  const unreachable = UNREACHABLE[(await DApplication.getDeviceStatus()).status];
  return unreachable ? explain(unreachable) : undefined;
}

/** Sends words, letters and phonemes to the reading device, which opens them as study cards. */
export const LetterUtil = {
  type,

  /** The kind of what a tab shows; empty for tabs of other pages. */
  getPushTypeFromCode: (moduleCode: string): StudyItemKind | '' => KIND_OF_TAB[moduleCode] ?? '',

  /**
   * Asks the parent and sends the items, at most `limit` of them; 0 sends all. Whatever stands in the way is told. The
   * device answers nothing.
   */
  async pushToDevice(
    items: readonly { uid: Id }[],
    kind: StudyItemKind | '',
    limit: number | null | undefined,
    page: BaseController,
  ): Promise<void> {
    if (!kind) {
      Logger.error('请传入type字段');
      return;
    }
    const refusal = await findRefusal(page, kind, items.length);
    if (!page.controllerIsActive) return;
    if (refusal) {
      refusal();
      return;
    }
    const uids = items.slice(0, limit || undefined).map(({ uid }) => uid);
    const push = (): void => {
      VLKNativePlugin.sendLetterCardToDevice(uids, kind);
      DApplication.showToast('已推送到设备!');
    };
    const titles = { cancelTitle: '放弃学习', enterTitle: '开启学习', ...CLOSES_OUTSIDE };
    UIKit.showDialog(page, '推送设备', '确定要推送设备开始学习吗？', push, titles);
  },
};
