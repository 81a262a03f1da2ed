/*
 * Loads the categories and opens the list page that belongs to the one pressed. The opened page
 * gets a callback that refreshes the categories here, so changes made further in can reach this
 * page.
 */
import { BaseController, LoadedValue } from '@/framework';
import { KnowledgeApi } from '../../api/KnowledgeApi';
import { KnowledgeCategory } from '../../records/KnowledgePointEntity';
import { KnowledgeHomeView } from './KnowledgeHomeView';

/** The parts of the library: what the child has practised by ear, and what it finds hard. */
export class KnowledgeHomeController extends BaseController<object, KnowledgeHomeView> {
  private readonly categories = new LoadedValue<KnowledgeCategory[]>(this, {
    // The answer may come without data, in which case undefined is passed on for the items.
    load: async () => KnowledgeCategory.entitysWithArray((await KnowledgeApi.getKnowledgeInfo()).data?.items),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(KnowledgeHomeView);
    page.on('onReloadPress', this.categories.reload).on('onPressItem', (category) => this.openCategory(category));
    this.categories.load();
  }

  private openCategory({ code, name }: KnowledgeCategory): void {
    // Only the code 'HearRead' has a list page of its own; all other codes share KnowledgeList.
    const route = code === 'HearRead' ? 'KnowledgeHearReadList' : 'KnowledgeList';
    const params = { code, name, refreshCallback: this.categories.refresh };
    this.openPage(route, params);
  }
}
