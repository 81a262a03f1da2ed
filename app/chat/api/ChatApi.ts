import { fillTemplate } from '@/framework/http/fillTemplate';
import { oldGet, oldPost } from '@/framework/http/requests';
import type { Sent } from '@/framework/records/Sent';
import type { ChatPhrase } from '@/framework/storage/ChatPharsesStorageModel';
import { formatQueryString } from '@/framework/utils/queryString';
import type { ChatPartner } from '../conversation/ChatPartner';
import type { ChatRecord } from '../records/ChatRecord';
import { chatPaths } from './paths';

type Path = (typeof chatPaths)[
  | 'GET_CHAT_MESSAGE_LIST'
  | 'POST_CHAT_MSG_COMMIT'
  | 'GET_CHAT_PHRASES_LIST'
  | 'GET_CHAT_UPLOAD_TOKEN'];

/** Without `chatId` the newest messages. */
interface MessageQuery {
  chatId?: ChatRecord['uid'];
  direction?: 'up' | 'down';
  limit?: number;
}

export type CommitBody = { mapType: 'voice'; key: string; duration: number } | { mapType: 'text'; text: string };

/** For these, and not for whomever the app shows by then: a message must not reach another child. */
function addressFor({ userId, deviceId, babyId }: ChatPartner, path: Path, query: MessageQuery = {}): string {
  const ids = { userId: userId || undefined, deviceId: deviceId || undefined, babyId: babyId || undefined };
  return formatQueryString(fillTemplate(path, { userId, deviceId }), { ...ids, ...query });
}

/** The chat with the child's device. */
export const ChatApi = {
  getChats: (partner: ChatPartner, query: MessageQuery) =>
    oldGet<{ chats?: Sent<ChatRecord>[] | null }>(addressFor(partner, chatPaths.GET_CHAT_MESSAGE_LIST, query)),
  getPhrases: (partner: ChatPartner) =>
    oldGet<{ phrases?: ChatPhrase[] | null }>(addressFor(partner, chatPaths.GET_CHAT_PHRASES_LIST)),
  getUploadToken: (partner: ChatPartner) =>
    oldGet<{ uptoken?: string }>(addressFor(partner, chatPaths.GET_CHAT_UPLOAD_TOKEN)),
  /** Answers the message as the server keeps it. */
  commit: (partner: ChatPartner, body: CommitBody) =>
    oldPost<Sent<ChatRecord>>(addressFor(partner, chatPaths.POST_CHAT_MSG_COMMIT), body),
};
