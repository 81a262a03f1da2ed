/*
 * Loads the grades and versions of textbooks, then a paged list of books for each grade in the
 * chosen version. The tags come first: when they arrive, a version is set and the tabs are opened,
 * whose requests read that version. The tags, the tabs and the version each report their own part
 * of the view's state.
 */
import { BaseController, LoadedValue } from '@/framework';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { EnglishApi } from '../../../api/EnglishApi';
import { readPage } from '../../../records/readPage';
import { TextbookEntity, TextbookTag } from '../../../records/TextbookEntity';
import { ETClassifyView } from './ETClassifyView';

interface Tags {
  grades: TextbookTag[];
  versions: TextbookTag[];
}

/** The textbooks of all grades, in one version at a time. */
export class ETClassifyController extends BaseController<object, ETClassifyView> {
  private version: TextbookTag | undefined;

  private readonly tabs = new PagedTabs<TextbookTag, TextbookEntity>(this, {
    load: async ({ tagId }, { offset, limit }) => {
      // Grade 61 in version 71 asks for [61, 71]; if there are no versions, for [61].
      const tagIds = [tagId, ...(this.version ? [this.version.tagId] : [])];
      return readPage(TextbookEntity, await EnglishApi.getTextbooklist(tagIds, { offset, limit }));
    },
    limit: 20,
    show: (shown) => this.viewPage?.reloadData({ shown }),
  });

  private readonly tags = new LoadedValue<Tags>(this, {
    load: async () => {
      const { gradeTags, versionTags } = (await EnglishApi.getTextbookCategorys()).data;
      return { grades: TextbookTag.entitysWithArray(gradeTags), versions: TextbookTag.entitysWithArray(versionTags) };
    },
    show: ({ value, status }) => this.viewPage?.reloadData({ status, versions: value?.versions ?? [] }),
    follow: ({ grades, versions }) => {
      // Each load makes new tag objects, so the earlier version is found again by its tagId. If it
      // is gone the first one is taken, and with no versions it is undefined.
      this.chooseVersion(versions.find(({ tagId }) => tagId === this.version?.tagId) ?? versions[0]);
      // Comes after the version is set, as opening a tab loads its books with it.
      this.tabs.open(grades);
    },
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ETClassifyView);
    page
      .on('onReloadTags', this.tags.reload)
      .on('onChangeTab', this.tabs.change)
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressVersion', (version) => {
        this.chooseVersion(version);
        // Every grade's list belongs to the old version, so reloading the open tab alone would
        // leave the others showing the wrong books.
        this.tabs.reloadAll();
      })
      .on('onPressTextBook', ({ bookId: uid, name: title }) => {
        // A textbook without a bookId, or with 0, opens nothing.
        if (uid) this.openPage('ETUnitList', { uid, title });
      });
    this.tags.load();
  }

  private chooseVersion(version: TextbookTag | undefined): void {
    this.version = version;
    this.viewPage?.reloadData({ version });
  }
}
