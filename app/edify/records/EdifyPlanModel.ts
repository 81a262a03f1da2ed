import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { Entity } from '@/framework/records/Entity';
import { type Id, isSameId } from '@/framework/records/Id';
import { AlgorithmModel } from './AlgorithmModel';

/** An album of an official course, with the cells that it would have. */
export class EdifyAlbumModel extends Entity {
  uid: Id = 0;
  name = '';
  coverUrl = '';
  durationDays = 0;
  cells: TimetableCell[] = [];
  isConflict = false;
}

/** An official course while it is fitted into the week of an older device. */
export class EdifyPlanModel extends Entity {
  uid: Id = 0;
  name = '';
  cover = '';
  calendar: { range?: number; cells?: TimetableCell[] } = {};
  albums: EdifyAlbumModel[] = [];
  albumPlans: AlgorithmModel[] = [];

  protected override complete(): void {
    const { cells = [] } = this.calendar;
    this.albumPlans = AlgorithmModel.entitysWithArray(this.albumPlans);
    this.albums = EdifyAlbumModel.entitysWithArray(this.albums).map((album) =>
      EdifyAlbumModel.copy(album, { cells: cells.filter(({ uid }) => isSameId(uid, album.uid)) }),
    );
  }

  get range(): number {
    return this.calendar.range || 24;
  }

  get planCells(): TimetableCell[] {
    return this.albums.flatMap(({ cells }) => cells);
  }

  getMaxDurationDays(): string {
    return `${Math.max(0, ...this.albums.map(({ durationDays }) => durationDays))} 天`;
  }
}
