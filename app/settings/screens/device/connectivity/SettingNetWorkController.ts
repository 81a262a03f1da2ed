/*
 * Turns the server's list of networks into rows, or one placeholder row when the list is empty.
 * Two codes get special treatment, and any other entry becomes a plain jump to the target the
 * server names.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { ServerRow } from '@/domain/deviceSettings/ServerRow';
import { DApplication, DJumpManager } from '@/framework';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { listOf } from '../../../data/readers';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';

/** The ways in which the current device goes online, as the server lists them. */
export class SettingNetWorkController extends BaseSettingController {
  override readonly title = '网络';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const portal = new PageData(this, listOf(ServerRow, SettingApi.getSettingPortalNetwork));
    const makeRows = () => portal.data.map((item) => this.makeRow(item));
    return rows.show(rows.from(portal, () => (portal.data.length > 0 ? makeRows() : [rows.nothing({})])));
  }

  private makeRow({ code, name, jump }: ServerRow): Row {
    const { rows } = this;
    if (code === 'esim') return rows.click({ name }, () => void this.openDataPlan());
    // The download switch sits a page deeper, so the cellular row names its id in order to show
    // that a change there still waits for the device.
    const concatWaitApplyIds = code === 'cellular' ? [OptionID.SysSettingNetworkNestnetDownload] : undefined;
    return rows.jump({ name, jump, concatWaitApplyIds });
  }

  private async openDataPlan(): Promise<void> {
    const answer = await this.callWithWait(() => SettingApi.getDevicedataPlan());
    // No answer ends quietly here; the toast is for an answer that carries no jump.
    if (!answer) return;
    const { jump } = answer.data ?? {};
    if (jump) await DJumpManager.doJump(jump, this);
    else DApplication.showToast('该设备暂无可用的流量套餐');
  }
}
