/**
 * Builds one record for each code in a fixed table of titles. The record carries its code beside
 * its title, so it can be handed on alone, without the key it was found under.
 */
export interface ModuleRecord {
  code: string;
  /** The title, where a screen draws its tabs from these records. */
  name: string;
}

const NAMES = {
  BOOKSHELF_BOOK: '绘本',
  BOOKSHELF_CARD: '字卡',
  BOOKSHELF_ADD_BOOK: '我的绘本',
  BOOKSHELF_SYSTEM_BOOK: '套系绘本',
  BOOKSHELF_SERIES_CARD: '系列绘本',
  BOOK_HOME_SHELF: '书架',
  BOOK_HOME_REPORT: '报告',
  BOOK_HOME_WISH: '心愿',
  BOOK_HOME_CLASSIFY: '分类',
  BOOK_LATEST_PAGE: '声动翻读',
  BOOK_LATEST_CLICK: '手指点读',
  BOOK_LATEST_INTERACTION: '互动精读',
  BOOK_SERIES_DETAIL_INTRO_REAL: '简介',
  BOOK_SERIES_DETAIL_SERIES_REAL: '书单',
  BOOK_SERIES_DETAIL_COMMENT_REAL: '评论',
  EDIFY_ADDLIST_COURSE: '课程',
  EDIFY_ADDLIST_ALBUM: '专辑',
  EDIFY_ADDLIST_MY: '我的收藏',
  LETTER_WORD: '单词',
  LETTER_LETTER: '字母',
  LETTER_PHONEME: '音素',
  SYNC_STUDY_ENGLISH: '英语',
  SYNC_STUDY_CHINESE: '语文',
  MEMORY_COURSE_LIST: 'Mirelo课程',
  MEMORY_MY_COURSE: '我的Mirelo学',
} as const;

/** The tabs, lists and cards that usage reports name. */
export const MODULE_CODE = Object.fromEntries(Object.entries(NAMES).map(([code, name]) => [code, { code, name }])) as {
  /**
   * `Object.fromEntries` only knows string keys and a union of values. The cast gives each key its
   * own literal code and title again, so an unknown key fails to compile.
   */
  readonly [Code in keyof typeof NAMES]: { readonly code: Code; readonly name: (typeof NAMES)[Code] };
};
