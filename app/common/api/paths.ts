/** The server's addresses of the common area. */
export const commonPaths = {
  GET_COMMENT_SUMMARY: 'comments-app/comments/{type}/summary',
  GET_COMMENT_LIST: 'comments-app/comments/{type}/list',
  GET_COMMENT_PREINFO: 'comments-app/comments/{resourceType}/pre-info',
  GET_COMMENT_SHARE: 'comments-app/comments/{resourceType}/share',
  POST_COMMENT: 'comments-app/comments/{resourceType}',
  POST_COMMENT_LIKE: 'comments-app/comments/{type}/{commentId}/like',
  POST_RECOMMEND_BOOK: 'books-app/book-lists/{bookListId}/recommendations',

  GET_LINE_AD: 'operation-app/ads/line',
  GET_CARD_MORE: 'homes/cards/{cardId}/more',
  GET_CARD_MORE_NEW: 'home-app/cards/{cardId}/more',
  GET_LATEST_READ_BOOK: 'books-app/books/latest-read',
  GET_TRACK_DETAIL_NEW: 'content-app/tracks/{trackId}',
  APP_HTML: 'contents/{contentKey}/html',
  GET_GROUP_MESSAGE: 'groups/messages',
  PATCH_MESSAGE_READ: 'groups/messages/read',
  GET_MINE_FAMILYS: 'families/mine',
  GET_AI_CHAT_LIMIT_OPTIONS: 'chat-app/ai-chat/limit-options',
} as const;
