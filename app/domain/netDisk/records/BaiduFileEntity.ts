import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { isSupportBaidu, isSupportBaiduAudio } from '@/framework/utils/baiduFiles';

const VIDEO = 1;
const AUDIO = 2;

/** A file or folder of a net disk, also in a share, a circle or a custom space. */
export class BaiduFileEntity extends Entity {
  /** Names the row. Only a custom space has ids of its own. */
  uid: Id = '';
  fs_id: Id = 0;
  /** What shares call `fs_id`. */
  fsid: Id = 0;
  server_filename = '';
  path = '';
  /** 1: a folder. */
  isdir = 0;
  /** 1: a video, 2: audio. */
  category = 0;
  /** In seconds, as `server_ctime`. */
  server_mtime = 0;
  server_ctime = 0;
  /** In bytes. */
  size = 0;
  coverUrl = '';

  /** The message, the circle and the member that it comes from. */
  msg_id: Id = '';
  group_id: Id = '';
  uk: Id = '';

  protected override complete(): void {
    this.fs_id = this.fsid || this.fs_id;
    // A list of folders alone tells nothing but where they lie.
    this.server_filename ||= this.path.slice(this.path.lastIndexOf('/') + 1);
    this.uid = this.uid || this.fs_id || this.path;
  }

  get isFolder(): boolean {
    return this.isdir === 1;
  }

  get isVideo(): boolean {
    return this.category === VIDEO;
  }

  /** What the device plays, and the folders where it may lie. */
  get isOfUse(): boolean {
    return this.isFolder || isSupportBaidu(this.server_filename);
  }

  /** The device keeps audio only. */
  get canBeKept(): boolean {
    return !this.isFolder && isSupportBaiduAudio(this.path);
  }

  /** The name without its extension. */
  get title(): string {
    return this.server_filename.replace(/\.[^.]*$/, '');
  }

  /** The files of a folder of a custom space, which the maker's server describes in its own words. */
  static ofCustomSpace(files: readonly CustomSpaceFile[] = []): BaiduFileEntity[] {
    return files.map(({ uid, fsId, name, path, mediaType, coverUrl }) =>
      BaiduFileEntity.entityWithObject({
        uid,
        fs_id: fsId,
        server_filename: name,
        path,
        category: mediaType === 'VIDEO' ? VIDEO : AUDIO,
        coverUrl,
      }),
    );
  }
}

export interface CustomSpaceFile {
  uid?: Id;
  fsId?: Id;
  name?: string;
  path?: string;
  /** "VIDEO", "AUDIO" or another kind. */
  mediaType?: string;
  coverUrl?: string | null;
  /** In search results: the folder of the space that holds it. */
  folderId?: Id;
}
