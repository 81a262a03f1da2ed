/*
 * Stores the notices of the signed-in user and reads them back a page at a time. Both ways of
 * inserting end in store, which gives its rows the current user and baby and names userId and id
 * as their key. The read flag has a column of its own beside the JSON of the notice: updateDot
 * writes it, and reading puts it over what the JSON says.
 */
import { DApplication } from '../application/DApplication';
import { DModel, type ModelOwner } from './DModel';

export interface StoredNotice {
  uid: string | number;
  /** The list that the notice belongs to. */
  style?: string;
  userId?: number;
  isRead?: boolean;
  created?: number | string;
}

/** Notices of the signed-in user; those stored while there was no baby (0) belong to all babies. */
export class NotificationModel<Notice extends StoredNotice = StoredNotice> extends DModel {
  constructor(controller: ModelOwner) {
    super(controller, 'notification_storage');
  }

  async insert(notice?: Notice | null): Promise<void> {
    if (notice) await this.store([notice], await DApplication.getUserId());
  }

  async insertList(notices: Notice[], style: string): Promise<void> {
    const userId = await DApplication.getUserId();
    // This changes the caller's own objects, and the isRead set here reaches only the JSON, not
    // the column.
    for (const notice of notices) Object.assign(notice, { isRead: false, style, userId });
    await this.store(notices, userId);
  }

  /** The read flag is the phone's own: a notice that is stored again keeps it. */
  private async store(notices: Notice[], userId: number): Promise<void> {
    const deviceId = await DApplication.getBabyId();
    const rows = notices.map((notice) => ({
      id: notice.uid,
      deviceId,
      userId,
      style: notice.style ?? 'system',
      created: notice.created,
      json: notice,
    }));
    await this.insertRows(this.tableStorageName, rows, 'userId, id');
  }

  async getListCount(style = 'system', start = 0, count = 20): Promise<Notice[]> {
    const babyId = await DApplication.getBabyId();
    const userId = await DApplication.getUserId();
    return this.read(
      `SELECT isRead, json FROM ${this.tableStorageName}
       WHERE style = @style AND deviceId IN (@babyId, 0) AND userId = @userId
       ORDER BY id DESC LIMIT @count OFFSET @start`,
      { style, babyId, userId, start, count },
      (notice, { isRead }) => {
        // The column holds text, so a plain truth test would take "false" for read. A notice
        // without a stored flag counts as unread.
        notice.isRead = isRead === 'true';
      },
    );
  }

  async updateDot(uid: string | number, isRead: boolean): Promise<void> {
    const userId = await DApplication.getUserId();
    await this.write(`UPDATE ${this.tableStorageName} SET isRead = @isRead WHERE userId = @userId AND id = @uid`, {
      uid,
      userId,
      isRead,
    });
  }
}
