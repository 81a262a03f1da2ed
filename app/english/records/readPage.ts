import type { Entity } from '@/framework/records/Entity';
import type { Page } from '@/widgets/lists/PagedList';
import type { PageAnswer } from '../api/answers';

/** A page that knows how long the server makes its pages. */
export interface ServerPage<Row> extends Page<Row> {
  limit?: number;
}

type EntityClass<Row> = (new () => Row) & Pick<typeof Entity, 'entityWithObject' | 'entitysWithArray'>;

/**
 * A page for a `PagedList` from an answer with `datas` and `count`; `extra` lies over the fields of each row.
 *
 *     load: async (request) => readPage(WordEntity, await EnglishApi.getWordFromUnit(uid, request)),
 *
 * Where the server decides how long a page is, the offset that was asked for has to be told.
 */
export function readPage<Row extends Entity>(
  rowClass: EntityClass<Row>,
  { data }: { data?: PageAnswer<object> },
  { offset, extra }: { offset?: number; extra?: object } = {},
): ServerPage<Row> {
  const { datas, count, limit } = data ?? {};
  const nextOffset = offset !== undefined && limit ? offset + limit : undefined;
  return { rows: rowClass.entitysWithArray<Row>(datas, extra), total: count, nextOffset, limit };
}
