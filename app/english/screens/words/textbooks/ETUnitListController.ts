/*
 * Lists the units of one textbook page by page and opens the words of the unit that is pressed.
 * PagedList asks for the pages and reports them to the view; the view's events drive its loading.
 */
import { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { PagedList } from '@/widgets/lists/PagedList';
import { EnglishApi } from '../../../api/EnglishApi';
import { readPage } from '../../../records/readPage';
import { TextbookUnit } from '../../../records/TextbookEntity';
import { ETUnitListView } from './ETUnitListView';

interface ETUnitListParams {
  /** Of the textbook. */
  uid?: Id;
  title?: string;
}

export class ETUnitListController extends BaseController<ETUnitListParams, ETUnitListView> {
  private readonly units = new PagedList<TextbookUnit>(this, {
    // The uid is read at each request, not when the field is made, since it is set at mount.
    load: async ({ offset, limit }) =>
      readPage(TextbookUnit, await EnglishApi.getEnglishUnitlist(this.mUid, { offset, limit })),
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  override async controllerMount({ uid = '0', title = '人教版' }: ETUnitListParams): Promise<void> {
    // Has to come before the reload below, which already sends it.
    this.mUid = uid;
    const page = await this.initPageView(ETUnitListView, { title });
    page
      .on('onLoadMore', this.units.loadMore)
      .on('onReloadPress', this.units.reload)
      .on('onPressItem', ({ unitId }) => {
        // The type makes WordList read uid as that of a unit, not of a letter or a phoneme.
        this.openPage('WordList', { uid: unitId, type: 'unit' });
      });
    this.units.reload();
  }
}
