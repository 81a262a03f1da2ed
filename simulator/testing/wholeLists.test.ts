/*
 * Checks that pages which edit a list store all of it: a new entry must not push out the others,
 * and a first one must be accepted once the list is empty. A table tells for each page how to add,
 * how to clear and where the simulated world keeps the result, and the same two tests run over
 * every row. The first test adds an entry undisturbed to learn which lists are answered meanwhile,
 * then repeats it on a fresh page for each of these with that list left out.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { rulesOf } from '../areas/guard/rules';
import { findApp } from '../areas/settings/apps/deviceApps';
import { earProtectionOf } from '../areas/settings/sound/earProtection';
import type { Simulator } from '../createSimulator';
import { rowsOf } from '../server/answers';
import { type Gap, leaveOutList } from './everyPage/listsLeftOut';
import { openScreen, settle, tap } from './openScreen';
import { pickRow } from './pickRow';

const HOUR = 3600;
const EVENING = [18 * HOUR, 20 * HOUR];

/**
 * The place counts among equal texts from the first, and -1 takes the last.
 */
const press = (name: string, place = 0) => settle(() => fireEvent.press(screen.getAllByText(name).at(place)!), 500);
const settingOf = ({ world }: Simulator, id: string) => world.settingValues.get(world.currentDeviceId, id)?.value;
const earPeriods = ({ world }: Simulator) => earProtectionOf(world, world.currentDeviceId).DEVICE;

async function addPeriod(): Promise<void> {
  await press('添加时段');
  await pickRow('开始时间', 9);
  await pickRow('结束时间', 10);
  await tap('保存');
}

/**
 * Returns the function instead of running it, so that the table can hold it. Deleting takes two
 * presses on the same word, the second on its last occurrence.
 */
const removePeriods =
  (...names: string[]) =>
  async () => {
    for (const name of names) {
      await press(name);
      await press('删除');
      await press('删除', -1);
    }
  };

/** Some servers take a setting with an empty list for one that was never set. */
function leaveOutEmptySettings({ server }: Simulator): void {
  // Kept before the method is replaced; otherwise the new one would call itself without end.
  const request = server.request.bind(server);
  server.request = async (method, url, body) => {
    const reply = await request(method, url, body);
    const { data, ...answer } = (reply.answer ?? {}) as { data?: unknown };
    if (!url.includes('settings/fetch') || !Array.isArray(data)) return reply;
    // Only values that have rows and none in them are dropped. Where no rows are found at all, the
    // length is undefined and the setting stays.
    const filled = (data as { value: unknown }[]).filter(({ value }) => rowsOf(value)?.length !== 0);
    // If nothing is left, the answer has no `data` at all, rather than an empty list.
    return { answer: { ...answer, ...(filled.length > 0 && { data: filled }) } };
  };
}

interface ListPage {
  params?: Record<string, unknown>;
  prepare?: (simulator: Simulator) => void;
  /** Adds an entry, as in an editor above the page. */
  add: () => Promise<void>;
  /** Deletes all that there are at first. */
  clear: () => Promise<void>;
  /** The list as the server has it. */
  read: (simulator: Simulator) => unknown;
}

const pages: Record<string, ListPage> = {
  SettingProtectEar: {
    async add() {
      await press('添加');
      await pickRow('开始时间', 8);
      await pickRow('结束时间', 9);
      for (const [volume, level] of [
        ['默认音量', '2级音量(46分贝)'],
        ['最大音量', '9级音量(67分贝)'],
      ] as const) {
        await tap(volume);
        await tap(level);
      }
      await tap('保存');
    },
    async clear() {
      await press('20:00-22:00');
      await tap('删除');
      await tap('确定');
    },
    read: earPeriods,
  },
  DeviceEarProtection: {
    async add() {
      await press('添加');
      await pickRow('开始时间', 8);
      await pickRow('结束时间', 10);
      for (const volume of ['默认音量', '最大音量']) await pickRow(volume);
      await tap('保存');
    },
    clear: removePeriods('20:00-22:00'),
    read: earPeriods,
  },
  SettingPeriodUseTime: {
    prepare: leaveOutEmptySettings,
    add: addPeriod,
    clear: removePeriods('07:00-08:00', '17:00-20:30'),
    read: (simulator) => settingOf(simulator, OptionID.SysCoreTimeWorkdayTimes),
  },
  SettingAppTime: {
    params: { entranceId: '202' },
    add: addPeriod,
    clear: removePeriods('18:00-20:00'),
    read: ({ world }) => findApp('202')!.setting.read(world, world.currentDeviceId).useTime.workday,
  },
  SettingVideoTime: {
    prepare: ({ world }) => {
      // In seconds since midnight, 64800 to 72000, which is the 18:00-20:00 that `clear` looks
      // for.
      const limit = { type: 2, useTime: { workday: [EVENING], weekend: [] } };
      world.settingValues.write(world.currentDeviceId, OptionID.SysCoreVideoTimeSetting, limit);
    },
    add: addPeriod,
    clear: removePeriods('18:00-20:00'),
    read: (simulator) => {
      const limit = settingOf(simulator, OptionID.SysCoreVideoTimeSetting);
      return (limit as { useTime: { workday: unknown[] } }).useTime.workday;
    },
  },
  DeviceUseTimeSetup: {
    async add() {
      await tap('添加时间段');
      await tap('确定');
    },
    async clear() {
      for (const button of ['编辑', '全选', '删除']) await tap(button);
    },
    read: ({ world }) => rulesOf(world, world.currentDeviceId).workdayUseSetting.useSections,
  },
};

/** What the maker offers isn't the family's list. */
const OFFERED = /volume-levels/;

describe.each(Object.entries(pages))('%s', (routeName, { params, prepare, add, clear, read }) => {
  async function open(gap?: Gap) {
    // What another phone's pages know says nothing here.
    await cleanup();
    let lists: Gap[] = [];
    const watch = (simulator: Simulator) => {
      // First, so that the lists are watched in the state that the page's own preparation leaves.
      prepare?.(simulator);
      lists = leaveOutList(simulator, gap);
    };
    // The order counts: `lists` is replaced while the screen opens, and read here only after that.
    return { simulator: await openScreen(routeName, params, { prepare: watch }), lists };
  }

  test('a new entry joins the others, also when an answer before it lacks a list', async () => {
    const { simulator, lists } = await open();
    // The array goes on growing while the page is used, so its length now divates the lists
    // answered on opening from later ones.
    const { length } = lists;
    const before = read(simulator) as unknown[];
    await add();
    const after = read(simulator);
    expect(after).toHaveLength(before.length + 1);
    // With three lists before the entry was added and five after it, the last two are tried,
    // unless they are among those offered.
    for (const gap of lists.slice(length).filter(({ address }) => !OFFERED.test(address))) {
      const other = await open(gap);
      await add();
      // Compares whole lists, not just lengths, as a lost entry could be replaced by another. The
      // gap stands on both sides so that a failure names it.
      expect([gap, read(other.simulator)]).toEqual([gap, after]);
    }
  });

  test('a first entry is stored right after the last one was deleted', async () => {
    const { simulator } = await open();
    await clear();
    // Makes sure that the list really is empty, without which the next step wouldn't add a first
    // entry.
    expect(read(simulator)).toEqual([]);
    await add();
    expect(read(simulator)).toHaveLength(1);
    // A page could store the entry and still tell the user that it failed.
    expect(simulator.phone.toasts.filter((text) => text.includes('失败'))).toEqual([]);
  });
});
