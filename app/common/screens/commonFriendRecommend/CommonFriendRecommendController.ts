/*
 * Lets the user choose a poster, takes a picture of the card that shows it and delivers the
 * picture to the chosen target. Loaded posters go to the view, and the first is selected without a
 * tap; a newly selected poster reaches the card after its QR code is drawn. A delivered share is
 * reported to the server under `taskId`, and the answer 'done' sends out the events about the
 * finished task.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { type Id, readId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { ShareButton } from '@/framework/utils/Consts';
import { drawQrCode } from '@/widgets/flows/drawQrCode';
import { deliverPicture, takePicture } from '@/widgets/flows/shareImage';
import { UIKit } from '@/widgets/UIKit';
import { FriendRecommendApi, type SharePoster, type SharePosters } from '../../api/FriendRecommendApi';
import { CommonFriendRecommendView } from './CommonFriendRecommendView';

interface FriendRecommendParams {
  /** The set of posters. */
  codeId?: Id;
  /** The task that a share completes. */
  uid?: Id;
}

/**
 * Whatever isn't a number other than zero becomes 0: a missing value, '' and 'abc' all do, while
 * '12' goes through `readId`.
 */
const toId = (value: Id = 0): Id => (Number(value) ? readId(value) : 0);

/** Shares a poster of the app with friends, which earns Vel币. */
export class CommonFriendRecommendController extends BaseController<FriendRecommendParams, CommonFriendRecommendView> {
  /**
   * The click tracking below refers to this field by the string 'mShare', so the two names must
   * change together.
   */
  mShare: SharePoster | undefined;
  private taskId: Id = 0;
  private posterOnCard: SharePoster | undefined;
  private isSharing = false;
  private readonly posters = new LoadedValue<SharePosters>(this, {
    load: () => FriendRecommendApi.getSharePosters(toId(this.getParams().codeId)),
    show: (loaded) => {
      this.viewPage?.reloadData(loaded);
      const [first] = loaded.value?.posters ?? [];
      // After a reload the user's choice stands: the first poster is taken only while none is
      // chosen.
      if (first && !this.mShare) this.select(first);
    },
  });

  override async controllerMount({ uid }: FriendRecommendParams): Promise<void> {
    this.taskId = toId(uid);
    const page = await this.initPageView(CommonFriendRecommendView);
    page
      .on('onFriendRecommendPress', (card) => void this.onFriendRecommendPress(card))
      .on('onItemSelected', (poster) => this.onItemSelected(poster))
      .on('onReloadPress', this.posters.reload);
    this.posters.load();
  }

  // ---- Choosing a poster ----

  @TrackDecorators.cellTrack()
  onItemSelected(poster: SharePoster): void {
    this.select(poster);
  }

  private select(poster: SharePoster): void {
    this.mShare = poster;
    // A tap on the poster that is already on the card, or on its way there, draws no second code.
    if (poster.uid !== this.posterOnCard?.uid) void this.showOnCard(poster);
  }

  private async showOnCard(poster: SharePoster): Promise<void> {
    // Noted before the wait, so that a later tap can replace it. If B is tapped while the code for
    // A is being drawn, A's call finds B here and stops, and a slow drawing can't push B off the
    // card.
    this.posterOnCard = poster;
    const { link } = poster;
    const code = await drawQrCode(link);
    // The user may have tapped the next one by now.
    if (!this.controllerIsActive || poster !== this.posterOnCard) return;
    this.viewPage?.showPoster(poster, code);
  }

  // ---- Sharing ----

  @TrackDecorators.clickTrack({ imageId: 'mShare' })
  async onFriendRecommendPress(card: unknown): Promise<void> {
    // Further presses are dropped while the picture is being taken, so that they don't start a
    // second one.
    if (this.isSharing) return;
    this.isSharing = true;
    DApplication.showWait('', this);
    const picture = await takePicture({ view: card });
    DApplication.hideWait(this);
    this.isSharing = false;
    // The page may have closed during the wait. The flag and the wait sign are reset before this
    // check, and no share view opens.
    if (!this.controllerIsActive) return;
    UIKit.showShareView(this, [], ({ id }: ShareButton) => this.share(id, picture.uri));
  }

  @TrackDecorators.shareTrack()
  share(scene: number, uri: string | undefined): void {
    void this.deliver(scene, uri);
  }

  private async deliver(scene: number, uri: string | undefined): Promise<void> {
    // A share that wasn't delivered is not reported as a finished task.
    if (await deliverPicture({ uri }, scene)) await this.commitTask();
  }

  /** The server decides whether a share, also a repeated one, finishes the task of the day. */
  private async commitTask(): Promise<void> {
    const { taskId } = this;
    try {
      const { data } = await this.inItsName(() => FriendRecommendApi.commitShareTask(taskId));
      // Any other answer ends here without an event, and so does 'done' if the page has closed
      // meanwhile.
      if (data !== 'done' || !this.controllerIsActive) return;
      this.emitEvent('updateMissionScorePoints');
      this.emitEvent('updateMissionFinishTask', { taskType: 'daily', taskId });
    } catch (failure) {
      // A failed report ends in the log alone, since the picture has already been delivered by
      // then.
      Logger.info('The share does not count.', failure);
    }
  }

  @TrackDecorators.clickTrack()
  override navRightButtonPress(): void {
    this.openPage('CommonFriendRecommendReport');
  }
}
