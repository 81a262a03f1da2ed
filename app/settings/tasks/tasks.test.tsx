/*
 * Runs builder tasks against the simulated server on a real settings page and checks when work is
 * repeated, which requests go out and what the rows show. Most tests open the page with openPage,
 * hang tasks on a group, start them with executeTask and let everything settle before they look.
 * Further runs go through the page's taskExecutor, which is there once a tree has been executed.
 * The requests and the screen are then compared with exact lists, so that a superfluous request
 * fails a test as much as a missing one.
 */
import { screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DApplication } from '@/framework';
import { openScreen, settle } from '~simulator/testing/openScreen';
import { DefOption } from '../options/DefOption';
import { GroupOption } from '../options/GroupOption';
import { JumpOption } from '../options/JumpOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import { CallbackBuilderTask } from './CallbackBuilderTask';
import { ChildrenBuilderTask } from './ChildrenBuilderTask';
import { FutureBuilderTask, PromiseBuilderTask } from './FutureBuilderTask';
import { ObserveDataBuilderTask } from './ObserveDataBuilderTask';
import { OptionBuilder } from './OptionBuilder';
import { TraverseOptionsBuilderTask } from './TraverseOptionsBuilderTask';
import { TraverseValueBuilderTask } from './TraverseValueBuilderTask';
import { ValueBuilderTask } from './ValueBuilderTask';

async function openPage() {
  const simulator = await openScreen('SettingDemo');
  // The page opened last is the last entry of the route map.
  const page = [...DApplication.getRouteMap().values()].at(-1) as unknown as BaseSettingController;
  // Opening the page has sent requests of its own. They are dropped here, so that `sent` lists
  // only what the test causes.
  simulator.server.requests.length = 0;
  // Gives the body of each matching request, or its query when it has no body, in the order of
  // sending.
  const sent = (path: string) =>
    simulator.server.requests.filter((request) => request.path.endsWith(path)).map(({ body, query }) => body ?? query);
  return { ...simulator, page, sent };
}

const group = () => OptionBuilder.asyncBuilder(GroupOption);
const named = (name: string) => DefOption.create({ name });

test('static work is done once, dynamic work each time, active work also when the page is back', async () => {
  const { page } = await openPage();
  const work = { static: jest.fn(async () => 1), dynamic: jest.fn(async () => 2), active: jest.fn(async () => 3) };
  const tasks = [
    FutureBuilderTask.ofStatic(work.static),
    FutureBuilderTask.ofDynamic(work.dynamic),
    FutureBuilderTask.ofActive(work.active),
  ];
  const counts = () => Object.values(work).map(({ mock }) => mock.calls.length);
  const root = group();
  for (const task of tasks) root.addAsyncTask(task);
  await settle(() => root.executeTask(page));
  // The second round leaves the static work at one call and brings the other two to two calls
  // each.
  await settle(() => page.taskExecutor!.execute());
  expect([counts(), tasks.map(({ data }) => data)]).toEqual([
    [1, 2, 2],
    [1, 2, 3],
  ]);
  // Coming back to the page repeats only the active work, which goes from two calls to three.
  await settle(() => page.viewDidAppear());
  // With 'Cache' the task passes on the data it already has: the dynamic work stays at two calls
  // although its task is executed.
  await settle(() => page.taskExecutor!.executeTasks([tasks[1]!], false, 'Cache'));
  expect(counts()).toEqual([1, 2, 3]);
});

test('a pair calls back once for both, and again when one has run again; what failed calls nothing', async () => {
  const { page } = await openPage();
  const first = FutureBuilderTask.ofDynamic(async () => '一');
  const second = FutureBuilderTask.ofDynamic(async () => '二');
  // The rejection must neither reach onFailure nor keep the pair beside it from being called.
  const failing = FutureBuilderTask.ofDynamic(() => Promise.reject({ msg: 'no luck' }));
  const [onPair, onFailure] = [jest.fn(), jest.fn()];
  const both = CallbackBuilderTask.pair<GroupOption, typeof first, typeof second>(first, second, (option, one, two) => {
    onPair();
    option.children = [named(`${one.data}${two.data}`)];
  });
  const root = group().addAsyncTask(both).addAsyncTask(CallbackBuilderTask.single(failing, onFailure));
  await settle(() => root.executeTask(page));
  expect([onPair.mock.calls.length, onFailure.mock.calls.length]).toEqual([1, 0]);
  expect(screen.getByText('一二')).toBeOnTheScreen();
  // Both tasks of the pair run again here, yet the count rises by one only, from 1 to 2.
  await settle(() => page.taskExecutor!.execute());
  expect(onPair).toHaveBeenCalledTimes(2);
  // One of the two is enough for another call; the data of the first is still there for it.
  await settle(() => page.taskExecutor!.executeTasks([second]));
  expect(onPair).toHaveBeenCalledTimes(3);
});

test('values are read in one request, for settings once each; rows also wait for the settings of the next page', async () => {
  const { page, sent, world } = await openPage();
  // The jump row below waits for this setting, and the waiting text expected at the end comes from
  // it.
  world.settingValues.write(world.currentDeviceId, OptionID.SysSettingSoundVolumeEval, false);
  const minutes = OptionBuilder.asyncBuilder(DefOption<number>)
    .setField('id', OptionID.SysSettingScreenSettingDuration)
    .addAsyncTask(
      new ValueBuilderTask<DefOption<number>>((option, { value = 0 }) => {
        // A value of 60 is shown as 1分钟. The default of 0 covers an entity without a value.
        option.valueConvertor = () => `${value / 60}分钟`;
      }),
    )
    .asyncBuild();
  const waitsFor = [OptionID.SysSettingSoundVolumeEval];
  // This row has no id of its own, so its setting goes into the sync-status request and not into
  // the fetch, and its text 去设置 stays as given.
  const next = JumpOption.create({ name: '音量', value: '去设置', concatWaitApplyIds: waitsFor });
  // No row stands for this setting. It is asked for because it is handed to the task, and it comes
  // first because the task starts its set of ids with those.
  const given = [OptionID.SysPlayerMainFontSize];
  await settle(() =>
    group()
      .addAsyncTask(new TraverseValueBuilderTask(page, given))
      .addAsyncTask(new ChildrenBuilderTask(minutes, false, next))
      .executeTask(page),
  );
  expect(sent('settings/fetch')).toEqual([{ data: [...given, OptionID.SysSettingScreenSettingDuration] }]);
  expect(sent('sync-status')).toEqual([{ data: [OptionID.SysSettingSoundVolumeEval] }]);
  for (const text of ['1分钟', '去设置', '等待设备响应']) expect(screen.getByText(text)).toBeOnTheScreen();
});

// Uses openScreen directly, since openPage would throw away the very requests that are counted
// here.
test.each(['SettingProtectEar', 'SettingDeviceGeneral', 'SettingCallMessage'])('%s asks once', async (route) => {
  const { server } = await openScreen(route);
  expect(server.requests.filter(({ path }) => path.endsWith('settings/fetch'))).toHaveLength(1);
});

test('choices come in one request with the current one selected', async () => {
  const { page, sent } = await openPage();
  const seen: unknown[] = [];
  const observe = (id: (typeof OptionID)['SysPlayerMainFontSize'], type: 'PLAYER_FONT_SIZE' | 'SOUND_EFFECT') =>
    OptionBuilder.asyncBuilder(DefOption)
      .setField('id', id)
      .addAsyncTask(
        new ObserveDataBuilderTask(type, (_option, { options }) => {
          // Notes the names of the selected choices at each call, so a second call for a row would
          // show up as an extra entry.
          seen.push(options.filter(({ isSelected }) => isSelected).map(({ name }) => name));
        }),
      )
      .asyncBuild();
  const rows = new ChildrenBuilderTask(
    observe(OptionID.SysPlayerMainFontSize, 'PLAYER_FONT_SIZE'),
    observe(OptionID.SysPlayerMainVolumeEffect, 'SOUND_EFFECT'),
  );
  const root = group()
    .addAsyncTask(new TraverseValueBuilderTask(page))
    .addAsyncTask(new TraverseOptionsBuilderTask(page))
    .addAsyncTask(rows);
  await settle(() => root.executeTask(page));
  // Both types travel in one query, joined by a comma; a request for each row would give two
  // entries here.
  expect(sent('options/batch')).toEqual([expect.objectContaining({ type: 'PLAYER_FONT_SIZE,SOUND_EFFECT' })]);
  expect(seen).toEqual([['中'], ['标准']]);
});

test('a page that builds its options anew forgets the old ones', async () => {
  const { page } = await openPage();
  // The executor of the promise runs at once, so `finish` is the real resolver before anything
  // calls it.
  let finish = (_name: string): void => {};
  const slow = new Promise<string>((resolve) => {
    finish = resolve;
  });
  const show = (name: Promise<string>) =>
    group()
      .addAsyncTask(new PromiseBuilderTask(name, (option: GroupOption, text) => option.pushChild(named(text))))
      .executeTask(page);
  let old: Promise<unknown> | undefined;
  // The braces keep the promise from being returned to settle, because it can't finish until
  // `finish` is called further down.
  await settle(() => {
    old = show(slow);
  });
  await settle(() => show(Promise.resolve('新的')));
  // The old build gets its name only after the new one is on the screen. Awaiting it makes sure
  // that its late result has been dealt with before the check.
  await settle(async () => {
    finish('旧的');
    await old;
  });
  expect([screen.queryByText('旧的'), screen.queryByText('新的')]).toEqual([null, expect.anything()]);
});

test('tasks that need the values say so when nobody reads them', async () => {
  const { page } = await openPage();
  const run = (task: ValueBuilderTask | ObserveDataBuilderTask) => group().addAsyncTask(task).executeTask(page);
  // ValueBuilderTask throws while it looks through the collected tasks, and that comes out as a
  // rejection of executeTask.
  await expect(run(new ValueBuilderTask(() => {}))).rejects.toThrow('缺少前置任务TraverseValueBuilderTask');
  const observing = new ObserveDataBuilderTask('RING_MODE', () => {});
  // The values are provided for here, so the task gets as far as missing the one that reads the
  // choices.
  const withValues = group().addAsyncTask(new TraverseValueBuilderTask(page)).addAsyncTask(observing);
  await expect(withValues.executeTask(page)).rejects.toThrow('缺少前置任务TraverseOptionsBuilderTask');
});
