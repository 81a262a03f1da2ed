/*
 * Stores whole groups as JSON, each row marked with the baby and user that `DApplication` names at
 * the time of the call. Reads filter by the same pair, so one model gives other groups once the
 * child or user has changed.
 */
import { DApplication } from '../application/DApplication';
import { DModel, type ModelOwner } from './DModel';

export interface StoredGroup {
  uid: string | number;
}

/** The study groups of each baby of the signed-in user. */
export class GroupModel<Group extends StoredGroup = StoredGroup> extends DModel {
  constructor(controller: ModelOwner) {
    super(controller, 'group_storage');
  }

  private async getOwners() {
    return { babyId: await DApplication.getBabyId(), userId: await DApplication.getUserId() };
  }

  async insert(group?: Group | null): Promise<void> {
    if (!group) return;
    await this.insertRows(this.tableStorageName, [{ id: String(group.uid), ...(await this.getOwners()), json: group }]);
  }

  /** The group that was stored last comes first. */
  async getList(): Promise<Group[]> {
    return this.select('', await this.getOwners());
  }

  async getGroup(uid: string | number): Promise<Group | undefined> {
    // Ids are stored as text, so 7 and '7' find the same group; no match gives undefined.
    const [group] = await this.select('AND id = @uid', { ...(await this.getOwners()), uid: String(uid) });
    return group;
  }

  /**
   * `condition` becomes part of the SQL itself, so it must be fixed text; values belong in
   * `params`.
   */
  private select(condition: string, params: Record<string, string | number>): Promise<Group[]> {
    return this.read(
      `SELECT json FROM ${this.tableStorageName} WHERE userId = @userId AND babyId = @babyId ${condition}
       ORDER BY rowid DESC`,
      params,
    );
  }
}
