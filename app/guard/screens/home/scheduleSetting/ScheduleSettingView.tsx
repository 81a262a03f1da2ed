/*
 * Draws the schedule settings from a list of items, each a code with an optional value. TEXTS
 * gives the words for a code, and renderItem decides by code and value between a row that leads
 * on, a plain switch and a switch with the pause below it. The controller sets status and items
 * separately: reloadSettings replaces the items and leaves the status alone. Each turn or press
 * goes back out with its code.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { WITHOUT_END } from '@/domain/parentRules/pickSchedulePause';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { Text, Utils, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { type ScheduleSettingItem, SettingCode } from './SettingCode';

interface ScheduleEvents {
  /** Rows that lead on have no value. */
  onPressSetting: [code: SettingCode, isOn?: boolean];
  /** Of the pause; -1 is without end. */
  onPressDay: [days: number];
  /**
   * Sent by the page when the parent asks to load again; the controller then reloads both of its
   * sources.
   */
  onReloadPress: [];
}

interface ScheduleState {
  settingItems: ScheduleSettingItem[];
  status: LoadedStatus;
}

/** A switch is explained in two lines, for on and for off. */
const TEXTS: Record<SettingCode, [title: string, ...lines: string[]]> = {
  [SettingCode.AutoScheduleRemind]: [
    '日程自动执行',
    '开启：日程到点会自动提醒',
    '关闭：日程不会提醒，需要手动点击执行，推荐作息不规律的小宝宝使用',
  ],
  [SettingCode.AutoEdify]: [
    '熏听自动播放',
    '开启：熏听到点会自动播放',
    '关闭：熏听到点只提醒不自动播放，推荐需要掌控感的大童使用',
  ],
  [SettingCode.DisableAutoAlarm]: [
    '日程不重复提醒',
    '开启：不再提醒手动提前执行过的任务',
    '关闭：重复提醒手动提前执行过的任务，不推荐使用',
  ],
  [SettingCode.AutoEdifyLock]: [
    '熏听自动童锁',
    '开启：熏听时自动打开童锁，结束后自动关闭。只建议给小宝宝打开',
    '关闭：熏听时不自动童锁',
  ],
  [SettingCode.EnableEdifyTone]: ['熏听播放提示', '开启：熏听开始时，会先播报提示“开始熏陶”', '关闭：不再播报提示'],
  [SettingCode.SchedulePauseDeadlineStamp]: [
    '日程暂停',
    '开启：暂停后日程不再刷新，外出或者假期可用',
    '关闭：日程恢复刷新',
  ],
  [SettingCode.EdifyHistory]: ['熏听历史记录', '可选择任意历史记录重新熏听'],
  [SettingCode.ClearSchedule]: ['日程清空', '清空所有设定日程'],
};

/**
 * These rows get a press in place of a switch. A code added here has to be handled by the
 * controller without a value.
 */
const LEADING_ON: readonly SettingCode[] = [SettingCode.EdifyHistory, SettingCode.ClearSchedule];

export class ScheduleSettingView extends StatePageView<object, ScheduleEvents, ScheduleState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('日程设置');
  override hasIPhoneXBottom = true;
  /**
   * No items yet, so nothing but the loading status is on show at first.
   */
  override state: ScheduleState = { settingItems: [], status: 'loading' };

  /**
   * Replaces the whole list, so the caller has to pass all items and not just the changed one.
   */
  reloadSettings(settingItems: ScheduleSettingItem[]): void {
    this.setState({ settingItems });
  }

  /** How long the schedules rest. */
  private renderSchedulePauseBottom(deadline: number): ReactNode {
    // The mark for no end is kept as it is, because it is no point in time from which days could
    // be counted. A deadline 36 hours ahead gives 2 days, as a part of a day counts as one.
    const days = deadline === WITHOUT_END ? WITHOUT_END : EdifyTableUtil.calRestDay(deadline);
    return (
      <View style={styles.pause}>
        <View style={styles.texts}>
          <Text style={ViewProps.TEXT_TITLE}>暂停天数</Text>
          {deadline === WITHOUT_END ? (
            <Text style={ViewProps.TEXT_NOTE}>当前设置需手动关闭暂停日程，才会恢复日程正常提醒。</Text>
          ) : (
            <Text style={ViewProps.TEXT_NOTE}>
              {`日程将于${days}天后（`}
              <Text style={styles.date}>{Utils.formatDateString(deadline * 1000, 'yyyy-mm-dd')}</Text>
              ）恢复使用，期间将不会自动启动和提醒。
            </Text>
          )}
        </View>
        <NButton
          isBordered
          isSmall
          text={deadline === WITHOUT_END ? '无限期' : `${days}天`}
          rightImage={<ImageView source={G_IMAGE('arrow_yellow.png')} style={styles.arrow} />}
          onPress={() => this.emit('onPressDay', days)}
        />
      </View>
    );
  }

  /**
   * The value's type tells the items apart. For the pause, -1 turns the switch on and adds the
   * lower part, while 0 turns it off and adds nothing; true or false gives a switch alone.
   */
  private renderItem({ code, value }: ScheduleSettingItem, index: number): ReactNode {
    // Items are data at run time, so a code without texts is left out here before its texts are
    // taken apart.
    if (!(code in TEXTS)) return null;
    // The first text is the title and the rest, one or two, become the lines below it.
    const [title, ...lines] = TEXTS[code];
    if (LEADING_ON.includes(code)) {
      return (
        <Card key={index}>
          <Row title={title} lines={lines} onPress={() => this.emit('onPressSetting', code)} />
        </Card>
      );
    }
    return (
      <Card key={index}>
        <Row
          title={title}
          lines={lines}
          isOn={Boolean(value)}
          onSwitch={(isOn) => this.emit('onPressSetting', code, isOn)}
        />
        {typeof value === 'number' && value !== 0 && this.renderSchedulePauseBottom(value)}
      </Card>
    );
  }

  /**
   * The items are drawn in the order the controller listed them, with their positions as keys.
   */
  override renderChildren(): ReactNode {
    const { settingItems, status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {settingItems.map((item, index) => this.renderItem(item, index))}
      </Page>
    );
  }
}

/**
 * The texts take the free width, which keeps the button for the days at the far edge. The upper
 * margin is 0 because the pause sits right below its row in the same card.
 */
const styles = StyleSheet.create({
  pause: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    margin: ViewProps.SPACE,
    marginTop: 0,
    padding: 12,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG,
  },
  texts: { flex: 1, gap: 4 },
  arrow: { width: 8, height: 11, marginLeft: 4 },
  date: { color: ViewProps.COLOR_WARNING },
});
