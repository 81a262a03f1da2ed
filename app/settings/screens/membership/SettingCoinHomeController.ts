/*
 * Shows the coin balance of the account and the ways to the shop, the purchases and the prizes.
 * The balance is read when the page opens and again at each updateMissionScorePoints event, so an
 * open page keeps up with coins earned elsewhere.
 */
import { coinMallSettings } from '@/domain/deviceSettings/settings';
import { DJumpManager } from '@/framework';
import { SettingApi } from '../../api/SettingApi';
import { PageData } from '../../data/PageData';
import { BaseSettingController } from '../../page/BaseSettingController';

const TEN_THOUSAND = 10_000;

/** Never more than there is. */
function formatCoins(points: number): string {
  // Nothing to show for zero or less, so the row has no value.
  if (points <= 0) return '';
  // Cuts to a tenth instead of rounding: 12990 becomes 12 thousands and then 1.2万, where rounding
  // would claim 1.3万. Exactly 10000 is still written in full.
  return points > TEN_THOUSAND ? `${(Math.floor(points / 1000) / 10).toFixed(1)}万` : String(points);
}

/** The account's coins, and what they are good for. */
export class SettingCoinHomeController extends BaseSettingController {
  override readonly title = 'Vel币';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const coins = new PageData(this, async () => (await SettingApi.getAccountPointsProfile()).data);
    // A task was completed elsewhere.
    this.addEventListener('updateMissionScorePoints', () => void coins.load().catch(() => {}));
    const guide = rows.guide('COIN_HOME');
    const mall = {
      code: DJumpManager.NATIVE_YOUZAN_STORE_HOME,
      params: { linkUrl: coinMallSettings.homeAddress, title: 'Vel币商城' },
    };
    const makeRows = () => [
      rows.group(
        {},
        rows.jump({ name: '我的Vel币', value: formatCoins(coins.data.points ?? 0), jump: { code: 'CoinHome' } }),
      ),
      rows.group(
        {},
        rows.jump({ name: 'Vel币商城', jump: mall }),
        rows.jump({ name: '我的购买', jump: { code: 'PayRecord' } }),
        rows.jump({ name: '我的奖品', jump: { code: 'AccountMyAward' } }),
      ),
      guide,
    ];
    return rows.show(rows.from(coins, makeRows));
  }
}
