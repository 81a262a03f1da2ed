/*
 * Shows until when the two official memberships last, with ways to the union memberships, the
 * coupons and a guide. Both memberships open a web page whose address depends on the kind and on
 * whether the app is a demo, and so the demo flag is read before any row is built.
 */
import { DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { getMembershipAddress } from '@/framework/utils/addresses';
import { formatDateString } from '@/framework/utils/dates';
import { SettingApi } from '../../api/SettingApi';
import { PageData } from '../../data/PageData';
import { BaseSettingController } from '../../page/BaseSettingController';

/** The memberships of the account. */
export class SettingVipHomeController extends BaseSettingController {
  override readonly title = '会员';

  override async initPage(): Promise<void> {
    const { rows } = this;
    // Awaited here because the rows are built synchronously and need the flag for their links.
    const isDemo = await VLKNativePlugin.isDemo();
    const profile = new PageData(this, async () => (await SettingApi.getAccountVipProfile({ official: true })).data);
    const guide = rows.guide('ACCOUNT_VIP');

    // An end that gives no date text, as for an account that never had this membership, shows 去开通
    // instead. The row opens the same page in both cases.
    const membership = (name: string, vipType: 'vip' | 'svip', end?: string | number) =>
      rows.jump({
        name,
        value: formatDateString(end, 'yyyy-mm-dd') || '去开通',
        jump: {
          code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE,
          params: { linkUrl: getMembershipAddress(vipType, isDemo), title: name, actionBarGone: true },
        },
      });
    const makeRows = () => {
      // An account without officialVip leaves both ends undefined, so both rows offer to
      // subscribe.
      const { vipEnd, svipEnd } = profile.data.officialVip ?? {};
      return [
        rows.group(
          {},
          membership('畅听会员', 'vip', vipEnd),
          membership('超级会员', 'svip', svipEnd),
          rows.jump({ name: '联合会员', jump: { code: 'SettingUnionVip' } }),
        ),
        rows.jump({ name: '我的优惠券', jump: { code: DJumpManager.ROUTE_COUPON_HOME, params: {} } }),
        guide,
      ];
    };
    await rows.show(rows.from(profile, makeRows));
  }
}
