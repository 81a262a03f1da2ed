import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { RecordNoteConsts } from '../RecordNoteConsts';
import { RecordNoteSentenceEntity } from './RecordNoteSentenceEntity';

/** What others see when the file is shared with them. */
export class RecordNoteShareDetailEntity extends Entity {
  title = '';
  link = '';
  description = '';
  imageUrl = '';
}

/** A file with its sound and its sentences. */
export class RecordNoteDetailEntity extends Entity {
  uid: Id = 0;
  audioLink = '';
  evalAudioLink = '';
  sentences: RecordNoteSentenceEntity[] = [];
  shareDetail: RecordNoteShareDetailEntity | undefined = undefined;
  type = '';
  /** The categories that keep an album's track; what the parents have made themselves has none. */
  categoryIds: Id[] | undefined = undefined;

  protected override complete(): void {
    this.sentences = RecordNoteSentenceEntity.entitysWithArray(this.sentences);
    this.shareDetail &&= RecordNoteShareDetailEntity.entityWithObject(this.shareDetail);
  }

  getLink(): string {
    return this.audioLink || this.evalAudioLink;
  }

  isTrack(): boolean {
    return this.type === RecordNoteConsts.SourceType.TRACK;
  }
}
