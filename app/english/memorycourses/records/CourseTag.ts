import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** A condition for courses. Only one of a row is in force. */
export class CourseTag extends Entity {
  uid: Id = 0;
  name = '';
  /** There are courses for it. The first such tag of a row is chosen at first. */
  uploaded = false;
  /** Rows that only make sense with this tag. */
  subTags: CourseTag[][] = [];

  protected override complete(): void {
    this.subTags = readTagRows(this.subTags);
  }
}

const readTagRows = (rows: readonly (readonly object[] | null)[]): CourseTag[][] =>
  rows.map((row) => CourseTag.entitysWithArray(row));

/** A school subject, which has a tab in the catalogue. */
export class CourseSubject extends Entity {
  uid: Id = 0;
  name = '';
  subTags: CourseTag[][] = [];
  /** The tags in force before the parent has chosen any. */
  tagIds: Id[] = [];
  code = '';

  protected override complete(): void {
    this.subTags = readTagRows(this.subTags);
    this.code = String(this.uid);
  }
}
