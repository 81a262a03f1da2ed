/*
 * Holds the ticked uids over a paged list of words and draws them with WordChooser, for adding and
 * deleting alike. The choice begins with what the opener passed in, which has to wait until rows
 * arrive; from then on ticks change it here, and the button sends the chosen uids to the
 * controller.
 */
import type { ReactNode } from 'react';
import type { Id } from '@/framework/records/Id';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import type { WordEntity } from '../../../records/WordEntity';
import { WordChooser } from '../../../widgets/WordChooser';

interface SelectWordListEvents {
  onPressBack: [];
  onPressSelectAll: [];
  onPressAdd: [uids: Id[]];
}

interface SelectWordListState extends ListState<WordEntity> {
  selected: RowSelection<Id>;
}

export class SelectWordListView extends ListPageView<
  WordEntity,
  { isDelete: boolean; selectWords: Id[] },
  SelectWordListEvents,
  SelectWordListState
> {
  override state: SelectWordListState = { paged: NOTHING_LOADED, selected: new RowSelection() };

  /** What the opener has chosen, until the words are there. */
  private chosenBefore: RowSelection<Id> | undefined = new RowSelection(this.props.args.selectWords);

  /**
   * With 81112 chosen by the opener, a first report without rows leaves that choice waiting. The
   * first report with rows applies it, and later ones start from the ticks in the state.
   */
  override reloadData(paged: PagedRows<WordEntity>): void {
    const uids = paged.rows.map(({ uid }) => uid);
    // Copied first, because the field may be cleared on the next line while the updater below can
    // run later. Reading the field inside the updater would lose the opener's choice.
    const { chosenBefore } = this;
    if (uids.length > 0) this.chosenBefore = undefined;
    this.setState(({ selected }) => ({ paged, selected: (chosenBefore ?? selected).among(uids) }));
  }

  /**
   * Called by the controller after adding, when the page stays open beneath the notebook.
   */
  clearSelection(): void {
    this.setState({ selected: new RowSelection() });
  }

  override renderChildren(): ReactNode {
    const { selected } = this.state;
    return (
      <WordChooser
        {...this.list}
        selected={selected}
        noun="单词"
        buttonText={this.props.args.isDelete ? '删除' : '确定添加'}
        onSelect={(chosen) => this.setState({ selected: chosen })}
        onPressSelectAll={() => this.emit('onPressSelectAll')}
        onPressButton={(words) =>
          this.emit(
            'onPressAdd',
            words.map(({ uid }) => uid),
          )
        }
        onClose={() => this.emit('onPressBack')}
      />
    );
  }
}
