/*
 * Holds which words are ticked and draws them with WordChooser. The controller supplies the rows
 * through reloadData and may set the choice through reloadDefaultCount; ticks change it here,
 * without asking the controller. Chosen words leave the view with the press on the button.
 */
import type { ReactNode } from 'react';
import type { Id } from '@/framework/records/Id';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import type { WordEntity } from '../../../records/WordEntity';
import { WordChooser } from '../../../widgets/WordChooser';

interface EditWordListEvents {
  onPressBack: [];
  onFull: [];
  onPressStudy: [words: WordEntity[]];
}

interface EditWordListArgs {
  /** So many words can be chosen at once. */
  most?: number;
  buttonText: string;
}

/**
 * The choice is kept as uids beside the rows, not as marks on the words, so new rows can arrive
 * without carrying it.
 */
interface EditWordListState extends ListState<WordEntity> {
  selectLetters: RowSelection<Id>;
}

export class EditWordListView extends ListPageView<
  WordEntity,
  EditWordListArgs,
  EditWordListEvents,
  EditWordListState
> {
  override state: EditWordListState = { paged: NOTHING_LOADED, selectLetters: new RowSelection() };

  override reloadData(paged: PagedRows<WordEntity>): void {
    const uids = paged.rows.map(({ uid }) => uid);
    // The updater form starts from the latest choice, so a tick that is still waiting to be
    // applied isn't lost when a page of words arrives. The choice is then matched with the uids of
    // the rows now shown.
    this.setState(({ selectLetters }) => ({ paged, selectLetters: selectLetters.among(uids) }));
  }

  /**
   * Replaces the whole choice instead of adding to it; an empty array clears it.
   */
  reloadDefaultCount(uids: Id[]): void {
    this.setState({ selectLetters: new RowSelection(uids) });
  }

  override renderChildren(): ReactNode {
    const { selectLetters } = this.state;
    return (
      <WordChooser
        {...this.list}
        selected={selectLetters}
        {...this.props.args}
        noun="词汇"
        onSelect={(selected) => this.setState({ selectLetters: selected })}
        onFull={() => this.emit('onFull')}
        onPressButton={(words) => this.emit('onPressStudy', words)}
        onClose={() => this.emit('onPressBack')}
      />
    );
  }
}
