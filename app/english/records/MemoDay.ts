import type { MemoDayAnswer } from '../api/memoCalls';
import { MemoryQAEntity } from './MemoryQAEntity';
import { MemoryUnitEntity } from './MemoryUnitEntity';

/** A day with the Memoro device: its figures, and the questions that the child met. */
export interface MemoDay {
  report: MemoryUnitEntity;
  questions: MemoryQAEntity[];
}

export const readMemoDay = (answer?: MemoDayAnswer | null): MemoDay => ({
  report: MemoryUnitEntity.entityWithObject(answer?.report),
  questions: MemoryQAEntity.entitysWithArray(answer?.details),
});
