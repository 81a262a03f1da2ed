/** App events by which one screen makes another reload, and the two kinds of study-group topics. */
export const AppEventNames = {
  /** With `{ courseId }` the group page shows that course next. */
  PunchRefreshEvent: 'PunchRefreshEvent',
  PunchChangeMonth: 'PunchChangeMonth',
  PunchListNeedRefresh: 'PunchListNeedRefresh',
  AFTER_BIND_REFRESH: 'AfterBindRefresh',
  /** With the codes of the chosen albums. */
  ExclusiveListNeedRefresh: 'ExclusiveListNeedRefresh',
  /** With the chosen net-disk item. */
  ExclusiveBaiDUListNeedRefresh: 'ExclusiveBaiDUListNeedRefresh',
  CollectBaiDUListNeedRefresh: 'CollectBaiDUListNeedRefresh',
  ShareListBaiDUListNeedRefresh: 'ShareListBaiDUListNeedRefresh',

  ESSAY: 'ESSAY',
  VOTE: 'VOTE',
} as const;
