import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

class KnowledgeTagItem extends Entity {
  name = '';
  /** An empty text is no condition. */
  value: Id = '';
}

/** Conditions for points, one of which is in force. */
export class KnowledgeTagGroup extends Entity {
  name = '';
  field = '';
  items: KnowledgeTagItem[] = [];

  protected override complete(): void {
    this.items = KnowledgeTagItem.entitysWithArray(this.items);
  }
}

/** The value in force for each field. */
export type TagSelection = Readonly<Record<string, Id>>;

/** What the server takes: the conditions that there are, each as a list. */
export type TagFilter = Record<string, Id[]>;

/** What is in force already stays, as far as it can still be chosen. In every other group the first condition is. */
export const selectionIn = (groups: readonly KnowledgeTagGroup[], before: TagSelection = {}): TagSelection =>
  Object.fromEntries(
    groups.flatMap(({ field, items }) => {
      const item = items.find(({ value }) => value === before[field]) ?? items[0];
      return item ? [[field, item.value]] : [];
    }),
  );

export const toFilter = (selection: TagSelection): TagFilter =>
  Object.fromEntries(Object.entries(selection).flatMap(([field, value]) => (value === '' ? [] : [[field, [value]]])));
