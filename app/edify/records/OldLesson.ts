import type { Album } from '@/domain/albums/AlbumEntity';
import type { Id } from '@/framework/records/Id';
import { AlgorithmModel } from './AlgorithmModel';

export type LessonTrack = Album & { repeat?: number };

/** A lesson of an older device: an album at one of its times. */
export class OldLesson extends AlgorithmModel {
  name = '';
  albumId: Id = 0;
  type = 'edify';
  deviceEdifyId: Id = 0;
  start = '';
  /** In seconds. */
  durationPlanned = 0;
  minLearnNewCnt = 1;
  maxLearnNewCnt = 5;
  tracks: LessonTrack[] = [];

  /** The server counts the days that are over. */
  protected override complete(): void {
    this.progress = this.edifyProgress + 1;
  }
}
