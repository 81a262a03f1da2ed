/*
 * Opens the report of a month, loads it, and runs its sharing and its guide. The report goes to
 * the view for drawing and is also kept here for tracking. Sharing puts the footer into the poster
 * for a while and takes it out again, whatever the outcome. The guide begins when the view
 * announces its heights and then moves down the report page by page.
 */
import dayjs from 'dayjs';
import { BaseController, LoadedValue } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { GuideStep } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { deviceTime } from '@/framework/utils/zones';
import { SAVE_IMAGE_BUTTON, shareImage } from '@/widgets/flows/shareImage';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { UIKit } from '@/widgets/UIKit';
import { BookApi } from '../../../api/BookApi';
import { toMonth } from '../../../reading/figures';
import { showBaby } from '../../../reading/showBaby';
import { showQrCode } from '../../../reading/showQrCode';
import { type BlockHeights, BookStudyMonthView } from './BookStudyMonthView';
import type { MonthReport } from './MonthReport';
import { monthGuideSteps } from './monthGuideSteps';

const { highTrack, shareTrack } = TrackDecorators;

/** What the child read in a month, beside the month before and other children. */
export class BookStudyMonthController extends BaseController<{ date?: number | string }, BookStudyMonthView> {
  /**
   * The decorator of onPressShare refers to this field by name, so renaming it means changing
   * both. It is empty again whenever a load ends without a value.
   */
  monthData: MonthReport = {};

  override async controllerMount({ date }: { date?: number | string }): Promise<void> {
    // A missing date, an empty one and 0 all lead to the current month of the device. The value
    // has to be year and month without a separator: 202405 becomes 20240501 below, the first of
    // May 2024.
    const month = String(date || toMonth(deviceTime()));
    const page = await this.initPageView(BookStudyMonthView, { firstDay: dayjs(`${month}01`).toDate() });
    const report = new LoadedValue<MonthReport>(this, {
      load: async () => (await BookApi.getBookMonthStatistic({ month })).data ?? {},
      show: ({ value, status }) => {
        this.monthData = value ?? {};
        page.reloadData(value, status);
      },
      follow: ({ qrCodeLink }) => showQrCode(this, qrCodeLink, (qrImage) => page.reloadCode(qrImage)),
    });
    // Attached before the load begins, so that the reload button and the guide have their
    // listeners by the time the report is drawn.
    page
      .on('onPressBack', () => this.onPressBack())
      .on('onReloadPress', report.reload)
      .on('onPressShare', () => this.onPressShare())
      .on('onShowGuideView', (heights) => this.showGuide(heights));
    showBaby(this, (baby) => page.reloadBabyData(baby));
    report.load();
  }

  @highTrack()
  onPressBack(): void {
    this.dissmissViewController();
  }

  /** Only the poster has a footer: it is there while the picture is taken. */
  @highTrack('monthData')
  onPressShare(): void {
    // There is no page until controllerMount has created it, and so nothing to share.
    const { viewPage: page } = this;
    if (!page) return;
    // The footer goes in when the share sheet opens, not when a target is chosen, which leaves
    // time for it to be laid out and counted in the poster's height.
    page.setFooterVisibleEnable(true);
    const hideFooter = (): void => page.setFooterVisibleEnable(false);
    const share = async (target: number): Promise<void> => {
      if (target !== SAVE_IMAGE_BUTTON.id) this.handleWechatShare(target);
      try {
        await shareImage(this, target, page.getPoster());
      } finally {
        // Also runs when sharing throws; otherwise the footer would stay in the report on the
        // screen.
        hideFooter();
      }
    };
    UIKit.showShareView(this, [SAVE_IMAGE_BUTTON], ({ id }) => void share(id), hideFooter);
  }

  /**
   * Called only for the tracking that its decorator adds, hence the empty body.
   */
  @shareTrack()
  handleWechatShare(_scene: number): void {}

  private showGuide(heights: BlockHeights): void {
    startNoviceGuide(this, 'BookStudyMonth', (guide) => {
      // One scroll position for each page of steps. With a headH of 300, a calendarH of 400 and 30
      // for the overlap, the places are 0, 270 and 670.
      const calendarTop = heights.headH - G_PD_WIDTH(30);
      const places = [0, calendarTop, calendarTop + heights.calendarH];
      // Shows the first page of steps and calls itself with the rest when that page is done. When
      // the list has run out, steps is undefined and the guide is completed.
      const showFrom = (page: number, [steps, ...later]: GuideStep[][]): void => {
        if (!steps) {
          GuideManager.showCompleteGuideView(guide);
          return;
        }
        // The first page is shown without scrolling; a page without a place of its own would go to
        // the top.
        if (page > 0) this.viewPage?.scrollToLocation(places[page] ?? 0);
        GuideManager.showGuideView(guide, steps, () => showFrom(page + 1, later));
      };
      showFrom(0, monthGuideSteps(heights));
    });
  }
}
