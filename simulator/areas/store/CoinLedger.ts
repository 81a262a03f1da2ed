import type { Dayjs } from 'dayjs';
import type { ShareReward } from '@/common/api/FriendRecommendApi';
import type { CoinRecord } from '@/domain/coins/records/CoinRecordEntity';
import type { RechargeRecord } from '@/domain/coins/records/RechargeRecordEntity';
import { Refusal } from '../../server/Refusal';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';

/** Coins that came together. Bought ones never expire. */
interface Lot {
  points: number;
  name?: string;
  expireDate?: string;
}

/** What was bought with coins. */
export interface Purchase {
  tradeNo: string;
  created: string;
  type: string;
  uid: number;
  name: string;
  icon: string;
  totalFee: number;
  /** The parent who has bought it; the family shares its coins. */
  buyer?: number;
}

const HISTORY_DAYS = 45;
const SIGN_IN_POINTS = 5;

/** The family's coins: every page that earns, buys, spends or shows some asks here. */
export class CoinLedger {
  readonly records: CoinRecord[] = [];
  readonly recharges: RechargeRecord[] = [];
  readonly purchases: Purchase[] = [];
  /** What friends have brought who came by a shared poster. */
  readonly shareRewards: ShareReward[] = [];
  readonly signedDays = new Set<string>();
  /** How often each task was done today, by its uid. */
  readonly doneTasks = new Map<number, number>();
  private lots: Lot[] = [];
  /** The past is written with the clock of then. */
  private clock: Dayjs | undefined;
  private nextNumber = 1;

  constructor(private readonly world: World) {
    if (!world.isEmpty) this.writeHistory();
  }

  private writeHistory(): void {
    const today = serverTime();
    for (let day = HISTORY_DAYS; day > 0; day--) {
      this.clock = today
        .subtract(day, 'day')
        .hour(8)
        .minute((day * 7) % 60);
      if (day % 15 === 0) this.recharge(3280, 328);
      if (day === 44) this.earn(2600, '周年庆赠送', '周年庆赠送');
      if (day === 30) this.earn(120, '新春活动', '新春活动', today.add(20, 'day'));
      if (day % 4 === 1) this.share(5 + day, day % 23);
      if (day % 5 !== 4) this.signIn();
    }
    this.clock = undefined;
  }

  private get now(): Dayjs {
    return this.clock ?? serverTime();
  }

  // ---- The balance ----

  private sum(isCounted: (lot: Lot) => boolean): number {
    return this.lots.filter(isCounted).reduce((sum, { points }) => sum + points, 0);
  }

  get balance(): number {
    return this.sum(() => true);
  }

  get bought(): number {
    return this.sum(({ expireDate }) => !expireDate);
  }

  /** What expires, the soonest first. */
  get gifts(): Lot[] {
    return this.lots
      .filter(({ expireDate }) => expireDate)
      .sort((a, b) => String(a.expireDate).localeCompare(String(b.expireDate)));
  }

  private write(name: string, points: number): void {
    const created = timeText(this.now);
    this.records.unshift({ name, created, points: points > 0 ? `+${points}` : points });
  }

  /** Coins of the same kind and year are one lot. */
  earn(points: number, name: string, lotName?: string, expires = this.now.add(2, 'year').endOf('year')): void {
    const expireDate = timeText(expires);
    const lot = this.lots.find((known) => known.expireDate === expireDate && known.name === lotName);
    if (lot) lot.points += points;
    else this.lots.push({ points, name: lotName, expireDate });
    this.write(name, points);
  }

  recharge(points: number, money: number): void {
    this.lots.push({ points });
    this.write(`充值${points}Vel币`, points);
    this.recharges.unshift({ points, money, created: timeText(this.now) });
  }

  /** What expires first goes first. */
  spend(points: number, name: string): void {
    if (points > this.balance) throw new Refusal('Vel币余额不足');
    let due = points;
    for (const lot of [...this.gifts, ...this.lots.filter(({ expireDate }) => !expireDate)]) {
      const part = Math.min(due, lot.points);
      lot.points -= part;
      due -= part;
    }
    this.lots = this.lots.filter((lot) => lot.points > 0);
    if (points > 0) this.write(name, -points);
  }

  // ---- Earning ----

  get hasSignedToday(): boolean {
    return this.signedDays.has(this.now.format('YYYY-MM-DD'));
  }

  /** Days signed in a row; today counts when it is signed. */
  get continuousDays(): number {
    let day = this.hasSignedToday ? this.now : this.now.subtract(1, 'day');
    let count = 0;
    while (this.signedDays.has(day.format('YYYY-MM-DD'))) {
      count++;
      day = day.subtract(1, 'day');
    }
    return count;
  }

  signIn(): void {
    this.signedDays.add(this.now.format('YYYY-MM-DD'));
    this.earn(SIGN_IN_POINTS, '每日签到');
  }

  share(points: number, readCnt = 0): void {
    this.shareRewards.unshift({ date: timeText(this.now), points, readCnt });
    this.earn(points, '推荐好友');
  }

  // ---- Buying ----

  buy(purchase: Omit<Purchase, 'tradeNo' | 'created'>): void {
    this.spend(purchase.totalFee, `购买${purchase.name}`);
    const tradeNo = `${this.now.format('YYYYMMDDHHmm')}${String(this.nextNumber++).padStart(4, '0')}`;
    this.purchases.unshift({ buyer: this.world.user?.uid, ...purchase, tradeNo, created: timeText(this.now) });
  }

  owns(type: string, uid: unknown): boolean {
    return this.purchases.some((purchase) => purchase.type === type && purchase.uid === Number(uid));
  }
}

export const ledgerOf = remember((world) => new CoinLedger(world));
