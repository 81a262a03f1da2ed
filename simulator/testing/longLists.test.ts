/*
 * Scrolls a list on each page to its end and expects a request that was not sent before.
 * countsMore makes the server's answers claim more rows than they hold; walk gets it as the
 * prepare step, opens the page and takes the steps, after which the test fires the end of the list
 * itself.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { Simulator } from '../createSimulator';
import { type ErrandOptions, type Step, search, walk } from './errands';
import { settle } from './openScreen';

/** The server has more rows than its first page. */
function countsMore({ server }: Simulator): void {
  const request = server.request.bind(server);
  // Replaced in the JSON text, so counts at any depth are caught: "total":12 becomes "total":500,
  // while a number in quotes stays as it is.
  server.request = async (...sent) =>
    JSON.parse(JSON.stringify(await request(...sent)).replace(/"(count|total)":\d+/g, '"$1":500')) as object;
}

test.each<[page: string, steps?: Step[], options?: ErrandOptions]>([
  ['AlbumTagListEdit'],
  ['ApplicationCenter'],
  ['BaiduSpaceCategory'],
  ['BaiduSpaceCategoryDetail'],
  ['BookCardClassify'],
  ['BookCategory'],
  ['BookClassifyDetail'],
  ['BookGrindEar'],
  ['BookLatest'],
  ['BookrackHome'],
  ['BookrackSeriesHome'],
  ['BookRecommend', [search('搜索', '小')]],
  ['BookSearch', [search('搜索', '小')]],
  ['BookSeriesList'],
  ['BookSeriesReal'],
  ['BookStudyStatistic'],
  ['BookWishList', [], { params: { isSelectBook: true } }],
  ['CatagoryTags'],
  ['CouponHome'],
  ['ETClassify'],
  ['ETUnitList'],
  ['EdifyAddList', [], { scenario: 'old-device' }],
  ['EdifyAlbumDetail'],
  ['EdifyAlbumDetailNew', ['音频']],
  ['EdifyBestAlbum'],
  ['EdifyCollectionAlbum'],
  ['EdifyCollectionAlbumDetail'],
  ['EdifyCourseList'],
  ['EdifyHistory'],
  ['EdifyHome'],
  ['EdifyPackageList'],
  ['EditWordList'],
  ['GroupList'],
  ['KnowledgeDifficultiesManage'],
  ['KnowledgeHearReadList'],
  ['KnowledgeHearReadManage'],
  ['KnowledgeList'],
  ['LatestCreatedAlbum'],
  ['LetterCalendar'],
  ['LetterCard'],
  ['MemoryCourseList'],
  ['MemoryCourseMine'],
  ['NewWords'],
  ['RadioCategories'],
  ['ScheduleCollectionList'],
  ['SearchResult', ['查看全部绘本']],
  ['SelectWordList'],
  ['WordList'],
])('%s goes on after its first rows', async (...row) => {
  const [page, steps, options] = row;
  const { server } = await walk(page, steps, { ...options, prepare: countsMore });
  // Kept as text, both to mark where the new requests begin and to compare them whole.
  const asked = server.requests.map((request) => JSON.stringify(request));
  const [list] = screen.container.queryAll(({ props }) => props.onEndReached !== undefined);
  await settle(() => fireEvent(list!, 'endReached'));
  const next = server.requests.slice(asked.length).map((request) => JSON.stringify(request));
  // Asking for the first rows again is not enough: at least one request must differ from all the
  // earlier ones.
  expect(next.filter((request) => !asked.includes(request))).not.toEqual([]);
});
