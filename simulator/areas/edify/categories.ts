import { catalogue, SUBJECTS, type Theme } from '../content/catalogue';

/** What the categories of albums and plans hold. The one without a number holds everything. */
const THEMES_IN: Record<string, Theme[]> = {
  41: SUBJECTS.学英语,
  42: SUBJECTS.国学,
  43: SUBJECTS.听故事,
  51: SUBJECTS.学英语,
  511: ['英文儿歌'],
  512: ['自然拼读'],
  52: SUBJECTS.听故事,
  53: SUBJECTS.国学,
};

export const albumsIn = (categoryId = '') =>
  catalogue.filter(({ theme }) => !Number(categoryId) || THEMES_IN[categoryId]?.includes(theme));
