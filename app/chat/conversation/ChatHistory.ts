import type { BaseController, Failure } from '@/framework';
import { parseDate } from '@/framework/utils/dates';
import type { PagedRows, PagedStatus } from '@/widgets/lists/PagedList';
import { ChatApi } from '../api/ChatApi';
import { type ChatRecord, isOfServer, readChats } from '../records/ChatRecord';
import type { ChatPartner } from './ChatPartner';
import { CHAT_MESSAGE_CHANGED, type MessageChange, outbox, tableOf } from './Outbox';

/** How many messages are shown at first, and how many more come each time. */
const LOAD_DATA_LIMIT = 20;

/** The phone's clock and the server's may differ by so much. */
const CLOCKS_DIFFER_MS = 2 * 60_000;

/** A server that sends the same messages again and again must not keep the phone busy. */
const MOST_PAGES = 50;

/** Whether the server has this message of the phone, though its answer never came. */
function isArrived(unsent: ChatRecord, { mapType, text, qiniuKey, link = '', created }: ChatRecord): boolean {
  const { qiniuKey: key } = unsent;
  const isSameVoice = Boolean(key) && (qiniuKey === key || link.includes(String(key)));
  const isSame = mapType === 'text' ? text === unsent.text : isSameVoice;
  const lateness = parseDate(created).getTime() - parseDate(unsent.created).getTime();
  return mapType === unsent.mapType && isSame && lateness > -CLOCKS_DIFFER_MS;
}

/**
 * What a page shows of a conversation: the newest messages of the phone's table, and those that are being sent as they
 * are at this moment. What the server sends is stored first.
 */
export class ChatHistory {
  /** The oldest first. */
  rows: ChatRecord[] = [];
  private status: PagedStatus = 'loading';
  private hasMore = true;
  /** How many messages of the table are shown. */
  private count = LOAD_DATA_LIMIT;
  /** What the parent is saying just now. */
  private draft: ChatRecord | undefined;
  private readonly played = new Set<ChatRecord['uid']>();
  private readonly table: ReturnType<typeof tableOf>;
  private lastReading = 0;
  private news: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly owner: BaseController,
    readonly partner: ChatPartner,
    private readonly show: (paged: PagedRows<ChatRecord>) => void,
  ) {
    this.table = tableOf(partner);
    owner.addEventListener<MessageChange>(CHAT_MESSAGE_CHANGED, (change) => this.take(change));
  }

  isOwn({ userId }: ChatRecord): boolean {
    return userId === this.partner.userId;
  }

  setDraft(draft?: ChatRecord): void {
    this.draft = draft;
    this.display();
  }

  /** What the phone has, and then what the server has. */
  async open(): Promise<void> {
    this.display('loading');
    await this.reload().catch((error: unknown) => Logger.info('The chat could not be read.', error));
    await this.loadNewest().catch((failure: unknown) => {
      Logger.info('The chat could not be loaded.', failure);
      this.display('failed');
    });
  }

  /** After a notice, or when nobody knows what has happened meanwhile: new messages, and which ones were heard. */
  readonly catchUp = (): Promise<unknown> => {
    const update = async (): Promise<void> => {
      await this.loadNewer();
      await this.loadNewest();
    };
    this.news = this.news.then(update).catch((failure: unknown) => Logger.info('New messages are missing.', failure));
    return this.news;
  };

  async loadNewest(): Promise<void> {
    const { chats } = await ChatApi.getChats(this.partner, { limit: LOAD_DATA_LIMIT });
    await this.store(readChats(chats));
  }

  private async loadNewer(): Promise<void> {
    for (let page = 0; page < MOST_PAGES && this.owner.controllerIsActive; page++) {
      const chatId = this.rows.findLast(isOfServer)?.uid;
      if (!chatId) return;
      const { chats } = await ChatApi.getChats(this.partner, { chatId, direction: 'down' });
      const newer = readChats(chats).filter(({ uid }) => Number(uid) > Number(chatId));
      if (newer.length === 0) return;
      await this.store(newer);
    }
  }

  /** One page more, of the server if the phone can reach it, or of the table alone. */
  async loadOlder(isOnline: boolean): Promise<void> {
    const { length } = this.rows;
    this.display('loadingMore');
    try {
      const chatId = this.rows.find(isOfServer)?.uid;
      if (isOnline && chatId) {
        const { chats } = await ChatApi.getChats(this.partner, { chatId, direction: 'up', limit: LOAD_DATA_LIMIT });
        await this.table.insertList(readChats(chats));
      }
      this.count = length + LOAD_DATA_LIMIT;
      this.hasMore = (await this.reload()) > length;
      this.display('ready');
    } catch (failure) {
      this.display('moreFailed');
      if (this.owner.controllerIsActive) this.owner.showErrorToast(failure as Failure);
    }
  }

  /** The server can be reached again: it may have what the table hasn't. */
  expectMore(): void {
    this.hasMore = true;
    this.display();
  }

  /** A voice that has been heard on this phone shows no dot any more. */
  async markPlayed(message: ChatRecord): Promise<void> {
    this.played.add(message.uid);
    this.display();
    await this.table.updateDot({ ...message, isDot: true }, true);
  }

  /** Answers how many messages there were. */
  private async reload(): Promise<number> {
    const reading = ++this.lastReading;
    const stored = await this.table.getListCount(0, this.count);
    if (reading === this.lastReading) {
      this.rows = stored;
      this.display();
    }
    return stored.length;
  }

  private async store(messages: ChatRecord[]): Promise<void> {
    const shown = new Set(this.rows.map(({ uid }) => uid));
    const added = messages.filter(({ uid }) => !shown.has(uid));
    await this.findArrived(added);
    try {
      await this.table.insertList(messages);
      this.count = Math.max(this.count, this.rows.length + added.length);
      await this.reload();
    } catch (error) {
      // A phone that can't store shows what it has got.
      Logger.info('Messages could not be stored.', error);
      const received = new Set(messages.map(({ uid }) => uid));
      this.rows = [...this.rows.filter(({ uid }) => !received.has(uid)), ...messages];
    }
    this.display('ready');
  }

  /** A message whose answer got lost would stand there twice: as failed, and as the server has it. */
  private async findArrived(messages: readonly ChatRecord[]): Promise<void> {
    for (const message of messages) {
      if (!this.isOwn(message)) continue;
      const arrived = this.rows.findLast((row) => this.isOwn(row) && !isOfServer(row) && isArrived(row, message));
      if (arrived) await outbox.confirm(this.partner, arrived.uid, message);
    }
  }

  private take({ partner, uid, message }: MessageChange): void {
    if (partner.userId !== this.partner.userId || partner.familyId !== this.partner.familyId) return;
    const isShown = (row: ChatRecord): boolean => row.uid === uid || row.uid === message.uid;
    const place = this.rows.findIndex(isShown);
    const others = this.rows.filter((row) => !isShown(row));
    this.rows = others.toSpliced(place < 0 ? others.length : place, 0, message);
    if (this.draft?.uid === uid) this.draft = undefined;
    this.display();
  }

  private display(status: PagedStatus = this.status): void {
    if (!this.owner.controllerIsActive) return;
    const underWay = new Map(outbox.messagesOf(this.partner).map((message) => [message.uid, message]));
    const rows = this.rows.map((row) => {
      const current = underWay.get(row.uid) ?? row;
      underWay.delete(row.uid);
      return this.played.has(row.uid) ? { ...current, isDot: true } : current;
    });
    this.rows = [...rows, ...underWay.values()];
    const all = this.draft ? [...this.rows, this.draft] : this.rows;
    // What can be shown is neither loading nor missing.
    const isSettled = all.length > 0 && (status === 'loading' || status === 'failed');
    this.status = isSettled ? 'ready' : status;
    this.show({ rows: all, total: all.length, hasMore: this.hasMore && all.length > 0, status: this.status });
  }
}
