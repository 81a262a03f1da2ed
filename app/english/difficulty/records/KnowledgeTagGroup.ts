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

export const firstSelection = (groups: readonly KnowledgeTagGroup[]): TagSelection =>
  Object.fromEntries(groups.flatMap(({ field, items: [first] }) => (first ? [[field, first.value]] : [])));

export const toFilter = (selection: TagSelection): TagFilter =>
  Object.fromEntries(Object.entries(selection).flatMap(([field, value]) => (value === '' ? [] : [[field, [value]]])));
