/*
 * Draws the ear protection page from its state: the main switch, a tab for each client, and the
 * periods of the selected one. The controller fills the state through reloadData and showPeriods,
 * and the view answers presses only with events. Rules, tabs and periods load independently, so
 * each has its own loading and failed display. Tabs and periods appear only while protection is
 * switched on.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClientType, EarProtectionPeriod } from '@/domain/parentRules/EarProtectionPeriod';
import { type Loaded, Text, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import type { ImageName } from '@/resources/images';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { Switch } from '@/widgets/basic/Switch';
import { LoadingPicture } from '@/widgets/lists/LoadingView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { HelpTitle } from '../../../widgets/HelpTitle';
import type { EarProtectionTab } from './EarProtectionTab';
import { PeriodRow } from './PeriodRow';

type Periods = Loaded<EarProtectionPeriod[]>;

interface EarProtectionEvents {
  switchChange: [isOn: boolean];
  onPressTab: [tab: EarProtectionTab];
  /** -1 adds a period. */
  onPressOrAddSetting: [tab: EarProtectionTab, periods: EarProtectionPeriod[], index: number];
  onPressModeQuestion: [];
  onReloadPress: [];
  onReloadPeriods: [tab: EarProtectionTab];
}

interface EarProtectionState {
  rulesStatus: LoadedStatus;
  /**
   * Undefined until the rules have been loaded, which is different from false: then no switch is
   * drawn at all.
   */
  switchOn?: boolean;
  tabs?: EarProtectionTab[];
  haveTabsFailed: boolean;
  /**
   * Set by the controller once a tab may open, not by the press itself, since a notice can come in
   * between.
   */
  currentTab?: EarProtectionTab;
  /**
   * Holds periods and their loading status by client. A client without an entry hasn't been loaded
   * yet.
   */
  settingsMap: Partial<Record<ClientType, Periods>>;
}

/**
 * Tells a web address from the name of a bundled picture: 'icon_device_cabin.png' doesn't start
 * with http, so it is looked up with G_IMAGE.
 */
const isWebAddress = (icon: string): boolean => icon.startsWith('http');

export class DeviceEarProtectionView extends StatePageView<
  { isSupportMaxVolume: boolean },
  EarProtectionEvents,
  EarProtectionState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('智能护耳');
  override hasIPhoneXBottom = true;
  override state: EarProtectionState = { rulesStatus: 'loading', haveTabsFailed: false, settingsMap: {} };

  /**
   * Merges into the newest map through the function form of setState. Two clients answering
   * shortly after each other therefore both keep their entries.
   */
  showPeriods(clientType: ClientType, periods: Periods): void {
    this.setState(({ settingsMap }) => ({ settingsMap: { ...settingsMap, [clientType]: periods } }));
  }

  private renderSwitch(): ReactNode {
    // The switch shows the stored value and a press only sends an event. When the introduction is
    // left without a choice, switchOn hasn't changed.
    const { switchOn } = this.state;
    return (
      <Card>
        <HelpTitle title="智能护耳" onPress={() => this.emit('onPressModeQuestion')}>
          {switchOn !== undefined && (
            <Switch
              accessibilityLabel="开启智能护耳"
              value={switchOn}
              onValueChange={(isOn) => this.emit('switchChange', isOn)}
            />
          )}
        </HelpTitle>
        <Text style={styles.note}>开启后到点自动修改默认音量和最大音量</Text>
      </Card>
    );
  }

  private renderTab(tab: EarProtectionTab): ReactNode {
    // Compared by clientType and not by object, because loading the tabs again creates new objects
    // and the selection would be lost.
    const isSelected = tab.clientType === this.state.currentTab?.clientType;
    const { iconUrl, name, clientType } = tab;
    return (
      <Card
        key={clientType}
        isInset
        role="tab"
        aria-selected={isSelected}
        accessibilityLabel={name}
        style={[styles.tab, isSelected && styles.selected]}
        onPress={() => this.emit('onPressTab', tab)}
      >
        <View style={styles.circle}>
          {iconUrl !== '' && (
            <ImageView
              source={isWebAddress(iconUrl) ? { uri: iconUrl } : G_IMAGE(iconUrl as ImageName)}
              style={styles.icon}
            />
          )}
        </View>
        <Text style={isSelected ? styles.selectedName : ViewProps.TEXT_NOTE}>{name}</Text>
      </Card>
    );
  }

  private renderPeriods(tab: EarProtectionTab): ReactNode {
    // A missing entry counts as loading. Failure is checked before the periods, so the reload
    // notice wins even where older periods are still there.
    const { value: periods, status } = this.state.settingsMap[tab.clientType] ?? { status: 'loading' };
    if (status === 'failed') {
      return <NotLoaded text="护耳时段没有加载出来" onPress={() => this.emit('onReloadPeriods', tab)} />;
    }
    // An empty list passes this check, since an empty array is truthy. It shows the text for no
    // periods together with the button that adds one.
    if (!periods) return <LoadingPicture />;
    // The whole list travels with the index, because the editor picks its period out of it. In a
    // list of three, a press on the second row sends 1 and the add button sends -1.
    const open = (index: number): void => this.emit('onPressOrAddSetting', tab, periods, index);
    return (
      <>
        <Card style={styles.periods}>
          {periods.length === 0 && <Empty text="还没有护耳时段" />}
          {periods.map((period, index) => (
            <PeriodRow
              key={index}
              period={period}
              hasModeControl={tab.hasModeControl}
              isSupportMaxVolume={this.props.args.isSupportMaxVolume}
              onPress={() => open(index)}
            />
          ))}
        </Card>
        <NButton isBordered text="添加" style={styles.add} onPress={() => open(-1)} />
      </>
    );
  }

  private renderTabs(): ReactNode {
    const { tabs, haveTabsFailed, currentTab } = this.state;
    // The reload here is the same event as for the whole page, so it loads the rules again along
    // with the tabs.
    if (haveTabsFailed) {
      return <NotLoaded text="设备没有加载出来" onPress={() => this.emit('onReloadPress')} />;
    }
    if (!tabs) return <LoadingPicture />;
    return (
      <>
        <View role="tablist" style={styles.tabs}>
          {tabs.map((tab) => this.renderTab(tab))}
        </View>
        {currentTab && this.renderPeriods(currentTab)}
      </>
    );
  }

  override renderChildren(): ReactNode {
    // Rules that are loading or have failed concern the whole page, while the tabs handle their
    // own failure further down. With switchOn false or undefined nothing is drawn under the
    // switch.
    const { rulesStatus, switchOn } = this.state;
    return (
      <Page
        isLoading={rulesStatus === 'loading'}
        isFailed={rulesStatus === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
      >
        {this.renderSwitch()}
        {switchOn && this.renderTabs()}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  note: { ...ViewProps.TEXT_NOTE, marginTop: 6, marginBottom: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
  tabs: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, marginTop: 15, marginHorizontal: ViewProps.SPACE },
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: 6,
    paddingVertical: 10,
  },
  selected: { paddingVertical: 16, backgroundColor: '#FFF5DB' },
  selectedName: { ...ViewProps.TEXT_NOTE, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ViewProps.COLOR_BG,
    overflow: 'hidden',
  },
  icon: { width: 30, height: 30 },
  periods: { paddingBottom: 10 },
  add: { margin: ViewProps.SPACE },
});
