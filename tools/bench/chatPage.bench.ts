/*
 * Times reading pages of chat through ChatMessageModel beside the SQLite statement beneath it. A
 * simulated world gives the ids for the tables, which are then filled with 100,000 messages. A spy
 * catches the SQL that the model prepares, and the rival side runs that SQL on the same database
 * for the same pages, parsing the JSON of each row.
 */
import { DatabaseSync } from 'node:sqlite';
import { DApplication } from '@/framework';
import { ChatMessageModel } from '@/framework/storage/ChatMessageModel';
import { CommonModel } from '@/framework/storage/CommonModel';
import { LocalCache } from '@/framework/storage/LocalCache';
import { startSimulator } from '~simulator/testing/openScreen';
import { report, timeSideBySide } from './sideBySide';

const COUNT = 100_000;
const PAGE = 50;
/** One page is too short to time. */
const PAGES = 50;

test('a page of chat', async () => {
  const { world } = startSimulator();
  const userId = world.user?.uid ?? 0;
  await LocalCache.initSqlite('vlk');
  await new Promise<void>((resolve) =>
    CommonModel.initUserDataBaseTable(userId, world.currentDeviceId, world.family?.uid ?? 0, resolve),
  );
  const chat = new ChatMessageModel({ controllerIsActive: true });
  await chat.insertList(
    Array.from({ length: COUNT }, (_, index) => ({
      uid: `message-${index}`,
      userId: index % 2 ? userId : 7,
      isValid: true,
      mapType: 'voice',
      avatarUrl: 'https://pictures.example/avatar/301.png',
      link: `https://sounds.example/voice/${index}.amr`,
      duration: index % 60,
      created: 1_700_000_000_000 + index * 1000,
    })),
  );

  // The very statement that the model prepares, on the very database.
  const prepare = jest.spyOn(DatabaseSync.prototype, 'prepare');
  // Makes the model prepare its statement while the spy watches. The full page also proves that
  // the rows are there, so that no empty table is timed.
  expect(await chat.getListCount(0, PAGE)).toHaveLength(PAGE);
  // The last call counts: its `this` is the database and its first argument the SQL, whatever was
  // prepared before it.
  const database = prepare.mock.contexts.at(-1) as DatabaseSync;
  const sql = prepare.mock.lastCall?.[0] ?? '';
  prepare.mockRestore();
  const statement = database.prepare(sql);
  const childId = await DApplication.getChildId();

  const { ours, theirs } = await timeSideBySide(
    async () => {
      // The first argument counts rows and not pages: it runs 0, 50, 100 and so on up to 2450.
      for (let page = 0; page < PAGES; page++) await chat.getListCount(page * PAGE, PAGE);
    },
    () => {
      for (let page = 0; page < PAGES; page++) {
        const rows = statement.all({ start: page * PAGE, count: PAGE, childId });
        for (const { json } of rows) JSON.parse(String(json));
      }
    },
  );
  // Both times cover 50 pages and are divided for the report: 100 ms in all would be 2 ms a page.
  report({
    what: `A page of ${PAGE} out of 100,000 chat messages`,
    ours: ours / PAGES,
    against: { what: 'the same statement on bare SQLite', theirs: theirs / PAGES },
    unit: 'ms',
    aim: 1.5,
  });
}, 60_000);
