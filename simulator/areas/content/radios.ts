/*
 * Answers with the radio categories and with the tracks of one radio. A radio stores no tracks:
 * its uid leads to a theme, and the tracks of the catalogue's albums with that theme are joined,
 * cut and paged.
 */
import { AlbumApi } from '@/content/api/AlbumApi';
import { contentPaths } from '@/content/api/contentPaths';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { catalogue, type Theme, tracksOf } from './catalogue';

const TRACKS_OF_RADIO = 120;

/**
 * The cover is called by the part of the name before the first '，', so a long name still gets a
 * short caption. An nfcId of 0 stands for none.
 */
const radio = (uid: number, name: string, nfcId = 0) => ({
  uid,
  name,
  nfcId,
  hasNfc: nfcId > 0,
  trackCnt: TRACKS_OF_RADIO,
  coverUrl: samplePicture('album', name.split('，')[0]!),
});

const CATEGORIES = [
  {
    uid: 1,
    name: '睡前',
    coverUrl: samplePicture('head', '睡前'),
    radios: [
      radio(11, '晚安小电台'),
      radio(12, '雨声和摇篮曲', 1234),
      radio(13, '外婆的老故事，一晚讲一个，讲到星星睡着'),
    ],
  },
  {
    uid: 2,
    name: '英语',
    coverUrl: samplePicture('head', '英语'),
    radios: [radio(21, 'ABC 电台'), radio(22, '儿歌磨耳朵')],
  },
  { uid: 3, name: '百科', coverUrl: samplePicture('head', '百科'), radios: [] },
];

/** What each plays, by its id. */
const THEMES: Record<string, Theme | undefined> = {
  11: '睡前故事',
  12: '音乐启蒙',
  13: '历史故事',
  21: '自然拼读',
  22: '英文儿歌',
};

export function answerRadios(server: SimulatedServer): void {
  server
    .on(
      'GET',
      contentPaths.GET_RADIO_CATEGORIES,
      answer(() => (server.world.isEmpty ? [] : CATEGORIES)),
    )
    .on(
      'GET',
      contentPaths.GET_RADIO_TRACKS,
      answerTo(AlbumApi.getRadioTracks, ({ params, query }) => {
        // A radio without a theme of its own plays the bedtime stories.
        const theme = THEMES[params.uid ?? ''] ?? '睡前故事';
        const tracks = catalogue.filter((album) => album.theme === theme).flatMap(({ uid }) => tracksOf(uid));
        // The cut keeps the list in step with the trackCnt that each radio states. The generated
        // albums alone give a theme at least 4 × (4 + 14 + 24) = 168 tracks, so 120 are there.
        return pageOf(tracks.slice(0, TRACKS_OF_RADIO), query);
      }),
    );
}
