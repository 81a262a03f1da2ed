/*
 * Lists the memberships of the account that belong to other platforms and opens the page of the
 * one tapped. A row's target comes with its record or, when the record asks for it, from the
 * server at the moment of the tap.
 */
import { DJumpManager } from '@/framework';
import { SettingApi } from '../../api/SettingApi';
import { PageData } from '../../data/PageData';
import { DefOption } from '../../options/DefOption';
import { BaseSettingController } from '../../page/BaseSettingController';
import { UnionVip } from '../../records/UnionVip';

/** Memberships that come with those of other platforms. */
export class SettingUnionVipController extends BaseSettingController {
  override readonly title = '联合会员';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const memberships = new PageData(this, async () => {
      const { data } = await SettingApi.getAccountVipProfile({ union: true });
      return UnionVip.entitysWithArray(data.unionVip);
    });
    const toRow = (membership: UnionVip) => {
      const { name, info: value, jump, isReqJump } = membership;
      // A row can be tapped if it has its own jump or if isReqJump is 1, which means that the
      // server has to be asked. With neither it is a plain line of name and value.
      if (!jump && isReqJump !== 1) return DefOption.create({ name, value });
      return rows.click({ name, value }, () => void this.open(membership));
    };
    const makeRows = () =>
      memberships.data.length > 0
        ? [rows.group({}, ...memberships.data.map(toRow))]
        : [rows.nothing({ text: '还没有联合会员' })];
    return rows.show(rows.from(memberships, makeRows));
  }

  private async open({ jump, vipType }: UnionVip): Promise<void> {
    // The server is asked only when the record has no jump. If no target comes back either,
    // nothing opens.
    const target = jump ?? (await this.callWithWait(() => SettingApi.getAccountNoVipJump({ vipType })))?.data;
    if (target) await DJumpManager.doJump(target, this);
  }
}
