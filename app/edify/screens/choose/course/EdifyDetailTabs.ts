/** The tabs of an official course. */
export const EdifyDetailTabs = {
  DETAIL: { code: 'DETAIL', name: '简介' },
  TRACK: { code: 'TRACK', name: '音频' },
  PLAN: { code: 'PLAN', name: '课程计划' },
  COMMENT: { code: 'COMMENT', name: '评价' },
} as const;
