import type { RouteTable } from '@/framework/screen/ScreenProps';

/** The common screens of the main entry. */
export const commonRoutes: RouteTable = {
  Example: () =>
    (require('./screens/example/ExampleController') as typeof import('./screens/example/ExampleController'))
      .ExampleController,
  BookCommentList: () =>
    (
      require('./screens/bookCommentList/BookCommentListController') as typeof import('./screens/bookCommentList/BookCommentListController')
    ).BookCommentListController,
  CommentShare: () =>
    (
      require('./screens/commentShare/CommentShareController') as typeof import('./screens/commentShare/CommentShareController')
    ).CommentShareController,
  MakeComment: () =>
    (
      require('./screens/makeComment/MakeCommentController') as typeof import('./screens/makeComment/MakeCommentController')
    ).MakeCommentController,
};
