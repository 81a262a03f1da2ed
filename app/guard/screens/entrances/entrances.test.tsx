/*
 * Walks through the entrance pages as a parent would, on a simulated phone and server, and checks
 * what is written, which pages stay open and what is shown. The errands come first: short walks
 * given as a page, the steps and the outcome. The tests after them need more: edits that meet a
 * refresh, a refusal or another device, searches, and folders of the net disk.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { DApplication } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import type { Simulator } from '~simulator/createSimulator';
import { ok } from '~simulator/server/answers';
import { CLOSED, testErrands, tick, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';

const SECOND_TAP_MS = 420;
const BEDTIME = { name: '睡前听', codes: 'BEDTIME' };

/**
 * Holds one entry for each POST, in the order sent, so [[id]] also proves that there was a single
 * write, and [] that there was none.
 */
const writesOf = ({ server }: Simulator) =>
  server.requests
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => (body as { contents: string[] }).contents);
/**
 * Only the toast on show now; phone.toasts, used further down, keeps the earlier ones as well.
 */
const toastOf = ({ phone }: Simulator) => phone.getScreen().toast?.text;
/**
 * queryAll gives an empty list where getBy would throw, so a missing text can be compared like any
 * other value.
 */
const isShown = (text: string) => screen.queryAllByText(text).length > 0;
const choose = async (name: string) => {
  await fireEvent.press(screen.getByRole('checkbox', { name }));
};
/**
 * Empty when something other than the app's own pages lies on top.
 */
const pages = ({ phone }: Simulator) => {
  const layer = phone.getScreen().layers.at(-1);
  return layer?.kind === 'entry' ? layer.routes.map(({ routeName }) => routeName) : [];
};

// The errand with two tabs shows that ticks from 云盘 and 录音 go out in one write, in the order they
// were made, and that the page closes after it.
testErrands([
  [
    'ExclusiveEntrance',
    ['晨间磨耳朵', '添加', tick('自然小百科'), '添加'],
    { to: 'MORNING/contents/join', sends: { contents: ['4104'] } },
  ],
  ['ExclusiveAdd', ['搜索', '取消'], { opens: 'ExclusiveAdd' }],
  [
    'ExclusiveAdd',
    [tick('自然小百科'), '添加'],
    { opens: 'ExclusiveAdd', toasts: ['服务器正在维护，暂时不能修改'] },
    { scenario: 'writes-refused' },
  ],
  ['Exclusivelist', ['唐诗三十首'], { opens: ['AlbumDetail', { uid: 4103 }] }],
  [
    'ExclusiveAdd',
    ['云盘', tick('幼儿园儿歌合集'), '录音', tick('糖糖讲故事'), '添加'],
    { sends: { contents: ['4302', '4401'] }, opens: CLOSED },
  ],
  ['ExclusiveEntrance', ['百度网盘', '添加'], { shows: '✓ 儿歌' }],
  ['BdNetDisk', ['编辑', '移除西游记', '保存'], { sends: { contents: ['/儿歌'] } }],
]);

test('an album that does not stand on the first page can be added, too', async () => {
  const { server } = await walk('ExclusiveAdd');
  // The list is found by its onEndReached prop. With 20 albums to a page, reaching the end asks
  // for offset 20, which the query holds as text.
  const [list] = screen.container.queryAll(({ props }) => props.onEndReached !== undefined);
  await settle(() => fireEvent(list!, 'endReached'));
  expect(server.requests.at(-1)?.query).toMatchObject({ type: 'favorites', offset: '20' });
});

describe('the albums of an entrance', () => {
  test('are saved as they were sorted, without those taken out', async () => {
    const simulator = await openScreen('Exclusivelist', BEDTIME);
    // Sorts through the accessibility action of the row's handle, so no drag has to be imitated.
    const sort = (actionName: string) =>
      fireEvent(screen.getByLabelText('森林里的小故事 排序'), 'accessibilityAction', { nativeEvent: { actionName } });
    // The handles are there only while the rows are edited.
    expect(screen.queryByLabelText(/ 排序$/)).toBeNull();
    await tap('编辑');
    await tap('移除唐诗三十首');
    await sort('increment');
    await tap('保存');
    expect([toastOf(simulator), writesOf(simulator)]).toEqual(['保存成功', [['4205', '4101', '4301']]]);
    await tap('添加');
    // The add page is given the saved contents, so the album just taken out can be chosen again.
    expect(screen.getByRole('checkbox', { name: '唐诗三十首' })).not.toBeChecked();
    // What the entrance has can't be taken out from here.
    await choose('森林里的小故事');
    expect(screen.getByRole('checkbox', { name: '森林里的小故事' })).toBeChecked();
  });

  test('are kept when the server knows nothing else of them, or another page has just added them', async () => {
    // 9001 and 9002 stand for ids of which the server knows no album; 4103 is the one taken out
    // below.
    const known = ['9001', '4101', '4103', '9002', '4205'];
    const simulator = await openScreen('Exclusivelist', BEDTIME, {
      prepare: ({ server }) => server.on('GET', guardPaths.GET_ENTRANCE_CONTENT_LIST, () => ok(known)),
    });
    await tap('编辑');
    await tap('移除唐诗三十首');
    // Changes the very array that the handler answers with, so the refresh in the middle of the
    // edit meets 4301 in front.
    known.unshift('4301');
    await settle(() => DApplication.emit(AppEventNames.ExclusiveListNeedRefresh, BEDTIME.codes));
    await tap('保存');
    // Neither side is lost: 4301 has come in, 4103 stays out, and 9001 and 9002 keep their places.
    expect(writesOf(simulator)).toEqual([['4301', '9001', '4101', '9002', '4205']]);
  });

  test('are not written to another device: what was changed is dropped, and the parent is told', async () => {
    const simulator = await openScreen('Exclusivelist', BEDTIME);
    const edit = async () => {
      await tap('编辑');
      await tap('移除唐诗三十首');
      // The device changes while the edit is still open.
      simulator.world.currentDeviceId += 1;
    };
    await edit();
    await tap('保存');
    const told = '当前设备或宝宝已切换，刚才的修改没有保存';
    // 编辑 on show means that the edit has ended, though nothing was written.
    expect([simulator.phone.toasts, isShown('编辑'), writesOf(simulator)]).toEqual([[told], true, []]);
    await edit();
    // This time nothing is saved: leaving for a native page and coming back is enough for the
    // change of device to be noticed. The second toast adds to the first.
    await settle(() => simulator.phone.openNative({ code: 'LoginHome' }));
    await settle(() => simulator.phone.close());
    expect([simulator.phone.toasts, isShown('编辑')]).toEqual([[told, told], true]);
  });

  test('can be saved again after a refusal; who leaves without saving sees what the device has', async () => {
    const simulator = await openScreen('Exclusivelist', BEDTIME, { scenario: 'writes-refused' });
    await tap('编辑');
    await tap('移除唐诗三十首');
    await tap('保存');
    // A refusal leaves the edit as it was: 保存 is still offered and the album is still out.
    expect([toastOf(simulator), isShown('保存'), isShown('唐诗三十首')]).toEqual([
      '服务器正在维护，暂时不能修改',
      true,
      false,
    ]);
    await tap('返回');
    await tap('放弃');
    // 返回 ended only the edit, so the page is still open, and the album is back because the server
    // never took the change.
    expect([pages(simulator), isShown('编辑'), isShown('唐诗三十首')]).toEqual([['Exclusivelist'], true, true]);
  });

  test('grow by what was found, however many pages lie between', async () => {
    const simulator = await openScreen('Exclusivelist', BEDTIME);
    await tap('添加');
    await tap('搜索');
    const search = async (keyword: string) => {
      await fireEvent.changeText(screen.getByLabelText('搜索'), keyword);
      await settle(() => fireEvent(screen.getByLabelText('搜索'), 'submitEditing'));
    };
    // The first search fails; 重新加载 then repeats it without the keyword being typed again.
    simulator.world.isServerDown = true;
    await search('英文儿歌100首');
    simulator.world.isServerDown = false;
    await tap('重新加载');
    await choose('英文儿歌100首');
    // The second search replaces the rows, but the tick of the first album has to survive it.
    await search('糖糖');
    await choose('糖糖讲故事');
    await tap('添加');
    // Both albums go out in one write, and the search and add pages above the entrance's own are
    // closed together.
    expect([pages(simulator), writesOf(simulator)]).toEqual([['Exclusivelist'], [['4102', '4401']]]);
    expect(isShown('糖糖讲故事')).toBe(true);
  });
});

// Each case gives the kind, the page, its parameters, the label of the checkbox and the id to be
// written. The folder's name has commas and brackets in it, which must reach the server unchanged
// as part of one path.
test.each([
  ['albums', 'Exclusivelist', BEDTIME, '英文儿歌100首', '4102'],
  [
    'folders',
    'BdNetDisk',
    {},
    '选择动画片（英文原版，分级整理，适合三到六岁）',
    '/动画片（英文原版，分级整理，适合三到六岁）',
  ],
])(
  'only new %s are added: what the other parent has taken out meanwhile stays out',
  async (_what, page, params, name, id) => {
    const simulator = await openScreen(page, params);
    await tap('添加');
    await choose(name);
    await tap('添加');
    // Only the new id is sent. Sending the whole list that the page knows would bring back what
    // the other parent has removed.
    expect(writesOf(simulator)).toEqual([[id]]);
  },
);

describe('the net disk', () => {
  test('gives the device a folder from deep inside', async () => {
    const simulator = await openScreen('BdNetDisk');
    await tap('添加');
    await tap('空文件夹');
    // The empty folder isn't entered: the file tapped next stands beside it.
    expect(toastOf(simulator)).toBe('该文件夹无内容');
    await choose('选择生日录像.mp4');
    expect(toastOf(simulator)).toBe('只支持添加文件夹');
    await tap('故事');
    await tap('添加');
    // Going into a folder doesn't choose it, so nothing is written yet.
    expect([toastOf(simulator), writesOf(simulator)]).toEqual(['请选择资源', []]);
    await choose('选择三国演义');
    // 添加 was pressed a moment ago; some time passes before it is pressed again.
    await wait(SECOND_TAP_MS);
    await tap('添加');
    // The full path is written, while the row shows only its last part.
    expect([pages(simulator), writesOf(simulator)]).toEqual([['BdNetDisk'], [['/故事/三国演义']]]);
    expect(isShown('三国演义')).toBe(true);
  });

  test('asks a parent first who has not let the app in', async () => {
    const simulator = await openScreen(
      'BdNetDisk',
      {},
      {
        prepare: ({ server }) =>
          server.on('GET', 'baidu-app/token', () => ({
            code: 200,
            data: { token: '', qrUrl: 'https://pan.example/ask' },
          })),
      },
    );
    await tap('添加');
    // The address from the token answer is opened on top, in place of the disk.
    expect(simulator.phone.getScreen().layers.at(-1)).toMatchObject({ params: { linkUrl: 'https://pan.example/ask' } });
  });

  test('that refuses is not an empty folder', async () => {
    await openScreen('BdNetDiskAdd', { access_token: '' });
    // A failed reading must not pass for a folder with nothing in it, and there is nothing to add
    // from it.
    expect([isShown('该文件夹无内容'), isShown('添加')]).toEqual([false, false]);
  });
});

test('an entrance whose contents could not be read can neither be edited nor added to', async () => {
  await openScreen('Exclusivelist', BEDTIME, {
    prepare: ({ server }) => server.on('GET', guardPaths.GET_ENTRANCE_CONTENT_LIST, () => ({ code: 500 })),
  });
  // Saving an edit writes the whole list, so one begun without the contents could wipe out what
  // the entrance has.
  expect([isShown('重新加载'), isShown('编辑'), isShown('添加')]).toEqual([true, false, false]);
});
