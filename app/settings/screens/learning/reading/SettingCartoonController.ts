/*
 * Offers the graded books of one vendor, with a tab for each reading level. The base class runs
 * the loading and the tabs; this class supplies the requests and saves the chosen book together
 * with its level.
 */
import { callOnce } from '@/widgets/flows/callOnce';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { SettingApi } from '../../../api/SettingApi';
import { Ebook, EbookLevelEntity } from '../../../records/Ebook';
import { BookTabsController } from '../books/BookTabsController';
import { SettingCartoonView } from './SettingCartoonView';

interface CartoonParams {
  /** Whose books they are. */
  vendor?: string;
  title?: string;
}

/** The books of the graded-reading app, by reading level. The child goes on with the one that is chosen. */
export class SettingCartoonController extends BookTabsController<CartoonParams, EbookLevelEntity, Ebook> {
  override async controllerMount({ title }: CartoonParams): Promise<void> {
    // The view has to exist before showTabs can connect to it, hence the await.
    this.showTabs(await this.initPageView(SettingCartoonView, { title }));
  }

  private get vendor(): string {
    return this.getParams().vendor ?? '';
  }

  protected async loadTabs(): Promise<EbookLevelEntity[]> {
    const { data } = await SettingApi.getSettingEbooksLevelList({ app: true, vendor: this.vendor });
    return EbookLevelEntity.entitysWithArray(data);
  }

  /**
   * The page request goes into the query, the level into the body: its uid as cateId and its name
   * as level.
   */
  protected async loadBooks(level: EbookLevelEntity, request: PageRequest): Promise<Page<Ebook>> {
    const { uid: cateId, name, tagIds } = level;
    const body = { tagIds, level: name, vendor: this.vendor, cateId };
    const { data } = await SettingApi.postSettingEbookList({ ...request, app: true }, body);
    return { rows: Ebook.entitysWithArray(data?.datas) };
  }

  protected async onPressCell({ uid: eBookId }: Ebook): Promise<void> {
    // The book doesn't say which level it was chosen under, so that is taken from the tab open at
    // the press.
    const level = this.tabs.current;
    const choice = { vendor: this.vendor, cateId: level?.uid, eBookId };
    // Closes only after a successful save; otherwise the parent stays among the books and can
    // choose again.
    if (await callOnce(this, () => SettingApi.postSettingEbooksCate(choice))) this.dissmissViewController();
  }
}
