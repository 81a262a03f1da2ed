import { headStartOf } from '../../world/headStart';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { courses, findCourse, type StoredCourse } from './catalogue';
import { typesOf } from './questionTypes';

interface CourseStudy {
  state: 'learning' | 'paused' | 'deleted';
  /** How many of its knowledge points the child has learned. */
  learned: number;
  daily: number;
  mode: number;
}

/** The device asks the server a moment after it has heard of a change. */
const TAKES_OVER_AFTER_MS = 2000;
const FIRST_DAILY = 10;
const FIRST_MODE = 2;

/** The Memoro courses of one child. */
export class CourseBook {
  private readonly studies = new Map<number, CourseStudy>();
  /** Chosen for a course, by its uid; all that aren't switched off without. */
  private readonly types = new Map<number, string[]>();
  /** As the device knows them. */
  private readonly typesOnDevice = new Map<number, string[]>();
  readonly typesOff = new Set<string>();
  /** What the device has heard of, with the time at which it asks. */
  private readonly news = new Map<number, number>();

  constructor(headStart?: number) {
    if (headStart === undefined) return;
    const free = courses.filter(({ price }) => !price);
    const states = ['learning', 'learning', 'learning', 'paused', 'paused', 'learning', 'deleted'] as const;
    const shares = [0, 0.35, 0.8, 0.5, 0.1, 1, 0];
    states.forEach((state, index) => {
      const { uid, knowledgeCnt } = free[(headStart + index * 11) % free.length]!;
      const learned = Math.round(knowledgeCnt * shares[index]!);
      this.studies.set(uid, { state, learned, daily: FIRST_DAILY, mode: FIRST_MODE });
    });
  }

  studyOf({ uid }: StoredCourse): CourseStudy | undefined {
    return this.studies.get(uid);
  }

  /** What was paused goes on; what was deleted begins anew. */
  join(course: StoredCourse): void {
    const before = this.studyOf(course);
    const first = { learned: 0, daily: FIRST_DAILY, mode: FIRST_MODE };
    this.studies.set(course.uid, { ...first, ...before, state: 'learning' });
  }

  delete(course: StoredCourse): void {
    this.studies.set(course.uid, { state: 'deleted', learned: 0, daily: FIRST_DAILY, mode: FIRST_MODE });
  }

  /** With the numbers that the app knows the tabs by. */
  coursesIn(status: number): StoredCourse[] {
    return courses.filter((course) => {
      const study = this.studyOf(course);
      if (!study) return false;
      const isDone = study.learned >= course.knowledgeCnt;
      const { state } = study;
      if (status === 0) return state === 'learning' && !isDone;
      if (status === 1) return state === 'learning' && isDone;
      return state === 'paused' || (status === 4 && state === 'deleted');
    });
  }

  // ---- Types of questions ----

  typesFor({ uid, subject }: StoredCourse): string[] {
    return this.types.get(uid) ?? typesOf(subject).filter((type) => !this.typesOff.has(type));
  }

  /** What the child has learned of a type that is taken out goes with it, unless that type is still reviewed. */
  chooseTypes(course: StoredCourse, chosen: readonly string[], isReviewed: boolean): void {
    const before = this.typesFor(course);
    const left = before.filter((type) => chosen.includes(type));
    const study = this.studyOf(course);
    if (study && !isReviewed) study.learned = Math.round((study.learned * left.length) / Math.max(before.length, 1));
    this.types.set(course.uid, [...new Set(chosen)]);
  }

  /** What the device asks by now. */
  practisedTypes(course: StoredCourse): string[] {
    return this.typesOnDevice.get(course.uid) ?? typesOf(course.subject);
  }

  // ---- The device ----

  hear(uid: number): void {
    this.news.set(uid, Date.now() + TAKES_OVER_AFTER_MS);
  }

  /** The device has its courses as the server had them then, and the child begins with a new one. */
  takeOver(): void {
    for (const [uid, at] of this.news) {
      const course = findCourse(uid);
      if (!course || at > Date.now()) continue;
      this.news.delete(uid);
      this.typesOnDevice.set(uid, this.typesFor(course));
      const study = this.studyOf(course);
      if (study?.state === 'learning' && study.learned === 0) study.learned = study.daily;
    }
  }
}

const booksOf = remember(() => new Map<string, CourseBook>());

export function courseBookOf(world: World, babyId: string | number = ''): CourseBook {
  const books = booksOf(world);
  const book = books.get(String(babyId)) ?? new CourseBook(headStartOf(world, babyId));
  books.set(String(babyId), book);
  book.takeOver();
  return book;
}
