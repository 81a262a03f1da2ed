/*
 * Answers the requests for a child's talks with AI roles from the made-up sessions, grouped by day
 * or paged within one session.
 */
import { AiRoleApi, type DialogQuery } from '@/chat/api/AiRoleApi';
import { chatPaths } from '@/chat/api/paths';
import { answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { serverTime } from '../../world/clocks';
import { aiDialogsOf, aiSessionsOf } from './aiSessions';

/** What the child has talked about with the device's AI roles. */
export function answerAiRoles(server: SimulatedServer): void {
  server
    .on(
      'GET',
      chatPaths.GET_AI_ROLE_DAILY_SESSIONS,
      answerTo(AiRoleApi.getAIRoleHistories, ({ world }) => {
        // Groups keep the order in which their days first occur, so sessions sorted newest first
        // also give the newest day first.
        const days = Map.groupBy(aiSessionsOf(world), ({ created }) => serverTime(created!).format('YYYY-MM-DD'));
        return [...days].map(([day, records]) => ({ day, records }));
      }),
    )
    .on<DialogQuery>(
      'POST',
      chatPaths.POST_AI_ROLE_DIALOGS,
      answerTo(AiRoleApi.getAIRoleDetail, ({ body }) => {
        // The count below is that of this page, not of the session: 9102 at offset 100 with limit
        // 50 answers 20.
        const datas = aiDialogsOf(body.sessionId, body.offset, body.limit);
        return { count: datas.length, datas };
      }),
      { changes: false },
    );
}
