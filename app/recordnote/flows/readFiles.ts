import type { Id } from '@/framework/records/Id';
import { noteKinds } from '../noteKinds';
import type { NoteAction } from '../RecordNoteConsts';
import { RecordNoteFileEntity } from '../records/RecordNoteFileEntity';

/** A category has no more files than this. */
const MOST_FILES = 1000;

/** All files of a category. */
export async function readFiles(action: NoteAction, categoryId: Id): Promise<RecordNoteFileEntity[]> {
  const answer = await noteKinds[action].kept?.getFiles(categoryId, 0, MOST_FILES);
  return RecordNoteFileEntity.entitysWithArray(answer?.data?.datas);
}
