/** The server's addresses of the difficulty library. */
export const difficultyPaths = {
  GET_KNOWLEDGE_INFO: 'knowledge-app/library/categories',
  GET_KNOWLEDGE_TAG: 'knowledge-app/library/tags',
  POST_KNOWLEDGE_MEMORY_LIST: 'knowledge-app/library/points/list',
  GET_KNOWLEDGE_LIST: 'knowledge-app/library/points',
  DELETE_KNOWLEDGE_LIB: 'knowledge-app/library/points',
  POST_ADD_KNOWLEDGE: 'knowledge-app/library/points',
  POST_ADD_CUSTOM_KNOWLEDGE: 'knowledge-app/library/points/custom',
  GET_KNOWLEDGE_SEARCH: 'knowledge-app/search',
  GET_MEMORY_EVALUATE: 'knowledge-app/library/points/{uid}/report',

  // The library of the Memoro device.
  POST_MIRELO_ADD: 'knowledge-app/mirelo/add',
  POST_MIRELO_REMOVE: 'knowledge-app/mirelo/remove',

  // What the child has taken down by ear and read aloud.
  GET_HEAR_READ_TAG: 'knowledge-app/hear-read/tags',
  POST_HEAR_READ_LIST: 'knowledge-app/hear-read/list',
  GET_HEAR_READ_EVALUATE: 'knowledge-app/hear-read/{uid}/report',
  DELETE_HEAR_READ: 'knowledge-app/hear-read',
} as const;
