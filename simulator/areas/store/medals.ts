/*
 * Turns a few series of growing numbers into medals and tells how far the current child has come
 * with them. Progress isn't stored: it is worked out on request, as a share from 0 to 1, from a
 * fixed sample number or by counting in the reading log, the studies or the group. A medal is
 * obtained when its share is 1, and the counts, the list of finished medals and the details all
 * rest on that one test.
 */
import type { Id } from '@/framework/records/Id';
import { MedalApi } from '@/store/api/MedalApi';
import { storePaths } from '@/store/api/paths';
import { samplePicture } from '../../media/sampleMedia';
import { oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { remember } from '../../world/remember';
import { currentDevice, type World } from '../../world/World';
import { readingLogOf, sumUp } from '../books/readingLog';
import { studiesOf } from '../english/studyLog';
import { bookOf } from '../groups/GroupBook';

/** How many the first child has done, or how to count them for the current one. */
type Done = number | ((world: World) => number);

/** Medals of one kind: each is for a larger number of the same thing. */
interface Series {
  categoryName: string;
  isSpecial?: boolean;
  /** What the number counts, as "个故事". */
  unit: string;
  /**
   * Each step becomes a medal. A step must be above 0, because progress is divided by it.
   */
  steps: number[];
  done: Done;
}

/**
 * One step of a series, with the fields of the series copied so that it can be judged alone.
 * `done` is still the source of the number, not a result.
 */
interface StoredMedal {
  uid: number;
  categoryName: string;
  isSpecial: boolean;
  name: string;
  info: string;
  coverUrl: string;
  step: number;
  done: Done;
}

const countBooks = (world: World): number => sumUp(readingLogOf(world)).books;

const countStudies = (world: World): number => studiesOf(world, String(world.currentBabyId)).length;

/** In the group that the child has kept to for longest. */
const countPunches = (world: World): number =>
  Math.max(0, ...bookOf(world).members.map(({ punches }) => punches.length));

/**
 * The order matters: uids are made from the position of a series and of its step, so new ones
 * belong at the end.
 */
const SERIES: Series[] = [
  { categoryName: '听故事', unit: '个故事', steps: [1, 10, 50, 100, 300, 1000], done: 129 },
  { categoryName: '读绘本', unit: '本绘本', steps: [1, 10, 30, 100], done: countBooks },
  { categoryName: '学英语', unit: '次学习', steps: [10, 100, 500], done: countStudies },
  { categoryName: '坚持打卡', unit: '天打卡', steps: [7, 21], done: countPunches },
  { categoryName: '节日', isSpecial: true, unit: '个节日', steps: [1, 2, 3, 4], done: 2 },
];

/**
 * Each series has room for 20 uids. The medal for 50 stories, third in the first series, is 8003,
 * and the second series begins at 8021.
 */
const createMedals = (): StoredMedal[] =>
  SERIES.flatMap(({ categoryName, isSpecial = false, unit, steps, done }, series) =>
    steps.map((step, index) => ({
      uid: 8001 + series * 20 + index,
      categoryName,
      isSpecial,
      name: `${step}${unit}`,
      info: `${categoryName}，完成${step}${unit}`,
      coverUrl: samplePicture('medal', categoryName + step),
      step,
      done,
    })),
  );

/** What there is to earn. The maker adds medals now and then. */
export const medalsOf = remember(createMedals);

const FIRST_CHILD = 301;

/** The other children have only begun, and without a device there is nothing to earn a medal with. */
function progressOf(world: World, { done, step }: StoredMedal): number {
  if (world.isEmpty || !currentDevice(world)) return 0;
  // A function's count is taken as it is; only the fixed numbers below depend on which child is
  // current.
  if (typeof done === 'function') return Math.min(1, done(world) / step);
  // For another child 129 stories become 6, so the medal for 10 stands at 0.6, and the 2 festivals
  // become 0.
  const own = world.currentBabyId === FIRST_CHILD ? done : Math.floor(done / 20);
  return Math.min(1, own / step);
}

/**
 * The exact comparison works because the share is cut off at 1 once the count reaches the step,
 * and whole counts below it stay under 1.
 */
const isObtained = (world: World, medal: StoredMedal): boolean => progressOf(world, medal) === 1;

/** The smaller the number, the longer ago. */
const finishedAt = ({ uid, step }: StoredMedal): string =>
  timeText(serverTime().subtract(Math.ceil(400 / (step + 1)) + (uid % 7), 'day'));

function describeCategories(world: World, medals: StoredMedal[]) {
  // A set keeps the order in which names first appear, so categories come in the order of the
  // series.
  const names = [...new Set(medals.map(({ categoryName }) => categoryName))];
  return names.map((categoryName) => {
    const ofCategory = medals.filter((medal) => medal.categoryName === categoryName);
    return {
      categoryName,
      finishedCnt: ofCategory.filter((medal) => isObtained(world, medal)).length,
      medals: ofCategory.map((medal) => ({
        uid: medal.uid,
        name: medal.name,
        coverUrl: medal.coverUrl,
        finishedPercent: progressOf(world, medal),
      })),
    };
  });
}

/**
 * The uid may arrive as text, hence the conversion. One that is missing or isn't a number becomes
 * NaN, matches nothing and is refused with 404.
 */
function findMedal(world: World, uid: Id | undefined): StoredMedal {
  const medal = medalsOf(world).find((known) => known.uid === Number(uid));
  if (!medal) throw new Refusal('没有找到这枚勋章', 404);
  return medal;
}

export function answerMedals(server: SimulatedServer): void {
  const { world } = server;
  const ofKind = (isSpecial: boolean) => medalsOf(world).filter((medal) => medal.isSpecial === isSpecial);
  server
    .on(
      'GET',
      storePaths.GET_ALL_MEDALS,
      oldAnswerTo(MedalApi.getAllMedals, () => ({
        totalCnt: medalsOf(world).length,
        finishedCnt: medalsOf(world).filter((medal) => isObtained(world, medal)).length,
        upgradedMedals: describeCategories(world, ofKind(false)),
        specialMedals: world.isEmpty ? [] : describeCategories(world, ofKind(true)),
      })),
    )
    .on(
      'GET',
      storePaths.GET_FINISHED_MEDALS,
      oldAnswerTo(MedalApi.getFinishMedals, () => {
        // Sorted from the oldest to the newest. The medal for 1 story lies 200 days back and the
        // one for 10 stories 38, so the small ones lead.
        const obtained = (isSpecial: boolean) =>
          ofKind(isSpecial)
            .filter((medal) => isObtained(world, medal))
            .map((medal) => ({
              name: medal.name,
              info: medal.info,
              coverUrl: medal.coverUrl,
              finishedAt: finishedAt(medal),
            }))
            .sort((a, b) => a.finishedAt.localeCompare(b.finishedAt));
        // The total counts all medals, obtained or not.
        return { medals: obtained(false), specialMedals: obtained(true), totalCnt: medalsOf(world).length };
      }),
    )
    .on(
      'GET',
      storePaths.GET_MEDAL_DETAIL,
      oldAnswerTo(MedalApi.getMedalDetail, ({ params }) => {
        const medal = findMedal(world, params.medalId);
        // Points and `finishedCnt` follow from the step: 10 gives 10 points and 12,000, while 1000
        // gives 20 points and 120. The date is told only for a medal that is obtained.
        return {
          name: medal.name,
          coverUrl: medal.coverUrl,
          info: medal.info,
          finishedPercent: progressOf(world, medal),
          points: 5 * Math.ceil(Math.log10(medal.step + 1)),
          finishedCnt: Math.round(120_000 / medal.step),
          ...(isObtained(world, medal) && { finishedAt: finishedAt(medal) }),
          shareText: `我已经完成了${medal.name}，和我一起吧！`,
        };
      }),
    );
}
