import { type BaseController, type Failure, reasonOf } from '@/framework';
import { compareIds, type Id } from '@/framework/records/Id';
import { parseDate } from '@/framework/utils/dates';
import type { PagedRows, PagedStatus } from '@/widgets/lists/PagedList';
import { ChatApi } from '../api/ChatApi';
import { type ChatRecord, findRecording, isOfServer, readChats } from '../records/ChatRecord';
import { type ChatPartner, isSameConversation } from './ChatPartner';
import { CHAT_MESSAGE_CHANGED, type MessageChange, outbox, tableOf, tryToStore } from './Outbox';

/** How many messages are shown at first, and how many more come each time. */
const LOAD_DATA_LIMIT = 20;

const timeOf = ({ created }: ChatRecord): number => parseDate(created).getTime();

/** The phone's clock and the server's may differ by so much. */
const CLOCKS_DIFFER_MS = 2 * 60_000;

/** Whether the server has this message of the phone, though its answer never came. */
function isArrived(unsent: ChatRecord, message: ChatRecord): boolean {
  const { uid, mapType, text, qiniuKey, link = '' } = message;
  const { qiniuKey: key, madeAfter } = unsent;
  const isSameVoice = Boolean(key) && (qiniuKey === key || link.includes(String(key)));
  const isSame = mapType === 'text' ? text === unsent.text : isSameVoice;
  // A new phone knows no message from before: only the time tells it from the same words of another day.
  const isNew = madeAfter ? compareIds(uid, madeAfter) > 0 : timeOf(message) > timeOf(unsent) - CLOCKS_DIFFER_MS;
  return mapType === unsent.mapType && isSame && isNew;
}

const isLater = (one: ChatRecord, other: ChatRecord): boolean => timeOf(one) > timeOf(other);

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
  private isTableOpen = false;
  private updates: Promise<unknown> = Promise.resolve();
  private hasEnded = false;

  constructor(
    private readonly owner: BaseController,
    readonly partner: ChatPartner,
    private readonly show: (paged: PagedRows<ChatRecord>) => void,
  ) {
    this.table = tableOf(partner);
    owner.addEventListener<MessageChange>(CHAT_MESSAGE_CHANGED, (change) => this.take(change));
  }

  /** The page shows another conversation: what still comes for this one isn't shown there. */
  end(): void {
    this.hasEnded = true;
  }

  private get isShown(): boolean {
    return !this.hasEnded && this.owner.controllerIsActive;
  }

  /** The server's newest message, as far as the phone knows. */
  get newestId(): Id | undefined {
    return this.rows.findLast(isOfServer)?.uid;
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
    await this.update().catch((failure: unknown) => {
      Logger.info('The chat could not be loaded.', failure);
      this.owner.refusal = reasonOf(failure);
      this.display('failed');
    });
  }

  /** The phone's table can open later than the page. What has come until then is stored, and what it has is shown. */
  async openTable(): Promise<void> {
    if (this.isTableOpen) return;
    try {
      await this.table.insertList(this.rows.filter(isOfServer));
      await this.reload();
    } catch (error) {
      Logger.info('The chat could not be read.', error);
    }
  }

  /** After a notice, or when nobody knows what has happened meanwhile. */
  readonly catchUp = (): Promise<void> =>
    this.update().catch((failure: unknown) => Logger.info('New messages are missing.', failure));

  /** Loads the new messages, and which of the newest ones were heard. */
  update(): Promise<void> {
    const updating = this.updates.then(async () => {
      await this.loadNewer();
      await this.loadNewest();
    });
    this.updates = updating.catch(() => {});
    return updating;
  }

  private async loadNewest(): Promise<void> {
    const { chats } = await ChatApi.getChats(this.partner, { limit: LOAD_DATA_LIMIT });
    await this.store(readChats(chats));
  }

  /** All that follows what the phone has, however long ago that was. */
  private async loadNewer(): Promise<void> {
    const known = this.rows.filter(isOfServer);
    // The parent's own messages are there as soon as they are sent, also when what was said before them isn't.
    let chatId = (known.findLast((row) => !this.isOwn(row)) ?? known[0])?.uid;
    while (chatId && this.isShown) {
      const { chats } = await ChatApi.getChats(this.partner, { chatId, direction: 'down' });
      const newer = readChats(chats).filter(({ uid }) => compareIds(uid, chatId!) > 0);
      if (newer.length > 0) await this.store(newer);
      chatId = newer.at(-1)?.uid;
    }
  }

  /** One page more, of the server if the phone can reach it, or of the table alone. */
  async loadOlder(isOnline: boolean): Promise<void> {
    const { length } = this.rows;
    this.display('loadingMore');
    try {
      const chatId = this.rows.find(isOfServer)?.uid;
      const { chats } =
        isOnline && chatId
          ? await ChatApi.getChats(this.partner, { chatId, direction: 'up', limit: LOAD_DATA_LIMIT })
          : {};
      this.hasMore = (await this.keep(readChats(chats), length + LOAD_DATA_LIMIT)) > length;
      this.display('ready');
    } catch (failure) {
      this.display('moreFailed');
      if (this.isShown) this.owner.showErrorToast(failure as Failure);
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
    await tryToStore(this.table.updateDot({ ...message, isDot: true }, true));
  }

  /** Answers how many messages there were. */
  private async reload(): Promise<number> {
    const reading = ++this.lastReading;
    const stored = (await this.table.getListCount(0, this.count)).map(findRecording);
    this.isTableOpen = true;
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
    await this.keep(messages, Math.max(this.count, this.rows.length + added.length));
    this.display('ready');
  }

  /** Stores them, and shows so many of the table. Answers how many there are. */
  private async keep(messages: ChatRecord[], count: number): Promise<number> {
    try {
      await this.table.insertList(messages);
      this.count = count;
      return await this.reload();
    } catch (error) {
      // A phone that is full shows what it has got.
      Logger.info('Messages could not be stored.', error);
      const rows = new Map(this.rows.map((row) => [row.uid, row]));
      for (const message of messages) rows.set(message.uid, { ...message, isDot: rows.get(message.uid)?.isDot });
      this.rows = [...rows.values()].sort((one, other) => timeOf(one) - timeOf(other));
      return this.rows.length;
    }
  }

  /** A message whose answer got lost would stand there twice: as failed, and as the server has it. */
  private async findArrived(messages: readonly ChatRecord[]): Promise<void> {
    for (const message of messages) {
      if (!this.isOwn(message)) continue;
      const arrived = this.rows.findLast((row) => this.isOwn(row) && !isOfServer(row) && isArrived(row, message));
      if (arrived) await outbox.confirm(this.partner, arrived, message);
    }
  }

  private take({ partner, uid, message }: MessageChange): void {
    if (!isSameConversation(partner, this.partner)) return;
    const isMeant = (row: ChatRecord): boolean => row.uid === uid || row.uid === message.uid;
    const known = this.rows.findIndex(isMeant);
    const others = this.rows.filter((row) => !isMeant(row));
    // What was sent again stands where the server has it now.
    const isAtItsPlace = this.rows[known]?.created === message.created;
    const place = isAtItsPlace ? known : others.findLastIndex((row) => !isLater(row, message)) + 1;
    this.rows = others.toSpliced(place, 0, message);
    if (this.draft?.uid === uid) this.draft = undefined;
    this.display();
  }

  private display(status: PagedStatus = this.status): void {
    if (!this.isShown) return;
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
