/** What a screen needs to open by itself: from the home screen, in the list of all screens and in the browser tour. */
export const exampleParams: Record<string, Record<string, unknown>> = {
  BookCommentList: { uid: 3001 },
  CommentShare: { uid: 300101, resourceId: 3001, type: 'book' },
  MakeComment: { type: 'book', uid: 3001, score: 8 },
};
