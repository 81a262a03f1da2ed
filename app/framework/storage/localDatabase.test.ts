/*
 * Runs the storage models against a simulated phone whose databases are erased before each test.
 * Tests switch user, family or baby by changing the fields of world, and close a screen through
 * controllerIsActive. Calling startWithDatabase again within a test stands for a restart of the
 * app. Variables inside the modules, such as the connection in LocalCache, outlive a single test,
 * so the preparations have to put them right again.
 */
import { createSimulator, type Simulator } from '~simulator/createSimulator';
import { damageDatabase, eraseDatabases } from '~simulator/jest/sqlite/ExpoSQLite';
import { changeAppState, followAppState } from '~simulator/testing/appState';
import { testServices } from '~simulator/testing/testServices';
import type { World } from '~simulator/world/World';
import { connectHost } from '../host/Host';
import { type ChatMessage, ChatMessageModel } from './ChatMessageModel';
import { ChatPharsesStorageModel } from './ChatPharsesStorageModel';
import { CommonModel } from './CommonModel';
import { cleanUp, cleanUpInBackground, FILES_STAY_MS } from './cleanUp';
import { DownloadStorage } from './DownloadStorage';
import { GroupModel } from './GroupModel';
import { LocalCache } from './LocalCache';
import { LocalDatabase, type QueryResult } from './LocalDatabase';
import { NotificationModel } from './NotificationModel';

const ME = 1001;
let simulator: Simulator;
let world: World;
let screen: { controllerIsActive: boolean };

const createAccountTables = () =>
  new Promise<void>((resolve) =>
    CommonModel.initUserDataBaseTable(world.user?.uid ?? 0, 701, world.family?.uid ?? 0, resolve),
  );

/**
 * The connection comes first, because LocalCache answers any statement with an error until it has
 * one. If "vlk" is open already, initSqlite keeps the connection and only reads the settings into
 * a new map.
 */
async function startWithDatabase() {
  await LocalCache.initSqlite('vlk');
  await CommonModel.initCommonDataBaseTable();
  await DownloadStorage.init();
  await createAccountTables();
}

// The host has to be connected before anything asks for files, and the databases erased before the
// start, which fills the map of settings from the table. The screen is made anew because a test
// may leave it inactive.
beforeEach(async () => {
  simulator = createSimulator({ services: testServices });
  connectHost(simulator.host);
  world = simulator.world;
  screen = { controllerIsActive: true };
  eraseDatabases();
  await startWithDatabase();
});

// Nothing is awaited between the calls: the queue of LocalDatabase keeps their order, and a failed
// step doesn't stop the next. So the five answers come as query and close before opening, a good
// opening (null), a second opening, and a broken statement.
test('a database opens once, and says so when it is not open', async () => {
  const database = new LocalDatabase('other', '/databases');
  const answers: unknown[] = [];
  const note = (error: unknown) => answers.push(error);
  database.query('SELECT 1', note);
  database.close(note);
  database.open(note);
  database.open(note);
  database.query('BROKEN', note);
  const result = await new Promise<QueryResult | undefined>((resolve) =>
    database.query('SELECT @a AS a, @a AS again, @none AS none', { a: 7, unused: 1 }, (_, found) => resolve(found)),
  );
  expect(answers).toEqual(['QUERY数据库未打开', 'CLOSE数据库未打开', null, '数据库已被打开', expect.any(Error)]);
  expect(result).toEqual({ rows: [{ a: 7, again: 7, none: null }], count: 1 });
});

test('a damaged database begins anew', async () => {
  LocalCache.setValueDB('flag', 'yes');
  // Going to another database makes the next start open "vlk" anew. With the same name still open,
  // initSqlite would go on with the connection it has.
  await LocalCache.initSqlite('other');
  damageDatabase('vlk');
  await startWithDatabase();
  // The table and the map in memory are both checked: a flag left in the map would still be
  // answered after its row was gone.
  const { rows } = await LocalCache.queryDB('SELECT * FROM settings');
  expect([rows, LocalCache.getValueDB('flag')]).toEqual([[], undefined]);
});

test('values are bound, whatever they hold', async () => {
  const record = { name: "it's", tags: ['a'] };
  const { rows } = await LocalCache.queryDB(
    'SELECT @text AS text, @record AS record, @yes AS yes, @missing AS missing',
    {
      text: "'; DROP TABLE settings; --",
      record,
      yes: true,
      missing: undefined,
    },
  );
  expect(rows).toEqual([
    { text: "'; DROP TABLE settings; --", record: JSON.stringify(record), yes: 'true', missing: null },
  ]);
  // Table names are put into the statement as text, so tableId has to refuse this id before any
  // SQL is run. The cast is needed because the type of uid allows no text.
  world.family = { uid: '1; DROP TABLE settings' as never, name: '' };
  await expect(new ChatMessageModel(screen).clearAll()).rejects.toThrow('only be named by numbers');
});

test('settings answer at once and outlive a restart and the clearing of the other tables', async () => {
  // Nothing is stored yet, so these are the defaults, and they differ: true for the picture book,
  // false for the alert.
  expect([CommonModel.getFirstPictureBookValue(), CommonModel.getMissionSignAlert()]).toEqual([true, false]);
  CommonModel.setFirstPictureBookValue(false);
  CommonModel.setMissionSignAlert();
  CommonModel.setDeviceInfo(701, { codeName: 'vlkk1' });
  // Read without waiting for the database: setValueDB changes the map before it sends its
  // statement.
  expect([CommonModel.getFirstPictureBookValue(), CommonModel.getMissionSignAlert()]).toEqual([false, true]);

  await CommonModel.clearAllDataBaseTable();
  const { rows } = await LocalCache.queryDB("SELECT name FROM sqlite_master WHERE type = 'table'");
  expect(rows).toEqual([{ name: 'settings' }]);

  // Fills the map from the table again, so the values below come from the database and not from
  // what the setters left in memory.
  await startWithDatabase();
  expect(CommonModel.getFirstPictureBookValue()).toBe(false);
  expect(CommonModel.getDeviceInfo(701)).toEqual({ codeName: 'vlkk1' });
  expect(CommonModel.getUserInfo('userInfo')).toEqual({});
});

describe('chat messages', () => {
  // A voice message of the user that was sent successfully; a test names only the fields that
  // matter to it.
  const message = (uid: string, fields: Partial<ChatMessage> = {}): ChatMessage => ({
    uid,
    userId: ME,
    status: 'success',
    mapType: 'voice',
    created: 1,
    ...fields,
  });

  test('pages run from the oldest to the newest', async () => {
    const chat = new ChatMessageModel(screen);
    // The times run from 100 to 124. The first page takes the newest 20, m5 to m24, and an offset
    // of 20 leaves m0 to m4; within a page the oldest still comes first.
    await chat.insertList(Array.from({ length: 25 }, (_, index) => message(`m${index}`, { created: 100 + index })));
    const newest = await chat.getListCount();
    expect([newest.length, newest[0]?.uid, newest.at(-1)?.uid]).toEqual([20, 'm5', 'm24']);
    expect((await chat.getListCount(20)).map(({ uid }) => uid)).toEqual(['m0', 'm1', 'm2', 'm3', 'm4']);
  });

  test('what was cut off or never completed reads as failed, and played voices have no dot', async () => {
    const chat = new ChatMessageModel(screen);
    await chat.insert(message('sending', { status: 'sending' }));
    await chat.insert(message('from device', { userId: 7, created: 2 }));
    await chat.insert(message('valid', { userId: 7, created: 3, isValid: true }));
    await chat.insert(message('text', { mapType: 'text', created: 4 }));
    await chat.updateDot(message('valid', { userId: 7, created: 3, isValid: true }), true);
    // In the order of their times: the user's message still "sending" and the one from user 7
    // without isValid read as failed. The valid voice has its flag from updateDot, while the text
    // has it without any such call.
    expect((await chat.getListCount()).map(({ status, isDot }) => [status, isDot])).toEqual([
      ['failed', false],
      ['failed', false],
      ['success', true],
      ['success', true],
    ]);
  });

  test('a message that comes again keeps what the phone knows of it', async () => {
    const chat = new ChatMessageModel(screen);
    await chat.insert(message('a', { userId: 7, isValid: true }));
    await chat.updateDot(message('a', { userId: 7, isValid: true }), true);
    await chat.insertList([message('a', { userId: 7, isValid: true, link: 'new', status: 'sending' })]);
    // Looks at the row itself, since getListCount works out the status it returns. The second copy
    // brought a new link, but its "sending" replaced neither the stored status nor the flag.
    const { rows } = await LocalCache.queryDB('SELECT status, isDot, link FROM chatMessage_1001_501');
    expect(rows).toEqual([{ status: 'success', isDot: 'true', link: 'new' }]);
  });

  test("a sent message moves to the server's id, also when the server's own copy came first", async () => {
    const chat = new ChatMessageModel(screen);
    await chat.insert(message('phone', { status: 'sending' }));
    await chat.insert(message('server'));
    // Both rows exist at this point, and chatId is the primary key. Simply renaming "phone" to
    // "server" would collide with the copy that is there, yet one message must remain, with the
    // new link.
    await chat.updateChat('phone', message('server', { link: 'sent' }));
    expect(await chat.getListCount()).toEqual([expect.objectContaining({ uid: 'server', link: 'sent' })]);
    // The id is a number here although the type says text; deleting by the number 8 must still
    // find the row in the text column chatId.
    await chat.updateChat('server', message(8 as never));
    await chat.deleteChatItem(8);
    expect(await chat.getListCount()).toEqual([]);
  });

  test('each family and each user has messages of its own, also who comes after the start', async () => {
    const chat = new ChatMessageModel(screen);
    const read = async () => (await chat.getListCount()).map(({ uid }) => uid);
    const [family, user] = [world.family, world.user];
    await chat.insert(message('a'));
    // The same model object is used throughout, so it must look up family and user at each call.
    // No tables were made for family 502 or user 1002 at the start.
    world.family = { uid: 502, name: '' };
    expect(await read()).toEqual([]);
    await chat.insert(message('b'));
    world.user = { ...user!, uid: 1002 };
    expect(await read()).toEqual([]);
    Object.assign(world, { family, user });
    expect(await read()).toEqual(['a']);

    // The tables of the account are dropped as well, and the next read has to answer with an empty
    // list instead of failing.
    await CommonModel.clearAllDataBaseTable();
    expect(await read()).toEqual([]);
  });

  test("children's messages stay apart; old ones that don't name the child wait for the server", async () => {
    // The ids are given here instead of being taken from world. Both children share the table
    // chatMessage_1001_501, so the rows themselves must tell them apart.
    const chatOf = (childId: number) => new ChatMessageModel(screen, { uid: ME, familyId: 501, childId });
    const read = async (childId: number) => (await chatOf(childId).getListCount()).map(({ uid }) => uid);
    await chatOf(301).insertList([message('1')]);
    await chatOf(302).insertList([message('2')]);
    // Written past the model, so that no child is named. Message 3 has an id of digits and is
    // hidden until the server's list brings it for a child; "not-sent" has none and shows for
    // both.
    await LocalCache.queryDB('INSERT INTO chatMessage_1001_501 (chatId, created, json) SELECT @id, 2, @old', {
      id: '3',
      old: message('3'),
    });
    await LocalCache.queryDB('INSERT INTO chatMessage_1001_501 (chatId, created, json) SELECT @id, 3, @old', {
      id: 'not-sent',
      old: message('not-sent'),
    });
    expect([await read(301), await read(302)]).toEqual([
      ['1', 'not-sent'],
      ['2', 'not-sent'],
    ]);
    // Now message 3 belongs to child 302 and, with its time 2, stands between 2 and "not-sent".
    await chatOf(302).insertList([message('3', { created: 2 })]);
    expect([await read(301), await read(302)]).toEqual([
      ['1', 'not-sent'],
      ['2', '3', 'not-sent'],
    ]);
  });

  test('an answer for a screen that has closed is dropped', async () => {
    const chat = new ChatMessageModel(screen);
    const settled = jest.fn();
    chat.getListCount().then(settled, settled);
    screen.controllerIsActive = false;
    // Gives the database time to answer. Without the wait the check would pass merely because
    // nothing had come back yet.
    await jest.advanceTimersByTimeAsync(20);
    expect(settled).not.toHaveBeenCalled();
  });
});

test('phrases come back in the order of the last list', async () => {
  const phrases = new ChatPharsesStorageModel(screen);
  const [eat, sleep] = [
    { uid: 1, text: '吃饭了' },
    { uid: 2, text: '睡觉了' },
  ];
  await phrases.insertList([eat, sleep]);
  // The same ids in reverse: neither the id nor the first time of storing may decide the order.
  await phrases.insertList([sleep, eat]);
  expect(await phrases.getPhrasesList()).toEqual([sleep, eat]);
  await phrases.clearAll();
  expect(await phrases.getPhrasesList()).toEqual([]);
});

test('groups belong to a baby', async () => {
  const groups = new GroupModel(screen);
  await groups.insert(null);
  await groups.insert({ uid: 1 });
  await groups.insert({ uid: 2 });
  expect(await groups.getList()).toEqual([{ uid: 2 }, { uid: 1 }]);
  // The rows stay in the table but belong to baby 301, so 302 finds neither the single group nor a
  // list.
  world.currentBabyId = 302;
  expect([await groups.getGroup(1), await groups.getList()]).toEqual([undefined, []]);
  world.currentBabyId = 301;
  expect(await groups.getGroup(1)).toEqual({ uid: 1 });
});

test('notices keep their read flag, and those without a baby are for all', async () => {
  const notices = new NotificationModel(screen);
  // New objects at each call, because insertList writes into those it gets.
  const list = () => [9, 10, 11].map((uid) => ({ uid }));
  await notices.insertList(list(), 'system');
  await notices.updateDot(10, true);
  await notices.insertList(list(), 'system');
  // Notice 10 stays read although the second list came with isRead false. The ids are ordered as
  // numbers; as texts, 9 would come before 11 and 10.
  expect((await notices.getListCount()).map(({ uid, isRead }) => [uid, isRead])).toEqual([
    [11, false],
    [10, true],
    [9, false],
  ]);
  // Notice 12 is stored with baby 0 and therefore shows for 302, while 9 to 11 stay with the baby
  // they were stored for.
  world.currentBabyId = 0;
  await notices.insertList([{ uid: 12 }], 'system');
  world.currentBabyId = 302;
  expect((await notices.getListCount()).map(({ uid }) => uid)).toEqual([12]);
});

test('two accounts on one phone have notices of the same number', async () => {
  const notices = new NotificationModel(screen);
  await notices.insertList([{ uid: 7 }], 'system');
  await notices.updateDot(7, true);
  const me = world.user;
  world.user = { ...me!, uid: 1002 };
  // The key is made of user and id. With the id alone, this would meet the other user's row and
  // take over its read flag.
  await notices.insertList([{ uid: 7 }], 'system');
  expect(await notices.getListCount()).toEqual([expect.objectContaining({ uid: 7, isRead: false })]);
  world.user = me;
  expect(await notices.getListCount()).toEqual([expect.objectContaining({ uid: 7, isRead: true })]);
});

test('old files go; a voice that was never sent stays', async () => {
  // Files written at time 0 are one millisecond past their stay when the clock is set to
  // FILES_STAY_MS + 1 below.
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  simulator.files.write('/cache/music/old', new Blob());
  const chat = new ChatMessageModel(screen);
  // The unsent link names a folder other than the one the file is in, since cleanUp compares file
  // names only. The second link starts with http, so its recording counts as sent and may go.
  for (const [uid, link] of [
    ['phone-1', '/before/an/update/unsent'],
    [801, 'https://a.b/sent'],
  ] as const) {
    simulator.files.write(`/documents/recordings/${link.split('/').pop()}`, new Blob());
    await chat.insert({ uid, userId: ME, link, created: 1 });
  }
  now.mockReturnValue(FILES_STAY_MS + 1);
  simulator.files.write('/cache/music/new', new Blob());
  await cleanUp();
  now.mockRestore();
  // listFiles can be handed over bare because it uses no "this", and it ignores the index that map
  // adds.
  const kept = await Promise.all(([LocalCache.RECORDINGS, LocalCache.MUSIC] as const).map(LocalCache.listFiles));
  expect(kept.flat().map(({ path }) => path)).toEqual(['/documents/recordings/unsent', '/cache/music/new']);
});

test('old files are looked for once, not whenever an Android opens another container', async () => {
  followAppState();
  const list = jest.spyOn(simulator.host.phone.files, 'list');
  // The watch is set once for the whole life of the module, so a second test in this file could
  // not start it again.
  cleanUpInBackground();
  for (const state of ['background', 'active', 'background'] as const) {
    changeAppState(state);
    await jest.advanceTimersByTimeAsync(100);
  }
  // Each of the three folders.
  expect(list).toHaveBeenCalledTimes(3);
});

// The value is there before the callback runs; the callback gets null for no error. After init it
// must be found again.
test('downloads are known at once and after a restart', async () => {
  expect(DownloadStorage.getValue('https://a.b/1')).toBeUndefined();
  const stored = new Promise((resolve) => DownloadStorage.setValue('https://a.b/1', '1.mp3', resolve));
  expect(DownloadStorage.getValue('https://a.b/1')).toBe('1.mp3');
  expect(await stored).toBeNull();
  await DownloadStorage.init();
  expect(DownloadStorage.getValue('https://a.b/1')).toBe('1.mp3');
});
