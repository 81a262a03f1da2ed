/*
 * Keeps each child's difficult points and readings, and turns one entry of either into a practice
 * report. libraryOf looks the child up in a map that goes with the world and creates a library the
 * first time, so later calls with the same map get the same object and see its changes. A child
 * with a head start begins with generated entries, another with none. Reports are not stored:
 * scores and counts are worked out from the entry and the record's index, so they come out the
 * same each time, while the dates move with the server's clock.
 */
import { sampleSound } from '../../media/sampleMedia';
import { Refusal } from '../../server/Refusal';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { headStartOf } from '../../world/headStart';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { pickWords, vocabulary } from '../english/vocabulary';

export interface StoredPoint {
  uid: number;
  /** In the dictionary; 0 for what a parent has written. */
  knowledgeId: number;
  name: string;
  text: string;
  source: string;
  isRead: boolean;
  status: number;
  created: string;
}

/** Something that the child has taken down by ear and read aloud. */
interface StoredReading {
  uid: number;
  text: string;
  translate: string;
  /** Where it comes from. */
  name: string;
  isRead: boolean;
  status: number;
  created: string;
  /** How often the child has read it. */
  times: number;
  /** Of the record note that it was taken from. */
  sentenceId?: number;
}

/**
 * The order counts: generated entries use the first two, dictionary words the second, and the
 * filter in answerKnowledge.ts sends the index as the value of a choice.
 */
export const SOURCES = ['绘本生词', '单词卡', '自定义', '领读'];
const [, , OWN = '', NOTES = ''] = SOURCES;
const POINTS = 96;
const READINGS = 64;
/**
 * Entries 0 to 6 fall on today, 7 to 13 a day earlier, and so on.
 */
const POINTS_A_DAY = 7;

/**
 * Points start at 9001, readings at 9501 and later additions at 9901, ranges far enough apart that
 * 96 points and 64 readings do not meet.
 */
const FIRST_POINT = 9001;
const FIRST_READING = 9501;

/**
 * Newest first. Entry 8, for example, lies one day and nine seconds back, comes from the first
 * source, is unread and has status 0. A head start of 10 calls pickWords(12, 86): further on by
 * ten, and ten fewer.
 */
const createPoints = (headStart: number): StoredPoint[] =>
  pickWords(2 + headStart, POINTS - headStart).map(({ wordId, word, translate }, index) => ({
    uid: FIRST_POINT + index,
    knowledgeId: wordId,
    name: word,
    text: translate,
    source: SOURCES[index % 2]!,
    isRead: index % 3 === 0,
    status: index % 4 === 1 ? 1 : 0,
    created: timeText(
      serverTime()
        .subtract(Math.floor(index / POINTS_A_DAY), 'day')
        .subtract(index + 1, 'second'),
    ),
  }));

/**
 * Even entries are a whole sentence, odd ones a single word. The first has 12 readings so that its
 * report is well filled; the others have index % 6, which gives none to entry 6.
 */
const createReadings = (headStart: number): StoredReading[] =>
  pickWords(5 + headStart, READINGS - headStart).map(({ word, translate }, index) => ({
    uid: FIRST_READING + index,
    text: index % 2 ? word : `I can read the word ${word}.`,
    translate: index % 2 ? translate : `我会读“${translate}”这个词。`,
    name: SOURCES[index % 2]!,
    isRead: true,
    status: index % 5 === 0 ? 1 : 0,
    created: timeText(
      serverTime()
        .subtract(Math.floor(index / 4), 'day')
        .subtract(index + 1, 'second'),
    ),
    times: index === 0 ? 12 : index % 6,
  }));

/** What one child finds hard. */
export class KnowledgeLibrary {
  /**
   * Newest first, as additions go to the front. A deletion puts a new array here, so read it from
   * the library each time and do not hold on to it.
   */
  points: StoredPoint[];
  readings: StoredReading[];
  /**
   * Shared by points and sentences, so a uid stands for one entry across both lists of a library.
   */
  private nextUid = 9901;

  /**
   * A head start of 0 still fills the lists; only a missing one leaves them empty, hence the
   * comparison with undefined.
   */
  constructor(headStart?: number) {
    this.points = headStart === undefined ? [] : createPoints(headStart);
    this.readings = headStart === undefined ? [] : createReadings(headStart);
  }

  has(knowledgeId: number): boolean {
    return this.points.some((point) => point.knowledgeId === knowledgeId);
  }

  private add(point: Pick<StoredPoint, 'knowledgeId' | 'name' | 'text' | 'source'>): void {
    this.points.unshift({ ...point, uid: this.nextUid++, isRead: false, status: 0, created: timeText() });
  }

  /**
   * Both checks come before the change, so a refused word leaves the list as it was.
   */
  addFromDictionary(knowledgeId: number): void {
    const found = vocabulary.find(({ wordId }) => wordId === knowledgeId);
    if (!found) throw new Refusal('没有找到这个知识点', 404);
    if (this.has(knowledgeId)) throw new Refusal('已经在难点库里了');
    this.add({ knowledgeId, name: found.word, text: found.translate, source: SOURCES[1]! });
  }

  /**
   * The shared id 0 cannot tell these points apart, so there is no check for doubles: the same
   * text twice makes two points.
   */
  addOwn(name: string, text: string): void {
    this.add({ knowledgeId: 0, name, text, source: OWN });
  }

  /** A sentence that the child is to take down and read again. */
  addSentence(sentenceId: number, text: string, translate = ''): void {
    // Adding a sentence again changes nothing, which keeps the count of readings already made.
    if (this.findSentence(sentenceId)) return;
    const reading = { sentenceId, text, translate, name: NOTES, created: timeText() };
    this.readings.unshift({ ...reading, uid: this.nextUid++, isRead: false, status: 0, times: 0 });
  }

  /**
   * Generated readings have no sentenceId, so they do not match a number.
   */
  findSentence(sentenceId: number): StoredReading | undefined {
    return this.readings.find((reading) => reading.sentenceId === sentenceId);
  }

  setMirelo(uids: readonly number[], status: number): void {
    for (const point of this.points) if (uids.includes(point.uid)) point.status = status;
  }
}

const librariesOf = remember(() => new Map<string, KnowledgeLibrary>());

/**
 * The key is a string, so 5 and '5' lead to the same library. The head start is asked for only
 * when the library is made.
 */
export function libraryOf(world: World, babyId: string | number = ''): KnowledgeLibrary {
  const libraries = librariesOf(world);
  const library = libraries.get(String(babyId)) ?? new KnowledgeLibrary(headStartOf(world, babyId));
  libraries.set(String(babyId), library);
  return library;
}

// ---- How the child has practised ----

/** The way questions mark what is to be filled in. */
const QUESTIONS = [
  ['看图填空', (word: string) => `<p>${word.slice(0, 1)}<span class="blanks-num">${word.slice(1)}</span></p>`],
  ['听音选词', (word: string) => `<p>听到的是<span class="brackets-num">${word}</span></p>`],
  ['拼写', (word: string) => `<p><span class="serial-num">1</span>${word}</p>`],
] as const;

/**
 * A point that is read has 14 records, an unread one uid % 3, possibly none. Scores run from 55 to
 * 100: uid 9001 at index 0 gives 55 + 31 = 86, which counts as correct. With 14 records the oldest
 * is 14 days back and the last is yesterday's.
 */
export function reportPoint({ uid, name, text, isRead }: StoredPoint) {
  const records = Array.from({ length: isRead ? 14 : uid % 3 }, (_, index) => {
    const [question, mark] = QUESTIONS[index % QUESTIONS.length]!;
    const score = 55 + ((uid + index * 13) % 46);
    return {
      name,
      knowledgePointId: uid,
      question,
      text: mark(name),
      voiceUrl: index % 3 === 1 ? sampleSound((uid + index) % 50, 2) : '',
      isCorrect: score >= 60,
      time: 4 + index,
      score,
      created: timeText(
        serverTime()
          .subtract(14 - index, 'day')
          .hour(19),
      ),
    };
  });
  const correctCnt = records.filter(({ isCorrect }) => isCorrect).length;
  const count = records.length;
  return { name, text, count, answerCnt: count, correctCnt, correcwrongCnttCnt: count - correctCnt, records };
}

/**
 * One record for each reading, oldest first, with scores from 60 to 100. With 12 readings, indexes
 * 0 and 1 lie six days back at 18 and 19 o'clock, and 10 and 11 are yesterday's.
 */
export function reportReading({ uid, name, text, translate, times }: StoredReading) {
  const recordList = Array.from({ length: times }, (_, index) => ({
    text,
    translate,
    voiceUrl: index % 4 === 3 ? '' : sampleSound((uid + index) % 50, 2),
    score: 60 + ((uid + index * 7) % 41),
    lv: 2 + ((uid + index) % 4),
    // Two a day.
    created: timeText(
      serverTime()
        .subtract(Math.ceil((times - index) / 2), 'day')
        .hour(18 + (index % 2)),
    ),
  }));
  return { name, text, count: times, recordList };
}
