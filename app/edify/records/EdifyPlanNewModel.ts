import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { EdifyCoursePlanModel } from './EdifyCoursePlanModel';

/** An official plan: several courses that belong together. */
export class EdifyPlanNewModel extends Entity {
  uid: Id = 0;
  name = '';
  coverUrl = '';
  resources: EdifyCoursePlanModel[] = [];

  protected override complete(): void {
    this.resources = EdifyCoursePlanModel.entitysWithArray(this.resources);
  }

  /** The courses that the device doesn't have yet. */
  get noRepetResources(): EdifyCoursePlanModel[] {
    return this.resources.filter(({ courseId }) => Number(courseId) === 0);
  }

  getMaxDurationDays(): string {
    return `${Math.max(0, ...this.noRepetResources.map(({ planDays }) => planDays))} 天`;
  }
}
