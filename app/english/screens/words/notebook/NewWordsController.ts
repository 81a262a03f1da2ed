/*
 * Lists words page by page, from the notebook or, with a type, from another source, and leads to
 * the page where they are chosen. The same type decides the request, the view's action and what
 * SelectWordList does: delete from the notebook or add to it.
 */
import { BaseController } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { EnglishApi } from '../../../api/EnglishApi';
import { readPage } from '../../../records/readPage';
import { PLAIN_CARD, WordEntity } from '../../../records/WordEntity';
import { NewWordsView } from './NewWordsView';

interface NewWordsParams {
  /** Where the words come from; without one they are those of the notebook. */
  type?: string;
  title?: string;
}

/** The notebook of the Memoro device, or the words that a parent can add to it. */
export class NewWordsController extends BaseController<NewWordsParams, NewWordsView> {
  private readonly words = new PagedList<WordEntity>(this, {
    load: async ({ offset, limit }) => {
      const { type } = this.getParams();
      const page = { offset, limit };
      const answer = type
        ? await EnglishApi.getNotebookWordListByType(type, page)
        : await EnglishApi.getNotebookNewWords(page);
      return readPage(WordEntity, answer, { extra: PLAIN_CARD });
    },
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  override async controllerMount({ type = '', title }: NewWordsParams): Promise<void> {
    // An empty title falls back to the default as well, which a default parameter would not do.
    const page = await this.initPageView(NewWordsView, { title: title || 'Mirelo课程生词本', isNotebook: !type });
    page
      .on('onLoadMore', this.words.loadMore)
      .on('onReloadPress', this.words.reload)
      .on('onPressEdit', () => {
        // SelectWordList calls this back once words are deleted, before it closes, so the list
        // under it is read again and no longer shows them.
        const params = { isDelete: true, callback: this.words.reload };
        this.openPage('SelectWordList', params);
      })
      .on('onPressAdd', () => this.openPage('SelectWordList', { type }));
    // The first load starts after the view exists and its events are bound; show skips a view that
    // isn't there.
    this.words.reload();
  }
}
