/*
 * Lists links to the app's album pages, one row for each entry of a fixed table that gives the
 * title, the route and, where needed, its params.
 */
import { RouteRow } from '../../phone/RouteRow';

const PAGES: [title: string, routeName: string, params?: object][] = [
  ['搜索', 'SearchHome'],
  ['最近收听', 'AlbumLatestListen', { title: '最近收听' }],
  ['最新专辑', 'LatestCreatedAlbum'],
  ['专辑分类', 'CatagoryTags', { title: '专辑分类' }],
  ['电台', 'RadioCategories'],
  ['收藏的标签', 'AlbumTagManager'],
  ['云专辑的标签', 'AlbumTagManager', { type: 'CLOUD' }],
  ['黑名单', 'AlbumBlackList'],
];

/** From here the host leads to the app's pages of albums. */
export function MyAlbums() {
  // The title serves as key because the route can't: AlbumTagManager appears twice, with different
  // params.
  return PAGES.map(([title, routeName, params]) => (
    <RouteRow key={title} title={title} routeName={routeName} params={params} />
  ));
}
