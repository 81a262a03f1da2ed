/** The server's addresses of the growth maps, the oral practice and the cloud space. */
export const growthMapPaths = {
  GET_GAME_ALL_NODE: 'growth-maps/subjects/{subjectId}/nodes',
  /** Named for the subject, but it takes the id of one content of a map. */
  GET_GAGE_NODE_INFO: 'growth-maps/nodes/{subjectId}',

  GET_ORAL_PACKAGE: 'users/{userId}/oral/package',
  POST_ORAL_RESULT: 'users/{userId}/oral/results',
  GET_ORAL_UUID: 'oral/uuid',
  GET_ORAL_RECORD: 'users/{userId}/oral/records',

  GET_CLOUD_SPACE_DETAIL_NEW: 'cloud-space/details',
} as const;
