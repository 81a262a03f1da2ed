/*
 * Lays out the picture-book map as one flat list, world after world. A world opens with an article
 * and a page of videos, followed by its books, and its entries share a category.
 */
import type { Sent } from '@/framework/records/Sent';
import type { GrowthMapContent } from '@/growthmap/records/GrowthMapContent';
import { samplePicture } from '../../media/sampleMedia';

const WORLDS: [name: string, books: string[]][] = [
  ['森林', ['小熊不刷牙', '狐狸的灯笼', '松鼠过冬', '树叶信', '会唱歌的蘑菇', '猫头鹰先生', '刺猬的苹果']],
  ['海洋', ['小海龟回家', '鲸鱼的气球', '章鱼画家', '贝壳电话', '灯塔的夜晚']],
  ['太空', ['月亮的味道', '小火箭', '星星快递', '外星朋友', '宇航员的早餐', '土星滑冰']],
];

const world = ([name, books]: (typeof WORLDS)[number], place: number): Sent<GrowthMapContent>[] => {
  // Worlds lie twenty ids apart, and two go to the article and the videos: the second world has
  // 3521, 3522 and books from 3523. More than eighteen books would run into the next world.
  const uid = 3501 + place * 20;
  const describe = (placeName: string) => ({
    name: placeName,
    coverUrl: samplePicture('place', placeName),
    coverDarkUrl: samplePicture('unvisited', placeName),
  });
  const common = { categoryId: 51 + place };
  return [
    { ...common, uid, mapType: 'essay', mapId: 711 + place, ...describe(`走进${name}`) },
    { ...common, uid: uid + 1, mapType: 'videos', ...describe(`${name}动画`) },
    ...books.map((book, index) => ({
      ...common,
      uid: uid + 2 + index,
      mapType: 'tasks',
      ...describe(book),
    })),
  ];
};

/** Three worlds of picture books. */
export const PICTURE_BOOK_MAP: Sent<GrowthMapContent>[] = WORLDS.flatMap(world);
