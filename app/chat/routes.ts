import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Talking with the child's device, and what it talked about with its AI roles. */
export const chatRoutes = defineRoutes({
  ChitChatMessage: () => import('./screens/chitChat/ChitChatMessageController'),
  ChatAIRoleHistory: () => import('./screens/aiRoles/history/ChatAIRoleHistoryController'),
  ChatAIRoleDetail: () => import('./screens/aiRoles/session/ChatAIRoleDetailController'),
  ChatAIEdify: () => import('./screens/aiEdify/ChatAIEdifyController'),
});
