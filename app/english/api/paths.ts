/** The server's addresses of English words, letters and Memoro studies. */
export const englishPaths = {
  // What the child studies with the reading device.
  GET_STUDY_TOTALS: 'english-app/study/totals',
  GET_WORDS_TODAY: 'english-app/study/today/words',
  GET_LETTERS_TODAY: 'english-app/study/today/letters',
  GET_PHONEMES_TODAY: 'english-app/study/today/phonemes',
  GET_LETTER_CARD_CALENDAR: 'english-app/study/calendar',
  GET_WORD_HISTORY: 'english-app/study/days/words',
  GET_LETTER_HISTORY: 'english-app/study/days/letters',
  GET_PHONEME_HISTORY: 'english-app/study/days/phonemes',
  GET_WORD_STUDY_DATA: 'english-app/study/days/words/statistic',
  GET_LETTER_STUDY_DATA: 'english-app/study/days/letters/statistic',
  GET_PHONEME_STUDY_DATA: 'english-app/study/days/phonemes/statistic',
  GET_LETTER_SHARE_DATA: 'english-app/study/share',

  GET_WORD_DETAIL: 'english-app/words/{uid}',
  GET_LETTER_DETAIL: 'english-app/letters/{uid}',
  GET_PHONEME_DETAIL: 'english-app/phonemes/{uid}',
  GET_WORD_DETAIL_HISTORY: 'english-app/words/{uid}/evaluations',
  GET_LETTER_DETAIL_HISTORY: 'english-app/letters/{uid}/evaluations',
  GET_PHONEME_DETAIL_HISTORY: 'english-app/phonemes/{uid}/evaluations',

  // Lists of words.
  GET_LETTER_BY_BOOKID: 'english-app/picture-books/{bookId}/words',
  GET_RELATED_FORM_LETTER: 'english-app/letters/{uid}/words',
  GET_RELATED_FORM_PHONEME: 'english-app/phonemes/{uid}/words',
  GET_TEXTBOOK_CATEGORIES: 'english-app/textbooks/tags',
  GET_TEXTBOOKS: 'english-app/textbooks',
  GET_TEXTBOOK_UNITLIST: 'english-app/textbooks/units',
  GET_WORD_FROM_UNIT: 'english-app/textbooks/units/words',

  // The notebook of the Memoro device.
  GET_NOTEBOOK_NEW_WORDS: 'english-app/notebook/words',
  GET_NEW_WORDS_BY_TYPE: 'english-app/notebook/sources/{type}/words',
  POST_NOTEBOOK_NEW_WORDS: 'english-app/notebook/words',
  POST_DELETE_NOTEBOOK_WORDS: 'english-app/notebook/words/delete',

  // What the child studies with the Memoro device.
  GET_MEMO_COURSE_REPORT: 'memo-app/report',
  GET_MEMO_COURSE_CALENDAR: 'memo-app/calendar',
  GET_MEMO_COURSE_DETAIL: 'memo-app/report/detail',
  GET_MEMO_COURSE_REPORT_WRODS: 'memo-app/report/words',
  GET_MEMO_FEEDBACK: 'memo-app/feedback/kinds',
  POST_KNOWLEDGE_FEEDBACK: 'memo-app/feedback',
  POST_MEMO_SHARE: 'memo-app/report/share',

  // The textbook that the child follows at school.
  GET_TEXTBOOK_LEARNING: 'textbook-app/learning',
  GET_TEXTBOOK_LEARNING_REPORT: 'textbook-app/learning/report',
  GET_TEXTBOOK_LEARNING_UNITS: 'textbook-app/learning/units',
  GET_TEXTBOOK_LEARNING_UINITS_TITLES: 'textbook-app/learning/units/titles',
  GET_TEXTBOOK_LEARNING_REPORT_RECITE: 'textbook-app/learning/report/recite',
  GET_TEXTBOOK_LEARNING_REPORT_TEST: 'textbook-app/learning/report/test',
} as const;
