/*
 * Holds the server calls for recordings, files to read along and evaluations, each of which takes
 * its path from `recordNotePaths`. Lists and pages are read with `getIfAny`, the sentences of one
 * file with `get`. Identifiers that stand in braces in a path are passed under that same name, so
 * a key here and its placeholder must change together. Nothing is kept between calls.
 */
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, remove } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { RecordNoteDetailEntity } from '../records/RecordNoteDetailEntity';
import type { RecordNoteFileEntity } from '../records/RecordNoteFileEntity';
import type { EvaluatedSentence } from '../records/RecordNoteSentenceEntity';
import { recordNotePaths as paths } from './paths';

export interface NoteCategory {
  uid: Id;
  name: string;
  iconUrl?: string;
  /** How many files are in it. */
  fileCnt?: number;
}

interface FilePage {
  /**
   * May be missing or null as well as empty, so a reader can't count on an array.
   */
  datas?: Sent<RecordNoteFileEntity>[] | null;
}

/** Of a child's reading: the whole of it, and each sentence with a sound of its own. */
type Evaluation = Sent<RecordNoteDetailEntity> & { datas?: Sent<EvaluatedSentence>[] | null };

interface NewFile {
  categoryId: Id;
  name: string;
}

/** The server reads the sentences aloud. */
export interface FileOfServerVoice extends NewFile {
  /**
   * This literal tells the two kinds of file apart in the union that `postHandNoteReadalongCreate`
   * takes; both go to the same path.
   */
  type: 'CUSTOM_AI';
  sentences: { text: string }[];
}

/** The parent has read them aloud. All times are seconds. */
export interface FileOfOwnVoice extends NewFile {
  type: 'CUSTOM_RECORDING';
  /** The name of the sound in the storage. */
  audioKey: string;
  sentences: { text: string; duration: number; skipHead: number; skipTail: number }[];
}

/** A sentence that the child finds hard. */
interface HardSentence {
  /**
   * `markHard` puts the sentence's own `uid` here, not that of the file.
   */
  audioId: Id;
  text: string;
  translate?: string;
  language: 'cn' | 'en';
  /**
   * Head and tail are positions in the whole sound at `audioUrl`, not lengths to cut off: a
   * sentence heard from second 3 to second 5 has head 3 and tail 5.
   */
  head: number;
  tail: number;
  from: 'note';
  audioUrl: string;
}

/** Recordings, files to read along, and how the children have read them. */
export const RecordNoteApi = {
  getRecordingCategoryList: () => getIfAny<NoteCategory[]>(getUserApi(paths.GET_HANDNOTE_CATEGORY_RECORDING_LIST)),
  getReadalongCategoryList: () => getIfAny<NoteCategory[]>(getUserApi(paths.GET_HANDNOTE_CATEGORY_READALONG_LIST)),

  // The path of recordings has no placeholders, so the second argument is empty and category,
  // offset and limit go in the third. The path of read-along pages has room for all three:
  // category 7, offset 0 and limit 20 give `categories/7/files/0/20`.
  getRecordingPage: (categoryId: Id, offset: number, limit: number) =>
    getIfAny<FilePage>(getUserApi(paths.GET_HANDNOTE_RECORDING_PAGE, {}, { categoryId, offset, limit })),
  getReadalongPage: (categoryId: Id, offset: number, limit: number) =>
    getIfAny<FilePage>(getUserApi(paths.GET_HANDNOTE_READALONG_PAGE, { categoryId, offset, limit })),

  getRecordingSentencePage: (recordingId: Id) =>
    get<Sent<RecordNoteDetailEntity>>(getUserApi(paths.GET_HANDNOTE_RECORDING_SENTENCE_PAGE, { recordingId })),
  getReadalongSentencePage: (targetId: Id, type?: string) =>
    get<Sent<RecordNoteDetailEntity>>(getUserApi(paths.GET_HANDNOTE_READALONG_SENTENCE_PAGE, { targetId }, { type })),

  postHandNoteReadalongCreate: (body: FileOfServerVoice | FileOfOwnVoice) =>
    post(getUserApi(paths.POST_HANDNOTE_READALONG_CREATE), body),

  // Without a filter the spread adds nothing, and only offset and limit are sent.
  getHandNoteReadalongEvalRecordPage: (offset: number, limit: number, filter?: { type: string; targetId: Id }) =>
    getIfAny<FilePage>(getUserApi(paths.GET_HANDNOTE_READALONG_EVAL_RECORD_PAGE, {}, { offset, limit, ...filter })),
  getHandNoteReadalongEvalRecordSentencePage: (recordId: Id) =>
    get<Evaluation>(getUserApi(paths.GET_HANDNOTE_READALONG_EVAL_RECORD_SENTENCE_PAGE, { recordId })),

  postHandNoteRecordingDelete: (recordingId: Id) =>
    post(getUserApi(paths.POST_HANDNOTE_RECORDING_DELETE, { recordingId })),
  postHandNoteReadalongDelete: (id: Id) => post(getUserApi(paths.POST_HANDNOTE_READALONG_DELETE, { id })),
  postHandNoteEvalDelete: (recordId: Id) => post(getUserApi(paths.POST_HANDNOTE_EVAL_DELETE, { recordId })),

  postHandNoteRecordingRename: (recordingId: Id, name: string) =>
    post(getUserApi(paths.POST_HANDNOTE_RECORDING_RENAME, { recordingId }), { name }),
  postHandNoteReadalongRename: (uid: Id, name: string) =>
    post(getUserApi(paths.POST_HANDNOTE_READALONG_RENAME, { uid }), { name }),

  postKnownlegeHeadReadPush: (body: HardSentence) => post(getUserApi(paths.POST_KNOWLEDGE_HEAD_READ_PUSH), body),
  // Takes the uid of the collected entry, which `markHard` reads from `collectedUid`, and not the
  // sentence's own. The body wants a list, so the one uid is wrapped.
  postKnownlegeHeadReadRemove: (uid: Id) => remove(getUserApi(paths.POST_KNOWLEDGE_HEAD_READ_REMOVE), { uids: [uid] }),

  postHandNoteRecordingCategoryUpdate: (recordingId: Id, categoryId: Id) =>
    post(getUserApi(paths.POST_HANDNOTE_RECORDING_CATEGORY_UPDATE, { recordingId }), { categoryId }),
  postHandNoteReadalongCategoryUpdate: (uid: Id, categoryId: Id) =>
    post(getUserApi(paths.POST_HANDNOTE_READALONG_CATEGORY_UPDATE, { uid }), { categoryId }),
  /** The categories are all that keep the track from now on. */
  postHandNoteReadlongCollect: (albumId: Id | undefined, trackId: Id, categoryIds: Id[]) =>
    post(getUserApi(paths.POST_HANDNOTE_READALONG_COLLECT), { albumId, trackId, categoryIds }),
};
