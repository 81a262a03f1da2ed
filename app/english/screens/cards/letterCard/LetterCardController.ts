/*
 * Runs the page with today's cards: it loads the tabs, the overall figures, the banners and the
 * child, and hands each to the view as it arrives. The rows of the tab in front, found by
 * `mModuleCode`, decide whether the study button shows and what is pushed to the device. News
 * about the words, their banner and its height also goes to the guide, which starts once it has
 * enough. The page has to exist before its events are connected, and the tabs have to be open
 * before `showTab` asks for the current one.
 */
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { BaseController, DJumpManager, LoadedValue, MODULE_CODE } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { WEB_PAGES } from '@/framework/utils/addresses';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { EnglishApi } from '../../../api/EnglishApi';
import { LetterUtil } from '../../../flows/LetterUtil';
import { type StudyKind, studyKinds } from '../../../flows/studyKinds';
import { StatisticalEntity } from '../../../records/StatisticalEntity';
import type { StudyItem } from '../../../records/StudyItem';
import { LetterCardGuide } from './LetterCardGuide';
import { LetterCardView } from './LetterCardView';

const WORDS = MODULE_CODE.LETTER_WORD.code;

/** What the child has studied today with the reading device. */
export class LetterCardController extends BaseController<{ initialPage?: number }, LetterCardView> {
  private readonly guide = new LetterCardGuide(this);
  /** As many words as the server shows at once go to the device at once. */
  private todayLimit = 0;

  private readonly tabs = new PagedTabs<StudyKind, StudyItem>(this, {
    load: async (kind, { offset }) => {
      // Offset 0 means the list starts afresh, so the banner is fetched then and not again with
      // later pages. It isn't awaited, so the cards don't wait for it.
      if (offset === 0) void this.getLineAd(kind);
      const page = await kind.loadToday(offset);
      // A page without a limit leaves the last known one in place: after 20, an answer without a
      // limit still means 20.
      this.todayLimit = page.limit ?? this.todayLimit;
      return page;
    },
    show: (shown) => {
      this.viewPage?.reloadData({ shown });
      // Rows may have appeared or gone in the tab in front, so the button is judged again after
      // each change.
      this.refreshBottomStatus();
      // This can run many times while the words are ready. Repeating it does no harm, since the
      // guide remembers that it has begun.
      if (shown.lists[WORDS]?.status === 'ready') this.guide.note({ hasWords: true });
    },
  });

  private readonly statistic = new LoadedValue<StatisticalEntity>(this, {
    load: async () => StatisticalEntity.entityWithObject((await EnglishApi.getWholeStudyData()).data),
    // Without a value nothing is passed on, and the view keeps its placeholders.
    show: ({ value: statistical }) => statistical && this.viewPage?.reloadData({ statistical }),
  });

  /** What the tab in front shows. */
  get items(): StudyItem[] {
    // A tab without a list counts as empty, so callers can read the length without a check.
    return this.tabs.listOf(this.mModuleCode)?.rows ?? [];
  }

  override async controllerMount({ initialPage = 0 }: { initialPage?: number }): Promise<void> {
    const page = await this.initPageView(LetterCardView);
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('goToQuestion', () => this.goToQuestion())
      .on('onChangeTab', (from, to) => {
        // The change comes first, because `showTab` takes its code from the tab that is then
        // current.
        this.tabs.change(from, to);
        this.showTab();
      })
      .on('onReloadPress', (code) => this.reload(code))
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressStudy', () => this.onPressStudy())
      .on('onPressBanner', ({ jump }) => void DJumpManager.doJump(jump, this))
      .on('adOnload', ({ height }) => this.guide.note({ adHeight: height }))
      .on('onPressCard', ({ detail: code }, { uid }) => this.openPage(code, { uid }))
      .on('onPressStatistical', () => this.openPage('LetterCalendar'))
      .on('onPressUserHeader', () => void this.onPressUserHeader());
    // The parent may have signed in or added a child meanwhile.
    this.on('return', () => void this.getBaby());
    // The child, the figures and the tabs load side by side; none of them waits for another.
    void this.getBaby();
    this.statistic.load();
    this.tabs.open(studyKinds, initialPage);
    this.showTab();
  }

  private showTab(): void {
    this.mModuleCode = this.tabs.current?.code ?? '';
    this.refreshBottomStatus();
  }

  /** What stands over the cards has failed with them. */
  private reload(code: string): void {
    this.tabs.reload(code);
    // The figures are asked for again only if they never arrived, so reloading one tab doesn't
    // fetch them twice.
    if (!this.statistic.value) this.statistic.reload();
  }

  private refreshBottomStatus(): void {
    this.viewPage?.reloadData({ showBottomBtn: this.items.length > 0 });
  }

  private async getBaby(): Promise<void> {
    const [baby, userId] = await Promise.all([VLKNativePlugin.getCurrentBabyInfo(), VLKNativePlugin.getUserId()]);
    // The page may have been left while the native side was answering. Child and user id go in
    // together, so the header doesn't mix a new child with an old user.
    if (this.controllerIsActive) this.viewPage?.reloadData({ baby: new BabyEntity(baby), userId });
  }

  private async onPressUserHeader(): Promise<void> {
    // The order matters: a child can only be added by somebody who is signed in. With both a user
    // and a child, the press does nothing.
    if (!(await VLKNativePlugin.getUserId())) {
      await DJumpManager.doJump({ code: DJumpManager.NATIVE_LOGIN_HOME }, this);
    } else if (!(await VLKNativePlugin.getBabyId())) {
      VLKNativePlugin.showAddBabyOrDeviceDialog();
    }
  }

  private goToQuestion(): void {
    const params = { linkUrl: WEB_PAGES.studyCards };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }

  private onPressStudy(): void {
    const kind = LetterUtil.getPushTypeFromCode(this.mModuleCode);
    void LetterUtil.pushToDevice(this.items, kind, this.todayLimit, this);
  }

  scrollToCards(offset: number): void {
    this.viewPage?.scrollTo(offset);
  }

  /** It stands over the cards, and is asked for with them. */
  private async getLineAd({ code, adSlot }: StudyKind): Promise<void> {
    try {
      // Missing data counts as an empty list, and only the first advertisement is used.
      const [ad] = (await ApiUtils.getLineAd(adSlot)).data ?? [];
      if (!this.controllerIsActive) return;
      if (ad) this.viewPage?.showBanner(code, ad);
      // The guide cares only about the banner over the words. An explicit `false` tells it that
      // there is no height to wait for, whereas leaving the sign unset would keep it waiting.
      if (code === WORDS) this.guide.note({ hasAd: Boolean(ad) });
    } catch (failure) {
      Logger.info('A tab has no banner.', failure);
    }
  }
}
