/*
 * Lists the events that the server holds for the device, one row each, and lets them be removed
 * singly or all at once. Pressing a row hands on the event's own jump, or opens a dialog whose
 * button removes that event. Both ways of removing emit 'noticeListCallback', so that listeners
 * outside this page can follow.
 */
import { ServerRow } from '@/domain/deviceSettings/ServerRow';
import { DApplication } from '@/framework';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { listOf } from '../../../data/readers';
import { BadgeJumpOption } from '../../../options/JumpOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';

/** What has happened to the settings of the device. */
export class SettingNoticeListController extends BaseSettingController {
  override readonly title = '消息通知';
  private readonly events = new PageData(this, listOf(ServerRow, SettingApi.getSettingEvents));

  override getRightButton(): string {
    return '清空';
  }

  override initPage(): Promise<unknown> {
    const { rows, events } = this;
    // An empty list still gives one row, the "nothing" row, so the page isn't left blank.
    const makeRows = () =>
      events.data.length === 0 ? [rows.nothing({})] : events.data.map((event) => this.makeRow(event));
    return rows.show(rows.from(events, makeRows));
  }

  private makeRow(event: ServerRow): Row {
    const { name, iconUrl: icon, count, jump } = event;
    const remove = () => void this.postSettingRemoveEvent(event);
    // Who goes back from it finds it in the list again.
    const tell = () => UIKit.showSingleButtonConfirmDialog(this, '提醒', name, '知道了', remove, { onLeave: () => {} });
    return BadgeJumpOption.create({
      name,
      icon,
      count,
      // Runs at the press, not when the row is made. Without a jump the dialog opens, and the
      // undefined that is returned leaves nowhere to go.
      jumpConvertor: () => {
        if (!jump) tell();
        return jump;
      },
    });
  }

  private async postSettingRemoveEvent({ code }: ServerRow): Promise<void> {
    // A removal that didn't succeed stops here: the list stays as it was and no listener is told
    // of a change.
    if (!(await callOnce(this, () => SettingApi.postSettingRemoveEvent({ code })))) return;
    this.refresh();
    DApplication.emit('noticeListCallback', {});
  }

  override navRightButtonPress(): void {
    askAndCall(this, {
      message: '是否清空全部消息？？',
      call: () => SettingApi.postSettingClearEvents(),
      mustFollow: () => DApplication.emit('noticeListCallback', {}),
      // After clearing there is nothing left to show, so the page closes instead of reading the
      // list again.
      onDone: () => this.dissmissViewController(),
    });
  }
}
