/*
 * Answers the requests about the card in the device: its state, its operators, the data used and
 * the day it ends. The state is not stored but worked out from the time at which the activation
 * began, and the end date from the purchases in the coin ledger. Sample usage comes from one
 * formula, so the operator's message and the list of months agree. The renewal page and the
 * articles on registration are exported for the area to offer.
 */
import { getArticleAddress } from '@/framework/utils/addresses';
import { DataPlanApi } from '@/phone/dataPlan/DataPlanApi';
import { dataPlanPaths } from '@/phone/dataPlan/paths';
import { samplePicture } from '../../media/sampleMedia';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { serverTime } from '../../world/clocks';
import { deviceIcon } from '../../world/deviceIcon';
import { remember } from '../../world/remember';
import { currentDevice, type World } from '../../world/World';
import { OFFER_STYLE, offer } from '../settings/membership/membersArea';
import { ledgerOf } from '../store/CoinLedger';
import { DATA_PLAN } from '../store/goods';

const ACTIVATED = 5;
/**
 * The state grows by one in this time. It starts at 1, so ACTIVATED is reached after four steps,
 * 24 seconds.
 */
const STEP_MS = 6000;
const ICCID = '89860320240010701234';

/**
 * One changeable record for each world. Registered operators are a set, so confirming the same one
 * twice makes no difference.
 */
export const cardOf = remember(() => ({
  registered: new Set(['CM']),
  /** When the activation began; nothing when it ended long ago. */
  activatedSince: undefined as number | undefined,
}));

const MONTHLY_MB = 1024;

/** What the card has used in a month of the year, in MB. */
const usedIn = (month: number): number => ((month * 37) % 90) + 12;

/** The operator's own words about this month. */
export function describeLeft(): string {
  // Months count from 0. In April, month 3, this is 3 × 37 = 111, 111 % 90 = 21, and 21 + 12 = 33
  // MB, which leaves 991. The formula stays between 12 and 101, so what is left is never negative.
  const used = usedIn(serverTime().month());
  return `【移动】您本月的套餐流量已使用${used}MB，剩余${MONTHLY_MB - used}MB。`;
}

/**
 * The same number is sent to the app as guideArticleId and gives the page below its address, so
 * the two cannot drift apart.
 */
const RENEWAL_ARTICLE = 23600;

export const renewalPage = {
  [getArticleAddress(RENEWAL_ARTICLE)]: `${OFFER_STYLE}<style>body { background: #f8f9fa }</style><h1>流量续费</h1>
<p>套餐每月有1GB流量。续费后，到期的日子往后延一年。</p>
${offer('续费一年', '用Vel币支付', { code: 'CommodityPay', params: { uid: DATA_PLAN, type: 'service' } })}`,
};

/** Each renewal is a year more. */
function findEnd(world: World): string {
  // Uid and type must match what the offer on the renewal page passes on, or a purchase would not
  // move the date.
  const renewals = ledgerOf(world).purchases.filter(({ uid, type }) => uid === DATA_PLAN && type === 'service');
  // In 2025 the card ends on 2026-03-01 without a renewal, and on 2028-03-01 after two.
  return `${serverTime().year() + 1 + renewals.length}-03-01`;
}

const OPERATORS = [
  { code: 'CM', name: '中国移动', articleId: 23601 },
  { code: 'CU', name: '中国联通', articleId: 23602 },
];

export const registrationArticles = Object.fromEntries(
  OPERATORS.map(({ articleId, name }) => [
    articleId,
    `<h3>${name}实名认证</h3><p>1. 复制上方的esim卡号。</p><p>2. 打开${name}的小程序，粘贴卡号并按提示上传证件。</p><p>3. 认证通过后回到这里确认。</p>`,
  ]),
);

/** The card in the device. An activation that has begun goes on by itself. */
export function answerDataPlan(server: SimulatedServer): void {
  const { world } = server;
  const stateOf = (): number => {
    const { activatedSince } = cardOf(world);
    if (activatedSince === undefined) return ACTIVATED;
    // After 13 seconds this is 1 + floor(13000 / 6000) = 3. The minimum keeps it at ACTIVATED from
    // then on, however much time goes by.
    return Math.min(ACTIVATED, 1 + Math.floor((Date.now() - activatedSince) / STEP_MS));
  };

  server
    .on(
      'GET',
      dataPlanPaths.GET_DATAPLAN_DEVICE_INFO,
      answerTo(DataPlanApi.getDataPlanDeviceInfo, () => {
        // There may be no current device; its fields are then undefined while the rest of the
        // answer stays.
        const device = currentDevice(world);
        return {
          state: stateOf() === ACTIVATED ? 'NORMAL' : 'UN_OPEN',
          deviceName: device?.deviceName,
          deviceId: device?.uid,
          deviceIcon: deviceIcon(device?.codeName),
          guideArticleId: RENEWAL_ARTICLE,
          iccid: ICCID,
          endDate: findEnd(world),
          rightsImgUrl: samplePicture('banner', '流量权益'),
          authOperators: OPERATORS.map((operator) => ({
            ...operator,
            iccid: ICCID,
            iconUrl: samplePicture('sign', operator.name),
            isAuth: cardOf(world).registered.has(operator.code),
          })),
        };
      }),
    )
    .on<{ operators: string }>(
      'POST',
      dataPlanPaths.POST_OPERATORS_REALNAME,
      answer(({ body: { operators } }) => {
        // Takes the operator's code, such as 'CU', since isAuth above looks for codes.
        cardOf(world).registered.add(operators);
      }),
    )
    .on(
      'GET',
      dataPlanPaths.GET_DEVICEUSAGELIST,
      answerTo(DataPlanApi.getDeviceUsageList, ({ query: { startMonth = '' } }) => {
        const isThisYear = startMonth.startsWith(String(serverTime().year()));
        // This year has its months up to the current one, four in April; any other year, or a
        // missing startMonth, has all twelve. An empty world has none.
        const months = world.isEmpty ? 0 : isThisYear ? serverTime().month() + 1 : 12;
        return Array.from({ length: months }, (_, index) => ({
          month: index + 1,
          dataUsage: usedIn(index),
          unit: 'MB',
        }));
      }),
    )
    .on(
      'GET',
      dataPlanPaths.GET_FLOW_ACTIVATE_STATUS,
      answerTo(DataPlanApi.getFlowActivateStatus, () => ({ state: stateOf() })),
    );
}
