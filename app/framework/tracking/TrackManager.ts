import { getHost, type TrackAttributes } from '../host';

const tracker = () => getHost().modules.DTracker;

type ModuleReport = (fromPage: string, pageName: string, moduleCode: string, attributes?: TrackAttributes) => void;

const sendModuleReport =
  (report: 'trackTabShow' | 'trackItemShow' | 'trackItemHidden'): ModuleReport =>
  (fromPage, pageName, moduleCode, attributes = {}) =>
    tracker()?.[report]?.(fromPage, pageName, moduleCode, attributes);

/** What users see and press, told to the host's tracker. Hosts without one are left alone. */
export const TrackManager = {
  trackMount(this: void, fromPage: string, pageName: string, attributes?: TrackAttributes): void {
    Logger.info('=====================>show', fromPage, pageName, attributes);
    tracker()?.trackLoad?.(fromPage, pageName, attributes ?? {});
  },

  trackUnmount(this: void, fromPage: string, pageName: string, duration?: number, attributes?: TrackAttributes): void {
    Logger.info('=====================>hide', fromPage, pageName, duration, attributes);
    tracker()?.trackUnload?.(fromPage, pageName, duration || 0, attributes ?? {});
  },

  trackClick(
    this: void,
    fromPage: string,
    pageName: string,
    moduleCode: string,
    name: string,
    attributes?: TrackAttributes,
  ): void {
    tracker()?.trackClick?.(fromPage, pageName, moduleCode, name, attributes ?? {});
  },

  trackTabShow: sendModuleReport('trackTabShow'),
  trackItemShow: sendModuleReport('trackItemShow'),
  trackItemHidden: sendModuleReport('trackItemHidden'),
};
