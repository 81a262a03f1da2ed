import { DApplication } from '@/framework';
import { uptime } from '@/framework/utils/uptime';

export type RowFields = Record<string, unknown>;

interface SeenRow {
  /** Where the row stands in its list. */
  position: string;
  isViewable: boolean;
  moduleCode: string;
  fields: RowFields;
  /** Laid over everything else. */
  extra?: RowFields;
}

interface TrackedPage {
  routeName: string;
  pageName: string;
}

export function plainRecord(value: unknown): RowFields {
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as RowFields) : {};
}

/** Reports to the usage tracker which rows of a list came into view, and for how long. */
export class RowTracker {
  private trackedPage: TrackedPage | undefined;
  private readonly showTimes = new Map<string, number>();

  /** The page on top when the list first reports; it stays the list's page when others open above it. */
  protected get page(): TrackedPage | undefined {
    this.trackedPage ??= this.findPage();
    return this.trackedPage;
  }

  private findPage(): TrackedPage | undefined {
    const route = DApplication.navigator?.getRootState()?.routes.at(-1);
    const controller = route && DApplication.getPageFromRoutes(route.key);
    return controller && { routeName: route.name, pageName: controller.pageName };
  }

  protected hiddenTimes(duration: number): RowFields {
    return { showTime_duration: duration, slideTime: String(duration) };
  }

  protected report({ position, isViewable, moduleCode, fields, extra }: SeenRow): void {
    if (!this.page) return;
    const { pageName } = this.page;
    const now = uptime();
    if (isViewable) {
      this.showTimes.set(position, now);
      DApplication.trackItemShow(pageName, pageName, moduleCode, { ...fields, showTime: Date.now(), ...extra });
    } else {
      const duration = now - (this.showTimes.get(position) ?? now);
      DApplication.trackItemHidden(pageName, pageName, moduleCode, {
        ...fields,
        ...this.hiddenTimes(duration),
        ...extra,
      });
    }
  }
}
