import { getHost, type TrackAttributes } from '../host';
import type { DTrackerModule } from '../host/HostModules';

type ModuleReport = (fromPage: string, pageName: string, moduleCode: string, attributes?: TrackAttributes) => void;

/**
 * A press is reported with all that is known of the pressed thing, however deep. What opens a Wi-Fi, an account or a
 * shared file is no part of it, nor is a phone number.
 */
const SECRET = /token|password|pwd|ssid|phone|pasteText|shortURL|dlink/i;

const toReport = (attributes: TrackAttributes): TrackAttributes =>
  JSON.parse(
    JSON.stringify(attributes, (name, value: unknown) => (SECRET.test(name) ? undefined : value)),
  ) as TrackAttributes;

/** Hosts without a tracker are left alone. A report that the bridge refuses must not stop what the user does. */
function send(report: keyof DTrackerModule, attributes: TrackAttributes = {}, ...places: (string | number)[]): void {
  try {
    const tracker = getHost().modules.DTracker as Record<string, ((...args: unknown[]) => void) | undefined> | null;
    tracker?.[report]?.(...places, toReport(attributes));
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
