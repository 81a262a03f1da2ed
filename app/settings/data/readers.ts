import type { Entity } from '@/framework/records/Entity';

type RecordClass<E extends Entity> = (new () => E) & Pick<typeof Entity, 'entityWithObject' | 'entitysWithArray'>;

/** What a page reads as one record; nothing where the server has none. */
export const recordOf =
  <E extends Entity>(recordClass: RecordClass<E>, call: () => Promise<{ data?: unknown }>) =>
  async (): Promise<E | undefined> => {
    const { data } = await call();
    return data ? recordClass.entityWithObject<E>(data) : undefined;
  };

/** What a page reads as a list; one that the server leaves out is empty. */
export const listOf =
  <E extends Entity>(recordClass: RecordClass<E>, call: () => Promise<{ data?: readonly object[] | null }>) =>
  async (): Promise<E[]> =>
    recordClass.entitysWithArray<E>((await call()).data);
