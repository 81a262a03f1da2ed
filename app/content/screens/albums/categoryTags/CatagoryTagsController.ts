/*
 * Lets the parent narrow albums down by first category, second category and label. Loading the
 * categories leads to a choice, and each new choice restarts the paged album list, whose requests
 * are built from that choice. The view gets tabs, choice and paged rows as separate parts of its
 * state.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { openAlbum } from '@/domain/albums/openAlbum';
import { BaseController, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { PagedList } from '@/widgets/lists/PagedList';
import { clampPage } from '@/widgets/tabs/Pager';
import { AlbumApi } from '../../../api/AlbumApi';
import { type CategoryLabel, FirstCategory, type SecondCategory } from '../../../records/CategoryTag';
import { CatagoryTagsView } from './CatagoryTagsView';

interface CategoryParams {
  title?: string;
  initialPage?: number;
  /** Only albums of this announcer. */
  announcerId?: Id;
}

/** What is chosen on each level. */
export interface CategoryChoice {
  first?: FirstCategory;
  second?: SecondCategory;
  label?: CategoryLabel;
}

/**
 * Picks the first label along with a second category: labels A and B give A. Without labels it is
 * undefined, and the request then carries no categoryTagId.
 */
const startWith = (second?: SecondCategory): Omit<CategoryChoice, 'first'> => ({ second, label: second?.labels[0] });

/** Albums by what they are about. */
export class CatagoryTagsController extends BaseController<CategoryParams, CatagoryTagsView> {
  private choice: CategoryChoice = {};
  /** Where the first category stands. */
  private firstIndex: number | undefined;
  private readonly tabs = new LoadedValue<FirstCategory[]>(this, {
    load: async () => {
      const { announcerId = 0 } = this.getParams();
      return FirstCategory.entitysWithArray((await AlbumApi.getCategoryTags({ announcerId })).data);
    },
    // As long as no categories are there, the place is set to initialPage. Once there is a value
    // it is left alone, so a refresh keeps the tab that the parent chose.
    show: (tabs) => {
      this.viewPage?.reloadData({ tabs });
      if (!tabs.value) this.firstIndex = this.getParams().initialPage;
    },
    follow: ({ length }) => this.chooseFirst(clampPage(this.firstIndex, length)),
  });
  private readonly albums = new PagedList<Album>(this, {
    load: async ({ offset, limit }) => {
      // Read anew for every request, so further pages belong to the same choice as long as choose
      // restarts the list with each change.
      const { first, second, label } = this.choice;
      const { datas = [], count } =
        (
          await AlbumApi.getCategoryTagsAlbums(this.getParams().announcerId ?? 0, {
            offset,
            limit,
            firstCategoryId: first?.uid ?? 0,
            // The entry for everything has the id 0.
            ...(Number(second?.uid) > 0 && { secondCategoryId: second?.uid }),
            ...(Number(label?.uid) > 0 && { categoryTagId: label?.uid }),
          })
        ).data ?? {};
      return { rows: datas, total: count };
    },
    show: (paged) => this.viewPage?.reloadData({ paged }),
  });

  override async controllerMount({ title = '', initialPage = 0 }: CategoryParams): Promise<void> {
    const page = await this.initPageView(CatagoryTagsView, { title, initialPage });
    page
      .on('onChangeTab', (index) => this.chooseFirst(index))
      .on('onChangeTwoChildTab', (second) => this.choose({ ...this.choice, ...startWith(second) }))
      .on('onChangeThreeChildTab', (label) => this.choose({ ...this.choice, label }))
      .on('onLoadMore', this.albums.loadMore)
      .on('onPressItem', (album) => void openAlbum(this, album))
      .on('onReloadPress', this.tabs.reload)
      .on('onReloadAlbums', this.albums.reload);
    this.tabs.load();
  }

  /**
   * Starts the new category with its first child and that child's first label. The place is
   * remembered even if no category stands there, but the choice then stays as it was.
   */
  private chooseFirst(index: number): void {
    this.firstIndex = index;
    const first = this.tabs.value?.[index];
    if (first) this.choose({ first, ...startWith(first.childTags[0]) });
  }

  /**
   * The choice must be stored before the reload, because loading the albums reads it from the
   * field.
   */
  private choose(choice: CategoryChoice): void {
    this.choice = choice;
    this.viewPage?.reloadData({ choice });
    this.albums.reload();
  }
}
