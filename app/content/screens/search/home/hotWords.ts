interface HotWord {
  name: string;
  isHot?: boolean;
}

/** What many families look for. */
export const HOT_WORDS: HotWord[] = [
  { name: '睡前故事', isHot: true },
  { name: '英文儿歌', isHot: true },
  { name: '唐诗' },
  { name: '恐龙' },
  { name: '自然拼读' },
  { name: '成语故事' },
];
