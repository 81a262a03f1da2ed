/*
 * Puts the area together from the handlers, the purchase page, the web pages and example
 * parameters for its screens. The sale pages are written once on loading, as the catalogue is
 * fixed, while writeWebPage reads the child's library at each call, because points come and go.
 */
import { describePeriod } from '@/english/difficulty/records/days';
import { getKnowledgePointAddress } from '@/framework/utils/addresses';
import type { SimulatedArea } from '../SimulatedArea';
import { courseAnswers } from './answerCourses';
import { knowledgeAnswers } from './answerKnowledge';
import { CoursePurchase } from './CoursePurchase';
import { courses, saleAddress } from './catalogue';
import { KnowledgeLibrary, libraryOf, reportPoint, reportReading } from './KnowledgeLibrary';

/** Parents write words of their own. */
const escapeHtml = (text: string) => text.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const course = courses[0]!;
/**
 * The 0 matters: without a head start both lists would be empty, and the reports below would fail
 * on loading. This library belongs to no world, so no child's changes reach it.
 */
const { points, readings } = new KnowledgeLibrary(0);
const pointReport = reportPoint(points[0]!);
/**
 * Its records run from oldest to newest; KnowledgeShare below gets them reversed.
 */
const readingReport = reportReading(readings[0]!);

const describeSale = ({ name, knowledgeCnt, price }: (typeof courses)[number]) =>
  `<h1>${name}</h1><p>${knowledgeCnt}个知识点，孩子每天学一点，设备会按记忆规律安排复习。</p><p>价格：${price}元</p>`;

export const memoroArea = {
  answers: [...courseAnswers, ...knowledgeAnswers],
  nativePages: { AppActiveH5Home: { Content: CoursePurchase } },
  webPages: Object.fromEntries(
    courses
      .filter(({ price, isSoldOnWeb }) => price && isSoldOnWeb)
      .map((sold) => [saleAddress(sold.uid), describeSale(sold)]),
  ),
  // Builds the address of each point of the current child and compares, so no address has to be
  // taken apart. One that fits no point gives undefined.
  writeWebPage: (address, world) => {
    const { points: own } = libraryOf(world, world.currentBabyId);
    const point = own.find(({ uid }) => getKnowledgePointAddress(uid, false) === address);
    return point && `<h1>${escapeHtml(point.name)}</h1><p>${escapeHtml(point.text)}</p>`;
  },
  exampleParams: {
    MemoryCourseInfo: { uid: course.uid },
    MemoryCourseSeeAllWord: { courseId: course.uid },
    MemoryCourseLearningModel: { uid: course.uid },
    MemoryScreenCourse: { uid: course.uid },

    KnowledgeList: { name: '知识难点' },
    KnowledgeHearReadList: { name: '听写跟读' },
    KnowledgeDetail: { uid: points[0]!.uid },
    KnowledgeHearReadDetail: { uid: readings[0]!.uid },
    KnowledgeMemoryShare: { recordList: pointReport.records, name: pointReport.name, count: pointReport.count },
    KnowledgeShare: {
      recordList: readingReport.recordList.toReversed(),
      name: readingReport.text,
      count: readingReport.count,
      reportTime: describePeriod(readingReport.recordList),
    },
  },
} satisfies SimulatedArea;
