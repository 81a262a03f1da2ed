/*
 * Lets a parent choose the longest recording, with the current value taken from a record loaded as
 * a source of the page.
 */
import { SettingApi } from '../../../api/SettingApi';
import { PageRecord } from '../../../data/PageRecord';
import { recordOf } from '../../../data/readers';
import { HandNoteSetting } from '../../../records/HandNoteSetting';
import type { Row } from '../../../rows/Row';
import { AppPageController } from './AppPageController';

/**
 * Takes seconds, so 300 gives 5分钟; the choices and the current value both use it and therefore
 * read alike.
 */
const formatMinutes = (seconds: number): string => `${seconds / 60}分钟`;

/** 5 minutes to an hour. */
const LIMITS = Array.from({ length: 12 }, (_, step) => 300 * (step + 1)).map((value) => ({
  value,
  name: formatMinutes(value),
}));

/** The app in which the child sings and records. */
export class SettingRecordNoteController extends AppPageController {
  override readonly title = 'Cantavo';
  private readonly notes = new PageRecord<HandNoteSetting>(this, {
    read: recordOf(HandNoteSetting, SettingApi.getHandNoteSettings),
    // The changes are left aside, as the call takes the duration itself and not a set of fields.
    write: (_changes, { recordingDuration }) => SettingApi.postHandNoteSettings(recordingDuration),
  });
  /**
   * Reads notes, so it must be declared after it.
   */
  protected override readonly sources = [this.notes];

  protected makeRows(): Row[] {
    return [
      this.rows.pick({
        name: '录音上限',
        remark: '可以设置录音的最高时长限制，如需限时背诵等需求，可根据实际修改',
        choices: LIMITS,
        text: formatMinutes,
        ...this.notes.field('recordingDuration'),
      }),
    ];
  }
}
