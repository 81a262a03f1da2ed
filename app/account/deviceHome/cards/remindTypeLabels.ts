const LABELS: Record<string, string> = {
  '': '闹钟',
  my_collect_album: '收藏专辑',
  mirelo: 'Mirelo课程',
  cn_textbook: '中文教材',
  en_textbook: '英文教材',
  science_textbook: '科学教材',
  math_textbook: '数学教材',
  punch_course: '打卡课程',
  book: '绘本',
  edify: '熏陶课表',
  edify_course: '新熏陶课表',
  reread: '复读评测',
  scene_learning: '情景口语',
  ebook: 'Raz Kids',
  nice: 'nice',
  ardento: 'Ardento',
  app: '应用',
  video_edify: 'Calmora',
  readers: '自然拼读',
  arithmetic: 'Sumvio',
};

/** What a schedule without a name of its own is called; empty for kinds that this app doesn't know. */
export const labelOfRemindType = (remindType: string): string =>
  Object.hasOwn(LABELS, remindType) ? (LABELS[remindType] ?? '') : '';
