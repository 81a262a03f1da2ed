/*
 * Renders the limits on device use behind two tabs, one for workdays and one for weekends, either
 * as a daily length of time or as a list of allowed periods, depending on the `isDuration`
 * argument. Switches, rows and buttons change no setting here: they emit events with the day type
 * of the open tab, and new values come in through `reloadData`. Choosing periods to delete is a
 * mode kept in the state, which the rows, the bottom bar and the navigation bar all follow.
 * Entering or leaving that mode, and each reload, ends in `showButtons` as the callback of
 * `setState`, so the bar follows state that has already been applied.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { formatRest } from '@/domain/deviceSettings/lengthTexts';
import {
  type DayType,
  dayTypeOf,
  type ParentGuardConfig,
  type UseSetting,
  useSettingOf,
} from '@/domain/parentRules/ParentGuardConfig';
import { type Loaded, ViewProps } from '@/framework';
import { deviceTime } from '@/framework/utils/zones';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import { Tabbar } from '@/widgets/tabs/Tabbar';

/**
 * `tabindex` points into this list. `days` is both the label of the tab and a part of the row
 * texts, as in 设备周一至周五的可用总时长.
 */
const TABS: { dayType: DayType; days: string }[] = [
  { dayType: 'workday', days: '周一至周五' },
  { dayType: 'holiday', days: '周六日' },
];

interface UseTimeEvents {
  /**
   * `change` holds just the field whose switch was moved, such as `{ limitDeviceUse: true }`.
   */
  onPressPeriodSwitch: [dayType: DayType, change: Partial<UseSetting>];
  /**
   * `seconds` is the length in force now, not a new one.
   */
  onPressChangeTime: [dayType: DayType, seconds: number];
  onPressTemporaryModifyUseTime: [seconds: number];
  onPressAddUsePeriod: [dayType: DayType];
  onPressChangeTimePeriod: [dayType: DayType, index: number];
  onPressDeleteTimePeriod: [dayType: DayType, indexes: readonly number[]];
  /** Whether the bar's left button ends the choice of periods. */
  onEditing: [isEditing: boolean];
}

interface UseTimeState extends Loaded<ParentGuardConfig> {
  tabindex: number;
  /** The periods show what is chosen instead of opening. */
  isEditing: boolean;
  /**
   * Holds positions in `useSections`, so it only means something for the list and the tab it was
   * made on.
   */
  selected: RowSelection;
}

/**
 * The first state and each reset share this one instance, so it must not be changed in place.
 */
const NOTHING = new RowSelection();
/** Any number shows the back arrow. */
const BACK = 1;

/** The lengths of time, or the periods, of both types of days. */
export class DeviceUseTimeSetupView extends ValuePageView<
  ParentGuardConfig,
  { isDuration: boolean },
  UseTimeEvents,
  UseTimeState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.isDuration ? '整机时长' : '可用时段');
  override hasIPhoneXBottom = true;
  override state: UseTimeState = { status: 'loading', tabindex: 0, isEditing: false, selected: NOTHING };

  /**
   * The assertion holds while `tabindex` stays within `TABS`: it starts at 0 and is set again only
   * by `changeTab`, with the index that the tab bar hands over.
   */
  private get tab() {
    return TABS[this.state.tabindex]!;
  }

  /**
   * Undefined until a value has loaded; the page then shows the tabs alone and `showButtons` falls
   * back to an empty object.
   */
  private get setting(): UseSetting | undefined {
    return this.state.value && useSettingOf(this.state.value, this.tab.dayType);
  }

  /**
   * Compares by identity: a reload that brings the same object, for instance with another status,
   * keeps the choice, while a new object drops it. Editing itself goes on in both cases, so the
   * delete button is disabled until something is chosen again.
   */
  override reloadData({ value, status }: Loaded<ParentGuardConfig>): void {
    // What was chosen counts the periods that were shown.
    const selected = value === this.state.value ? this.state.selected : NOTHING;
    this.setState({ value, status, selected }, this.showButtons);
  }

  /**
   * Drops the choice together with the mode, because positions left behind would mark unrelated
   * periods the next time.
   */
  endEditing(): void {
    this.setState({ isEditing: false, selected: NOTHING }, this.showButtons);
  }

  /**
   * Serves both texts of the right button. With three periods the first press (编辑) enters the mode
   * with nothing chosen, and the next one (全选) hands the positions 0, 1 and 2 to `toggleAll`.
   */
  editOrSelectAll(): void {
    const { isEditing, selected } = this.state;
    const all = (this.setting?.useSections ?? []).map((_, index) => index);
    this.setState({ isEditing: true, selected: isEditing ? selected.toggleAll(all) : NOTHING }, this.showButtons);
  }

  /**
   * Editing ends in the callback, when the new tab is already in the state, so `showButtons`
   * judges the periods of the new tab. Positions chosen for workdays must not carry over to the
   * weekend.
   */
  private readonly changeTab = (tabindex: number): void => this.setState({ tabindex }, () => this.endEditing());

  /**
   * Reads the state, so it has to run after an update has been applied. It emits `onEditing` on
   * each call, also after a plain reload, so listeners can hear the same value several times in a
   * row.
   */
  private readonly showButtons = (): void => {
    const { isEditing } = this.state;
    const { limitUseSection, useSections = [] } = this.setting ?? {};
    // Editing needs the periods page, a limit that is switched on and at least one period.
    const canEdit = !this.props.args.isDuration && limitUseSection && useSections.length > 0;
    this.emit('onEditing', isEditing);
    this.setNavBarLeft(isEditing ? '关闭' : BACK);
    this.setNavBarRight(canEdit ? (isEditing ? '全选' : '编辑') : undefined);
  };

  /**
   * A negative `useLimitDaily` is shown as 0分钟 but emitted as it is: with -1, `onPressChangeTime`
   * carries -1.
   */
  private renderDuration({ limitDeviceUse, useLimitDaily }: UseSetting): ReactNode {
    const { dayType, days } = this.tab;
    // The rest of today belongs to the whole config and not to one type of day. Its row therefore
    // appears only under the tab whose type matches the device's current time, and
    // `hideRestUseDuration` takes away its action but not the row.
    const { restUseDuration = 0, hideRestUseDuration } = this.state.value ?? {};
    return (
      <>
        <Card>
          <Row
            title="整机时长限制"
            lines={`设备${days}的可用总时长`}
            isOn={limitDeviceUse}
            onSwitch={(isOn) => this.emit('onPressPeriodSwitch', dayType, { limitDeviceUse: isOn })}
          />
        </Card>
        {limitDeviceUse && (
          <Card>
            <Row
              title={`${days}可用时长`}
              value={useLimitDaily < 0 ? '0分钟' : formatRest(useLimitDaily)}
              onPress={() => this.emit('onPressChangeTime', dayType, useLimitDaily)}
            />
            {dayTypeOf(deviceTime()) === dayType && (
              <Row
                title="今日剩余"
                lines={formatRest(restUseDuration)}
                value={hideRestUseDuration ? undefined : '临时修改时长'}
                onPress={
                  hideRestUseDuration ? undefined : () => this.emit('onPressTemporaryModifyUseTime', restUseDuration)
                }
              />
            )}
          </Card>
        )}
      </>
    );
  }

  /**
   * Rows are numbered by position, so index 0 becomes 可用时间段1 and the numbers move up after a
   * deletion. The button for adding a period is left out while editing.
   */
  private renderSections({ limitUseSection, useSections }: UseSetting): ReactNode {
    const { isEditing, selected } = this.state;
    const { dayType, days } = this.tab;
    // While editing, a press only changes the choice in this view. Outside it, the position goes
    // to the listener, which can find the period by day type and index.
    const handlePress = (index: number): void => {
      if (isEditing) this.setState({ selected: selected.toggle(index) });
      else this.emit('onPressChangeTimePeriod', dayType, index);
    };
    return (
      <>
        <Card>
          <Row
            title="可用时段限制"
            lines={`设备${days}允许使用的时间段`}
            isOn={limitUseSection}
            onSwitch={(isOn) => this.emit('onPressPeriodSwitch', dayType, { limitUseSection: isOn })}
          />
        </Card>
        {limitUseSection && useSections.length > 0 && (
          <Card>
            {useSections.map((section, index) => (
              <Row
                key={index}
                title={`可用时间段${index + 1}`}
                value={section.map(formatTimeOfDay).join('-')}
                isChecked={isEditing ? selected.has(index) : undefined}
                onPress={() => handlePress(index)}
              />
            ))}
          </Card>
        )}
        {limitUseSection && !isEditing && (
          <NButton
            isBordered
            text="添加时间段"
            style={styles.add}
            onPress={() => this.emit('onPressAddUsePeriod', dayType)}
          />
        )}
      </>
    );
  }

  /**
   * Emitting leaves the choice as it is; it is cleared by `endEditing` or by a reload with a new
   * value.
   */
  private renderDelete(): ReactNode {
    const { ids } = this.state.selected;
    return (
      <BottomBar>
        <NButton
          text="删除"
          disabled={ids.length === 0}
          onPress={() => this.emit('onPressDeleteTimePeriod', this.tab.dayType, ids)}
        />
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    const { tabindex, isEditing } = this.state;
    const { setting } = this;
    return (
      <Page {...this.loading} bottom={isEditing && this.renderDelete()}>
        <Tabbar
          averageTab
          tabs={TABS}
          activeTab={tabindex}
          tabNameConvert={({ days }) => days}
          goToPage={this.changeTab}
        />
        {setting && (this.props.args.isDuration ? this.renderDuration(setting) : this.renderSections(setting))}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  add: { margin: ViewProps.SPACE },
});
