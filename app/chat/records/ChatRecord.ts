import { Entity } from '@/framework/records/Entity';
import { compareIds, type Id, readId } from '@/framework/records/Id';
import type { ChatMessage } from '@/framework/storage/ChatMessageModel';
import { LocalCache } from '@/framework/storage/LocalCache';
import { formatDateString, parseDate } from '@/framework/utils/dates';
import { serverTime } from '@/framework/utils/zones';

/** One message of the chat: of the server, of the phone's table, or on its way. */
export interface ChatRecord extends ChatMessage {
  text?: string;
  /** The storage's name of the uploaded voice. */
  qiniuKey?: string;
  /** The server's newest message when the phone made this one: the server will give it a higher id. */
  madeAfter?: Id;
}

/**
 * How the times of messages are written: as texts, by which the phone's table sorts them, and by the server's clock, since
 * the phone's own travels.
 */
export const CREATED = 'yyyy-mm-dd HH:MM:ss';

/** When it was said, for the parent's own clock. */
export const momentOf = ({ created }: ChatRecord): Date => new Date(`${String(created)}+08:00`.replace(' ', 'T'));

/** What the server has sent longer than any message that it takes. */
const LONGEST_TEXT = 1000;

/** Voices of children travel encrypted; nothing that the server names is read from the phone's own files. */
const toSafeLink = (link: string): string => (/^https?:\/\//i.test(link) ? link.replace(/^http:/i, 'https:') : '');

class ServerMessage extends Entity {
  uid: Id = 0;
  userId: Id = 0;
  mapType: 'voice' | 'text' = 'voice';
  text = '';
  link = '';
  duration = 0;
  created = '';
  avatarUrl = '';
  isRead = false;
  qiniuKey = '';
  isValid = true;

  protected override complete(): void {
    // The phone stores these records.
    this.original = undefined;
    this.uid = readId(this.uid);
    this.userId = Number(this.userId);
    this.text = this.text.slice(0, LONGEST_TEXT);
    this.link = toSafeLink(this.link);
    this.created = formatDateString(parseDate(this.created, serverTime), CREATED);
  }
}

/** The server's messages, the oldest first. */
export const readChats = (chats?: readonly object[] | null): ChatRecord[] =>
  ServerMessage.entitysWithArray(chats)
    .filter(({ uid }) => Number(uid) > 0)
    .map((message) => message as ChatRecord)
    .sort((one, other) => compareIds(one.uid, other.uid));

/** Messages that the server doesn't have yet are named by the phone. */
export const isOfServer = ({ uid }: ChatRecord): boolean => Number(uid) > 0;

/** An update of the app can move the phone's files: a voice that wasn't sent lies where they are now. */
export function findRecording(message: ChatRecord): ChatRecord {
  const { link } = message;
  if (!link || toSafeLink(link)) return message;
  return { ...message, link: LocalCache.getPathWithType(LocalCache.RECORDINGS, link.split('/').pop() ?? '') };
}
