/*
 * Reports the rows of a sectioned list under a combined position, so that equal indexes in
 * different sections keep separate show times: row 5 of section 2 is '2.5'.
 */
import type { ListViewToken } from 'react-native';
import type { TrackSettings } from './ListItemTracker';
import { plainRecord, type RowFields, RowTracker } from './RowTracker';

const LATEST_ALBUM_FIELDS = ['announcerId', 'name', 'announcerName', 'coverUrl', 'playCnt', 'durationCount'];

function rowFields(routeName: string, row: RowFields): RowFields {
  if (routeName !== 'LatestCreatedAlbum') return row;
  // Other fields of the row are dropped here. A missing value becomes an empty string, and so does
  // a playCnt of 0.
  return Object.fromEntries(LATEST_ALBUM_FIELDS.map((name) => [name, row[name] || '']));
}

/** Tracks the rows of a section list together with their sections. */
export class SectionItemTracker<Section extends { title?: unknown }> extends RowTracker {
  toTrackCell(changed: readonly ListViewToken[], sections: readonly Section[], settings: TrackSettings): void {
    if (!this.page) return;
    const { routeName } = this.page;
    for (const { item, index, isViewable, section } of changed) {
      // Section headers and footers have no index.
      if (typeof index !== 'number') continue;
      // Compared by identity, so a copied section object isn't found and gives -1.
      const sIndex = sections.indexOf(section as Section);
      this.report({
        position: `${sIndex}.${index}`,
        isViewable,
        moduleCode: settings.moduleCode ?? '',
        fields: { sIndex, sTitle: (section as Section).title, ...rowFields(routeName, item as RowFields) },
        extra: plainRecord(settings.extendTrackData),
      });
    }
  }
}
