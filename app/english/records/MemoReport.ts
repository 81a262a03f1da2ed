import type { MemoReportAnswer } from '../api/memoCalls';
import { MemoryUnitEntity } from './MemoryUnitEntity';

/** What the child has learned with the Memoro device: on a day, in all, and lately. */
export interface MemoReport {
  daily: MemoryUnitEntity;
  overall: MemoryUnitEntity;
  latestDurations: MemoryUnitEntity;
  latestKnowledges: MemoryUnitEntity;
  /** One for each type of knowledge. */
  details: MemoryUnitEntity[];
}

export const readMemoReport = (answer: MemoReportAnswer): MemoReport => ({
  daily: MemoryUnitEntity.entityWithObject(answer.daily),
  overall: MemoryUnitEntity.entityWithObject(answer.overall),
  latestDurations: MemoryUnitEntity.entityWithObject(answer.latestDurations),
  latestKnowledges: MemoryUnitEntity.entityWithObject(answer.latestKnowledges),
  details: MemoryUnitEntity.entitysWithArray(answer.details),
});
