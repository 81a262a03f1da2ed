/*
 * Draws the battery statistics as a column of cards: basic rows, day and week tabs, current rows,
 * power modes and battery rows. The statistics come in through reloadData and the charge through
 * refreshPowerInfo, so either may arrive first. A moved switch is remembered in the state's modes
 * and shown at once, while the event tells the controller to write it. Fresh statistics clear
 * these remembered positions.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { type Loaded, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Switch } from '@/widgets/basic/Switch';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { TabView } from '@/widgets/tabs/TabView';
import { BatteryStatsEntity, type PowerModeRow } from '../../records/BatteryStatsEntity';
import { StatsNotes } from './StatsNotes';
import { STATS_ROW_HEIGHT, StatsLine, StatsRows } from './StatsRows';

interface BatteryStatsEvents {
  onBatteryModeChange: [tag: string, isOn: boolean];
  onCellPress: [jump?: JumpRecord];
  onLinkJump: [jump?: JumpRecord];
}

interface BatteryStatsState extends Loaded<BatteryStatsEntity> {
  /**
   * Kept apart from the statistics, so that reloading them doesn't wipe it. Empty until the first
   * refreshPowerInfo.
   */
  charge: string;
  /** The switches that were moved since the statistics came. */
  modes: Record<string, boolean>;
}

const TABS = { lastday: '过去24小时', lastweek: '过去7天' };
const TAB_KEYS = ['lastday', 'lastweek'] as const;
/**
 * Counted into the height of the tab card, so it has to cover what TabView draws above its scene.
 */
const TAB_BAR_HEIGHT = 60;

export class BatteryStatsInfomationHomeView extends ValuePageView<
  BatteryStatsEntity,
  { title?: string },
  BatteryStatsEvents,
  BatteryStatsState
> {
  /**
   * Class fields are set after the base constructor has run, so props can be read here. An empty
   * title falls back to the default as well.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title || '电池统计');
  override hasIPhoneXBottom = true;
  override state: BatteryStatsState = { status: 'loading', charge: '', modes: {} };

  override reloadData({ value, status }: Loaded<BatteryStatsEntity>): void {
    // The new value brings its own switch positions, so the remembered ones must go, or they would
    // go on hiding it.
    this.setState({ value, status, modes: {} });
  }

  refreshBatteryInfo(value: BatteryStatsEntity): void {
    this.reloadData({ value, status: 'ready' });
  }

  refreshPowerInfo(charge: string): void {
    this.setState({ charge });
  }

  refreshBatteryMode(tag: string, isOn: boolean): void {
    // Works from the previous state, so two switches moved in quick succession are both kept.
    this.setState(({ modes }) => ({ modes: { ...modes, [tag]: isOn } }));
  }

  private readonly followLink = (jump?: JumpRecord): void => this.emit('onLinkJump', jump);

  /**
   * Gives false for an empty list, which React draws as nothing, so no bare card is left on the
   * page. The rows serve only for this check; what is drawn is the content.
   */
  private renderCard(rows: readonly object[], content: ReactNode): ReactNode {
    return rows.length > 0 && <Card style={styles.card}>{content}</Card>;
  }

  private renderTabs({ lastDayInfos, lastWeekInfos }: BatteryStatsEntity): ReactNode {
    // Both lists are needed, since either tab can be opened. The null also lets renderChildren put
    // the empty view in this place.
    if (lastDayInfos.length === 0 || lastWeekInfos.length === 0) return null;
    const rowsOf = { lastday: lastDayInfos, lastweek: lastWeekInfos };
    // The card gets a fixed height from the day's rows: 4 rows give 4 * 50 + 60 = 260. This holds
    // as long as the rows are STATS_ROW_HEIGHT high, as StatsLine makes them when they have no
    // children.
    const height = lastDayInfos.length * STATS_ROW_HEIGHT + TAB_BAR_HEIGHT;
    return (
      <Card style={{ height }}>
        <TabView
          isCustom
          tabs={[...TAB_KEYS]}
          tabNameConvert={(key) => TABS[key]}
          activeTextStyle={[styles.tab, styles.activeTab]}
          inactiveTextStyle={styles.tab}
          tabsContainerStyle={styles.tabs}
          renderScene={({ item }) => (
            // A longer week scrolls inside the height that the day gives.
            <ScrollView
              nestedScrollEnabled
              // An iPhone would else let it bounce where the page should scroll.
              alwaysBounceVertical={false}
              scrollsToTop={false}
              contentContainerStyle={styles.tabRows}
            >
              <StatsRows rows={rowsOf[item]} />
            </ScrollView>
          )}
        />
      </Card>
    );
  }

  private renderMode({ tag = '', name, descs, value = false, jump, showLine }: PowerModeRow): ReactNode {
    const notes = <StatsNotes notes={descs} onLinkPress={this.followLink} />;
    // The device mode is a row that leads to another page through its jump; any other mode that
    // comes here gets a switch.
    if (tag === 'deviceMode') {
      const arrow = <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />;
      return (
        <Button key={tag} accessibilityLabel={name} onPress={() => this.emit('onCellPress', jump)}>
          <StatsLine name={name} value={arrow} showLine={showLine}>
            {notes}
          </StatsLine>
        </Button>
      );
    }
    const modeSwitch = (
      <Switch
        accessibilityLabel={name}
        value={this.state.modes[tag] ?? value}
        onValueChange={(isOn) => {
          // The position is stored first, so the switch stays where the user put it while the
          // controller writes.
          this.refreshBatteryMode(tag, isOn);
          this.emit('onBatteryModeChange', tag, isOn);
        }}
      />
    );
    return (
      <StatsLine key={tag} name={name} value={modeSwitch} showLine={showLine}>
        {notes}
      </StatsLine>
    );
  }

  override renderChildren(): ReactNode {
    // An entity with its defaults stands in until a value has come, so the lists below can be read
    // in any state.
    const { value: stats = new BatteryStatsEntity(), charge } = this.state;
    const { baseInfos, currentInfos, batteryInfos } = stats;
    // Modes with other tags are left out before the emptiness check, so a list with nothing else
    // in it counts as empty.
    const modeInfos = stats.modeInfos.filter(({ tag }) => tag === 'deviceMode' || tag === 'saveMode');
    const isEmpty = [baseInfos, currentInfos, modeInfos, batteryInfos].every((rows) => rows.length === 0);
    // The loaded value of the 'currentCap' row is replaced by the charge from refreshPowerInfo;
    // the other rows keep theirs.
    const currentRows = currentInfos.map((row) => (row.tag === 'currentCap' ? { ...row, value: charge } : row));
    return (
      <Page {...this.loading}>
        {this.renderCard(baseInfos, <StatsRows rows={baseInfos} />)}
        {this.renderTabs(stats) ?? (isEmpty && <Empty />)}
        {this.renderCard(currentInfos, <StatsRows rows={currentRows} />)}
        {this.renderCard(
          modeInfos,
          modeInfos.map((mode) => this.renderMode(mode)),
        )}
        {this.renderCard(
          batteryInfos,
          batteryInfos.map(({ name, value, status, descs, showLine }, index) => (
            <StatsLine
              key={index}
              name={name}
              value={value}
              valueColor={status === 'low' ? ViewProps.COLOR_WARNING : '#50D13F'}
              showLine={showLine}
            >
              <StatsNotes notes={descs} onLinkPress={this.followLink} />
            </StatsLine>
          )),
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: ViewProps.SPACE },
  tabs: { width: G_WIN_WIDTH - 2 * ViewProps.SPACE },
  tab: { fontSize: 17, color: ViewProps.COLOR_BODY_MINOR },
  activeTab: { color: ViewProps.COLOR_MAIN },
  tabRows: { paddingHorizontal: ViewProps.SPACE },
  arrow: { width: 8, height: 11 },
});
