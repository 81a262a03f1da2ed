/*
 * Lets the parent drag collections into another order and sends their uids on saving. A draft
 * holds the list: a drag only writes the new order into the draft, and the save button sends it.
 * The opener is told after the post, so that it can read the new order.
 */
import type { RefreshesOpener } from '@/framework';
import { arrangeEntries } from '@/framework/loading/entries';
import { SettingApi } from '../../../api/SettingApi';
import { Draft } from '../../../data/Draft';
import { DraggableGroupOption } from '../../../options/DraggableGroupOption';
import { SortableOption } from '../../../options/SortableOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { PortalCollection } from '../../../records/PortalCollection';

/** In which order the simple launcher shows the parent's collections. */
export class SettingSimpleModeSortController extends BaseSettingController<RefreshesOpener> {
  override readonly title = '排序';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const order = new Draft<{ collections: PortalCollection[] }>(this, {
      async read() {
        const { data } = await SettingApi.getCollectionList();
        const collections = PortalCollection.entitysWithArray<PortalCollection>(data?.datas);
        // Collections outside the portal are dropped here, so their uids are not in the saved
        // order either.
        return { collections: collections.filter(({ showInPortal }) => showInPortal) };
      },
      write: async (_changes, { collections }) => {
        await SettingApi.postSettingSimpleModeSort({ collectionIds: collections.map(({ uid }) => uid) });
        // Comes after the awaited post: if that throws, the opener isn't told of an order that was
        // not saved.
        this.emitCallbackListener('refreshCallback', {});
      },
    });
    order.showSaveButton();
    const makeRows = () => {
      const { collections } = order.data;
      if (collections.length === 0) return [rows.nothing({})];
      const group = {
        childrenHeight: DraggableGroupOption.CHILDREN_HEIGHT_HAS_ICON,
        children: collections.map(({ uid, name, coverUrl: icon }) => SortableOption.create({ name, icon, ext: uid })),
      };
      const sort = ({ option: { children = [] } }: { option: DraggableGroupOption }) => {
        // ext carries the uid of each collection through the drag, so the new order can be read
        // off the moved children.
        const uids = children.map(({ ext }) => ext as number);
        // Works on the draft's current list: with 71, 72, 73, 75 and the last moved up three
        // places, it becomes 75, 71, 72, 73.
        void order.write((now) => ({ collections: arrangeEntries(now.collections, uids, ({ uid }) => uid) }));
      };
      return [rows.button(DraggableGroupOption, group, sort)];
    };
    return rows.show(rows.from(order, makeRows));
  }
}
