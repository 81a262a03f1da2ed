/** Contents can be added to a course, or gathered for a new one, from several places of the app. */
export const coursePaths = {
  GET_EDIFY_SESSION_INIT: 'edify-app/sessions/init',
  GET_EDIFY_COURSE_DETAIL: 'edify-app/courses/detail',
  GET_EDIFY_CONTENTS: 'edify-app/contents',
  POST_EDIFY_CONTENTS_ADD: 'edify-app/contents/add',
} as const;
