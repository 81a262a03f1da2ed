/** The server's addresses of Memoro courses. */
export const memoryCoursePaths = {
  GET_COURSE_TAGS: 'memo-app/courses/tags',
  POST_MEMORY_COURSE_LIST: 'memo-app/courses/list',
  POST_SEARCH_COURSE: 'memo-app/courses/search',
  GET_MEMORY_COURSE: 'memo-app/courses/detail',
  GET_MEMORY_COURSE_INFO: 'memo-app/courses/{courseId}/types',
  GET_MEMORY_DONE_WORD_LIST: 'memo-app/courses/{courseId}/knowledge/learned',
  GET_MEMORY_WORD_LIST: 'memo-app/courses/{courseId}/knowledge',

  // What the child learns.
  GET_MINE_MEMORY_COURSE_LIST: 'memo-app/my-courses/{status}',
  POST_ADD_MEMORY_COURSE: 'memo-app/my-courses',
  DELETE_MEMORY_COURSE: 'memo-app/my-courses',
  POST_MEMORY_COURSE_RECOVER: 'memo-app/my-courses/{courseId}/recover',
  POST_MEMORY_COURSE_STOP_REVIEW: 'memo-app/my-courses/stop-review',

  // How the device teaches it.
  GET_MEMORY_COURSE_MODEL: 'memo-app/my-courses/{courseId}/model',
  POST_MEMORY_COURSE_SET: 'memo-app/my-courses/model',
  BABY_COURSE_QROUP_NAME: 'memo-app/my-courses/{courseId}/question-types',
  GET_MEMORY_COURSE_SUBJECT_SETTING: 'memo-app/question-types',
} as const;
