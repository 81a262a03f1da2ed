/*
 * Loads the book categories and opens the detail page for the one that is pressed. The detail page
 * receives the whole list of sub-categories and the one to begin with, so it can build its tabs
 * without asking the server for them. Each press does two things: the private open method
 * navigates, and an empty public method gives its decorator the details to track.
 */
import { BaseController, LoadedValue } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { BookApi } from '../../../api/BookApi';
import { BookClassifyView } from './BookClassifyView';

export interface SubCategory {
  uid: number;
  name?: string;
}

export interface BookCategory extends SubCategory {
  iconUrl?: string;
  subCategories?: SubCategory[];
}

const { itemTrack } = TrackDecorators;

/** All kinds of picture books. */
export class BookClassifyController extends BaseController {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BookClassifyView);
    const categories = new LoadedValue<BookCategory[]>(this, {
      // An answer without data counts as an empty list, which the view shows as such.
      load: async () => ((await BookApi.getBookClassifyNew()).data ?? []) as BookCategory[],
      show: (loaded) => page.reloadData(loaded),
    });
    page
      .on('onPressItem', (category, item, index) => {
        this.open(item.name, category, item);
        this.onPressItem({ index, title: category.name, uid: item.uid, name: item.name });
      })
      .on('onPressHeader', (category, index) => {
        // A header stands for the whole category, so its first sub-category is the one to begin
        // with, or undefined if it has none.
        this.open(category.name, category, category.subCategories?.[0]);
        this.onPressHeader({ index, uid: category.uid, title: category.name });
      })
      .on('onReloadPress', categories.reload);
    // Loading starts once the handlers are attached.
    categories.load();
  }

  private open(name = '', { subCategories = [] }: BookCategory, selectItem?: SubCategory): void {
    this.openPage('BookClassifyDetail', { name, subCategories, selectItem });
  }

  @itemTrack()
  onPressItem(_pressed: object): void {}

  @itemTrack()
  onPressHeader(_pressed: object): void {}
}
