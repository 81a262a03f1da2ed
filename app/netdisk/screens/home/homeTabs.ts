import type { ImageName } from '@/resources/images';

interface HomeTab {
  label: string;
  /** Over the page; the account has a header of its own. */
  title?: string;
  /** When it is shown, and when it isn't. The account shows its own picture. */
  pictures?: readonly [ImageName, ImageName];
}

/** Who opens the home page names a tab by its place. */
export const HOME_TABS: readonly HomeTab[] = [
  { label: '文件', title: '百度网盘', pictures: ['bd_tabbar_File_Select.png', 'bd_tabbar_File_unSelect.png'] },
  { label: '收藏', title: '收藏', pictures: ['bd_tabbar_collect_select.png', 'bd_tabbar_collect_unselect.png'] },
  { label: '网盘群', title: '网盘群', pictures: ['bd_tabbar_pan_select.png', 'bd_tabbar_pan_unselect.png'] },
  {
    label: '提取码空间',
    title: '提取码空间',
    pictures: ['bd_tabbar_space_select.png', 'bd_tabbar_space_unselect.png'],
  },
  { label: '我的' },
];

export const CIRCLES = 2;
export const SPACES = 3;
