/*
 * Loads the radio categories, opens the page at the right category and radio, and carries out what
 * is pressed there. The view reports the tab and radio in front, and these are remembered so that
 * a reload can put the page back where it was. Listening goes to the native player, pushing to
 * BookUtils, and binding to native scan pages. Events from the host flow the other way: they mark
 * the playing track or load the categories again.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import type { RadioEntity } from '@/domain/albums/RadioEntity';
import { BaseController, DApplication, DJumpManager, type Loaded, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { AlbumApi } from '../../../api/AlbumApi';
import { BookUtils } from '../../../books/bookFlows';
import { findRadio, RadioCategory } from '../../../records/RadioCategory';
import { RadioCategoriesView } from './RadioCategoriesView';
import { radioGuideSteps } from './radioGuideSteps';

const { highTrack } = TrackDecorators;

interface RadioParams {
  categoryId?: Id;
  radioId?: Id;
}

/** The maker's radios: a parent plays one here or on the device, or lets an NFC card start it. */
export class RadioCategoriesController extends BaseController<RadioParams, RadioCategoriesView> {
  /**
   * Begins with the category the page was opened for, then follows the tab in front. A reload
   * reads it to find its place.
   */
  private categoryId = this.getParams().categoryId;
  /** The radio in front of each category: where the page opens again when an NFC card was bound. */
  private readonly radioIds = new Map<Id | undefined, Id>();
  /**
   * Settled in controllerMount before the page is made. Both the page and the guide steps depend
   * on it.
   */
  private canBindNfc = true;
  private readonly categories = new LoadedValue<RadioCategory[]>(this, {
    load: async () => RadioCategory.entitysWithArray((await AlbumApi.getRadioCategories()).data),
    show: (categories) => this.showCategories(categories),
    follow: ({ length }) => length > 0 && void this.startGuide(),
  });

  override async controllerMount(): Promise<void> {
    // The two device checks run side by side, and a single true is enough to turn NFC binding off.
    const kinds = await Promise.all([DeviceUtil.isTypeOfK1(), DeviceUtil.isTypeOfMax()]);
    this.canBindNfc = !kinds.includes(true);
    const page = await this.initPageView(RadioCategoriesView, {
      canBindNfc: this.canBindNfc,
      // Tracks are asked for by the radio's uid and the page query; the categoryId in the request
      // is not used here. Missing data becomes an empty object.
      getTracksData: async ({ uid, query }) => (await AlbumApi.getRadioTracks(uid, query)).data ?? {},
    });
    page
      .on('onBackPress', () => this.onBackPress())
      .on('onPressPushToDevice', (tracks) => this.onPressPushToDevice(tracks))
      .on('onPressPlayTracks', (tracks) => this.onPressPlayTracks(tracks))
      .on('onPressTrack', (tracks, index) => this.onPressTrack(tracks[index], tracks, index))
      .on('onPressBindNfc', (radio) => this.onPressBindNfc(radio))
      .on('onReloadPress', this.categories.reload)
      .on('onChangeTab', (uid) => this.changeTab(uid))
      .on('onCarouselChange', (categoryId, radioId) => this.radioIds.set(categoryId, radioId));
    // The host listeners are set up after the page exists, because their callbacks use it. They
    // are given to endWithScreen so that they do not outlive the screen.
    this.endWithScreen(listenToHost('musicPlayerSubscription', ({ uid }) => page.onPlayChange(uid)));
    this.endWithScreen(listenToHost('NotifyReplaceNfc', this.categories.reload));
    // Asks once for the track already playing, so its row can be marked without waiting for the
    // next player event. A null becomes undefined, which marks no row.
    VLKNativePlugin.getPlayingTrackId((uid) => page.onPlayChange(uid ?? undefined));
    this.categories.load();
  }

  /**
   * A remembered radio wins over the one in the parameters. If radio 31 was last in front in
   * category 7, a reload looks for 31 there, whatever radioId the page was opened with. While the
   * list is empty no category is found, so categoryId keeps its wish until the list arrives. After
   * that it takes the uid of the category really shown.
   */
  private showCategories({ value = [], status }: Loaded<RadioCategory[]>): void {
    const radioId = this.radioIds.get(this.categoryId) ?? this.getParams().radioId;
    const place = findRadio(value, this.categoryId, radioId);
    this.viewPage?.reloadCategoriesData(value, status, place);
    const category = value[place.categoryPosition];
    if (category) this.categoryId = category.uid;
  }

  /**
   * categoryId is set first, so that a reload comes back to this tab. The tracker gets the uid as
   * text, for example '7', as both module code and title.
   */
  private changeTab(uid: number): void {
    this.categoryId = uid;
    const { fromPage, pageName, traceId } = this;
    this.mModuleCode = String(uid);
    DApplication.trackTabShow(fromPage, pageName, this.mModuleCode, { traceId, p_catId: '', title: this.mModuleCode });
  }

  private async startGuide(): Promise<void> {
    // Without a user id no guide is started.
    if (!(await VLKNativePlugin.getUserId())) return;
    startNoviceGuide(this, DJumpManager.ROUTE_RADIO_CATEGORIES, (guide) => {
      // Shows the first step and hands the rest to its callback. With steps A and B it shows A,
      // then B, and the call with an empty list shows the closing view.
      const showFrom = ([step, ...later]: ReturnType<typeof radioGuideSteps>): void => {
        if (step) GuideManager.showGuideView(guide, [step], () => showFrom(later));
        else GuideManager.showCompleteGuideView(guide);
      };
      showFrom(radioGuideSteps(this.canBindNfc));
    });
  }

  @highTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }

  // ---- Listening ----

  private play(tracks: Album[], index?: number): void {
    // The index is compared with undefined and not tested for truth, so the first track, at 0,
    // still sends its index. Playing the whole radio sends no index key.
    VLKNativePlugin.doOpenNativePlayerCenter({
      tracks,
      isOpen: false,
      ...(index !== undefined && { index }),
      sourcePageCode: 'AccountMineNfcController',
      sourceButtonCode: 'openPlay',
    });
  }

  @highTrack()
  onPressPlayTracks(tracks: Album[]): void {
    this.play(tracks);
  }

  /**
   * The body plays from the list and the index. The first argument is there for the decorator and
   * may be undefined.
   */
  @highTrack(null, 0)
  onPressTrack(_track: Album | undefined, tracks: Album[], index: number): void {
    this.play(tracks, index);
  }

  @highTrack()
  onPressPushToDevice(tracks: Album[]): void {
    void BookUtils.pushBookToDevice({ tracks }, this);
  }

  /**
   * A radio with an nfcId goes to the result page to have its card replaced, and one without goes
   * to the scanner. The id is filled up to ten characters, so 1234567 is sent as '0001234567'; a
   * longer id stays as it is.
   */
  @highTrack(null, 0)
  onPressBindNfc({ uid, name, nfcId }: RadioEntity): void {
    if (nfcId) {
      const params = { type: 'radioNfcReplace', uid, nfcId: String(nfcId).padStart(10, '0') };
      this.openPage(DJumpManager.NATIVE_SCAN_NFC_RESULT_HOME_CODE, params);
    } else this.openPage(DJumpManager.NATIVE_QRCODE_SCAN_HOME_CODE, { type: 'radio', uid, name });
  }
}
