import type { SaleOption } from '@/domain/albums/SaleBar';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { EdifyCoursePlanModel } from './EdifyCoursePlanModel';

/** An album of a course for older devices. */
export interface CourseAlbum {
  uid: Id;
  name?: string;
  coverLongUrl?: string;
  tracksCnt?: number;
  durationDays?: number;
}

export interface CourseTrack {
  uid: Id;
  name?: string;
}

/** An official course on its page: several albums that are joined together. */
export class OfficialCourse extends Entity {
  uid: Id = 0;
  name = '';
  /** The newer and the older server name the picture differently. */
  longCoverUrl = '';
  longCover = '';
  tags: string[] = [];
  /** The article's number; none when there is no article. */
  essayId: Id = 0;
  saleDetail: { normalPrice?: number; originPrice?: number } = {};
  saleList: SaleOption[] = [];
  resources: EdifyCoursePlanModel[] = [];
  albums: CourseAlbum[] = [];

  protected override complete(): void {
    this.resources = EdifyCoursePlanModel.entitysWithArray(this.resources);
  }

  get picture(): string {
    return this.longCoverUrl || this.longCover;
  }
}
