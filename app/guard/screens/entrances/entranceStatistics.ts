import type { AlbumEntity, AlbumStatistic } from '@/domain/albums/AlbumEntity';

const imageSize = { width: 14, height: 14 };

/** The numbers under an album in the pages of an entrance. */
export const entranceStatistics = (album: AlbumEntity): AlbumStatistic[] => [
  { text: String(album.mAlbum.trackCnt ?? 0), image: G_IMAGE('icon_album_tracks.png'), imageSize },
  { text: album.getNumberOfLike(), image: G_IMAGE('find_main_sign_no_fav.png'), imageSize },
  { text: album.getNumberOfPlay(), image: G_IMAGE('find_main_play_count.png'), imageSize },
];
