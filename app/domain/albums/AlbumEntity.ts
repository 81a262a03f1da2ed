/*
 * Turns an album or track record, whose fields may all be missing, into texts and pictures ready
 * to show. Getters fill the gaps with defaults, and the two statistics methods put the getters'
 * texts together with icons. Nothing is cached, so each call reads the record anew.
 */
import type { ImageSourcePropType } from 'react-native';
import { Utils } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { MaskEntry } from '@/widgets/books/BookRecord';
import { formatCount } from './formatCount';

export interface Album {
  uid?: Id;
  name?: string;
  coverUrl?: string | null;
  trackCnt?: number | null;
  playCnt?: number | null;
  likeCnt?: number | null;
  /** The length of a track in seconds. */
  duration?: number | null;
  /** The corner tags of the cover. */
  mask?: MaskEntry[];
  state?: string | null;
}

/** A number with its picture, in the line under an album's name. */
export interface AlbumStatistic {
  text: string;
  image: ImageSourcePropType;
  imageSize: { width: number; height: number };
}

const statistic = (text: string, image: ImageSourcePropType): AlbumStatistic => ({
  text,
  image,
  imageSize: { width: 14, height: 14 },
});

/** What cells show of an album, or of a single track. */
export class AlbumEntity {
  readonly mAlbum: Album;

  /**
   * Without a record an empty one takes its place, so the getters needn't check for it. A given
   * record is kept itself, not copied.
   */
  constructor(album?: Album | null) {
    this.mAlbum = album ?? {};
  }

  getCover(): ImageSourcePropType {
    return this.mAlbum.coverUrl ? G_URI_IMAGE(this.mAlbum.coverUrl) : G_IMAGE('baidu_audio.png');
  }

  private getPlaysAndLikes(): AlbumStatistic[] {
    return [
      statistic(this.getNumberOfPlay(), G_IMAGE('icon_album_track_cell_play_count_1.png')),
      statistic(this.getNumberOfLike(), G_IMAGE('icon_album_track_cell_faveritor_count_1.png')),
    ];
  }

  getStatistics(): AlbumStatistic[] {
    return [statistic(this.getNumberOfTracks(), G_IMAGE('icon_album_tracks.png')), ...this.getPlaysAndLikes()];
  }

  /**
   * A track ends with its length where an album starts with its number of tracks.
   */
  getTrackStatistics(): AlbumStatistic[] {
    return [...this.getPlaysAndLikes(), statistic(this.getDuration(), G_IMAGE('icon_tarck_time.png'))];
  }

  /**
   * 65 seconds give 01:05. A missing length counts as 0 and gives 00:00, which AlbumItem compares
   * with to find records without a length.
   */
  getDuration(): string {
    return Utils.formatMinSec(this.mAlbum.duration ?? 0);
  }

  getUid(): number | string {
    return this.mAlbum.uid ?? '';
  }

  getName(): string {
    return this.mAlbum.name ?? '';
  }

  getNumberOfTracks(): string {
    // A negative count is shown as 0.
    return `${Math.max(0, this.mAlbum.trackCnt ?? 0)}首`;
  }

  getNumberOfPlay(): string {
    // An empty text from formatCount becomes '0' as well. AlbumItem relies on exactly this text to
    // see that nobody has played it.
    return this.formatCount(this.mAlbum.playCnt ?? 0) || '0';
  }

  getNumberOfLike(): string {
    return this.formatCount(this.mAlbum.likeCnt ?? 0) || '0';
  }

  formatCount(count: number): string {
    return formatCount(count);
  }

  getMask(): MaskEntry[] | undefined {
    return this.mAlbum.mask;
  }

  /** Whether the user may play it. */
  hasRights(): boolean {
    // Only this one state denies it; a record without a state may be played.
    return this.mAlbum.state !== 'NO_RIGHTS';
  }
}
