/*
 * Runs the ear protection page: it loads the main switch and the list of clients separately, then
 * the periods of whichever client is selected. Results go to the view through the callbacks of the
 * loaded values, and the view's events come back to the handlers registered at mounting. Turning
 * protection on for the first time passes through an introduction, which leads either to the
 * editor or to recommended periods for all listed clients. The periods are kept by clientPeriods,
 * which the editor uses too.
 */
import { CLIENT_TYPE, type ClientType, EarProtectionPeriod } from '@/domain/parentRules/EarProtectionPeriod';
import { GuardRules } from '@/domain/parentRules/GuardRules';
import { BaseController, DApplication, DJumpManager, type Loaded, LoadedValue } from '@/framework';
import { WEB_PAGES } from '@/framework/utils/addresses';
import { type Closing, openDialog } from '@/widgets/facade/overlays';
import { confirm } from '@/widgets/flows/confirm';
import { GuardApi } from '../../../api/GuardApi';
import { clientPeriods } from '../clientPeriods';
import { DeviceEarProtectionView } from './DeviceEarProtectionView';
import { EarProtectBudsDialog } from './EarProtectBudsDialog';
import { EarProtectGuideDialog } from './EarProtectGuideDialog';
import { EarProtectionTab } from './EarProtectionTab';

/** These can't limit how loud an earphone is. */
const WITHOUT_MAX_VOLUME = ['vlkk1', 'vlkk1wifi', 'vlkk1c', 'vlkk1cwifi'];

/** How loud the child may listen, with each client and at each time of the day. */
export class DeviceEarProtectionController extends BaseController<object, DeviceEarProtectionView> {
  /**
   * Stays true for a device whose code name is unknown, because the empty name isn't in the list
   * above.
   */
  private isSupportMaxVolume = true;
  /**
   * Three states: undefined means not known yet, so the next tab with mode control asks the
   * server. Both true and false are kept for as long as the page lives.
   */
  private hasBuds: boolean | undefined;
  /** The parent has switched it on from the introduction, which the server may learn later. */
  private isIntroduced = false;
  private readonly tabs = new LoadedValue<EarProtectionTab[]>(this, {
    load: async () => EarProtectionTab.entitysWithArray((await GuardApi.getEarProtectClientOptions()).data),
    show: (loaded) => this.showTabs(loaded),
  });
  /** Nobody has opened a client yet. */
  private isFirst = true;
  /** The client whose periods are shown. */
  private clientType: ClientType = CLIENT_TYPE.DEVICE;
  /**
   * What arrives is filed under the clientType of that moment, so loadPeriods sets the field
   * before it starts loading.
   */
  private readonly periods = clientPeriods(this, (loaded) => this.viewPage?.showPeriods(this.clientType, loaded));
  private readonly rules = new GuardRules(this, ({ value, status }) =>
    this.viewPage?.reloadData({ switchOn: value?.earProtect, rulesStatus: status }),
  );

  override async controllerMount(): Promise<void> {
    const { codeName = '' } = (await DApplication.getCurrentDeviceInfo()) ?? {};
    this.isSupportMaxVolume = !WITHOUT_MAX_VOLUME.includes(codeName);
    const page = await this.initPageView(DeviceEarProtectionView, { isSupportMaxVolume: this.isSupportMaxVolume });
    page
      .on('switchChange', (isOn) => this.switchChange(isOn))
      .on('onPressTab', (tab) => void this.selectTab(tab))
      .on('onPressOrAddSetting', (tab, periods, index) => this.openEditor(tab, periods, index))
      .on('onPressModeQuestion', () => void this.showHelp())
      .on('onReloadPress', this.load)
      .on('onReloadPeriods', (tab) => this.loadPeriods(tab.clientType));
    this.load();
  }

  /**
   * An arrow function, because it is handed over as the listener for onReloadPress and still needs
   * its own this.
   */
  private readonly load = (): void => {
    this.rules.reload();
    this.tabs.reload();
  };

  // ---- Tabs ----

  private showTabs({ value: tabs, status }: Loaded<EarProtectionTab[]>): void {
    this.viewPage?.reloadData({ tabs, haveTabsFailed: status === 'failed' });
    // Only the first list that has a tab opens one by itself. A later reload leaves the parent's
    // selection alone, and an empty list keeps isFirst set for the next attempt.
    if (!this.isFirst || !tabs?.[0]) return;
    this.isFirst = false;
    void this.selectTab(tabs[0]);
  }

  /**
   * A client with mode control opens only once paired buds are known. Otherwise the notice comes
   * first and the previous tab stays selected.
   */
  private async selectTab(tab: EarProtectionTab): Promise<void> {
    if (tab.hasModeControl) {
      this.hasBuds ??= await this.checkBuds();
      if (!this.hasBuds) return this.showBudsNotice(tab);
    }
    this.openTab(tab);
  }

  private openTab(tab: EarProtectionTab): void {
    this.viewPage?.reloadData({ currentTab: tab });
    this.loadPeriods(tab.clientType);
  }

  private async checkBuds(): Promise<boolean | undefined> {
    const answer = await this.callWithWait(() => GuardApi.getEarProtectBondDevices());
    // Without an answer the result is undefined rather than false, so hasBuds stays open and the
    // question is repeated at the next press. An answer with no data counts as no buds.
    return answer && (answer.data ?? []).some(({ category }) => category === CLIENT_TYPE.BUDS);
  }

  private showBudsNotice(tab: EarProtectionTab): void {
    // The order of the entries carries the meaning: the first button is the guide, the second the
    // shop. Their keys are the texts shown, and without both of them no notice opens.
    const [guide, shop] = Object.entries(tab.jumpButton);
    if (!guide || !shop) return;
    const open = ([, { code, params }]: typeof guide): void => {
      void DJumpManager.doJump({ code, params: { title: '', linkUrl: params?.linkUrl } }, this);
    };
    // Only the cancel button, which says that the buds are paired, is wrapped in closing; it then
    // opens the tab without asking the server again. The guide and shop buttons just jump.
    openDialog(
      this,
      (closing) => (
        <EarProtectBudsDialog
          title="温馨提示"
          message={tab.jumpDetail}
          options={{ cancelTitle: '我已配对', enterTitle: shop[0] }}
          bottomTitle={`跳转Velko护耳耳机《 ${guide[0]} 》`}
          bottomOnPress={() => open(guide)}
          onCancelPress={closing({ after: () => this.openTab(tab) })}
          onEnterPress={() => open(shop)}
        />
      ),
      { closesOnOutsidePress: true },
    );
  }

  private loadPeriods(clientType: ClientType): void {
    this.clientType = clientType;
    this.periods.load(clientType);
  }

  private openEditor(
    { clientType, hasModeControl }: Pick<EarProtectionTab, 'clientType' | 'hasModeControl'>,
    settings: EarProtectionPeriod[] | undefined,
    index: number,
  ): void {
    const { isSupportMaxVolume } = this;
    // The editor calls this after a successful write. If another client has been selected
    // meanwhile, its periods are left as they are.
    const refreshCallback = (): void => {
      if (clientType === this.clientType) this.periods.refresh();
    };
    const params = { clientType, hasModeControl, settings, index, isSupportMaxVolume, refreshCallback };
    this.openPage('EditEarProtection', params);
  }

  // ---- Switch ----

  private switchChange(isOn: boolean): void {
    // Until the rules are loaded it can't be told whether the introduction was already seen, so
    // the press is ignored.
    const { value } = this.rules;
    if (!value) return;
    if (value.earProtectNotified || this.isIntroduced) void this.writeSwitch(isOn);
    else this.showIntroduction(value.earProtectImg);
  }

  private async writeSwitch(earProtect: boolean): Promise<boolean> {
    const isWritten = await this.rules.write(() => GuardApi.postParentGuardConfig({ earProtect }));
    // Set only by a successful switching on, and never cleared again. From then on the
    // introduction is skipped, even if the loaded rules still say that it wasn't shown.
    this.isIntroduced ||= isWritten && earProtect;
    return isWritten;
  }

  /** Before ear protection is switched on for the first time. */
  private showIntroduction(img: string): void {
    // Both choices first switch protection on and go on only if that was written. Custom opens the
    // editor with no list and index -1, which means a new period for the device itself.
    const render = (closing: Closing) => (
      <EarProtectGuideDialog
        img={img}
        onPressCustom={closing({
          after: () =>
            void this.writeSwitch(true).then((isOn) => {
              if (isOn) this.openEditor({ clientType: CLIENT_TYPE.DEVICE, hasModeControl: false }, undefined, -1);
            }),
        })}
        onPressRecommend={closing({
          after: () => void this.writeSwitch(true).then((isOn) => (isOn ? this.useRecommended() : undefined)),
        })}
      />
    );
    // The phone's back key leaves ear protection as it is.
    openDialog(this, render, { decline: {} });
  }

  private async useRecommended(): Promise<void> {
    // The recommendation is fetched for each listed client, so without a list there is nothing to
    // apply and the parent gets a message instead.
    const { value: tabs = [] } = this.tabs;
    if (tabs.length === 0) {
      DApplication.showToast('获取标签栏失败，请退出界面重试');
      return;
    }
    // The refresh waits until all clients are done; earlier it could still fetch the periods from
    // before the recommendation.
    await Promise.all(tabs.map(({ clientType }) => this.callWithWait(() => this.recommend(clientType))));
    this.periods.refresh();
  }

  private async recommend(clientType: ClientType): Promise<void> {
    const { data } = await GuardApi.getEarProtectRecommendClientSettings(clientType);
    // Without a recommendation the client keeps what it has.
    if (!data) return;
    const settings = EarProtectionPeriod.entitysWithArray<EarProtectionPeriod>(data);
    await this.inItsName(() => GuardApi.postEarProtectUpdateClientSettings(clientType, settings));
  }

  private async showHelp(): Promise<void> {
    const message = '智能护耳可以控制设备不同时间段的最大音量，更好守护孩子的听力，建议开启。';
    if (!(await confirm(this, message, { title: '智能护耳', enterTitle: '了解详情' }))) return;
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, { linkUrl: WEB_PAGES.earProtection });
  }
}
