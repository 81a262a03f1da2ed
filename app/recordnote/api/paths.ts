/** The server's addresses of record notes. */
export const recordNotePaths = {
  GET_HANDNOTE_CATEGORY_RECORDING_LIST: 'notes-app/recordings/categories',
  GET_HANDNOTE_CATEGORY_READALONG_LIST: 'notes-app/read-alongs/categories',
  GET_HANDNOTE_RECORDING_PAGE: 'notes-app/recordings',
  GET_HANDNOTE_READALONG_PAGE: 'notes-app/read-alongs/categories/{categoryId}/files/{offset}/{limit}',
  GET_HANDNOTE_RECORDING_SENTENCE_PAGE: 'notes-app/recordings/{recordingId}/sentences',
  GET_HANDNOTE_READALONG_SENTENCE_PAGE: 'notes-app/read-alongs/{targetId}/sentences',
  POST_HANDNOTE_READALONG_CREATE: 'notes-app/read-alongs',
  GET_HANDNOTE_READALONG_EVAL_RECORD_PAGE: 'notes-app/evaluations',
  GET_HANDNOTE_READALONG_EVAL_RECORD_SENTENCE_PAGE: 'notes-app/evaluations/{recordId}/sentences',
  POST_HANDNOTE_RECORDING_DELETE: 'notes-app/recordings/{recordingId}/delete',
  POST_HANDNOTE_READALONG_DELETE: 'notes-app/read-alongs/{id}/delete',
  POST_HANDNOTE_EVAL_DELETE: 'notes-app/evaluations/{recordId}/delete',
  POST_HANDNOTE_RECORDING_RENAME: 'notes-app/recordings/{recordingId}/name',
  POST_HANDNOTE_READALONG_RENAME: 'notes-app/read-alongs/{uid}/name',
  POST_HANDNOTE_RECORDING_CATEGORY_UPDATE: 'notes-app/recordings/{recordingId}/category',
  POST_HANDNOTE_READALONG_CATEGORY_UPDATE: 'notes-app/read-alongs/{uid}/category',
  POST_HANDNOTE_READALONG_COLLECT: 'notes-app/read-alongs/collect',

  POST_KNOWLEDGE_HEAD_READ_PUSH: 'knowledge-app/sentences',
  POST_KNOWLEDGE_HEAD_READ_REMOVE: 'knowledge-app/sentences/remove',

  QINIU_UPLOAD_TOKEN: 'notes-app/upload-tokens',
} as const;
