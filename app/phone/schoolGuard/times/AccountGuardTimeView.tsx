/*
 * Draws the page for the guarded hours: morning and afternoon with a start and an end, the latest
 * time to be home, and the days. It keeps the shown guard in its state, first from the page's
 * arguments and afterwards from `reloadData`. A press changes nothing here; it is emitted as an
 * event, and new values come back through `reloadData`.
 */
import type { ReactNode } from 'react';
import { type GuardTime, joinTimes, type SchoolGuardEntity } from '@/domain/devicePhone/SchoolGuardEntity';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';

interface GuardTimeEvents {
  onPressSetTime: [name: GuardTime, pickerTitle: string];
  onPressCycle: [];
  onPressSubmit: [];
}

/**
 * Adds the span to the heading only when both ends are set; with just one of them the plain title
 * stays.
 */
const headOf = (title: string, start: string, end: string): string =>
  start && end ? `${title}:${joinTimes(start, end)}` : title;

export class AccountGuardTimeView extends BasePageView<
  { guard: SchoolGuardEntity },
  GuardTimeEvents,
  { guard: SchoolGuardEntity }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('设置守护时间');
  override hasIPhoneXBottom = true;
  override state = { guard: this.props.args.guard };

  reloadData(guard: SchoolGuardEntity): void {
    this.setState({ guard });
  }

  /**
   * Morning and afternoon rows share their titles, so the picker gets a longer one that names the
   * half of the day. Without it the row's own title serves for both.
   */
  private renderTime(name: GuardTime, title: string, pickerTitle = title): ReactNode {
    const { guard } = this.state;
    return <Row title={title} value={guard[name]} onPress={() => this.emit('onPressSetTime', name, pickerTitle)} />;
  }

  override renderChildren(): ReactNode {
    const { amSchoolStart, amSchoolEnd, pmSchoolStart, pmSchoolEnd, homeDeadline, weekDays } = this.state.guard;
    // Saving needs all five times and at least one day: an empty time or a length of 0 makes this
    // falsy and disables the button.
    const isComplete = amSchoolStart && amSchoolEnd && pmSchoolStart && pmSchoolEnd && homeDeadline && weekDays.length;
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="保存" disabled={!isComplete} onPress={() => this.emit('onPressSubmit')} />
          </BottomBar>
        }
      >
        <SectionTitle title={headOf('上午时间', amSchoolStart, amSchoolEnd)} />
        <Card>
          {this.renderTime('amSchoolStart', '到校时间', '上午到校时间')}
          {this.renderTime('amSchoolEnd', '离校时间', '上午离校时间')}
        </Card>
        <SectionTitle title={headOf('下午时间', pmSchoolStart, pmSchoolEnd)} />
        <Card>
          {this.renderTime('pmSchoolStart', '到校时间', '下午到校时间')}
          {this.renderTime('pmSchoolEnd', '离校时间', '下午离校时间')}
        </Card>
        <Card>
          {this.renderTime('homeDeadline', '最晚到家时间')}
          <Row
            title="重复"
            value={weekDays.length > 0 ? EdifyUtil.handleDayArray(weekDays) : ''}
            onPress={() => this.emit('onPressCycle')}
          />
        </Card>
      </Page>
    );
  }
}
