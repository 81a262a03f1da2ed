/*
 * Shows the start time and the day choices of one slot and keeps both in its state. The days start
 * from the arguments and change here by pressing rows, while the time is set from outside through
 * reloadData. The chosen days leave the view only with onPressComplete.
 */
import type { ReactNode } from 'react';
import { DAY_CHOICES, ONCE } from '@/domain/weekPlan/weekdays';
import { DApplication, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';

interface TimeEditEvents {
  onPressSetStartTime: [];
  /**
   * Tells only that the choice has changed, not which days it holds now.
   */
  onChangeDays: [];
  onPressComplete: [weekdays: number[]];
}

interface TimeEditArgs {
  isEdit: boolean;
  /** The kind of schedule says on which days. */
  isFixed: boolean;
  days: readonly number[];
}

export class ScheduleTimeEditView extends StatePageView<
  TimeEditArgs,
  TimeEditEvents,
  { time?: number; days: readonly number[] }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('时间日期', this.props.args.isEdit ? '删除' : undefined);
  override state = { time: undefined as number | undefined, days: this.props.args.days };

  private toggle(code: number): void {
    const { time, days } = this.state;
    if (this.props.args.isFixed) DApplication.showToast('打卡课程不能修改周期哦！');
    else if (time === undefined) DApplication.showToast('要先设置开始时间哦！');
    else {
      // ONCE and the other days exclude each other. With 2 and 3 chosen, pressing ONCE leaves just
      // ONCE, and pressing 2 after that leaves just 2. Pressing a chosen code takes it out, so the
      // list can become empty.
      const others = days.filter((day) => day !== code && day !== ONCE && code !== ONCE);
      this.setState({ days: days.includes(code) ? others : [...others, code] });
      this.emit('onChangeDays');
    }
  }

  override renderChildren(): ReactNode {
    const { time, days } = this.state;
    // Brings the days into the order of DAY_CHOICES, as the state appends them in the order they
    // were pressed.
    const chosen = DAY_CHOICES.map(({ code }) => code).filter((code) => days.includes(code));
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="确定" onPress={() => this.emit('onPressComplete', chosen)} />
          </BottomBar>
        }
      >
        <Card>
          <SectionTitle title="时间设置" />
          <Row
            title="开始时间"
            value={time === undefined ? '' : formatTimeOfDay(time)}
            onPress={() => this.emit('onPressSetStartTime')}
          />
        </Card>
        <Card>
          <SectionTitle title="周期设置" />
          {DAY_CHOICES.map(({ name, code }) => (
            <Row key={code} title={name} isChecked={days.includes(code)} onPress={() => this.toggle(code)} />
          ))}
        </Card>
      </Page>
    );
  }
}
