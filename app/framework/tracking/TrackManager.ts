import { getHost, type TrackAttributes } from '../host';
import type { DTrackerModule } from '../host/HostModules';
import { toReport } from './toReport';

type ModuleReport = (fromPage: string, pageName: string, moduleCode: string, attributes?: TrackAttributes) => void;

/** Hosts without a tracker are left alone. A report that the bridge refuses must not stop what the user does. */
function send(report: keyof DTrackerModule, attributes: TrackAttributes = {}, ...places: (string | number)[]): void {
  // Only lists of content bear a code. In another one it may be the family that has named the rows.
  const hasNames = !report.startsWith('trackItem') || places.at(-1) !== '';
  try {
    const tracker = getHost().modules.DTracker as Record<string, ((...args: unknown[]) => void) | undefined> | null;
    tracker?.[report]?.(...places, toReport(attributes, hasNames));
  } catch (error) {
    Logger.error(`${report} could not be sent.`, error);
  }
}

const sendModuleReport =
  (report: 'trackTabShow' | 'trackItemShow' | 'trackItemHidden'): ModuleReport =>
  (fromPage, pageName, moduleCode, attributes) =>
    send(report, attributes, fromPage, pageName, moduleCode);

/** What users see and press, told to the host's tracker. */
export const TrackManager = {
  trackMount(this: void, fromPage: string, pageName: string, attributes?: TrackAttributes): void {
    Logger.info('=====================>show', { fromPage, pageName, attributes });
    send('trackLoad', attributes, fromPage, pageName);
  },

  trackUnmount(this: void, fromPage: string, pageName: string, duration?: number, attributes?: TrackAttributes): void {
    Logger.info('=====================>hide', { fromPage, pageName, attributes });
    send('trackUnload', attributes, fromPage, pageName, duration || 0);
  },

  trackClick(
    this: void,
    fromPage: string,
    pageName: string,
    moduleCode: string,
    name: string,
    attributes?: TrackAttributes,
  ): void {
    send('trackClick', attributes, fromPage, pageName, moduleCode, name);
  },

  trackTabShow: sendModuleReport('trackTabShow'),
  trackItemShow: sendModuleReport('trackItemShow'),
  trackItemHidden: sendModuleReport('trackItemHidden'),
};
