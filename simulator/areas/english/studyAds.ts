import { samplePicture } from '../../media/sampleMedia';

/** What the maker advertises over the cards of a day. */
export const studyAds = {
  letterCardWordAds: { coverUrl: samplePicture('banner', '教材分级词汇'), jump: { code: 'ETClassify' } },
};
