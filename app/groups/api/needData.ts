import type { Failure } from '@/framework';

/** A group without its record isn't an empty one: the page fails, and can be loaded again. */
export function needData<Data>(answer: { data?: Data | null } | undefined): Data {
  if (!answer?.data) throw { msg: '数据加载失败' } satisfies Failure;
  return answer.data;
}
