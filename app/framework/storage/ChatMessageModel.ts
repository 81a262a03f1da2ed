import { DApplication } from '../application/DApplication';
import { accountTables } from './accountTables';
import type { SqlParams } from './bindValue';
import { DModel, type ModelOwner } from './DModel';
import type { AccountIds } from './initdb';

export interface ChatMessage {
  /** Made by the phone until the server has given the message its own. */
  uid: string | number;
  /** Who sent it. */
  userId: number;
  status?: 'create' | 'sending' | 'success' | 'failed';
  mapType?: 'voice' | 'text';
  /** A received voice message that was played shows no dot any more. */
  isDot?: boolean;
  isRead?: boolean;
  /** The server's word that a received message is complete. */
  isValid?: boolean;
  avatarUrl?: string;
  /** Seconds. */
  duration?: number;
  link?: string;
  created?: number | string;
  /** With which child. The model adds it. */
  childId?: number;
}

/** Whose conversation it is. */
export interface ChatAccount extends AccountIds {
  childId: number;
}

/**
 * The chat between the signed-in user and a child's device. Each user has a table for each family, in which all its
 * children's messages lie. What must reach the same conversation also after another child was chosen names it.
 */
export class ChatMessageModel<Message extends ChatMessage = ChatMessage> extends DModel {
  constructor(
    controller: ModelOwner,
    private readonly account?: Readonly<ChatAccount>,
  ) {
    super(controller, 'chatMessage');
  }

  private async getAccount(): Promise<ChatAccount> {
    if (this.account) return this.account;
    const [uid, familyId, childId] = await Promise.all([
      DApplication.getUserId(),
      DApplication.getFamilyId(),
      DApplication.getChildId(),
    ]);
    return { uid, familyId, childId };
  }

  private async getTable(): Promise<string> {
    const account = await this.getAccount();
    await accountTables.make(account).catch((error: unknown) => Logger.info('The chat could not be set up.', error));
    return this.tableName({ userId: account.uid, familyId: account.familyId });
  }

  insert(message: Message): Promise<void> {
    return this.store([message]);
  }

  async insertList(messages: Message[]): Promise<void> {
    const { uid: userId } = await this.getAccount();
    for (const message of messages) {
      if (message.userId === userId) message.status = 'success';
    }
    await this.store(messages);
  }

  /** `status` and `isDot` are the phone's own: a message that the server sends again doesn't change them. */
  private async store(messages: Message[]): Promise<void> {
    const { childId } = await this.getAccount();
    const rows = messages.map((message) => columnsOf({ ...message, childId }));
    await this.insertRows(await this.getTable(), rows, 'chatId');
  }

  /**
   * One page, the oldest message first. Page 0 holds the newest messages. Older versions of the app didn't note the
   * child: the server tells it when it sends such a message again. What only the phone has stays in sight.
   */
  async getListCount(start = 0, count = 20): Promise<Message[]> {
    const [{ uid: userId, childId }, table] = await Promise.all([this.getAccount(), this.getTable()]);
    const page = await this.read<Message>(
      `SELECT userId, isDot, created, json FROM ${table}
        WHERE ifnull(json ->> '$.childId', iif(chatId LIKE '%-%', @childId, NULL)) = @childId
        ORDER BY created DESC, rowid DESC LIMIT @count OFFSET @start`,
      { start, count, childId },
      (message, row) => {
        // What was being recorded or sent when the app ended will never get through.
        const isLost =
          row.userId === userId ? message.status === 'sending' || message.status === 'create' : !message.isValid;
        if (isLost) message.status = 'failed';
        message.created = row.created as ChatMessage['created'];
        message.isDot = row.isDot === 'true' || message.mapType === 'text';
      },
    );
    return page.reverse();
  }

  /** Rewrites the row, also under a new id. */
  async updateChat(chatId: string | number, message: Message): Promise<void> {
    const { childId } = await this.getAccount();
    const { status, created = '' } = message;
    const columns = { ...columnsOf({ ...message, childId }), status, created };
    const changes = Object.keys(columns).map((column) => `${column} = @${column}`);
    // The server's message may have come by itself already: then it is replaced.
    await this.write(`UPDATE OR REPLACE ${await this.getTable()} SET ${changes.join(', ')} WHERE chatId = @oldId`, {
      ...columns,
      oldId: String(chatId),
    });
  }

  updateDot(message: Message, isDot: boolean): Promise<void> {
    return this.updateFlag('isDot', message.uid, isDot, message);
  }

  updateRead(chatId: string | number, isRead: boolean, message: Message): Promise<void> {
    return this.updateFlag('isRead', chatId, isRead, message);
  }

  private async updateFlag(
    column: 'isDot' | 'isRead',
    chatId: string | number,
    flag: boolean,
    message: Message,
  ): Promise<void> {
    const { childId } = await this.getAccount();
    await this.write(
      `UPDATE ${await this.getTable()} SET ${column} = @flag, status = @status, json = @message WHERE chatId = @chatId`,
      { flag, status: message.status || 'success', message: { ...message, childId }, chatId: String(chatId) },
    );
  }

  async deleteChatItem(chatId: string | number): Promise<void> {
    const sql = `DELETE FROM ${await this.getTable()} WHERE chatId = @chatId`;
    Logger.info(`deleteChatItem ${sql}`);
    await this.write(sql, { chatId: String(chatId) });
  }

  async clearAll(): Promise<void> {
    await this.write(`DELETE FROM ${await this.getTable()}`);
  }

  async updateItemTime(chatId: string | number, created: number | string): Promise<void> {
    const table = await this.getTable();
    Logger.info(`updateItemTime ${table}`);
    await this.write(`UPDATE ${table} SET created = @created WHERE chatId = @chatId`, {
      chatId: String(chatId),
      created,
    });
  }
}

const columnsOf = (message: ChatMessage): SqlParams => ({
  chatId: String(message.uid),
  userId: message.userId,
  isRead: message.isRead ?? false,
  avatarUrl: message.avatarUrl ?? '',
  duration: message.duration,
  link: message.link,
  created: message.created,
  json: message,
});
