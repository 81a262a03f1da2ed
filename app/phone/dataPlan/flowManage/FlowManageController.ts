import { BaseController, DJumpManager, LoadedValue, type RefreshesOpener } from '@/framework';
import { isAndroidHost } from '@/framework/host';
import { rowsWith } from '@/framework/records/rowsWith';
import { getArticleAddress } from '@/framework/utils/addresses';
import { serverTime } from '@/framework/utils/zones';
import { UIKit } from '@/widgets/UIKit';
import { DataPlanApi, type MonthUsage } from '../DataPlanApi';
import { DataPlanEntity, type OperatorEntity } from '../DataPlanEntity';
import { FlowManageView } from './FlowManageView';

const ACTIVATED = 5;

const firstDayOf = (year: number): Date => new Date(year, 0, 1);

/** The data plan of the card in the device, and what it has used. */
export class FlowManageController extends BaseController<
  RefreshesOpener & { showImmersive?: boolean },
  FlowManageView
> {
  private usageYear = serverTime().getFullYear();
  private readonly plan = new LoadedValue<DataPlanEntity>(this, {
    load: async () => DataPlanEntity.entityWithObject((await DataPlanApi.getDataPlanDeviceInfo()).data),
    show: (plan) => this.viewPage?.reloadData({ plan }),
  });
  private readonly usage = new LoadedValue<MonthUsage[], number>(this, {
    load: async (year) => {
      const { data } = await DataPlanApi.getDeviceUsageList({ startMonth: `${year}-01-01`, endMonth: `${year}-12-31` });
      return rowsWith(data, 'month', 'dataUsage').map(({ unit = '', ...month }) => ({ ...month, unit }));
    },
    show: (usage) => this.viewPage?.reloadData({ usage, usageYear: this.usageYear }),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(FlowManageView);
    page
      .on('onPressRenew', (articleId) => this.openArticle(articleId))
      .on('onPreesRealNameAuthentication', (operator) => this.register(operator))
      .on('onPressDate', () => this.chooseYear())
      .on('onReloadPress', this.plan.reload)
      .on('onReloadUsage', this.usage.reload);
    this.plan.load();
    this.usage.load(this.usageYear);
  }

  /** The activation may have ended on its own page. */
  override viewDidAppear(): void {
    void this.showActivation();
  }

  override controllerWillUnmount(): void {
    if (isAndroidHost() && this.getParams().showImmersive) this.emitCallbackListener('refreshCallback', {});
  }

  private async showActivation(): Promise<void> {
    try {
      const { data } = await DataPlanApi.getFlowActivateStatus();
      const isActive = data.state === ACTIVATED;
      this.viewPage?.setNavBarTitleRight(!isActive);
      // The plan was read before it began to run.
      if (isActive && this.plan.value && !this.plan.value.isRunning) this.plan.refresh();
    } catch (error) {
      Logger.info('How far the card is activated is not known.', error);
    }
  }

  override navRightButtonPress(): void {
    this.openPage('FlowNewActivateManage');
  }

  private openArticle(articleId: number): void {
    const params = { title: '购买说明', linkUrl: getArticleAddress(articleId) };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }

  private register({ code, articleId, iccid }: OperatorEntity): void {
    const callback = (isConfirmed: boolean): void => {
      if (isConfirmed) this.plan.refresh();
    };
    const params = { operators: code, articleId, iccid, callback };
    this.openPage('AuthenticationProcess', params);
  }

  private chooseYear(): void {
    const now = serverTime();
    const minDate = new Date(now.getFullYear() - 1, now.getMonth(), now.getDate());
    UIKit.showDatePicker(this, { mode: 'year', minDate, maxDate: now, value: firstDayOf(this.usageYear) }, (date) => {
      this.usageYear = date.getFullYear();
      this.usage.load(this.usageYear);
    });
  }
}
