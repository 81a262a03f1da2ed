/*
 * Loads the search sources of the device, splits them into shown and hidden ones and sends both
 * halves back as a single list. A draft holds the two halves; the rows are built from it and work
 * on that same draft, and its save button leads to the write.
 */
import { SettingApi } from '../../api/SettingApi';
import { type Arrangement, shownAndHiddenRows } from '../../blocks/shownAndHidden';
import { Draft } from '../../data/Draft';
import { BaseSettingController } from '../../page/BaseSettingController';
import { AppSearchSettingEntity } from '../../records/AppSearchSettingEntity';

/**
 * The flag follows from the half a source lies in; the source's own enableSearch isn't read here.
 */
const toItems = (sources: readonly AppSearchSettingEntity[], enableSearch: boolean) =>
  sources.map(({ entranceId, entrancePackName }) => ({ entranceId, enableSearch, entrancePackName }));

/** In which apps the device searches, and whose results come first. */
export class SettingSearchResultSettingController extends BaseSettingController {
  override readonly title = '搜索结果';

  override async initPage(): Promise<void> {
    const { rows } = this;
    const sources = new Draft<Arrangement<AppSearchSettingEntity>>(this, {
      async read() {
        const all = AppSearchSettingEntity.entitysWithArray((await SettingApi.getAppSearchSettings()).data);
        return {
          shown: all.filter(({ enableSearch }) => enableSearch),
          hidden: all.filter(({ enableSearch }) => !enableSearch),
        };
      },
      // The place in the array is the order that is saved: shown sources first, hidden ones after
      // them.
      write: (_changes, { shown, hidden }) =>
        SettingApi.setAppSearchSettings([...toItems(shown, true), ...toItems(hidden, false)]),
    });
    sources.showSaveButton();
    const look = { hiddenTitle: '屏蔽', hint: '可以调整搜索结果的排序和显示', hasEyes: true };
    const makeRows = () => {
      const { shown, hidden } = sources.data;
      // Both halves must be empty for the placeholder; with everything hidden, the list still
      // appears.
      return shown.length + hidden.length > 0 ? shownAndHiddenRows(rows, sources, look) : [rows.nothing({})];
    };
    await rows.show(rows.from(sources, makeRows));
  }
}
