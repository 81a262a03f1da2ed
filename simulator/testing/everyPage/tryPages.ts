import { entries } from '@/entries';
import { lookFromAbroad } from './abroad';
import { changeElsewhere, comeBackLater } from './changedElsewhere';
import { finishElsewhere } from './doneElsewhere';
import { endWithoutRows } from './endlessLists';
import { openAtOnce } from './lateOrAtOnce';
import { switchWhileSaving } from './lateWrites';
import { leaveOutLists } from './listsLeftOut';
import { loseEachAnswer } from './lostAnswer';
import { leaveOutFieldsInTurn } from './missingFields';
import { beginWithNothing } from './nothingYet';
import { readAgain } from './readAgain';
import { readInVain } from './readInVain';
import { refuseReads } from './refusedReads';
import { type Step, surveyPage } from './survey';
import { changeOnTwoPhones } from './twoPhones';
import { tapTwice } from './twoTaps';
import { Visitor } from './Visitor';
import { witnessPage } from './Witness';
import { answerLate, findLeftovers, saveLate } from './whosePage';

/*
 * Every page of the app is used as by two parents with two children and a bad connection, and by a new family:
 *
 *     PAGE=DisableTime npx jest                                    all checks of one page, or of several: PAGE=A,B
 *     PAGE=DisableTime npx jest -t 'a lost answer'                 one of them
 *     EVERY_PAGE=1 npx jest                                        all pages
 *
 * What is found begins with the buttons in their order: "立即禁用 > (switch) > 确定: POST ..." was answered after another
 * child had been chosen, and reached that one.
 */

/** Only these pages: then the first part takes them all. */
const PAGE = process.env.PAGE as string | undefined;
const LONGEST_MS = 120_000;

const checks: Record<string, (visitor: Visitor, steps: Step[]) => Promise<string[]>> = {
  'answers after a switch': answerLate,
  'drafts after a switch': saveLate,
  'leftovers after a switch': findLeftovers,
  'a switch while it saves': switchWhileSaving,
  'a change elsewhere': changeElsewhere,
  'ten minutes away': comeBackLater,
  'done elsewhere': finishElsewhere,
  'two taps': tapTwice,
  'a lost answer': loseEachAnswer,
  'two phones': changeOnTwoPhones,
  'nothing yet': beginWithNothing,
  'missing fields': leaveOutFieldsInTurn,
  'lists left out': leaveOutLists,
  'read again': readAgain,
  'read in vain': readInVain,
  'late or at once': openAtOnce,
  'empty pages': endWithoutRows,
  'refused reads': refuseReads,
  abroad: lookFromAbroad,
};

/** One test for each page and check, which lists what goes wrong there. */
export function tryPages(part: number, parts: number): void {
  const routeNames = Object.values(entries).flatMap((routeTable) => Object.keys(routeTable));
  const own = PAGE ? PAGE.split(',') : routeNames.filter((_, index) => index % parts === part - 1);
  // `npm run compare` tries nothing: it wants to know what the pages do.
  if (process.env.WITNESS) {
    const look = async (page: string) =>
      routeNames.includes(page) && witnessPage(page, (PAGE ? own : routeNames).length);
    test.each(own)('%s', look, LONGEST_MS);
    return;
  }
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
