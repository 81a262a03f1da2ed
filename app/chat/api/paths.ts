/** The server's addresses of talking with the device and the AI roles. */
export const chatPaths = {
  /** A `chatId` with the direction "down" asks for what came after it, with "up" for what came before. */
  GET_CHAT_MESSAGE_LIST: '/users/{userId}/devices/{deviceId}/chats',
  POST_CHAT_MSG_COMMIT: '/users/{userId}/devices/{deviceId}/chats/commit',
  GET_CHAT_PHRASES_LIST: '/users/{userId}/devices/{deviceId}/chat-phrases',
  GET_CHAT_UPLOAD_TOKEN: '/users/{userId}/devices/{deviceId}/chat-upload-token',
  GET_AI_ROLE_DAILY_SESSIONS: 'ai-bot/app/interaction/daily/sessions',
  POST_AI_ROLE_DIALOGS: 'ai-bot/app/interaction/session/dialogs',
} as const;
