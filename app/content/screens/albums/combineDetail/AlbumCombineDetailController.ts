/*
 * Loads a collection of albums, then its article on the side, and turns presses on the page into
 * jumps to albums, comments or offers. The collection goes to the view through refreshData and the
 * article through refreshHtml, so either can change without the other. After a CoinPay event the
 * collection is refreshed by way of reloadOnReturn.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { openAlbum } from '@/domain/albums/openAlbum';
import type { SaleOption } from '@/domain/albums/SaleBar';
import { BaseController, DApplication, DJumpManager, failureText, LoadedValue } from '@/framework';
import { CommentType } from '@/framework/enums';
import { WebViewManager } from '@/framework/jumps/WebViewManager';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { AlbumApi } from '../../../api/AlbumApi';
import { AlbumCombine } from '../../../records/AlbumCombine';
import { AlbumCombineDetailView } from './AlbumCombineDetailView';

const { cellTrack, clickTrack } = TrackDecorators;

/** A collection of albums: what is in it, what others say and what it costs. */
export class AlbumCombineDetailController extends BaseController<{ uid: Id }, AlbumCombineDetailView> {
  private readonly collection = new LoadedValue<AlbumCombine>(this, {
    load: async () => {
      const { data } = await AlbumApi.getAlbumCombineNew(this.getParams().uid);
      const collection = AlbumCombine.entityWithObject(data);
      // Not awaited, so a slow article doesn't hold up the collection. It runs with every load,
      // including refreshes.
      void this.loadIntro(collection);
      return collection;
    },
    show: (collection) => this.viewPage?.refreshData(collection),
  });

  override async controllerMount({ uid }: { uid: Id }): Promise<void> {
    const page = await this.initPageView(AlbumCombineDetailView, { uid });
    page
      .on('onAlbumItemPress', (album) => this.handleOnAlbumItemPress(album))
      .on('onItemPress', (option) => this.handleOnItemPress(option))
      .on('onWebPress', (message) => void WebViewManager.act(message, this))
      .on('onPressStar', (index) => this.rate(index))
      .on('onReloadPress', this.collection.reload)
      .on('onBackPress', () => this.dissmissViewController());
    // Something was paid for: what is open to the family may have changed.
    this.addEventListener('CoinPay', reloadOnReturn(this, this.collection.refresh));
    this.collection.load();
  }

  /** The page can do without the article. */
  private async loadIntro({ articleId }: AlbumCombine): Promise<void> {
    // Without an article id the view keeps its html as it is.
    if (!articleId) return;
    try {
      const { content = '' } = await AlbumApi.getPublicHtml(articleId);
      this.viewPage?.refreshHtml(content);
    } catch (failure) {
      // The failure ends here in a toast, shown only while this page is active; the collection
      // stays on the screen.
      if (this.controllerIsActive) DApplication.showToast(failureText(failure));
    }
  }

  private rate(star: number): void {
    // Stars count from 0 and each is worth two points: the fourth star has index 3 and gives 2 *
    // (3 + 1) = 8.
    const params = { score: 2 * (star + 1), uid: this.getParams().uid, type: CommentType.albumcombine };
    this.openPage('MakeComment', params);
  }

  @cellTrack()
  handleOnAlbumItemPress(album: Album): void {
    void openAlbum(this, album);
  }

  @clickTrack()
  handleOnItemPress({ jump }: SaleOption): void {
    // An option without a jump does nothing when pressed.
    if (jump) void DJumpManager.doJump(jump, this);
  }
}
