/*
 * Fetches one page of share circles and turns the raw rows into entities, with the answer's count
 * as the page's total.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readListing } from '@/domain/netDisk/platformAnswers';
import { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';

export const CIRCLES_PAGE = 100;

/** The share circles that the parent has joined. */
export async function listCircles(
  access_token: string,
  { offset: start, limit }: PageRequest,
): Promise<Page<BaiduGroupEntity>> {
  // The request's offset travels under the name start, beside the limit.
  const answer = await BaiduApi.postBaiduGroupList({ access_token, start, limit });
  return { rows: BaiduGroupEntity.entitysWithArray(readListing(answer).rows), total: answer.count };
}
