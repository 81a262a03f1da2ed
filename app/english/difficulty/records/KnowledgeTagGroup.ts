import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

interface KnowledgeTagItem {
  name: string;
  /** An empty text is no condition. */
  value: Id;
}

/** Conditions for points, one of which is in force. */
export class KnowledgeTagGroup extends Entity {
  name = '';
  field = '';
  items: KnowledgeTagItem[] = [];
}

/** The value in force for each field. */
export type TagSelection = Readonly<Record<string, Id>>;

/** What the server takes: the conditions that there are, each as a list. */
export type TagFilter = Record<string, Id[]>;

export const firstSelection = (groups: readonly KnowledgeTagGroup[]): TagSelection =>
  Object.fromEntries(groups.flatMap(({ field, items: [first] }) => (first ? [[field, first.value]] : [])));

export const toFilter = (selection: TagSelection): TagFilter =>
  Object.fromEntries(Object.entries(selection).flatMap(([field, value]) => (value === '' ? [] : [[field, [value]]])));
