/*
 * Loads the cards of the home page, follows the jumps behind them and starts the novice guide when
 * a fitting card turns up. Cards arrive in pages through the list, and after each showing of the
 * rows the guide is offered. Most presses end in `follow`, while a pressed lesson goes to the
 * native side and to the usage tracker. The guide scrolls to its card, points at the entries and
 * then opens the page for adding courses.
 */
import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import { BaseController, DJumpManager } from '@/framework';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { CardItem, CardJump, CardRecord } from '@/widgets/cards/CardRecord';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { PagedList } from '@/widgets/lists/PagedList';
import { EdifyApi } from '../../../api/EdifyApi';
import { FIRST_COURSE_GUIDE } from '../../../flows/firstCourseGuides';
import { resumeTable } from '../../../flows/timetable';
import { EdifyHomeView } from './EdifyHomeView';
import { isGuidedCard } from './guidedEntries';

/** Where immersion listening begins: the server composes it. */
export class EdifyHomeController extends BaseController<object, EdifyHomeView> {
  /**
   * Set once and not taken back, so further pages and refreshes don't offer the guide again.
   */
  private isGuided = false;
  private readonly cards = new PagedList<CardRecord>(this, {
    load: async ({ offset, limit }) => ({ rows: (await EdifyApi.getEdifyHomeInfo({ offset, limit })).cards ?? [] }),
    show: (paged) => {
      this.viewPage?.reloadData(paged);
      this.offerGuide(paged.rows);
    },
    limit: 20,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(EdifyHomeView);
    page
      .on('onLoadMore', this.cards.loadMore)
      .on('onReloadPress', this.cards.reload)
      .on('onPressItem', (item) => this.onPressItem(item))
      .on('onPressMore', (card) => this.onPressMore(card))
      .on('onCreateEdify', (card) => void this.onCreateEdify(card))
      .on('onPressEdifyLesson', (lesson, index) => this.onPressEdifyLesson(lesson, index));
    this.cards.reload();
    refreshAfterChange(this, this.cards.refresh);
  }

  private follow(jump?: CardJump): void {
    // A card without a jump, or a jump without a code, does nothing when pressed.
    if (jump?.code) void DJumpManager.doJump({ code: jump.code, params: jump.params }, this);
  }

  @TrackDecorators.clickHomeTrack()
  onPressItem({ jump }: CardItem): void {
    this.follow(jump);
  }

  @TrackDecorators.clickHomeTrack()
  onPressMore({ allButton }: CardRecord): void {
    this.follow(allButton?.jump);
  }

  @TrackDecorators.clickTrack()
  override navLeftButtonPress(): void {
    super.navLeftButtonPress();
  }

  /** There is nothing to play today, or the timetable is paused. */
  @TrackDecorators.clickTrack()
  async onCreateEdify({ ceil, pauseAt }: CardRecord): Promise<void> {
    // An empty card is asked first: if it is paused too, the press leads to adding courses and not
    // to resuming.
    if (!ceil?.length) this.follow({ code: 'EdifyAddList' });
    else if (pauseAt?.length) await resumeTable(this);
  }

  private onPressEdifyLesson(lesson: CardItem, index: number): void {
    const { start = '', albumId = 0 } = lesson;
    VLKNativePlugin.doDevicePlanSlice(index, String(start), albumId);
    // A call of its own, so that the tracker gets one object with the lesson and its index.
    this.handleEdifyLesson({ ...lesson, index });
  }

  /** Only told to the usage tracker. */
  @TrackDecorators.normalTrack(0)
  handleEdifyLesson(_lesson: CardItem & { index: number }): void {}

  private offerGuide(cards: readonly CardRecord[]): void {
    const place = cards.findIndex(isGuidedCard);
    // The flag is still unset when no card fits, so a later page gets its chance. `place` counts
    // from the first row shown and is the index the view scrolls to.
    if (place < 0 || this.isGuided) return;
    this.isGuided = true;
    startNoviceGuide(this, 'EdifyHome', (guide) => void this.guide(guide, place));
  }

  private async guide(guide: Guide, place: number): Promise<void> {
    // Other guides are left alone, and the view may be gone by the time the guide answers.
    if (Number(guide.guide.uid) !== FIRST_COURSE_GUIDE || !this.viewPage) return;
    // The card has to be on screen before its entries can be pointed at.
    this.viewPage.showCard(place);
    await this.viewPage.targets.show(guide, [
      { target: 'courses', imageName: 'guide_plan_entry', clickPosition: 'highLight', isOval: true },
      { target: 'albums', imageName: 'guide_album_entry', clickPosition: 'highLight', isOval: true },
    ]);
    // The user may have left while the targets were shown. Then the guide is broken off instead of
    // opening a page on top of another one.
    if (this.controllerIsActive) this.follow({ code: 'EdifyAddList' });
    else GuideManager.interruptGuide();
  }
}
