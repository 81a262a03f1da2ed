/*
 * Loads the days on which the child talked with AI roles, hands them to the list and opens the
 * session that is tapped.
 */
import { BaseController, LoadedValue } from '@/framework';
import { AiRoleApi } from '../../../api/AiRoleApi';
import { type AIRoleSession, AIRoleSessionDay } from '../../../records/AIRoleSession';
import { ChatAIRoleHistoryView } from './ChatAIRoleHistoryView';

/** With which AI roles the child has talked, day by day. */
export class ChatAIRoleHistoryController extends BaseController<{ title?: string }, ChatAIRoleHistoryView> {
  private readonly days = new LoadedValue<AIRoleSessionDay[]>(this, {
    load: async () => AIRoleSessionDay.entitysWithArray((await AiRoleApi.getAIRoleHistories(0)).data),
    show: (days) => this.viewPage?.reloadData(days),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ChatAIRoleHistoryView);
    page.on('onItemPress', (session) => this.openSession(session)).on('onReloadPress', this.days.reload);
    // Loading comes after the page exists and its events are bound: what is shown without a page
    // would simply be dropped.
    this.days.load();
  }

  private openSession({ sessionId, type: interactionType, name: title }: AIRoleSession): void {
    // The next page knows the session's type and name as interactionType and title.
    this.openPage('ChatAIRoleDetail', { sessionId, interactionType, title });
  }
}
