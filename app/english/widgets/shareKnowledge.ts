import type { MemoryUnitEntity } from '../records/MemoryUnitEntity';

const COLORS = ['#4BD6CB', '#FFBE1D', '#D4ABE9', '#6AC8FF', '#82DD6F', '#FF7F53'];

export const KNOWLEDGE_TITLE = '最近7天知识点类型';

interface KnowledgeType {
  unit: MemoryUnitEntity;
  color: string;
  /** Of all that was learned; 0 where nothing was. */
  share: number;
}

/** What was newly learned and what was repeated; a block with other figures doesn't count. */
export const weighKnowledge = ({ items: [learned, repeated, ...others] }: MemoryUnitEntity): number =>
  learned && repeated && others.length === 0 ? learned.value + repeated.value : 0;

/** How much each kind of knowledge takes of what the child has learned lately, each in a colour of its own. */
export function shareKnowledge(units: readonly MemoryUnitEntity[]): KnowledgeType[] {
  const total = units.reduce((sum, unit) => sum + weighKnowledge(unit), 0);
  return units.map((unit, index) => ({
    unit,
    color: COLORS[index] ?? COLORS[0]!,
    share: total > 0 ? weighKnowledge(unit) / total : 0,
  }));
}
