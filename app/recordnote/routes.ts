/*
 * Binds the name of each page to a function that imports its controller, so a controller is asked
 * for only when that function is called. Controllers and tests open pages by these names as
 * strings; a renamed key has to be changed there too.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Recordings and texts to read along. */
export const recordNoteRoutes = defineRoutes({
  RecordNoteCategory: () => import('./screens/files/category/RecordNoteCategoryController'),
  RecordNoteDirectory: () => import('./screens/files/directory/RecordNoteDirectoryController'),
  RecordNotePlayer: () => import('./screens/player/RecordNotePlayerController'),

  RecordNoteEchoEditor: () => import('./screens/making/editor/RecordNoteEchoEditorController'),
  RecordNoteEchoMerge: () => import('./screens/making/merge/RecordNoteEchoMergeController'),
  RecordNoteEchoRecoding: () => import('./screens/making/recording/RecordNoteEchoRecodingController'),

  RecordNoteEchoHistoryPage: () => import('./screens/history/records/RecordNoteEchoHistoryPageController'),
  RecordNoteEchoHistoryDetail: () => import('./screens/history/detail/RecordNoteEchoHistoryDetailController'),
});
