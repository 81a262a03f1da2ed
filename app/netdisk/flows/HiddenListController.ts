import { LoadedValue } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import type { VisibilityView, VisibleRow } from '../widgets/VisibilityView';
import { VisibilityController } from './VisibilityController';

/**
 * For what the server keeps as one list of all that is hidden. It is written whole, and never unless it was read: else
 * everything else would show again.
 */
export abstract class HiddenListController extends VisibilityController {
  private readonly hidden = new LoadedValue<Id[]>(this, {
    load: async () => (await this.readHidden()) ?? [],
    show: ({ value }) => this.viewPage?.reloadData({ hiddenList: value }),
  });

  protected abstract readHidden(): Promise<Id[] | undefined>;
  protected abstract writeHidden(ids: Id[]): Promise<unknown>;

  protected override start(page: VisibilityView): void {
    page.on('onReloadPress', this.hidden.refresh);
    super.start(page);
    this.hidden.load();
  }

  protected async hide({ id }: VisibleRow, isHidden: boolean): Promise<void> {
    await this.hidden.change(async (ids) => {
      const others = ids.filter((other) => !isSameId(other, id));
      const wasHidden = others.length < ids.length;
      if (wasHidden === isHidden) return ids;
      const changed = isHidden ? [...ids, id] : others;
      await this.writeHidden(changed);
      return changed;
    });
  }
}
