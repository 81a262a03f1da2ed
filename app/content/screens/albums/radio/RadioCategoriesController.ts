import type { Album } from '@/common/records/AlbumEntity';
import type { RadioEntity } from '@/common/records/RadioEntity';
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { AlbumApi } from '../../../api/AlbumApi';
import { BookUtils } from '../../../books/bookFlows';
import { findRadio, RadioCategory } from '../../../records/RadioCategory';
import { RadioCategoriesView } from './RadioCategoriesView';
import { radioGuideSteps } from './radioGuideSteps';

const { highTrack } = TrackDecorators;

interface RadioParams {
  categoryId?: number | string;
  radioId?: number | string;
}

/** The maker's radios: a parent plays one here or on the device, or lets an NFC card start it. */
export class RadioCategoriesController extends BaseController<RadioParams> {
  private page: RadioCategoriesView | undefined;
  private categoryId = this.getParams().categoryId;
  private radioId = this.getParams().radioId;
  private readonly categories = new LoadedValue<RadioCategory[]>(this, {
    load: async () => RadioCategory.entitysWithArray((await AlbumApi.getRadioCategories()).data),
    show: ({ value = [], status }) =>
      this.page?.reloadCategoriesData(value, status, findRadio(value, this.categoryId, this.radioId)),
  });

  override async controllerMount(): Promise<void> {
    const kinds = await Promise.all([DeviceUtil.isTypeOfK1(), DeviceUtil.isTypeOfMax()]);
    const page = await this.initPageView(RadioCategoriesView, {
      canBindNfc: !kinds.includes(true),
      getTracksData: async ({ uid, query }) => (await AlbumApi.getRadioTracks(uid, query)).data ?? {},
    });
    this.page = page;
    page
      .on('onBackPress', () => this.onBackPress())
      .on('onPressPushToDevice', (tracks) => this.onPressPushToDevice(tracks))
      .on('onPressPlayTracks', (tracks) => this.onPressPlayTracks(tracks))
      .on('onPressTrack', (tracks, index) => this.onPressTrack(tracks[index], tracks, index))
      .on('onPressBindNfc', (radio) => this.onPressBindNfc(radio))
      .on('onReloadPress', this.categories.reload)
      .on('onChangeTab', (uid) => this.changeTab(uid))
      .on('onCarouselChange', (uid) => {
        this.radioId = uid;
      });
    this.endWithScreen(listenToHost('musicPlayerSubscription', ({ uid }) => page.onPlayChange(uid)));
    this.endWithScreen(listenToHost('NotifyReplaceNfc', this.categories.reload));
    VLKNativePlugin.getPlayingTrackId((uid) => page.onPlayChange(uid ?? undefined));
    this.categories.load();
    if (await VLKNativePlugin.getUserId()) this.startGuide();
  }

  private changeTab(uid: number): void {
    this.categoryId = uid;
    const { fromPage, pageName, traceId } = this;
    this.mModuleCode = String(uid);
    DApplication.trackTabShow(fromPage, pageName, this.mModuleCode, { traceId, p_catId: '', title: this.mModuleCode });
  }

  private startGuide(): void {
    startNoviceGuide(this, DJumpManager.ROUTE_RADIO_CATEGORIES, (guide) => {
      const showFrom = ([step, ...later]: ReturnType<typeof radioGuideSteps>): void => {
        if (step) GuideManager.showGuideView(guide, [step], () => showFrom(later));
        else GuideManager.showCompleteGuideView(guide);
      };
      showFrom(radioGuideSteps());
    });
  }

  @highTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }

  // ---- Listening ----

  private play(tracks: Album[], index?: number): void {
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

  @highTrack(null, 0)
  onPressTrack(_track: Album | undefined, tracks: Album[], index: number): void {
    this.play(tracks, index);
  }

  @highTrack()
  onPressPushToDevice(tracks: Album[]): void {
    void BookUtils.pushBookToDevice({ tracks }, this);
  }

  @highTrack(null, 0)
  onPressBindNfc({ uid, name, nfcId }: RadioEntity): void {
    const jump = nfcId
      ? {
          code: DJumpManager.NATIVE_SCAN_NFC_RESULT_HOME_CODE,
          params: { type: 'radioNfcReplace', uid, nfcId: String(nfcId).padStart(10, '0') },
        }
      : { code: DJumpManager.NATIVE_QRCODE_SCAN_HOME_CODE, params: { type: 'radio', uid, name } };
    void DJumpManager.doJump(jump, this);
  }
}
