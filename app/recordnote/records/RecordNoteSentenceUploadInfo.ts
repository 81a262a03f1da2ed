import type { RecordNoteSentenceEntity } from './RecordNoteSentenceEntity';

/** A sentence with the take that the parent has recorded of it. */
export class RecordNoteSentenceUploadInfo {
  filepath = '';
  /** In seconds; counts while the parent speaks. */
  duration = 0;
  /** The take as an MP3, to listen to. */
  auditionPath = '';

  constructor(readonly sentence: RecordNoteSentenceEntity) {}

  isRecorded(): boolean {
    return this.duration > 0;
  }

  isRecordComplete(): boolean {
    return this.filepath !== '';
  }
}
