import { samplePicture } from '../../media/sampleMedia';

/** What the maker advertises over the new picture books. */
export const bookAds = {
  bookClickAds: {
    coverUrl: samplePicture('banner', '暑假阅读计划'),
    jump: { code: 'BookSeriesReal', params: { uid: 7305 } },
  },
};
