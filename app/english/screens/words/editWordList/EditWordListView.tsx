import type { ReactNode } from 'react';
import { BasePageView } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import type { WordEntity } from '../../../records/WordEntity';
import { WordChooser } from '../../../widgets/WordChooser';

interface EditWordListEvents {
  onPressBack: [];
  onLoadMore: [];
  onReloadPress: [];
  onFull: [];
  onPressStudy: [words: WordEntity[]];
}

interface EditWordListArgs {
  /** So many words can be chosen at once. */
  most?: number;
  buttonText: string;
}

interface EditWordListState {
  paged: PagedRows<WordEntity>;
  selectLetters: RowSelection<Id>;
}

export class EditWordListView extends BasePageView<EditWordListArgs, EditWordListEvents, EditWordListState> {
  override hasIPhoneXBottom = true;
  override state: EditWordListState = { paged: NOTHING_LOADED, selectLetters: new RowSelection() };

  reloadData(paged: PagedRows<WordEntity>): void {
    const uids = paged.rows.map(({ uid }) => uid);
    this.setState(({ selectLetters }) => ({ paged, selectLetters: selectLetters.among(uids) }));
  }

  reloadDefaultCount(uids: Id[]): void {
    this.setState({ selectLetters: new RowSelection(uids) });
  }

  override renderChildren(): ReactNode {
    const { paged, selectLetters } = this.state;
    return (
      <WordChooser
        paged={paged}
        selected={selectLetters}
        {...this.props.args}
        noun="词汇"
        onSelect={(selected) => this.setState({ selectLetters: selected })}
        onFull={() => this.emit('onFull')}
        onPressButton={(words) => this.emit('onPressStudy', words)}
        onClose={() => this.emit('onPressBack')}
        onLoadMore={() => this.emit('onLoadMore')}
        onPressReload={() => this.emit('onReloadPress')}
      />
    );
  }
}
