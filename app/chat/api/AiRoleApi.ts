import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { AIRoleDialog } from '../records/AIRoleDialog';
import type { AIRoleSessionDay } from '../records/AIRoleSession';
import { chatPaths } from './paths';

export interface DialogQuery {
  interactionType: string;
  sessionId: Id;
  /** How many dialogs at most, from the cursor `offset` on. */
  limit: number;
  offset: number;
  /** Nothing is shown yet: the server chooses the page. */
  isInitialQuery: boolean;
}

/** What the child has talked about with the device's AI roles. */
export const AiRoleApi = {
  getAIRoleHistories: (offset: number) =>
    getIfAny<Sent<AIRoleSessionDay>[]>(getUserApi(chatPaths.GET_AI_ROLE_DAILY_SESSIONS, {}, { offset })),
  getAIRoleDetail: (query: DialogQuery) =>
    postQuestion<{ count?: number; datas?: Sent<AIRoleDialog>[] | null }>(
      getUserApi(chatPaths.POST_AI_ROLE_DIALOGS, {}, query),
      query,
    ),
};
