import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

export interface LevelRemark {
  title?: string;
  content?: string;
}

function parseRemarks(text: string): LevelRemark[] {
  if (!text) return [];
  try {
    const remarks = JSON.parse(text) as unknown;
    return Array.isArray(remarks) ? (remarks as LevelRemark[]) : [];
  } catch (error) {
    Logger.info('The remarks on a level are left out.', error);
    return [];
  }
}

/** How hard the English of a track, an album or a course is for the current baby. */
export class LevelDetailEntity extends Entity {
  title = '';
  coverUrl = '';
  /** "COMFORT", "STUDY" or "PANIC"; "NONE" while nobody knows the baby's level. */
  studyZone = 'NONE';
  levelInfo = {
    name: '',
    color: '',
    /** Empty while nobody knows the baby's level. */
    babyLevelName: '',
    babyLevelColor: '',
  };
  /** The remarks as JSON text. */
  levelRemark = '';
  remarks: LevelRemark[] = [];
  /** May hold tags that colour parts of it. */
  suggestion = '';
  /** Where the baby's level is assessed. */
  jump: JumpRecord | undefined = undefined;

  protected override complete(): void {
    this.levelInfo = { ...new LevelDetailEntity().levelInfo, ...this.levelInfo };
    this.remarks = parseRemarks(this.levelRemark);
  }
}
