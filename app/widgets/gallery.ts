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
  load: () => WidgetSample[];
}

/** Every widget of the kit, by folder. */
export const widgetGroups: Record<string, WidgetGroup> = {
  basic: {
    title: '按钮、图片、空页面',
    load: () => (require('./basic/gallery') as typeof import('./basic/gallery')).gallery,
  },
  dialogs: { title: '弹窗', load: () => (require('./dialogs/gallery') as typeof import('./dialogs/gallery')).gallery },
  sheets: { title: '底部弹层', load: () => (require('./sheets/gallery') as typeof import('./sheets/gallery')).gallery },
  pickers: {
    title: '选择器',
    load: () => (require('./pickers/gallery') as typeof import('./pickers/gallery')).gallery,
  },
  calendars: {
    title: '日历',
    load: () => (require('./calendars/gallery') as typeof import('./calendars/gallery')).gallery,
  },
  lists: { title: '列表', load: () => (require('./lists/gallery') as typeof import('./lists/gallery')).gallery },
  tabs: { title: '标签页', load: () => (require('./tabs/gallery') as typeof import('./tabs/gallery')).gallery },
  media: {
    title: '网页、富文本、视频',
    load: () => (require('./media/gallery') as typeof import('./media/gallery')).gallery,
  },
  common: {
    title: '按钮条、阴影、进度、横幅',
    load: () => (require('./common/gallery') as typeof import('./common/gallery')).gallery,
  },
  search: { title: '搜索栏', load: () => (require('./search/gallery') as typeof import('./search/gallery')).gallery },
  group: { title: '学习小组', load: () => (require('./group/gallery') as typeof import('./group/gallery')).gallery },
  books: { title: '绘本', load: () => (require('./books/gallery') as typeof import('./books/gallery')).gallery },
  cards: { title: '首页卡片', load: () => (require('./cards/gallery') as typeof import('./cards/gallery')).gallery },
  lessons: { title: '课程', load: () => (require('./lessons/gallery') as typeof import('./lessons/gallery')).gallery },
};
