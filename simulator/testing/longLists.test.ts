import { fireEvent, screen } from '@testing-library/react-native';
import type { Simulator } from '../createSimulator';
import { type Step, search, walk } from './errands';
import { settle } from './openScreen';

/** The server has more rows than its first page. */
function countsMore({ server }: Simulator): void {
  const request = server.request.bind(server);
  server.request = async (...sent) =>
    JSON.parse(JSON.stringify(await request(...sent)).replace(/"(count|total)":\d+/g, '"$1":500')) as object;
}

test.each<[page: string, steps?: Step[], params?: Record<string, unknown>]>([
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
  ['BookWishList', [], { isSelectBook: true }],
  ['CatagoryTags'],
  ['CouponHome'],
  ['ETClassify'],
  ['ETUnitList'],
  ['EdifyAlbumDetail'],
  ['EdifyBestAlbum'],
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
  const [page, steps, params] = row;
  const { server } = await walk(page, steps, { params, prepare: countsMore });
  const asked = server.requests.map((request) => JSON.stringify(request));
  const [list] = screen.container.queryAll(({ props }) => props.onEndReached !== undefined);
  await settle(() => fireEvent(list!, 'endReached'));
  const next = server.requests.slice(asked.length).map((request) => JSON.stringify(request));
  expect(next.filter((request) => !asked.includes(request))).not.toEqual([]);
});
