/*
 * Turns a flat list's viewability changes into reports for RowTracker, which matches a row's
 * hiding to its showing by position. Settings are read on each call, so replaced ones apply from
 * the next batch.
 */
import type { ListViewToken } from 'react-native';
import { DApplication } from '@/framework';
import { TrackUtil } from '@/framework/tracking/TrackUtil';
import { plainRecord, RowTracker } from './RowTracker';

export interface TrackSettings {
  moduleCode?: string;
  /** Laid over every report of the list. */
  extendTrackData?: unknown;
}

type SeenItem = Pick<ListViewToken, 'item' | 'index' | 'isViewable'>;

/** Tracks the rows of a flat list. */
export class ListItemTracker extends RowTracker {
  /**
   * Stays 0 in reports sent before the lookup has answered.
   */
  private deviceId = 0;

  constructor(public settings: TrackSettings) {
    super();
    void this.readDeviceId();
  }

  private async readDeviceId(): Promise<void> {
    this.deviceId = (await DApplication.getCurrentDeviceId()) || 0;
  }

  toTrackCell(changed: readonly SeenItem[]): void {
    if (!this.page) return;
    // A row's cardCode wins over the list's code in the report, but the slide parameters still get
    // the list's.
    const { moduleCode = '', extendTrackData } = this.settings;
    for (const { item, index, isViewable } of changed) {
      const row = item as { cardCode?: string } | null;
      this.report({
        position: String(index ?? 0),
        isViewable,
        moduleCode: row?.cardCode || moduleCode,
        fields: { ...TrackUtil.getSlideTrackParamsListView(this.page.routeName, row ?? {}, moduleCode), index },
        extra: { deviceId: this.deviceId, ...plainRecord(extendTrackData) },
      });
    }
  }
}
