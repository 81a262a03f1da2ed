/*
 * Turns the cards and figures of one day into a page that can be shared as a picture. The
 * parameters become the view's arguments at once, while the child and the QR code follow later,
 * each without holding up the other. Sharing shows the footer with the code for as long as the
 * sheet is in use, then hides it again. Saving, sending and going back each pass through a
 * decorated method, so that they are tracked.
 */
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { BaseController, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { drawQrCode } from '@/widgets/flows/drawQrCode';
import { showImageShareSheet } from '@/widgets/flows/shareImage';
import { EnglishApi } from '../../../api/EnglishApi';
import { findStudyKind } from '../../../flows/studyKinds';
import { StatisticalEntity } from '../../../records/StatisticalEntity';
import { StudyItem } from '../../../records/StudyItem';
import { LetterCardShareView } from './LetterCardShareView';

const { highTrack, shareTrack } = TrackDecorators;

interface LetterCardShareParams {
  /** "YYYY-MM-DD" */
  date?: string;
  datas?: object[];
  statistical?: object;
  /** The code of the tab that the cards come from. */
  type?: string;
}

/** More cards make a picture that nobody reads, and that a phone can hardly draw. */
const LIMIT_COUNT = 60;

/** A picture of what the child studied on a day. */
export class LetterCardShareController extends BaseController<LetterCardShareParams, LetterCardShareView> {
  /**
   * Named as a string in the decorator of `handleSaveImage`, so renaming one means renaming the
   * other.
   */
  trackData = {};
  /** The picture does without it. */
  private readonly code = new LoadedValue<{ qrCodeText: string; qrImage: string }>(this, {
    load: async () => {
      // Without a link no code is drawn, and the empty string makes the view leave it out of the
      // footer.
      const { qrCodeLink, qrCodeText } = (await EnglishApi.getShareData()).data;
      return { qrCodeText: qrCodeText ?? '', qrImage: qrCodeLink ? await drawQrCode(qrCodeLink) : '' };
    },
    show: ({ value }) => value && this.viewPage?.reloadData(value.qrCodeText, value.qrImage),
  });

  override async controllerMount(params: LetterCardShareParams): Promise<void> {
    // A missing list counts as empty. Of 75 records the first 60 are kept and `showMore` is true;
    // with exactly 60 it is false.
    const { date = '', datas = [], statistical } = params;
    // Needed before the cards, because the kind knows how to read a plain record into an item.
    const kind = findStudyKind(params.type);
    // From another container the cards come as plain records.
    const cards = datas.slice(0, LIMIT_COUNT).map((card) => (card instanceof StudyItem ? card : kind.read(card)));
    this.trackData = { date, type: kind.code };
    const page = await this.initPageView(LetterCardShareView, {
      date,
      kind,
      datas: cards,
      showMore: datas.length > LIMIT_COUNT,
      LIMIT_COUNT,
      statistical: statistical && StatisticalEntity.entityWithObject(statistical),
    });
    page.on('onPressShare', () => this.onPressShare());
    // Runs only once the page exists, since the answer is handed straight to it.
    void this.getBaby();
    this.code.load();
  }

  private async getBaby(): Promise<void> {
    const baby = await VLKNativePlugin.getCurrentBabyInfo();
    if (this.controllerIsActive) this.viewPage?.refreshHead(new BabyEntity(baby));
  }

  private onPressShare(): void {
    // Held in a constant, so the footer is hidden on the same page on which it was shown.
    const page = this.viewPage;
    if (!page) return;
    // Comes before the sheet opens, so that the footer is part of the picture.
    page.setFooterVisibleEnable(true);
    showImageShareSheet(this, {
      // The node is looked up when the sheet asks for the image, not when it opens.
      getImage: () => ({ view: page.getShareViewNode() }),
      onSaved: () => this.handleSaveImage(),
      onSent: (scene) => this.handleWechatShare(scene),
      onEnd: () => page.setFooterVisibleEnable(false),
    });
  }

  @shareTrack()
  handleWechatShare(_scene: number): void {}

  @highTrack('trackData')
  handleSaveImage(): void {}

  @highTrack()
  handleOnBackPress(): void {
    this.dissmissViewController();
  }

  override navLeftButtonPress(): void {
    // Goes through the decorated method instead of closing the page directly, or this way back
    // wouldn't be tracked.
    this.handleOnBackPress();
  }
}
