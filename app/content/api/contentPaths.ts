/** The server's addresses of albums and the search. */
export const contentPaths = {
  ALBUM_LATEST_LIST_NEW: 'resources-app/albums/latest',
  GET_CATEGARY_TAGS_ALBUMS: 'resources-app/announcers/{announcerId}/category-albums',
  GET_CATEGORY_TAGS: 'resources-app/category-tags',
  GET_BLACK_LIST_ALBUMS: 'resources-app/albums/black-list',
  POST_REMOVE_BLACK_LIST_ALBUM: 'resources-app/albums/black-list/{albumId}/remove',
  GET_ALBUM_COMBINE: 'resources-app/album-combines/{uid}/detail',

  GET_ALBUM_TAGS: 'resources-app/album-tags',
  POST_ALBUM_TAG: 'resources-app/album-tags/add',
  POST_ALBUM_TAG_NAME: 'resources-app/album-tags/{uid}/name',
  POST_DELETE_ALBUM_TAGS: 'resources-app/album-tags/delete',
  GET_TAG_ALBUMS: 'resources-app/album-tags/{uid}/albums',
  POST_TAG_ALBUMS: 'resources-app/album-tags/{uid}/albums/add',
  POST_DELETE_TAG_ALBUMS: 'resources-app/album-tags/{uid}/albums/delete',

  GET_LATEST_LISTEN_ALBUMS: 'resources-app/albums/latest-listened',
  GET_RADIO_CATEGORIES: 'resources-app/radio/categories',
  GET_RADIO_TRACKS: 'resources-app/radio/{uid}/tracks',

  GET_SEARCH_SOURCE: 'search-app/resources',

  ALBUM_LATEST_LIST: 'resources-app/albums/latest/{sourceType}',
  ALBUM_COMBINE_CONTENT: 'resources-app/album-combines/{albumCombineId}',
} as const;
