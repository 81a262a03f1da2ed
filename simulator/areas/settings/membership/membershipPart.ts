/*
 * Answers the requests about memberships and coins, and supplies the two pages for members. The
 * state sits in the world's coin ledger: its purchases prolong the membership and its balance is
 * given as the points. The end date is worked out anew for each request, so a purchase shows in
 * the next answer without anything being saved here.
 */
import { WEB_PAGES } from '@/framework/utils/addresses';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { timeText } from '../../../server/timeText';
import { serverTime } from '../../../world/clocks';
import type { World } from '../../../world/World';
import type { SimulatedArea } from '../../SimulatedArea';
import { ledgerOf } from '../../store/CoinLedger';
import { MEMBER_MONTHS } from '../../store/goods';
import { Memberships } from './Memberships';
import { MEMBERS_AREA } from './membersArea';

const webPage = (title: string, path: string) => ({
  code: 'AppActiveH5Home',
  params: { title, linkUrl: `https://m.velko.example/fh5/${path}` },
});

const inDays = (days: number) => timeText(serverTime().add(days, 'day'));

/** What is bought prolongs the membership that the family has. */
function describeMembership(world: World) {
  // A world with content starts with 200 days left, an empty one with none.
  const days = world.isEmpty ? 0 : 200;
  // A purchase whose uid has no entry in MEMBER_MONTHS adds 0, so other goods don't move the end
  // date.
  const months = ledgerOf(world).purchases.reduce((sum, { uid }) => sum + (MEMBER_MONTHS[uid] ?? 0), 0);
  const end = serverTime().add(days, 'day').add(months, 'month');
  // With neither days nor months there is no officialVip at all, rather than a date of today. One
  // month bought in an empty world makes the sum 1, so an end date one month from now is given.
  return days + months > 0 ? { officialVip: { vipEnd: timeText(end) } } : {};
}

function answerMemberships(server: SimulatedServer): void {
  server
    .on(
      'GET',
      settingPaths.GET_ACCOUNT_VIP_PROFILE,
      answerTo(SettingApi.getAccountVipProfile, ({ query: { union }, world }) => {
        // The same path serves two questions: without union it tells the family's own membership,
        // with it the list of the other services' memberships.
        if (!union) return describeMembership(world);
        const memberships = [
          { name: '百度网盘会员', info: `${inDays(90).slice(0, 10)}到期`, jump: webPage('百度网盘会员', 'vip/disk') },
          { name: '网易云音乐会员', info: '去开通', isReqJump: 1, vipType: 'music' },
          { name: '分级阅读会员', info: '暂未开放' },
        ];
        return { unionVip: world.isEmpty ? [] : memberships };
      }),
    )
    .on(
      'GET',
      settingPaths.GET_NO_VIP_JUMP,
      answerTo(SettingApi.getAccountNoVipJump, ({ query: { vipType } }) =>
        webPage('开通联合会员', `vip/buy/${vipType}`),
      ),
    )
    .on(
      'GET',
      settingPaths.GET_ACCOUNT_POINTS_PROFILE,
      answerTo(SettingApi.getAccountPointsProfile, ({ world }) => ({ points: ledgerOf(world).balance })),
    );
}

/** Memberships and coins. */
export const membershipPart = {
  answers: [answerMemberships],
  nativePages: { VIPContentArea: { title: '会员专区', Content: Memberships } },
  webPages: { [WEB_PAGES.membersArea]: MEMBERS_AREA },
} satisfies SimulatedArea;
