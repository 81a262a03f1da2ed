/*
 * Runs the screen that lists the baby's NFC cards in four tabs and sends each press on to the
 * player, a page or a binding call. One `PagedTabs` fetches through `loadCards` and hands the
 * lists to the view, and the view's events come back to the handlers here. When a study group
 * opens the screen, a pressed group card is passed on for that group instead of opening its own
 * page. `controllerMount` has to create the view first, then attach the listeners, and only then
 * open the tabs.
 */
import { BaseController, DJumpManager, JumpConsts } from '@/framework';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { listenToHost } from '@/framework/host/listenToHost';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { AccountApi } from '../../api/AccountApi';
import { MineNfcListEntity, MODULE_MINE_NFC, type NfcType } from '../../records/MineNfcListEntity';
import { AccountMineNfcView, type NfcTab } from './AccountMineNfcView';
import { nfcGuideSteps } from './nfcGuideSteps';
import { padNfcId } from './nfcTexts';

const { highTrack } = TrackDecorators;

/** A study group wants one of the cards. */
const FOR_GROUP = 'groupBindNFC';

interface MineNfcParams {
  type?: NfcType | typeof FOR_GROUP;
  /** The study group that wants a card. */
  name?: string;
  /**
   * Like `name`, read only when `type` is `FOR_GROUP`, and then passed on together with the chosen
   * card.
   */
  uid?: Id;
}

const { TRACK, ALBUM, GROUP, APP, PUNCH_COURSE, DAILY_COURSE } = MODULE_MINE_NFC;
const TABS = [TRACK, ALBUM, GROUP, APP];

const APP_TAB = TABS.indexOf(APP);

/**
 * First tab for the `type` the screen is opened with. The literal numbers follow the order of
 * `TABS`, so a change to that array has to be repeated here; only `app` follows by itself. `radio`
 * has no tab of its own and lands on index 1, with `ALBUM`.
 */
const FIRST_TABS: Partial<Record<string, number>> = {
  album: 1,
  radio: 1,
  [FOR_GROUP]: 2,
  group: 2,
  punchCourse: 2,
  dailyCourse: 2,
  app: APP_TAB,
};

/**
 * Asks for up to 1000 cards from the start, because `load` below marks a tab as over after a
 * single answer.
 */
const ALL_CARDS = { mOffset: 0, limit: 1000 };

/** The baby's NFC cards: what each one plays or opens on the device. */
export class AccountMineNfcController extends BaseController<MineNfcParams, AccountMineNfcView> {
  /** A binding that has changed may change the cards of other tabs, too. */
  private readonly tabs = new PagedTabs<NfcTab, MineNfcListEntity>(this, {
    load: async ({ code }) => ({ rows: await this.loadCards(code), isOver: true }),
    show: ({ lists }) => this.viewPage?.showCards(lists),
    attributesOf: ({ code: title }) => ({ title }),
  });

  override async controllerMount({ type }: MineNfcParams): Promise<void> {
    // A missing type, or one without an entry such as 'track', opens tab 0.
    const initialPage = FIRST_TABS[type ?? ''] ?? 0;
    const page = await this.initPageView(AccountMineNfcView, { initialPage, mModuleCodes: TABS });
    // The pages that bind and rebind are opened without a callback, so the lists here are
    // refreshed when the host sends this event.
    this.endWithScreen(listenToHost('NotifyReplaceNfc', () => this.tabs.refreshAll()));
    page
      .on('onChangeTab', this.tabs.change)
      .on('onPressItem', (card) => this.onPressItem(card))
      .on('onPressBindNfc', (card) => this.onPressBindNfc(card))
      .on('onPressReBindNfc', (card) => this.onPressReBindNfc(card))
      .on('onPressDeleteBindNfc', (card) => void this.onPressDeleteBindNfc(card))
      .on('onPressReload', (code) => this.onPressReload(code))
      .on('onRefresh', this.tabs.refresh);
    // Comes after the view and its listeners, because `show` writes to `viewPage`. The index is
    // the one given to the view, so the tab that loads first is also the tab on the screen.
    this.tabs.open(TABS, initialPage);
    // No guide for a study group: its second step would turn the page to `APP_TAB`, away from the
    // group cards.
    if (!this.isForGroup) startNoviceGuide(this, DJumpManager.ROUTE_ACCOUNT_MINE_NFC, (guide) => this.showGuide(guide));
    this.tabs.report();
  }

  private get isForGroup(): boolean {
    return this.getParams().type === FOR_GROUP;
  }

  /**
   * Normally the `GROUP` tab merges three types, fetched one after the other, so groups come
   * first, then punch courses, then daily courses. For a study group only the groups are fetched,
   * which keeps course cards out of the choice. If one request fails, the whole load rejects and
   * the cards collected so far are dropped.
   */
  private async loadCards(code: string): Promise<MineNfcListEntity[]> {
    const types = code === GROUP.code && !this.isForGroup ? [code, PUNCH_COURSE.code, DAILY_COURSE.code] : [code];
    const cards: MineNfcListEntity[] = [];
    for (const type of types) {
      const { data } = await AccountApi.getMineNfcNew(type, ALL_CARDS);
      cards.push(...MineNfcListEntity.entitysWithArray(data?.datas));
    }
    return cards;
  }

  @highTrack()
  onPressReload(code: string): void {
    this.tabs.reload(code);
  }

  // ---- What a card stands for ----

  override navRightButtonPress(): void {
    this.onRightButtonClick();
  }

  @highTrack()
  onRightButtonClick(): void {
    const params = { title: 'NFC', linkUrl: JumpConsts.NFC_FUNCTION_URL };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }

  /**
   * A card has one type, so at most one branch runs. An 'app' card matches none of them and opens
   * nothing here; its row offers binding through the thumbnail or button instead.
   */
  @highTrack('attr', 0)
  onPressItem(card: MineNfcListEntity): void {
    if (card.type === 'track') this.onPressTrackItem(card);
    if (card.type === 'album') this.onPressAlbumItem(card);
    if (card.type === 'radio') this.onPressRadioItem(card);
    if (card.type === 'group') this.onPressGroupItem(card);
    if (card.type === 'punchCourse') this.onPressPunchCourseItem(card);
    if (card.type === 'dailyCourse') this.onPressDailyCourseItem(card);
  }

  @highTrack(null, 0)
  onPressTrackItem({ content }: MineNfcListEntity): void {
    if (!content?.track) return;
    VLKNativePlugin.doOpenNativePlayerCenter({
      tracks: [content.track],
      isOpen: true,
      sourcePageCode: this.pageName,
      sourceButtonCode: 'openPlay',
    });
  }

  @highTrack(null, 0)
  onPressAlbumItem({ content }: MineNfcListEntity): void {
    this.openPage(DJumpManager.NATIVE_ALBUM_DETAIL_CODE, { uid: content?.album?.uid });
  }

  @highTrack(null, 0)
  onPressRadioItem({ content }: MineNfcListEntity): void {
    this.openPage(DJumpManager.ROUTE_RADIO_CATEGORIES, { radioId: content?.radio?.uid });
  }

  @highTrack(null, 0)
  onPressPunchCourseItem({ content }: MineNfcListEntity): void {
    void DJumpManager.doJump(content?.punchCourse?.jump, this);
  }

  @highTrack(null, 0)
  onPressDailyCourseItem({ content }: MineNfcListEntity): void {
    void DJumpManager.doJump(content?.dailyCourse?.jump, this);
  }

  @highTrack(null, 0)
  onPressGroupItem({ nfcId, content }: MineNfcListEntity): void {
    if (!this.isForGroup) {
      this.openPage(DJumpManager.ROUTE_GROUP_DETAIL_CODE, { uid: content?.group?.uid });
      return;
    }
    // `uid` and `name` belong to the group that opened the screen, not to the pressed row, which
    // gives only its card number: 12345 travels as '0000012345'.
    const { uid, name } = this.getParams();
    const params = { nfcId: padNfcId(nfcId), uid, name, type: FOR_GROUP };
    this.openPage(DJumpManager.NATIVE_SCAN_NFC_RESULT_HOME_CODE, params);
    this.dissmissViewController();
  }

  // ---- Binding ----

  @highTrack(null, 0)
  onPressBindNfc({ type, uid }: MineNfcListEntity): void {
    // Sends what is to be bound, not a card number, so it works for a row without a card. An 'app'
    // row that already has one comes here as well.
    this.openPage(DJumpManager.NATIVE_QRCODE_SCAN_HOME_CODE, { type, uid });
  }

  @highTrack(null, 0)
  onPressReBindNfc({ nfcId }: MineNfcListEntity): void {
    this.openPage(DJumpManager.NATIVE_SEARCH_BIND_NFC_HOME, { nfcId: padNfcId(nfcId) });
  }

  @highTrack(null, 0)
  async onPressDeleteBindNfc({ nfcId }: MineNfcListEntity): Promise<void> {
    if (!(await confirm(this, '是否解除该NFC卡的绑定内容？', { title: '解除绑定' }))) return;
    // Sends the plain number, without the padding used for page jumps. The tabs are refreshed only
    // after a truthy result; otherwise the lists stay as they are.
    if (await callOnce(this, () => AccountApi.unBindNfc(nfcId))) this.tabs.refreshAll();
  }

  // ---- Novice guide ----

  private showGuide(guide: Guide): void {
    // The two steps are shown as separate guides because the page has to turn between them: the
    // row step points into the tab at `APP_TAB`, which the first callback brings to the front. The
    // guide is completed only in the second callback.
    const [tabStep, rowStep] = nfcGuideSteps();
    GuideManager.showGuideView(guide, [tabStep], () => {
      this.viewPage?.goToPage(APP_TAB);
      GuideManager.showGuideView(guide, [rowStep], () => GuideManager.showCompleteGuideView(guide));
    });
  }
}
