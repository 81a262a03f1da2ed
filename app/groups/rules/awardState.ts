import { type AwardEntity, RECEIVED, RECEIVING } from '../records/AwardEntity';

/** How an award looks, and what can be done with it. */
interface AwardState {
  /** Under its name. */
  detail: string;
  /** In place of the detail, from 0 to 1. */
  progress?: number;
  isDimmed: boolean;
  isLocked: boolean;
  /** The text of its button. */
  button?: string;
  isBordered?: boolean;
}

const PLAIN: AwardState = { detail: '', isDimmed: false, isLocked: false };

export function awardState({ status, days, punchDays, jump }: AwardEntity): AwardState {
  switch (status) {
    case 'LOCKED':
      return { detail: '待解锁', isDimmed: true, isLocked: true };
    case 'INPROGRESS': {
      const isKnown = days !== undefined && punchDays !== undefined;
      return isKnown
        ? { ...PLAIN, detail: `${punchDays}/${days}天`, progress: days > 0 ? punchDays / days : 0 }
        : { ...PLAIN, progress: 0.5 };
    }
    case RECEIVING:
      return { ...PLAIN, detail: '已完成', button: '领取' };
    case RECEIVED:
      return { detail: '已领取', isDimmed: true, isLocked: false, ...(jump && { button: '查看', isBordered: true }) };
    default:
      return PLAIN;
  }
}
