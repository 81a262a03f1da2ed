import type { MemoDayAnswer } from '../api/memoCalls';
import { MemoryQAEntity } from './MemoryQAEntity';
import { MemoryUnitEntity } from './MemoryUnitEntity';

/** A day with the Memoro device: its figures, and the questions that the child met. */
export interface MemoDay {
  report: MemoryUnitEntity;
  questions: MemoryQAEntity[];
}

export const readMemoDay = ({ report, details }: MemoDayAnswer): MemoDay => ({
  report: MemoryUnitEntity.entityWithObject(report),
  questions: MemoryQAEntity.entitysWithArray(details),
});
