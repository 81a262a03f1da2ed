/*
 * Checks how records are read from server answers and what their getters make of the values. Small
 * classes declared here show the rules of the common base class: defaults, nested records, lists
 * and copies. Tables then cover money, play counts, coupons, tasks and memberships at the values
 * where the result changes.
 */
import dayjs from 'dayjs';
import { AlbumEntity } from '@/domain/albums/AlbumEntity';
import { RadioEntity } from '@/domain/albums/RadioEntity';
import { formatFen, formatYuan } from '@/domain/coins/money';
import { CoinRecordEntity } from '@/domain/coins/records/CoinRecordEntity';
import { CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import { CouponEntity } from '@/domain/coins/records/CouponEntity';
import { RechargeRecordEntity } from '@/domain/coins/records/RechargeRecordEntity';
import { TaskEntity } from '@/domain/coins/records/TaskEntity';
import { ContentCommentEntity } from '@/domain/comments/ContentCommentEntity';
import { Entity } from '@/framework/records/Entity';
import { startSimulator } from '~simulator/testing/openScreen';
import { FamilyEntity } from './FamilyEntity';
import { UserEntity } from './UserEntity';

/**
 * Relative to the present, so the membership tests don't go stale.
 */
const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD HH:mm:ss');
const dateText = (days: number) => dayjs().add(days, 'day').format('YYYY年MM月DD日');

describe('a record that is read from an answer', () => {
  class WordEntity extends Entity {
    text = '';
  }

  class BookEntity extends Entity {
    uid = 0;
    title = '无题';
    words: WordEntity[] = [];
    wordCnt = 0;

    /**
     * Runs after the fields are filled: the plain objects in words become records, and wordCnt is
     * derived from them.
     */
    protected override complete(): void {
      this.words = WordEntity.entitysWithArray(this.words);
      this.wordCnt = this.words.length;
    }
  }

  test('takes what it declares, keeps its defaults and builds the records inside', () => {
    // Each field tests a rule: null keeps the default title, isSecret is not declared and is left
    // out, and complete must not replace the method of that name.
    const source = { uid: 7, title: null, words: [{ text: '月亮' }], isSecret: true, complete: 1 };
    const book = BookEntity.entityWithObject(source);
    expect(book).toMatchObject({ uid: 7, title: '无题', wordCnt: 1, original: source });
    expect(book.words[0]).toBeInstanceOf(WordEntity);
    expect(book).not.toHaveProperty('isSecret');
    // No object at all gives the same record as the plain constructor.
    expect(BookEntity.entityWithObject()).toEqual(new BookEntity());
  });

  test('comes in lists, with fields that all of them share', () => {
    expect([BookEntity.entitysWithArray(null), BookEntity.entitysWithArray([])]).toEqual([[], []]);
    // The shared fields win over a record's own: "A" becomes "B", and the second record, which has
    // no title, gets "B" as well.
    const books = BookEntity.entitysWithArray([{ uid: 1, title: 'A' }, { uid: 2 }], { title: 'B' });
    expect(books.map(({ uid, title }) => [uid, title])).toEqual([
      [1, 'B'],
      [2, 'B'],
    ]);
  });

  test('is copied without a tie to the first', () => {
    const comment = ContentCommentEntity.entityWithObject({ uid: 3, thumbCnt: 4, ipAddress: '广东' });
    // The changes go into the copy alone; the first comment keeps its 4 likes.
    const liked = ContentCommentEntity.copy(comment, { isThumb: true, thumbCnt: 5 });
    expect([comment.thumbCnt, comment.isThumb, liked.thumbCnt, liked.getIpAddress()]).toEqual([
      4,
      false,
      5,
      '来自广东',
    ]);
    // Unlike reading from an answer, copying keeps a field that the class doesn't declare, and
    // still fills in the defaults.
    expect(RadioEntity.copy({ name: '晚安电台', extra: 1 } as Partial<RadioEntity>)).toMatchObject({
      extra: 1,
      nfcId: 0,
    });
  });
});

// The long form has two decimals, the short one drops zeros at the end: 990 fen are 9.90 and 9.9.
test.each([
  [990, '9.90', '9.9'],
  [600, '6.00', '6'],
  [5, '0.05', '0.05'],
  [0, '0.00', '0'],
  [1_999_999, '19999.99', '19999.99'],
  [-120, '-1.20', '-1.2'],
])('%i fen are %s yuan, in short %s', (fen, text, short) =>
  expect([formatFen(fen), formatYuan(fen)]).toEqual([text, short]),
);

// Up to 10,000 the number stands in full; above that it is given in units of 10,000 with one
// decimal. 11,500 is 1.15 units and shows as 1.2, and 99,999 rounds up to 10.0.
test.each([
  [undefined, '0'],
  [0, '0'],
  [10_000, '10000'],
  [10_001, '1.0万'],
  [11_500, '1.2万'],
  [99_999, '10.0万'],
])('an album played %s times shows %s', (playCnt, text) =>
  expect(new AlbumEntity({ playCnt }).getNumberOfPlay()).toBe(text),
);

test('records of nothing have their defaults', () => {
  expect([
    new RechargeRecordEntity().getTitle(),
    new RechargeRecordEntity().getMoney(),
    new CoinRecordEntity().getCoin(),
    new UserEntity().getVipDescribe(),
    new AlbumEntity().getNumberOfTracks(),
    new AlbumEntity().getDuration(),
    new TaskEntity().getTotalCount(),
    new CommodityEntity().isDisableOrder(),
  ]).toEqual(['充值0Vel币', '0元', 'Vel币', '还没成为Velko会员', '0首', '00:00', 1, true]);
  expect(new AlbumEntity().getCover()).toEqual(G_IMAGE('baidu_audio.png'));
});

// A valid coupon is normal whatever reason stands beside it. A missing isValid counts as not
// valid, and then the reason decides; an unknown reason gives empty text.
test.each([
  [{ isValid: true, invalidReason: '已过期' }, 'normal'],
  [{ isValid: false, invalidReason: '已使用' }, 'used'],
  [{ invalidReason: '已过期' }, 'expired'],
  [{ invalidReason: '不在活动范围' }, ''],
])('the status of coupon %j', (coupon, status) => expect(new CouponEntity(coupon).getStatus()).toBe(status));

// Points of 0 leave a normal task's button empty, while a locked task without points still shows
// "+0".
test.each([
  [{ status: 'finished', points: 5 }, '已完成'],
  [{ status: 'locked' }, '+0'],
  [{ status: 'normal', points: 5 }, '+5'],
  [{ status: 'normal', points: 0 }, ''],
])('the button of task %j', (task, text) => expect(new TaskEntity(task).getButtonText()).toBe(text));

test.each([
  [1, `${dateText(1)}过期`, 'icon_vip_s_yellow.png'],
  [0, '会员今日到期', 'icon_vip_s_yellow.png'],
  [-1, '会员已过期', 'icon_vip_s_gray.png'],
] as const)('a membership that ends in %i days', (days, text, icon) => {
  const member = { vipType: 'svip', vipEndDate: inDays(days) };
  expect(new FamilyEntity(member).getVipDescribe()).toBe(text);
  // The user's line names the date in all three cases, where the family's line changes its words.
  expect(new UserEntity(member).getVipDescribe()).toBe(`${dateText(days)}过期`);
  expect(new UserEntity(member).getVipIcon()).toEqual(G_IMAGE(icon));
});

test('only an iOS host can hide the coupons', () => {
  // Builds the commodity anew on each call, so it is asked under the platform that was started
  // last.
  const categories = () =>
    new CommodityEntity({ hideCoupon: true }).getUsableCouponcategories().map(({ categoryCode }) => categoryCode);
  startSimulator({ platform: 'ios' });
  expect(categories()).toEqual([]);
  startSimulator({ platform: 'android' });
  expect(categories()).toEqual(['all']);
});
