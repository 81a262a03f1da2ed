import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { GrowthMapContent } from './GrowthMapContent';
import { GrowthMapStudyReport } from './GrowthMapStudyReport';

export class GrowthMapData extends Entity {
  title = '';
  /** "english" or the name of another map. */
  category = '';
  /** The content where the child is; 0 for none. */
  positionId: Id = 0;
  contents: GrowthMapContent[] = [];
  studyReport: GrowthMapStudyReport | undefined = undefined;

  protected override complete(): void {
    this.contents = GrowthMapContent.entitysWithArray(this.contents);
    this.studyReport &&= GrowthMapStudyReport.entityWithObject(this.studyReport);
  }
}
