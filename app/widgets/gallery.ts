import type { ReactNode } from 'react';
import type { BaseController } from '@/framework';

/** One widget in one of its states, for the page that shows the whole kit. */
export interface WidgetSample {
  title: string;
  render: (controller: BaseController) => ReactNode;
  /** The sample takes the whole page, as lists do; it opens on a page of its own. */
  isPage?: boolean;
}

interface WidgetGroup {
  title: string;
  load: () => Promise<{ gallery: WidgetSample[] }>;
}

/** Every widget of the kit, by folder. */
export const widgetGroups: Record<string, WidgetGroup> = {
  basic: {
    title: '按钮、图片、空页面',
    load: () => import('./basic/gallery'),
  },
  dialogs: { title: '弹窗', load: () => import('./dialogs/gallery') },
  sheets: { title: '底部弹层', load: () => import('./sheets/gallery') },
  pickers: {
    title: '选择器',
    load: () => import('./pickers/gallery'),
  },
  calendars: {
    title: '日历',
    load: () => import('./calendars/gallery'),
  },
  lists: { title: '列表', load: () => import('./lists/gallery') },
  tabs: { title: '标签页', load: () => import('./tabs/gallery') },
  media: {
    title: '网页、富文本、视频',
    load: () => import('./media/gallery'),
  },
  common: {
    title: '按钮条、阴影、进度、横幅',
    load: () => import('./common/gallery'),
  },
  search: { title: '搜索栏', load: () => import('./search/gallery') },
  group: { title: '学习小组', load: () => import('./group/gallery') },
  books: { title: '绘本', load: () => import('./books/gallery') },
  isbn: { title: '扫到的绘本', load: () => import('./books/scanned/gallery') },
  cards: { title: '首页卡片', load: () => import('./cards/gallery') },
  lessons: { title: '课程', load: () => import('./lessons/gallery') },
};
