export const RecordNoteConsts = {
  /** What kind of file a page is about. */
  Action: {
    /** What a device has recorded. */
    RECORD: 'RECORD',
    /** A sound with its text, to read along. */
    ECHO: 'ECHO',
    /** How a child has read such a text, with scores. */
    EVAL: 'EVAL',
  },
  /** Of the sentence that the parent records. */
  RecordState: { Prepared: 0, Recording: 1, Complete: 2 },
  /** Where a file to read along comes from: an album, or the parent. */
  SourceType: { TRACK: 'TRACK', READ_ALONG: 'READ_ALONG' },
  /** Files have come, changed or gone: the lists read them again. */
  Event: { RENAME_FILE: 'renameFile' },
} as const;

export type NoteAction = keyof typeof RecordNoteConsts.Action;
export type RecordState = (typeof RecordNoteConsts.RecordState)[keyof typeof RecordNoteConsts.RecordState];
