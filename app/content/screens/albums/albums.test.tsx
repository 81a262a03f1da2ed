/*
 * Drives the album, label, radio and search screens against a simulated server and checks what a
 * parent would see, which page opens and which requests went out. The short walks stand as rows in
 * one table; cases that change the world midway, such as a server going down or an answer getting
 * lost, have a test of their own. Two pure functions, findRadio and groupByWeek, are tested
 * without a screen.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { tellPages } from '@/framework/loading/pageNews';
import { blackListOf } from '~simulator/areas/content/blackList';
import type { Simulator } from '~simulator/createSimulator';
import { answer } from '~simulator/server/Refusal';
import { CLOSED, press, testErrands, tick, type } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { bookPaths } from '../../api/bookPaths';
import { contentPaths } from '../../api/contentPaths';
import { groupByWeek } from '../../records/LatestAlbums';
import { findRadio, RadioCategory } from '../../records/RadioCategory';
import { CAROUSEL_SIDE } from './radio/radioPlaces';

/** A device that cards can be bound to. */
const withCards = ({ world }: Simulator): void => void Object.assign(world.devices[0]!, { codeName: 'vlkd1s' });

// Each row names a screen, the presses in their order, what is expected afterwards and, where
// needed, a setup with params, scenario or prepare. The order of presses is part of the case: the
// first AlbumTagManager row confirms an empty input to get the toast, and only then types a label.
testErrands([
  ['AlbumLatestListen', ['英文儿歌100首'], { opens: ['AlbumDetail', { uid: 4102 }] }],
  ['LatestCreatedAlbum', ['免费专辑', '科学百科：天为什么会黑'], { opens: ['AlbumDetail', { uid: 4505 }] }],
  ['LatestCreatedAlbum', ['精品专辑', '历史故事：大禹治水'], { opens: ['AlbumDetail', { uid: 4507 }] }],
  ['CatagoryTags', ['成语故事', '4-6岁', '成语故事：叶公好龙'], { opens: ['AlbumDetail', { uid: 4546 }] }],
  ['CatagoryTags', [], { shows: '✓ 国学 长知识 ✓ 国学' }, { params: { initialPage: 2 } }],
  ['CatagoryTags', ['4-6岁', '成语故事'], { shows: '✓ 成语故事 历史故事 ✓ 0-3岁 4-6岁 7岁以上 成语故事：守株待兔' }],
  [
    'AlbumBlackList',
    [press('移除', 2)],
    { toasts: ['服务器正在维护，暂时不能修改'], shows: '受管控的专辑' },
    { scenario: 'writes-refused' },
  ],
  ['AlbumCombineDetail', ['唐诗三十首'], { opens: ['AlbumDetail', { uid: 4103 }] }],
  ['AlbumCombineDetail', [], { shows: '听单价:680Vel币 原价:980Vel币' }],
  ['AlbumCombineDetail', ['开通会员'], { opens: 'VIPContentArea' }],
  ['AlbumCombineDetail', ['4星'], { opens: ['MakeComment', { type: 'officiallisten' }], shows: '8分,好' }],
  ['RadioCategories', ['推送设备', '推送设备', '返回'], { toasts: ['推送成功'], opens: CLOSED }],
  ['RadioCategories', ['绑定NFC'], { opens: ['QrcodeScanHome', { type: 'radio', uid: 11 }] }, { prepare: withCards }],
  [
    'RadioCategories',
    ['已绑定NFC'],
    { opens: ['ScanNFCResultHome', { uid: 12, nfcId: '0000001234' }] },
    { params: { radioId: 12 }, prepare: withCards },
  ],

  [
    'AlbumTagManager',
    ['添加', '确定', '添加', type('输入标签', '周末'), '确定'],
    { toasts: ['请输入标签'], shows: '周末 0个专辑' },
  ],
  [
    'AlbumTagManager',
    ['全部标签 (3) 编辑', '修改路上听的英文儿歌', type('设置标签名', '上学路上'), '保存', '关闭'],
    { shows: '睡前听 3个专辑 上学路上 1个专辑' },
  ],
  [
    'AlbumTagManager',
    ['全部标签 (3) 编辑', '睡前听', '等长大一点再听', '删除', '确定'],
    { shows: '全部标签 (1) 编辑 路上听的英文儿歌' },
  ],
  [
    'AlbumTagManager',
    ['路上听的英文儿歌', '添加', tick('唐诗三十首'), tick('自然小百科'), '确定添加'],
    { to: 'album-tags/2/albums/add', sends: { albumIds: [4103, 4104] }, shows: '全部专辑 (3)' },
  ],
  [
    'AlbumTagList',
    ['全部专辑 (3) 编辑', '全选', tick('唐诗三十首'), '删除'],
    { to: 'album-tags/1/albums/delete', shows: '全部专辑 (1) 编辑 唐诗三十首' },
  ],
]);

/**
 * The radio ids differ between the two categories, so a place found for a radio also shows which
 * category was searched.
 */
const CATEGORIES = RadioCategory.entitysWithArray([
  { uid: 1, radios: [{ uid: 11 }, { uid: 12 }] },
  { uid: 2, radios: [{ uid: 21 }, { uid: 22 }, { uid: 23 }] },
]);

// The last two columns are the places, counted from 0, of the category and of the radio in it.
// Radio 23 alone is found in the second category as its third radio: 1 and 2. Ids given as text
// match numbers. A known category wins over a radio that is not in it (2 with 11 gives 1 and 0),
// and an unknown category gives 0 and 0 even though radio 23 exists.
test.each([
  [undefined, 23, 1, 2],
  ['2', '22', 1, 1],
  [2, 11, 1, 0],
  [9, 23, 0, 0],
  [undefined, undefined, 0, 0],
])('asked for category %s and radio %s, the screen opens at %i and %i', (category, radio, ...places) => {
  // Comparing Object.values ties the test to the key order of the result: category place first,
  // radio place second.
  expect(Object.values(findRadio(CATEGORIES, category, radio))).toEqual(places);
});

test('a radio plays all its tracks, or begins with the pressed one', async () => {
  const { native, player } = await openScreen('RadioCategories', { radioId: 12 });
  screen.getByText('音频列表(120首)');
  // The spy has to be in place before the first tap, since its first call is what gets checked.
  const play = jest.spyOn(native.VLKNativePlugin, 'doOpenNativePlayerCenter');
  await tap('播放雨声和摇篮曲');
  expect(play.mock.calls[0]?.[0]).toMatchObject({ isOpen: false });
  // The title counts 120 tracks, while the player holds 100 here. Index 0 means that playing
  // starts with the first of them.
  expect([player.tracks.length, player.index]).toEqual([100, 0]);
  await tap('音乐启蒙：听懂节奏 第3集');
  expect([player.tracks.length, player.track?.name]).toEqual([100, '音乐启蒙：听懂节奏 第3集']);
});

test('a radio whose tracks could not be read is asked for again when it comes to the front', async () => {
  const { world } = await openScreen('RadioCategories');
  // The carousel is recognised by its second snap offset, which is one step: a card of
  // CAROUSEL_SIDE and a gap of 20.
  const [carousel] = screen.container.queryAll(({ props }) => props.snapToOffsets?.[1] === CAROUSEL_SIDE + 20);
  const bringForward = async (place: number) => {
    // Place 0 scrolls to x = 0 and place 1 to one whole step, so the scroll ends exactly on a
    // card.
    const contentOffset = { x: place * (CAROUSEL_SIDE + 20), y: 0 };
    await settle(() => fireEvent.scroll(carousel!, { nativeEvent: { contentOffset } }), 200);
    await settle();
  };
  // The server fails only after the first radio was opened, so just the radio brought forward next
  // lacks its tracks.
  world.isServerDown = true;
  await bringForward(1);
  expect(screen.getByText('重新加载')).toBeTruthy();
  // Moving away and back is the point: nobody presses the reload button, so coming to the front
  // must cause the second request.
  await bringForward(0);
  world.isServerDown = false;
  await bringForward(1);
  expect(screen.queryByText('重新加载')).toBeNull();
});

test.each([
  ['AlbumCombineDetail', 1, contentPaths.GET_ALBUM_COMBINE],
  ['BookSeriesSets', 7401, bookPaths.BOOK_SERIES_SETS_NEW],
])('%s asks for the comments while it loads', async (routeName, uid, path) => {
  // The answer about the main record is held back, which keeps the page in its loading state for
  // both checks below.
  const prepare = (simulator: Simulator) => void holdAnswers(simulator, path);
  const { server } = await openScreen(routeName, { uid }, { prepare });
  // The comments were requested although their heading is not drawn yet, so the two requests don't
  // wait for each other.
  expect(server.requests.map((request) => request.path)).toContainEqual(expect.stringMatching(/comments.*list$/));
  expect(screen.queryByText('评论')).toBeNull();
});

test('of a thousand albums and labels only those in sight are drawn', async () => {
  // The index starts at 0 and the ids at 1, so the names run from 第1个 to 第1000个 and fit the
  // pattern counted below.
  const thousand = Array.from({ length: 1000 }, (_, uid) => ({ uid: uid + 1, name: `第${uid + 1}个` }));
  const prepare = ({ server }: Simulator) =>
    void server
      .on(
        'GET',
        contentPaths.GET_ALBUM_COMBINE,
        answer(() => ({ uid: 1, albums: thousand })),
      )
      .on(
        'GET',
        contentPaths.GET_ALBUM_TAGS,
        answer(() => thousand),
      );
  for (const routeName of ['AlbumCombineDetail', 'AlbumTagManager', 'AlbumTagEdit']) {
    await openScreen(routeName, { uid: 1 }, { prepare });
    expect(screen.getAllByText(/^第\d+个$/).length).toBeLessThan(50);
  }
});

test('a label whose answer was lost is not made twice', async () => {
  const simulator = await openScreen('AlbumTagManager');
  loseAnswers(simulator, 3);
  // Both rounds enter the same name: the first loses its answer, the second repeats what a parent
  // would do next.
  for (const _ of ['lost', 'found']) {
    await tap('添加');
    await settle(() => fireEvent.changeText(screen.getByLabelText('输入标签'), '新的'));
    await tap('确定');
  }
  // One label on the screen and one write on the server show that the second round found the label
  // of the first.
  expect([screen.getAllByText('新的').length, simulator.server.writes]).toEqual([1, 1]);
});

test('a search pages through the results of the text that was submitted', async () => {
  // The blanks around the keyword must be gone in both requests below.
  const { server } = await openScreen('SearchResult', { keywords: ' 恐龙 ' });
  await tap('查看全部专辑');
  const asked = server.requests
    .filter(({ path }) => path.includes(contentPaths.GET_SEARCH_SOURCE))
    .map(({ query: { keyword, type, offset } }) => [keyword, type, offset]);
  // The overview asks without type and offset; the page with all albums asks for its type from
  // offset 0, which is text in a query.
  expect(asked).toEqual([
    ['恐龙', undefined, undefined],
    ['恐龙', 'album', '0'],
  ]);
  expect(screen.getByText(/为您找到\d+个相关资源/)).toBeTruthy();
});

test('an album that leaves the black list is gone from it for good', async () => {
  const { world } = await openScreen('AlbumBlackList');
  const [first] = blackListOf(world);
  // Index 1 presses the button of the second row, so the first entry is the one that must remain.
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '移除' })[1]!));
  expect([blackListOf(world), screen.queryByText('英文儿歌：动物歌')]).toEqual([[first], null]);
});

test('when a card was bound, the radios open again where the parent was', async () => {
  const { world, events } = await openScreen('RadioCategories', { radioId: 12 });
  // The parent ends on another tab than the one radio 12 was opened with, so going back to the
  // opening parameters would not pass.
  for (const name of ['英语', '睡前']) await settle(() => fireEvent.press(screen.getByRole('tab', { name })));
  // Long enough for the radios to go in the meantime.
  world.latency = 700;
  await settle(() => events.emit('NotifyReplaceNfc', {}));
  // The radios are gone while the slow answers are under way; without this check the last one
  // could pass on the old drawing.
  expect(screen.queryByLabelText('播放雨声和摇篮曲')).toBeNull();
  await wait(world.latency);
  expect(screen.getByLabelText('播放雨声和摇篮曲')).toBeTruthy();
});

test.each([
  ['AlbumLatestListen', 'empty'],
  ['AlbumTagList', 'normal'],
] as const)('%s says that there are no albums', async (routeName, scenario) => {
  await openScreen(routeName, { uid: 3 }, { scenario });
  expect(screen.getByText(/木有找到内容/)).toBeTruthy();
});

test('a search that finds nothing of any kind says so', async () => {
  const nothing = answer(() => ({ resources: [], tabs: [] }));
  const prepare = ({ server }: Simulator) => void server.on('GET', contentPaths.GET_SEARCH_SOURCE, nothing);
  await openScreen('SearchResult', { keywords: '恐龙' }, { prepare });
  expect(screen.getByText(/木有找到内容/)).toBeTruthy();
});

test('an entry for everything in a category limits nothing', async () => {
  const everything = { uid: 0, name: '全部' };
  // The entry with id 0 stands on the second and on the third level, so the default choice picks
  // it on both.
  const tags = [{ uid: 5, name: '故事', childTags: [{ ...everything, labels: [everything] }] }];
  const prepare = ({ server }: Simulator) =>
    void server.on(
      'GET',
      contentPaths.GET_CATEGORY_TAGS,
      answer(() => tags),
    );
  const { server } = await openScreen('CatagoryTags', {}, { prepare });
  // The last request is the one for the albums, as it follows the categories.
  const { firstCategoryId, secondCategoryId, categoryTagId } = server.requests.at(-1)!.query;
  // Only the first level limits the search; an id of 0 is left out of the query instead of being
  // sent.
  expect([firstCategoryId, secondCategoryId, categoryTagId]).toEqual(['5', undefined, undefined]);
});

test('a new day leaves the parent in the category that was chosen', async () => {
  await openScreen('CatagoryTags');
  await tap('学英语');
  await settle(() => tellPages('newDay'));
  expect(screen.getByText('英文儿歌：颜色歌')).toBeTruthy();
});

test('an album that nobody knows the date of stands with the one before it', () => {
  // The place in the array becomes the uid, which lets the sections below be read as places in
  // this list.
  const created = ['', '2024-02-01', null, '2024-01-31'].map((date, uid) => ({ uid, created: date ?? undefined }));
  // Months count from 0, so this is the first of March 2024.
  const sections = groupByWeek(created, new Date(2024, 2, 1));
  // Entry 0 has no date and nothing before it, so it stands under an empty title. Entry 2 has none
  // either and joins entry 1; the first of February and the last of January both fall in week 5.
  expect(sections.map(({ title, data }) => [title, data.map(({ uid }) => uid)])).toEqual([
    ['', [0]],
    ['2024年 5周', [1, 2, 3]],
  ]);
});
