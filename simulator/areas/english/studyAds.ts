import { drawBanner } from '../account/drawBanner';

/** What the maker advertises over the cards of a day. */
export const studyAds = {
  letterCardWordAds: { coverUrl: drawBanner(1, '教材分级词汇', '跟着课本学单词', 180), jump: { code: 'ETClassify' } },
};
