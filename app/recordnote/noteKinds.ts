/*
 * Gives each kind of file the server calls that serve it, so that a screen can look up an action
 * here instead of branching on it. What only some kinds have sits together under `kept`, which a
 * caller has to check for before using it.
 */
import type { Id } from '@/framework/records/Id';
import { RecordNoteApi } from './api/RecordNoteApi';
import type { NoteAction } from './RecordNoteConsts';

/** What is kept in categories. */
interface KeptInCategories {
  title: string;
  /**
   * The entries below hand these functions over without `RecordNoteApi`; called as members of this
   * object, they can't count on `this` being the API.
   */
  getCategories: typeof RecordNoteApi.getRecordingCategoryList;
  getFiles: typeof RecordNoteApi.getRecordingPage;
  rename: (uid: Id, name: string) => Promise<unknown>;
  move: (uid: Id, categoryId: Id) => Promise<unknown>;
}

interface NoteKind {
  /**
   * EVAL has none, so the category page throws when it is opened with that action.
   */
  kept?: KeptInCategories;
  getDetail: (uid: Id, type?: string) => ReturnType<typeof RecordNoteApi.getReadalongSentencePage>;
  remove: (uid: Id) => Promise<unknown>;
}

/** What differs between recordings, files to read along and evaluations. */
export const noteKinds: Record<NoteAction, NoteKind> = {
  RECORD: {
    kept: {
      title: '我的录音',
      getCategories: RecordNoteApi.getRecordingCategoryList,
      getFiles: RecordNoteApi.getRecordingPage,
      rename: RecordNoteApi.postHandNoteRecordingRename,
      move: RecordNoteApi.postHandNoteRecordingCategoryUpdate,
    },
    getDetail: RecordNoteApi.getRecordingSentencePage,
    remove: RecordNoteApi.postHandNoteRecordingDelete,
  },
  ECHO: {
    kept: {
      title: '领读管理',
      getCategories: RecordNoteApi.getReadalongCategoryList,
      getFiles: RecordNoteApi.getReadalongPage,
      rename: RecordNoteApi.postHandNoteReadalongRename,
      move: RecordNoteApi.postHandNoteReadalongCategoryUpdate,
    },
    getDetail: RecordNoteApi.getReadalongSentencePage,
    remove: RecordNoteApi.postHandNoteReadalongDelete,
  },
  EVAL: {
    getDetail: RecordNoteApi.getHandNoteReadalongEvalRecordSentencePage,
    remove: RecordNoteApi.postHandNoteEvalDelete,
  },
};
