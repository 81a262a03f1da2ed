import { entries } from '@/entries';
import { loseEachAnswer } from './lostAnswer';
import { type Step, surveyPage } from './survey';
import { changeOnTwoPhones } from './twoPhones';
import { Visitor } from './Visitor';
import { answerLate, findLeftovers, saveLate } from './whosePage';

/** Only these pages, such as "DisableTime,FindDevice": then the first part takes them all. */
const PAGE = process.env.PAGE as string | undefined;

/** One test for each page and check, which lists what goes wrong there. */
export function tryPages(part: number, parts: number): void {
  const routeNames = Object.values(entries).flatMap((routeTable) => Object.keys(routeTable));
  const own = PAGE ? PAGE.split(',') : routeNames.filter((_, index) => index % parts === part - 1);
  describe.each(own)('%s', (routeName) => {
    let steps: Step[];
    beforeAll(async () => {
      steps = await surveyPage(new Visitor(routeName));
    }, 120_000);

    test('answers after a switch', async () => {
      expect(await answerLate(new Visitor(routeName), steps)).toEqual([]);
    }, 120_000);

    test('drafts after a switch', async () => {
      expect(await saveLate(new Visitor(routeName), steps)).toEqual([]);
    }, 120_000);

    test('a lost answer', async () => {
      expect(await loseEachAnswer(new Visitor(routeName), steps)).toEqual([]);
    }, 120_000);

    test('two phones', async () => {
      expect(await changeOnTwoPhones(new Visitor(routeName), steps)).toEqual([]);
    }, 120_000);

    test('leftovers after a switch', async () => {
      expect(await findLeftovers(new Visitor(routeName))).toEqual([]);
    }, 120_000);
  });
}
