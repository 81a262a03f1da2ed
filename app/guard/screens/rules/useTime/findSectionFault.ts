import type { UseSection } from '@/domain/parentRules/ParentGuardConfig';

/** Periods that only touch, or that are the same, don't disturb each other. */
const doOverlap = ([start, end]: UseSection, [from, to]: UseSection): boolean =>
  (from < start && start < to) || (from < end && end < to) || (start < from && end > to);

/** Why a period can't stand beside the others of the day. */
export function findSectionFault(section: UseSection, others: readonly UseSection[]): string | false {
  if (section[1] < section[0]) return '结束时间时间不能晚于开始时间';
  return others.some((other) => doOverlap(section, other)) && '设置时间段不能重复';
}
