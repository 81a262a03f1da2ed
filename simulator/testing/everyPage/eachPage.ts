import { entries } from '@/entries';
import { loseEachAnswer } from './lostAnswer';
import { type Step, surveyPage } from './survey';
import { changeOnTwoPhones } from './twoPhones';
import { Visitor } from './Visitor';
import { answerLate, findLeftovers, saveLate } from './whosePage';

/** Only these pages, such as "DisableTime,FindDevice": then the first part takes them all. */
const PAGE = process.env.PAGE as string | undefined;

const LONGEST_MS = 120_000;

const checks: Record<string, (visitor: Visitor, steps: Step[]) => Promise<string[]>> = {
  'answers after a switch': answerLate,
  'drafts after a switch': saveLate,
  'leftovers after a switch': findLeftovers,
  'a lost answer': loseEachAnswer,
  'two phones': changeOnTwoPhones,
};

/** One test for each page and check, which lists what goes wrong there. */
export function tryPages(part: number, parts: number): void {
  const routeNames = Object.values(entries).flatMap((routeTable) => Object.keys(routeTable));
  const own = PAGE ? PAGE.split(',') : routeNames.filter((_, index) => index % parts === part - 1);
  describe.each(own)('%s', (routeName) => {
    let steps: Step[];
    beforeAll(async () => {
      steps = await surveyPage(new Visitor(routeName));
    }, LONGEST_MS);

    test.each(Object.keys(checks))(
      '%s',
      async (name) => {
        const find = () => checks[name]!(new Visitor(routeName), steps);
        // Code that is loaded for the first time can come late. It is there when the page is tried once more.
        const isFine = (await find()).length === 0;
        expect(isFine ? [] : await find()).toEqual([]);
      },
      LONGEST_MS,
    );
  });
}
