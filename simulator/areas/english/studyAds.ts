import { samplePicture } from '@/widgets/books/samplePictures';

/** What the maker advertises over the cards of a day. */
export const studyAds = {
  letterCardWordAds: { coverUrl: samplePicture(1, 690, 180), jump: { code: 'ETClassify' } },
};
