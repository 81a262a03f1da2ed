import { VLKNativePlugin } from '@/framework/host';

/** How many courses the family may have at once; 0 for any number. */
export async function findCourseLimit(): Promise<number> {
  const family = (await VLKNativePlugin.getCurrentFamily()) as { limit?: { edifyCnt?: number } } | undefined;
  return Math.max(0, family?.limit?.edifyCnt ?? 0);
}
