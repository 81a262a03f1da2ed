/*
 * Runs the screen of won prizes and of chips that are composed into prizes. Each tab has its own
 * `PagedList`, and both load through `loadPage`, which also remembers where the address page is.
 * Prizes load at mount, chips when their tab is opened without rows. Composing lowers the chip's
 * amount in the list, shows the result and refreshes both lists, while a return from the address
 * page refreshes the prizes alone.
 */
import { BaseController, DJumpManager, type Failure } from '@/framework';
import { GuideManager, type JumpRecord } from '@/framework/host';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import { reword } from '@/framework/http/Failure';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { AccountApi } from '../../api/AccountApi';
import { ChipEntity } from '../../records/ChipEntity';
import { PrizeEntity } from '../../records/PrizeEntity';
import { AccountMyAwardView } from './AccountMyAwardView';
import { type AwardCode, CHIP_CODE, GOODS_CODE } from './awardTabs';

const PAGE_LIMIT = 20;
const GUIDE_UID = 156;
const REQUEST_FAILED = '请求失败';

/**
 * A failure without a `msg` gets the general text, so the toast in `loadPage` and the rejection in
 * `compose` have words to show.
 */
const withText = (failure: unknown): Failure => reword(failure, (failure as Failure).msg || REQUEST_FAILED);

/**
 * Takes the chips of one composing off the amount: 7 with a `composeCount` of 5 leaves 2. The
 * result goes into a copy, not into the row itself.
 */
const spend = (chip: ChipEntity): ChipEntity => ChipEntity.copy(chip, { amount: chip.amount - chip.composeCount });

/** Prizes that the user has won, and chips that become prizes. */
export class AccountMyAwardController extends BaseController<object, AccountMyAwardView> {
  override readonly whenSwitched = 'stay';

  /**
   * Comes from the latest answer that had data, of either list, and is undefined until then.
   */
  private addressJump: JumpRecord | undefined;
  /**
   * Set by `openAddress` and cleared at the next 'return', so coming back from a parcel's page
   * does not refresh the prizes.
   */
  private isAtAddress = false;

  private readonly prizes = new PagedList<PrizeEntity>(this, {
    load: async (request) => {
      // `this.prizes` is read when a load runs, not while the field is being built, so it is
      // already assigned. The last argument tells `loadPage` whether rows are on the screen.
      const { datas, count } = await this.loadPage(GOODS_CODE, request, this.prizes.rows.length > 0);
      return { rows: PrizeEntity.entitysWithArray(datas), total: count };
    },
    show: (paged) => this.viewPage?.fullAwardReloadData(paged),
    limit: PAGE_LIMIT,
  });

  /** The server sends all chips at once. */
  private readonly chips = new PagedList<ChipEntity>(this, {
    load: async (request): Promise<Page<ChipEntity>> => {
      const { datas } = await this.loadPage(CHIP_CODE, request, this.chips.rows.length > 0);
      return { rows: ChipEntity.entitysWithArray(datas), isOver: true };
    },
    show: (paged) => this.viewPage?.chipAwardReloadData(paged),
    limit: PAGE_LIMIT,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountMyAwardView);
    page
      .on('onNavLeftPress', () => this.onNavLeftPress())
      .on('onNavRightPress', () => this.onNavRightPress())
      .on('onTabChange', (code) => this.onTabChange(code))
      .on('onGoodCellPress', (prize) => this.onGoodCellPress(prize))
      .on('onChipCellPress', (chip) => this.onChipCellPress(chip))
      .on('onGoodsRefresh', this.prizes.refresh)
      .on('onGoodsLoadMore', this.prizes.loadMore)
      .on('onChipsRefresh', this.chips.refresh)
      .on('onReloadPress', (code) => this.listOf(code).reload());
    this.on('return', () => {
      if (this.isAtAddress) this.prizes.refresh();
      this.isAtAddress = false;
    });
    this.prizes.reload();
    startNoviceGuide(this, 'AccountMyAward', (guide) => this.showGuide(guide));
  }

  private listOf(code: AwardCode): PagedList<PrizeEntity> | PagedList<ChipEntity> {
    return code === GOODS_CODE ? this.prizes : this.chips;
  }

  private async loadPage(type: AwardCode, { offset, limit }: PageRequest, hasRows: boolean) {
    try {
      const { data } = await AccountApi.getAccountMyAwards({ offset, limit, type });
      // An empty list has no data, and says nothing of the address.
      if (data) this.addressJump = data.addressJump;
      return { datas: data?.datas, count: data?.count };
    } catch (error) {
      const failure = withText(error);
      // With rows on the screen the list tells it itself.
      if (!hasRows && this.controllerIsActive) this.showErrorToast(failure);
      // Thrown again so that the list learns of the failure; returning here would look like an
      // answer without rows.
      throw failure;
    }
  }

  @TrackDecorators.clickTrack()
  onTabChange(code: AwardCode): void {
    const list = this.listOf(code);
    // A tab with rows is not loaded again when the user switches back, but one that came back
    // empty or failed is tried again at each visit.
    if (list.rows.length === 0) list.reload();
  }

  // ---- Addresses and parcels ----

  @TrackDecorators.clickTrack()
  onNavLeftPress(): void {
    this.dissmissViewController();
  }

  @TrackDecorators.clickTrack()
  onNavRightPress(): void {
    this.openAddress();
  }

  /** Prizes that waited for an address are on their way afterwards. */
  private openAddress(): void {
    // Set before the jump, and only when there is one to make; otherwise a later 'return' would
    // refresh for a page that was never opened.
    this.isAtAddress = Boolean(this.addressJump);
    void DJumpManager.doJump(this.addressJump, this);
  }

  @TrackDecorators.cellTrack()
  onGoodCellPress({ status, expressJump }: PrizeEntity): void {
    // Only these two statuses react to a press; with another one nothing opens.
    if (status === 'Delivered') void DJumpManager.doJump(expressJump, this);
    else if (status === 'LackAddress') this.openAddress();
  }

  // ---- Chips ----

  @TrackDecorators.cellTrack()
  onChipCellPress(chip: ChipEntity): void {
    if (chip.isComplete) void this.compose(chip);
  }

  private async compose({ awardId, activityId }: ChipEntity): Promise<void> {
    const compose = () =>
      callOnce(this, () =>
        AccountApi.getAccountAwardComposeChip({ awardId, activityId }).catch((error: unknown) =>
          Promise.reject(withText(error)),
        ),
      );
    // Only the two ids together mark the chip. They are compared instead of the objects, because
    // the rows may have been replaced while the request ran.
    const isSame = (chip: ChipEntity) => chip.awardId === awardId && chip.activityId === activityId;
    const answer = await this.chips.write(compose, (chips) => chips.map((chip) => (isSame(chip) ? spend(chip) : chip)));
    // Without an answer there is neither a dialog nor a refresh, and a result that arrives after
    // the user has left the screen opens nothing over another one.
    if (!answer || !this.controllerIsActive) return;
    this.viewPage?.showChipComposeDialog(this, answer.data ?? {});
    // The lowered amount was only worked out here, and the new prize is not in its list yet, so
    // both lists ask the server.
    this.chips.refresh();
    this.prizes.refresh();
  }

  // ---- Guide ----

  private showGuide(guide: Guide): void {
    // A guide with another uid is left alone and is not completed here.
    if (guide.guide.uid !== GUIDE_UID) return;
    const step: GuideStep = {
      frame: { x: 0, y: G_STATUS_HEIGHT, width: G_WIN_WIDTH, height: 50 },
      imageName: 'guide_my_awards',
      clickPosition: 'image',
      closePosition: 'bottom',
    };
    GuideManager.showGuideView(guide, [step], () => GuideManager.showCompleteGuideView(guide));
  }
}
