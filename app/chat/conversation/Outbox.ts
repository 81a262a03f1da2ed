import { DApplication } from '@/framework';
import { HttpWrap } from '@/framework/http/HttpWrap';
import { inNameOf } from '@/framework/http/inNameOf';
import { MediaDownloadManager } from '@/framework/media/MediaDownloadManager';
import { ChatMessageModel } from '@/framework/storage/ChatMessageModel';
import { removeSentVoice } from '@/framework/storage/cleanUp';
import { LocalCache } from '@/framework/storage/LocalCache';
import type { StorageAnswer } from '@/framework/transfer/postForm';
import { ChatApi, type CommitBody } from '../api/ChatApi';
import { type ChatRecord, readChats } from '../records/ChatRecord';
import { type ChatPartner, isSameConversation } from './ChatPartner';

/** How sending ends. What isn't sent is kept as failed, and can be sent again. */
type Delivery = 'sent' | 'failed' | 'fileLost' | 'tokenMissing';

/** Tells the pages that a message has changed. */
export const CHAT_MESSAGE_CHANGED = 'chatMessageChanged';

export interface MessageChange {
  partner: ChatPartner;
  /** The id that it had before. */
  uid: ChatRecord['uid'];
  message: ChatRecord;
}

export type UploadToken = Promise<string | undefined>;

const UNAUTHORISED = 401;

/** Messages are sent and stored whichever pages are open. */
const ALWAYS = { controllerIsActive: true };

export const tableOf = ({ userId, familyId, childId }: ChatPartner): ChatMessageModel<ChatRecord> =>
  new ChatMessageModel<ChatRecord>(ALWAYS, { uid: userId, familyId, childId });

/** A phone that can't store can still talk. */
export const tryToStore = (work: Promise<void>): Promise<void> =>
  work.catch((error: unknown) => Logger.info('A message could not be stored.', error));

/** What was sent before lies with the server. */
async function findFile(link: string): Promise<string> {
  const path = await new MediaDownloadManager().getCachePathOrDownload(link, '.spx').catch(() => '');
  return (await LocalCache.fileExists(path)) ? path : Promise.reject('fileLost');
}

function uploadVoice(path: string, length: number, uptoken: string): Promise<string> {
  return new Promise((resolve, reject) => {
    const onAnswer = (error: unknown, answer: StorageAnswer | null): void => {
      if (answer?.key) resolve(answer.key);
      else reject(error === UNAUTHORISED ? 'tokenMissing' : error);
    };
    HttpWrap.uploadSoundToQiniu(null, uptoken, { path, length }, onAnswer);
  });
}

/**
 * Sends the parent's messages, also after the page has closed. Each stays with those whom it was written for. Only a
 * restart of the app interrupts it: what the table then calls "sending" has failed.
 */
class Outbox {
  private readonly underWay = new Map<ChatRecord['uid'], MessageChange>();

  /** What is being sent in this conversation. */
  messagesOf(partner: ChatPartner): ChatRecord[] {
    return [...this.underWay.values()]
      .filter((change) => isSameConversation(change.partner, partner))
      .map(({ message }) => message);
  }

  /** A voice needs a token of the server for the upload, which may still be on its way. */
  async send(partner: ChatPartner, message: ChatRecord, uptoken?: UploadToken): Promise<Delivery> {
    const { uid } = message;
    if (this.underWay.has(uid)) return 'sent';
    this.change(partner, { ...message, status: 'sending' });
    try {
      await tryToStore(tableOf(partner).insert({ ...message, status: 'sending' }));
      const body = await this.prepare(partner, message, uptoken);
      const [committed] = readChats([await inNameOf({}, () => ChatApi.commit(partner, body))]);
      if (!committed) throw new Error('The server has not named the message.');
      // The server's list may have told it already, and by now more than this answer.
      if (this.underWay.has(uid)) await this.confirm(partner, message, committed);
      return 'sent';
    } catch (failure) {
      Logger.info('A message was not sent.', failure);
      const unsent = this.underWay.get(uid)?.message;
      if (!unsent) return 'sent';
      await this.fail(partner, unsent);
      return failure === 'fileLost' || failure === 'tokenMissing' ? failure : 'failed';
    }
  }

  /** Keeps a message that can't be sent now. */
  async fail(partner: ChatPartner, message: ChatRecord): Promise<void> {
    const failed: ChatRecord = { ...message, status: 'failed' };
    await tryToStore(tableOf(partner).insert(failed));
    this.underWay.delete(message.uid);
    this.tell({ partner, uid: message.uid, message: failed });
  }

  /** The server has the message: its record takes the place of the phone's own. */
  async confirm(partner: ChatPartner, { uid, link }: ChatRecord, committed: ChatRecord): Promise<void> {
    const message: ChatRecord = { ...committed, status: 'success' };
    const table = tableOf(partner);
    await tryToStore(table.updateChat(uid, message).then(() => table.insert(message)));
    this.underWay.delete(uid);
    this.tell({ partner, uid, message });
    removeSentVoice(link).catch((error: unknown) => Logger.info('A sent voice stays on the phone.', error));
  }

  private async prepare(partner: ChatPartner, message: ChatRecord, uptoken?: UploadToken): Promise<CommitBody> {
    const { mapType, text = '', link = '', duration = 0 } = message;
    if (mapType === 'text') return { mapType, text };
    let { qiniuKey: key } = message;
    if (!key) {
      const path = await findFile(link);
      const token = await uptoken;
      if (!token) return Promise.reject('tokenMissing');
      key = await uploadVoice(path, duration, token);
      const uploaded: ChatRecord = { ...message, status: 'sending', qiniuKey: key };
      this.change(partner, uploaded);
      // By this name the voice is known again, should the server's answer get lost.
      await tryToStore(tableOf(partner).insert(uploaded));
    }
    return { mapType: 'voice', key, duration };
  }

  private change(partner: ChatPartner, message: ChatRecord): void {
    const change = { partner, uid: message.uid, message };
    this.underWay.set(message.uid, change);
    this.tell(change);
  }

  private tell(change: MessageChange): void {
    DApplication.emit(CHAT_MESSAGE_CHANGED, change);
  }
}

export const outbox = new Outbox();
