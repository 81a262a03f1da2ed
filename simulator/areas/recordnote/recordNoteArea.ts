/*
 * Ties the record-note answers to the simulator and gives example parameters for opening the
 * area's pages.
 */
import type { SimulatedArea } from '../SimulatedArea';
import { answerNotes } from './answerNotes';

const sentences = [{ text: '小兔子抬头看见了月亮' }, { text: '它问妈妈' }, { text: '月亮为什么跟着我们走' }];
const newFile = { title: '小兔子和月亮', categoryId: 14, sentences };

/**
 * The uids follow the order in which a filled Notes hands them out after 900: recordings 901 to
 * 903, read-alongs 904 to 907, then the readings. So 906 is 月亮听故事 and 908 the first reading of 春晓.
 */
export const recordNoteArea = {
  answers: answerNotes,
  exampleParams: {
    RecordNoteCategory: { action: 'ECHO' },
    RecordNoteDirectory: { title: '古诗', uid: 11, action: 'ECHO' },
    RecordNoteEchoEditor: { categoryId: 14, name: '小兔子和月亮' },
    RecordNoteEchoMerge: newFile,
    RecordNoteEchoRecoding: newFile,
    RecordNotePlayer: { action: 'ECHO', title: '月亮听故事', uid: 906, type: 'READ_ALONG' },
    RecordNoteEchoHistoryDetail: { uid: 908, title: '春晓' },
  },
} satisfies SimulatedArea;
