/*
 * Draws the radio list of a course's days and lets one be picked as the day to go back to. The
 * picked day lives in `selected` and changes within the view on a press, while `days` and `status`
 * start empty and loading and are expected from outside. A row has two halves: the left one
 * selects, the right one emits the whole day for its details. Nothing is saved here; the bottom
 * button only emits the number of the selected day.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import { summarizeDay } from '../../../rules/daySummary';
import type { ProgressParams } from './EdifyProgressAdjustController';

interface ProgressEvents {
  onReloadPress: [];
  onDayDetail: [day: EdifyAlbumScheduleModel];
  /**
   * Carries `selected` as it stands: pressing 保存 on an untouched page sends the starting day, or
   * -1 if the arguments have none.
   */
  onPressSubmit: [day: number];
}

interface ProgressState {
  /**
   * Missing until the first load is done. Once there are days they stay on screen, even when a
   * later `status` is 'failed'.
   */
  days?: EdifyAlbumScheduleModel[];
  status: Loaded<unknown>['status'];
  selected: number;
}

export class EdifyProgressAdjustView extends StatePageView<ProgressParams, ProgressEvents, ProgressState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('进度调整');
  /**
   * -1 stands for no selected day. The getter below uses the same fallback, and the two must stay
   * equal, or a page opened without a day would count as changed at once.
   */
  override state: ProgressState = { status: 'loading', selected: this.props.args.day ?? -1 };

  get hasOtherDay(): boolean {
    // Opened with day 5, this is false and the tip shows the general hint; after a press on day 8
    // it compares 8 with 5 and the tip names day 8. Pressing 5 again brings the hint back.
    return this.state.selected !== (this.props.args.day ?? -1);
  }

  /**
   * Kept as a field, so the list gets the same function on each render. As `data` doesn't change
   * on a press either, `extraData={selected}` is what tells the list to draw its rows again.
   */
  private readonly renderDay = ({ item }: { item: EdifyAlbumScheduleModel }): ReactNode => {
    const { day, learningMode = '' } = this.props.args;
    const { learnDays, contents } = item;
    // The mark follows the selection, but the 当前 badge follows `day` from the arguments, so after
    // a press they can be on different rows.
    const isSelected = learnDays === this.state.selected;
    return (
      <View style={styles.row}>
        <Button
          role="radio"
          aria-checked={isSelected}
          accessibilityLabel={`第${learnDays}天`}
          preventDoubleClick={false}
          style={styles.day}
          onPress={() => this.setState({ selected: learnDays })}
        >
          <ImageView
            source={G_IMAGE(isSelected ? 'book_push_select.png' : 'book_push_unselect.png')}
            style={styles.circle}
          />
          <Text style={ViewProps.TEXT_TITLE}>{`第${learnDays}天`}</Text>
          {learnDays === day && (
            <Text noFit style={styles.badge}>
              当前
            </Text>
          )}
        </Button>
        <Button
          accessibilityLabel={`第${learnDays}天的内容`}
          style={styles.summary}
          onPress={() => this.emit('onDayDetail', item)}
        >
          <Text numberOfLines={1} style={styles.summaryText}>
            {summarizeDay(contents, learningMode)}
          </Text>
          <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
        </Button>
      </View>
    );
  };

  override renderChildren(): ReactNode {
    const { days, status, selected } = this.state;
    return (
      <Page
        isFixed
        isLoading={!days && status !== 'failed'}
        isFailed={!days && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <BottomBar>
            <NButton text="保存" onPress={() => this.emit('onPressSubmit', selected)} />
          </BottomBar>
        }
      >
        <Text style={styles.tip}>
          {this.hasOtherDay ? `回到第${selected}天继续学习` : '选择第几天，即可回到这一天继续熏陶'}
        </Text>
        <PListView hideBottomView data={days} extraData={selected} renderItem={this.renderDay} />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  tip: {
    ...ViewProps.TEXT_NOTE,
    paddingHorizontal: ViewProps.SPACE,
    paddingVertical: 8,
    color: ViewProps.COLOR_MAIN,
    backgroundColor: ViewProps.COLOR_LETTER_DATABG,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  day: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 56 },
  circle: { width: 20, height: 20 },
  badge: {
    paddingHorizontal: 6,
    borderRadius: 4,
    fontSize: 11,
    lineHeight: 18,
    color: '#FFF',
    backgroundColor: ViewProps.COLOR_MAIN,
    overflow: 'hidden',
  },
  summary: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', height: 56, gap: 6 },
  summaryText: { ...ViewProps.TEXT_NOTE, flexShrink: 1 },
  arrow: { width: 8, height: 11 },
});
