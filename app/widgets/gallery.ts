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
export const widgetGroups: Record<string, WidgetGroup> = {};
