import type { GuardRules } from '@/domain/parentRules/GuardRules';
import type { DayType } from '@/domain/parentRules/ParentGuardConfig';
import type { BaseController } from '@/framework';
import { pickDuration } from '@/widgets/pickers/pickDuration';
import { GuardApi } from '../api/GuardApi';

async function pickUseTime(
  page: BaseController,
  rules: GuardRules,
  title: string,
  value: number,
): Promise<number | undefined> {
  if (!(await rules.checkChangeable())) return undefined;
  return pickDuration(page, { title, value, refuseZero: '每日使用时长不能为0' });
}

/** How long the device may be used on each day of a type. */
export async function changeDailyTime(
  page: BaseController,
  rules: GuardRules,
  dayType: DayType,
  value: number,
): Promise<void> {
  const useLimitDaily = await pickUseTime(page, rules, '修改每日使用时长', value);
  if (useLimitDaily) await rules.change(() => GuardApi.postParentGuardUserSeting({ useLimitDaily }, dayType));
}

/** How long it may be used today, whatever holds on other days. */
export async function changeTodaysTime(page: BaseController, rules: GuardRules, value: number): Promise<void> {
  const tempAppendDuration = await pickUseTime(page, rules, '修改临时使用时长', value);
  if (tempAppendDuration) await rules.change(() => GuardApi.postParentGuardConfig({ tempAppendDuration }));
}
