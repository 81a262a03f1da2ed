/*
 * Draws the form for one alarm and turns touches into events, without changing the alarm itself.
 * The controller answers an edit by calling `reloadData`, which replaces the alarm in the state
 * and so redraws the rows.
 */
import type { ReactNode } from 'react';
import type { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { DateWheel } from '@/widgets/pickers/DateWheel';

interface AlarmDetailEvents {
  onChangeTime: [hour: number, minutes: number];
  onPressWeek: [];
  onPressSelectTrack: [];
  onPressLable: [];
  onPressSave: [];
}

export class ScheduleAlarmDetailView extends BasePageView<
  { alarm: AlarmItem; isEdit: boolean },
  AlarmDetailEvents,
  { alarm: AlarmItem }
> {
  /**
   * A new alarm has nothing to delete, so the right-hand button gets no text then.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE('添加闹钟', this.props.args.isEdit ? '删除' : undefined);
  override state = { alarm: this.props.args.alarm };

  reloadData(alarm: AlarmItem): void {
    this.setState({ alarm });
  }

  override renderChildren(): ReactNode {
    // The wheel keeps the time the page was opened with, so edits don't feed back into it while it
    // turns; the rows read the newest alarm. The date is a mere carrier: 7:30 goes in as 1 January
    // 2000, 07:30, and just hours and minutes come out.
    const { alarm: first } = this.props.args;
    const { repetition, track, label } = this.state.alarm;
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="确定" onPress={() => this.emit('onPressSave')} />
          </BottomBar>
        }
      >
        <Card>
          <DateWheel
            mode="time"
            date={new Date(2000, 0, 1, first.hour, first.minutes)}
            width={G_WIN_WIDTH - 2 * ViewProps.SPACE}
            onDateChange={(date) => this.emit('onChangeTime', date.getHours(), date.getMinutes())}
          />
        </Card>
        <Card>
          <Row title="周期" value={repetition} onPress={() => this.emit('onPressWeek')} />
          <Row title="铃声" value={track?.name} onPress={() => this.emit('onPressSelectTrack')} />
          <Row title="标签" value={label} onPress={() => this.emit('onPressLable')} />
        </Card>
      </Page>
    );
  }
}
