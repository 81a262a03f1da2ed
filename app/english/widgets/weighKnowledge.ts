import type { MemoryUnitEntity } from '../records/MemoryUnitEntity';

export const KNOWLEDGE_TITLE = '最近7天知识点类型';

/** One for each type; further ones take the first. */
export const KNOWLEDGE_COLORS = ['#4BD6CB', '#FFBE1D', '#D4ABE9', '#6AC8FF', '#82DD6F', '#FF7F53'] as const;

/** What was newly learned and what was repeated; a block with other figures doesn't count. */
export const weighKnowledge = ({ items: [learned, repeated, ...others] }: MemoryUnitEntity): number =>
  learned && repeated && others.length === 0 ? learned.value + repeated.value : 0;
