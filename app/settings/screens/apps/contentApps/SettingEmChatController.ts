/*
 * Offers the chat settings of the device, kept in a record that SettingApi reads and writes. The
 * record is named as a source, so the base class hands it to the rows builder beside the app. Each
 * picker or switch then takes its value from one field of that record, and durations stay in
 * seconds until they are shown.
 */
import { SettingApi } from '../../../api/SettingApi';
import type { AppRecord } from '../../../blocks/AppRecord';
import { PageRecord } from '../../../data/PageRecord';
import { recordOf } from '../../../data/readers';
import { EmchatSetting } from '../../../records/EmchatSetting';
import type { Row } from '../../../rows/Row';
import { AppPageController } from './AppPageController';

/**
 * Means "off" among the delays, so formatSeconds tests for it first; otherwise the row would read
 * -1秒.
 */
const NEVER = -1;
const MINUTE = 60;

const formatSeconds = (seconds: number): string => (seconds === NEVER ? '关闭' : `${seconds}秒`);
const formatMinutes = (seconds: number): string => `${seconds / MINUTE}分钟`;

/**
 * Both ends are included: range(3, 10) has 10 - 3 + 1 = 8 entries.
 */
const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, step) => from + step);
const toChoices = (values: number[], format: (value: number) => string) =>
  values.map((value) => ({ value, name: format(value) }));

const ANSWER_AFTER = toChoices([...range(3, 10), NEVER], formatSeconds);
/**
 * Minutes become seconds before they are stored as values: 5 gives 300, which formatMinutes shows
 * as 5分钟.
 */
const HANG_UP_AFTER = toChoices(
  range(5, 30).map((minutes) => minutes * MINUTE),
  formatMinutes,
);

/** The chat of the family with the device. */
export class SettingEmChatController extends AppPageController {
  override readonly title = 'Vel聊';
  private readonly chat = new PageRecord(this, {
    read: recordOf(EmchatSetting, SettingApi.getEmchatSetting),
    write: SettingApi.postEmchatSetting,
  });
  /**
   * Has to stay below chat, because fields are set in order and this one reads it.
   */
  protected override readonly sources = [this.chat];

  protected makeRows(app: AppRecord): Row[] {
    const { rows, chat } = this;
    return [
      rows.group(
        { title: 'Vel聊功能' },
        rows.pickOnPage({
          name: '自动接通',
          remark: '开启后当Memoro超时未接听时，自动接通',
          choices: ANSWER_AFTER,
          text: formatSeconds,
          ...chat.field('autoConnectDuration'),
        }),
      ),
      rows.group(
        { title: '对讲机功能' },
        rows.switch({ name: '按住说话', remark: '需宝宝按住说话，APP才能听到', ...chat.field('talkManual') }),
        rows.pickOnPage({
          name: '自动挂断',
          remark: '超时没有按住说话则自动挂断',
          choices: HANG_UP_AFTER,
          text: formatMinutes,
          ...chat.field('autoBreakDuration'),
        }),
      ),
      app.searchSwitch(),
    ];
  }
}
