/*
 * Runs the page of a set of series: it loads the set, passes each state of that load to the view,
 * and opens a series, the rating page or sharing when asked. Going back, choosing a series and
 * sharing go through methods of their own, because the tracking decorators sit on methods.
 */
import { areCommentsHidden } from '@/domain/comments/areCommentsHidden';
import { scoreOfStar } from '@/domain/comments/starScore';
import { BaseController, LoadedValue } from '@/framework';
import { CommentType } from '@/framework/enums';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { BookApi } from '../../../api/BookApi';
import { shareBookList } from '../../../books/shareBookList';
import { BookSeriesSetsEntity } from '../../../records/BookSeriesEntity';
import type { SeriesRecord } from '../../../widgets/SeriesCell';
import { BookSeriesSetsView } from './BookSeriesSetsView';

const { clickTrack, highTrack, shareTrack } = TrackDecorators;

/** A set of series. */
export class BookSeriesSetsController extends BaseController<{ uid?: Id }> {
  /**
   * The decorator on onPressSeries names this field by a string, so the two have to be renamed
   * together. It holds zero and an empty name until the set has loaded.
   */
  trackData = { sUid: 0, sName: '' };

  override async controllerMount({ uid = 0 }: { uid?: Id }): Promise<void> {
    this.mUid = uid;
    const page = await this.initPageView(BookSeriesSetsView, { uid, isNotShowComment: await areCommentsHidden() });
    const sets = new LoadedValue<BookSeriesSetsEntity>(this, {
      load: async () => BookSeriesSetsEntity.entityWithObject((await BookApi.getBookSeriesSetsNew(uid)).data),
      show: (loaded) => {
        // Filled before the view gets the set, so the data is there when the first series can be
        // pressed.
        if (loaded.value) this.trackData = { sUid: loaded.value.uid, sName: loaded.value.name };
        page.reloadData(loaded);
      },
    });
    page
      .on('onBackPress', () => this.handleOnBackPress())
      .on('onReloadPress', sets.reload)
      .on('onPressSeries', (series) => this.onPressSeries(series))
      .on('onPressStar', (index) => {
        const params = { score: scoreOfStar(index), uid, type: CommentType.booklistgroup };
        this.openPage('MakeComment', params);
      })
      .on(
        'onRightPress',
        () => void shareBookList(this, uid, 'bookListGroup', (scene) => this.handleOnSharePress(scene)),
      );
    sets.load();
  }

  @clickTrack()
  handleOnBackPress(): void {
    this.dissmissViewController();
  }

  @highTrack('trackData', 0)
  onPressSeries({ uid }: SeriesRecord): void {
    this.openPage('BookSeriesReal', { uid });
  }

  /**
   * Called with the scene for the sake of its decorator; the body has nothing to add.
   */
  @shareTrack()
  handleOnSharePress(_scene: number): void {}
}
