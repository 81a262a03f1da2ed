/*
 * Lists the settings named by the messages of one notice code, as rows marked as waiting. PageData
 * loads the messages and makeRows turns them into rows, with a banner above that explains the
 * wait.
 */
import { ServerRow } from '@/domain/deviceSettings/ServerRow';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { listOf } from '../../../data/readers';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';

const WHY = '由于设备不在线，因此部分设置等待设备响应后生效。请保持设备开机并处于联网状态后，将自动同步生效。';

/** The settings that the device has not applied yet. */
export class SettingNoticeDetailController extends BaseSettingController<{ code?: string }> {
  override readonly title = '设置未生效';

  override initPage({ code = '' }: SettingArgs<{ code?: string }>): Promise<unknown> {
    const { rows } = this;
    const messages = new PageData(
      this,
      listOf(ServerRow, () => SettingApi.getSettingEventsMessage({ code })),
    );
    const makeRows = () => {
      const { data } = messages;
      // Set on each run, also to undefined, so that the banner goes once a reload finds no more
      // messages.
      this.reloadSettingViewObject({ notification: data.length > 0 ? { text: WHY } : undefined });
      // An empty list gets a single placeholder row in place of a blank page.
      if (data.length === 0) return [rows.nothing({})];
      return data.map(({ name, iconUrl: icon, jump }) => rows.jump({ name, icon, jump, waitApply: true }));
    };
    return rows.show(rows.from(messages, makeRows));
  }
}
