import type { Entity } from '@/framework/records/Entity';
import type { Sent } from '@/framework/records/Sent';

type RecordClass<E extends Entity> = (new () => E) & Pick<typeof Entity, 'entityWithObject' | 'entitysWithArray'>;

/** What a page reads as one record. Where there may be none, it has its defaults. */
export const recordOf =
  <E extends Entity>(recordClass: RecordClass<E>, call: () => Promise<{ data?: Sent<NoInfer<E>> }>) =>
  async (): Promise<E> =>
    recordClass.entityWithObject<E>((await call()).data);

/** What a page reads as a list. */
export const listOf =
  <E extends Entity>(recordClass: RecordClass<E>, call: () => Promise<{ data?: readonly Sent<NoInfer<E>>[] }>) =>
  async (): Promise<E[]> =>
    recordClass.entitysWithArray<E>((await call()).data);
