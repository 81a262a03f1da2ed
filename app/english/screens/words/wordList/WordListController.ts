/*
 * Lists words that belong to a unit, a letter or a phoneme. The type picks the request and the uid
 * says whose words are meant; the pages go from there to the view. A press on a word opens its
 * details, and the study button passes the loaded words on to EditWordList.
 */
import { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import { EnglishApi } from '../../../api/EnglishApi';
import { readPage } from '../../../records/readPage';
import { PLAIN_CARD, WordEntity } from '../../../records/WordEntity';
import { WordListView } from './WordListView';

export enum WordSourceType {
  sourceTypeLetter = 'letter',
  sourceTypePhoneme = 'phoneme',
  sourceTypeUnit = 'unit',
}

/**
 * The functions are called detached from EnglishApi, so one that is added here must not rely on
 * "this". A new source type needs an entry, or its list stays empty.
 */
const REQUESTS = {
  [WordSourceType.sourceTypeLetter]: EnglishApi.getRelatedFormLetter,
  [WordSourceType.sourceTypePhoneme]: EnglishApi.getRelatedFormPhoneme,
  [WordSourceType.sourceTypeUnit]: EnglishApi.getWordFromUnit,
};

/** The words of a textbook's unit, or those that belong to a letter or a phoneme. */
export class WordListController extends BaseController<{ uid?: Id; type?: `${WordSourceType}` }, WordListView> {
  private readonly words = new PagedList<WordEntity>(this, {
    load: async ({ offset, limit }) => {
      const { type } = this.getParams();
      const request = type && REQUESTS[type];
      // Without a known type there is nothing to ask for: the list ends at once, empty, instead of
      // failing.
      if (!request) return { rows: [], isOver: true };
      return readPage(WordEntity, await request(this.mUid, { offset, limit }), { extra: PLAIN_CARD });
    },
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  override async controllerMount({ uid = 0 }: { uid?: Id }): Promise<void> {
    // Set before the reload below, whose request reads it.
    this.mUid = uid;
    const page = await this.initPageView(WordListView);
    page
      .on('onLoadMore', this.words.loadMore)
      .on('onReloadPress', this.words.reload)
      .on('onPressWord', (word) => this.openPage('WordDetail', { uid: word.uid }))
      .on('onPressStudy', () => this.onPressStudy());
    this.words.reload();
  }

  @TrackDecorators.highTrack()
  onPressStudy(): void {
    // Passes the rows held at the moment of the press; EditWordList takes them as its whole list
    // and doesn't ask the server again.
    this.openPage('EditWordList', { data: this.words.rows });
  }
}
