/*
 * Fits an album's play record into a `PlayLogRow`. The row itself does nothing on a tap: it hands
 * jumps and pushes to the caller through `onJump` and `onPush`.
 */
import { DJumpManager, Utils } from '@/framework';
import type { AlbumPlayLogEntity } from '../records/AlbumPlayLogEntity';
import { PlayLogRow } from '../widgets/PlayLogRow';
import type { PlayHistoryEvents } from './PlayHistoryEvents';

interface AlbumLogRowProps {
  album: AlbumPlayLogEntity;
  pushTitle: string;
  /** The list shows one day: the time tells the plays apart. */
  showTime?: boolean;
  /** Stands around the name of the last track. */
  quote?: string;
  onJump: (...jump: PlayHistoryEvents['onJump']) => void;
  onPush: (...push: PlayHistoryEvents['onPushToDevicePlay']) => void;
}

export function AlbumLogRow({ album, pushTitle, showTime = false, quote = '"', onJump, onPush }: AlbumLogRowProps) {
  const { albumId, createTime, lastPlayTrack } = album;
  const openAlbum = () => onJump({ code: DJumpManager.NATIVE_ALBUM_DETAIL_CODE, params: { uid: albumId } });
  // What an album can't do is passed as `undefined`: no `pushTitle` unless it is playable, no
  // `onPress` unless it has a page. Without a last track the quotes stay and enclose nothing. A
  // push sends a list of one record, so its index is 0.
  return (
    <PlayLogRow
      time={showTime ? Utils.formatDateString(createTime, 'HH:mm') : undefined}
      coverUrl={album.coverUrl}
      name={album.name}
      detail={`播放至${quote}${lastPlayTrack?.name ?? ''}${quote}`}
      pushTitle={album.playable ? pushTitle : undefined}
      onPress={album.hasPage ? openAlbum : undefined}
      onPush={() => onPush([album.pushRecord], 0, albumId)}
    />
  );
}
