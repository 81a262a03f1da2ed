/*
 * Loads the categories first and then the records of each as paged lists, ten at a time. The
 * categories open the tabs, and both report to the view through their show functions. Reloading
 * has two levels: onReloadPress reads the categories again, onPressReload the records of a list.
 */
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import type { GuideStep } from '@/framework/host/HostModules';
import type { Id } from '@/framework/records/Id';
import { rowsWith } from '@/framework/records/rowsWith';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { guideThrough } from '@/widgets/flows/guideThrough';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import { PayRecordApi } from '../../api/PayRecordApi';
import type { PayTrade } from '../../records/PayTrade';
import { PayRecordView } from './PayRecordView';

/** The records of all categories. They are there also when the server has no categories. */
const ALL = 'all';
const RECORDS_GUIDE = 155;

/**
 * Without a user the requests go out with 0.
 */
const getUser = async (): Promise<Id> => (await DApplication.getUserInfo())?.uid ?? 0;

/** Everything that the user has bought. */
export class PayRecordController extends BaseController<object, PayRecordView> {
  private readonly tabs = new PagedTabs<CodedTab, PayTrade>(this, {
    load: async ({ code }, request) => {
      // The code of ALL is not sent as it is: cat is left empty for it. The request adds the place
      // in the list, such as offset 0 and limit 10.
      const query = { cat: code === ALL ? '' : code, ...request };
      const { trades, total } = await PayRecordApi.getPayTrades(await getUser(), query);
      return { rows: trades ?? [], total };
    },
    show: (shown) => this.viewPage?.refreshRecords(shown),
    limit: 10,
  });
  private readonly categories = new LoadedValue<CodedTab[]>(this, {
    load: async () => rowsWith((await PayRecordApi.getPayTradeCats(await getUser())).cats, 'code'),
    show: ({ status }) => this.viewPage?.refreshStatus(status),
    follow: (categories) => {
      // Without categories a single tab without a name is opened, for which the view draws no tab
      // bar. The guide points at that bar, so it is left out as well.
      this.tabs.open(categories.length > 0 ? categories : [{ code: ALL }]);
      if (categories.length > 0) this.guide();
    },
  });

  override async controllerMount(): Promise<void> {
    this.MainEntryController = true;
    const page = await this.initPageView(PayRecordView);
    page
      .on('onTabChange', (from, to) => this.changeTab(from, to))
      .on('onLoadMore', this.tabs.loadMore)
      .on('onReloadPress', this.categories.reload)
      .on('onPressReload', this.tabs.reload)
      .on('onRecordCellPress', ({ tradeNo, jump }) => this.openRecord({ uid: tradeNo ?? '', jump: jump ?? undefined }));
    // Comes last, when the page exists and its events are connected.
    this.categories.load();
  }

  /** A category that was shown before may have new records. */
  private changeTab(from: number, to: number): void {
    // Must be looked up before the change. A tab that is opened for the first time has no list
    // yet, so it is loaded once and not refreshed on top of that.
    const known = this.tabs.listOf(this.categories.value?.[to]?.code ?? '');
    this.tabs.change(from, to);
    known?.refresh();
  }

  @TrackDecorators.cellTrack()
  openRecord({ jump }: { uid: Id; jump?: JumpRecord }): void {
    // The params are copied, so additions to them don't end up in the trade. Without a jump
    // nothing happens.
    if (jump) void DJumpManager.doJump({ ...jump, params: { ...jump.params } }, this);
  }

  private guide(): void {
    // Covers the strip of the tabs: with a status bar of 44 it reaches from 94 to 144.
    const step: GuideStep = {
      frame: { x: 0, y: G_STATUS_HEIGHT + 50, width: G_WIN_WIDTH, height: 50 },
      imageName: 'guide_pay_records',
      clickPosition: 'image',
      closePosition: 'bottom',
    };
    guideThrough(this, 'PayRecord', { uid: RECORDS_GUIDE, steps: () => [step] });
  }
}
