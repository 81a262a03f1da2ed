import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { BaiduFileEntity } from './BaiduFileEntity';

/** A share circle: what its members post there, all can play. */
export class BaiduGroupEntity extends Entity {
  gid: Id = '';
  name = '';
  avatar_url = '';
}

/** Messages of a circle are grouped under tags. */
export class BaiduGroupTagEntity extends Entity {
  tag_id: Id = '';
  name = '';
  path = '';
}

/** A message of a circle, with the files and folders that it shares. */
export class BaiduGroupMsgEntity extends Entity {
  msg_id: Id = '';
  group_id: Id = '';
  /** Who has posted it. */
  uk: Id = '';
  uname = '';
  avatar_url = '';
  msg_status: Id = '';
  msg_type: Id = '';
  msg_ctime: Id = '';
  parent_id: Id = '';
  parent_path = '';
  file_list: BaiduFileEntity[] = [];

  /** Each file knows where it comes from. What the device can't play is left out. */
  protected override complete(): void {
    const { msg_id, group_id, uk, file_list } = this;
    this.file_list = BaiduFileEntity.entitysWithArray(file_list, { msg_id, group_id, uk }).filter(
      (file) => file.isOfUse,
    );
  }
}

/** What lies at a circle's root or under one of its tags. */
export class BaiduGroupFileListEntity extends Entity {
  tag_list: BaiduGroupTagEntity[] = [];
  msg_list: BaiduGroupMsgEntity[] = [];

  protected override complete(): void {
    this.tag_list = BaiduGroupTagEntity.entitysWithArray(this.tag_list);
    this.msg_list = BaiduGroupMsgEntity.entitysWithArray(this.msg_list);
  }

  /** Those of all messages, one message after the other. */
  get files(): BaiduFileEntity[] {
    return this.msg_list.flatMap(({ file_list }) => file_list);
  }
}
