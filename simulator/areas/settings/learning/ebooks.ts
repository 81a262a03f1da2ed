/*
 * Serves graded books: the levels, the books of a level page by page, and the book that a child
 * has reached. Books aren't stored but computed from level and position, so a book's number is
 * enough to describe it again later. The choice is kept for each child and vendor.
 */
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { samplePicture } from '../../../media/sampleMedia';
import { answer, answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { childRecord } from './childRecord';

const TITLES = ['小熊过河', '会飞的种子', '月亮的朋友', '蚂蚁搬家', '雨后的彩虹', '小火车上山'];
/**
 * The six titles repeat with a rising number: position 0 is 小熊过河1, position 6 is 小熊过河2, and the
 * last one, 45, is 蚂蚁搬家8.
 */
const BOOKS_PER_LEVEL = 46;

const LEVELS = ['启蒙级', '基础级', '提高级'].map((name, index) => ({ uid: 51 + index, name, tagIds: [510 + index] }));

/** A book's number also names its level. */
const describeBook = (level: number, index: number) => ({
  uid: level * 1000 + index,
  name: `${TITLES[index % TITLES.length]}${Math.floor(index / TITLES.length) + 1}`,
  iconUrl: samplePicture('book', TITLES[index % TITLES.length]!),
  mask: [],
});

/** What the child reads, of each vendor's books. */
const readingOf = childRecord('ebook', { cateId: 0, eBookId: 0 });

export const answerEbooks = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.POST_EBOOKS_LEVEL_LIST,
      answerTo(SettingApi.getSettingEbooksLevelList, ({ world }) => (world.isEmpty ? [] : LEVELS)),
    )
    .on<{ cateId: number }>(
      'POST',
      settingPaths.POST_EBOOKS_LIST,
      answerTo(SettingApi.postSettingEbookList, ({ query, body: { cateId } }) => {
        const [offset, limit] = [Number(query.offset), Number(query.limit)];
        // Cuts the last page short: offset 40 with limit 20 leaves 6 books. Past the end, at
        // offset 60, the difference is -14 and is raised to 0, as an array can't have a negative
        // length.
        const count = Math.max(0, Math.min(limit, BOOKS_PER_LEVEL - offset));
        return { datas: Array.from({ length: count }, (_, index) => describeBook(cateId, offset + index)) };
      }),
      { changes: false },
    )
    .on(
      'GET',
      settingPaths.GET_EBOOKS_CATE_SETTING,
      answerTo(SettingApi.getSettingEbooksCate, (call) => {
        // The vendor is part of the record's name. It comes from the query here and from the body
        // when saving, and both have to agree to reach the same record.
        const { cateId, eBookId, syncFields } = readingOf(call, call.query.vendor).read();
        const level = LEVELS.find(({ uid }) => uid === cateId);
        // Also the case before any choice, as the record starts with a `cateId` of 0, which is no
        // level.
        if (!level) return { cateId: 0, syncFields };
        // Undoes the numbering of `describeBook`: 51045 % 1000 gives position 45 in level 51.
        const { name, iconUrl, mask } = describeBook(cateId, eBookId % 1000);
        return { cateId, cateName: level.name, ebookName: name, coverUrl: iconUrl, mask, syncFields };
      }),
    )
    .on<{ vendor: string; cateId: number; eBookId: number }>(
      'POST',
      settingPaths.POST_EBOOKS_CATE_SETTING,
      answer((call) => {
        // `vendor` selects the record and is kept out of what is written to it.
        const { vendor, ...choice } = call.body;
        if (!LEVELS.some(({ uid }) => uid === choice.cateId)) throw new Refusal('没有找到该级别', 404);
        readingOf(call, vendor).write(choice);
      }),
    );
