/*
 * Gathers what the content area adds to the simulator: the functions that register its server
 * answers, example params for the app's pages, and the native pages with their titles. Several
 * page codes may share a component, as AlbumList and BroadcasterDetail do.
 */
import type { SimulatedArea } from '../SimulatedArea';
import { AlbumDetail } from './AlbumDetail';
import { AlbumRows } from './AlbumRows';
import { answerContentAlbums } from './albums';
import { answerAlbumTags } from './albumTags';
import { ContentSearch } from './ContentSearch';
import { MyAlbums } from './MyAlbums';
import { answerRadios } from './radios';
import { answerSearch } from './search';

/**
 * With satisfies the shape is checked while the object keeps its own exact type, keys included.
 */
export const contentArea = {
  answers: [answerContentAlbums, answerAlbumTags, answerRadios, answerSearch],
  exampleParams: {
    AlbumCombineDetail: { uid: 1 },
    AlbumLatestListen: { title: '最近收听' },
    AlbumTagList: { uid: 1, name: '睡前听', type: 'FAV' },
    AlbumTagListEdit: { tagId: 1, type: 'FAV' },
    CatagoryTags: { title: '专辑分类' },
    SearchResult: { keywords: '恐龙' },
  },
  nativePages: {
    AlbumDetail: { title: '专辑', Content: AlbumDetail },
    AlbumList: { title: '专辑列表', Content: AlbumRows },
    BroadcasterDetail: { title: '主播主页', Content: AlbumRows },
    MineFavoriteHome: { title: '我的专辑', Content: MyAlbums },
    SearchContentHome: { title: '搜索', Content: ContentSearch },
  },
  guides: { SearchResult: 101, RadioCategories: 102 },
} satisfies SimulatedArea;
