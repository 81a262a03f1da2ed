/*
 * Draws the alarms as rows with a switch, or a hint when there are none. The events carry the
 * alarm as it was drawn, so on a switch the receiver sees the state from before the touch.
 */
import type { ReactNode } from 'react';
import type { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { toClock } from '@/domain/weekPlan/weekdays';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

interface AlarmEvents {
  onPressItem: [alarm: AlarmItem];
  onPressSwitch: [alarm: AlarmItem];
}

export class ScheduleAlarmView extends ValuePageView<AlarmItem[], object, AlarmEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('闹钟', G_IMAGE('icon_group_add.png'));

  override renderChildren(): ReactNode {
    // A value that hasn't loaded counts as an empty list, so the hint is handed to `Page` together
    // with the loading state.
    const { value = [] } = this.state;
    // Empty lines are filtered out: an alarm without a label shows its repetition alone.
    return (
      <Page {...this.loading}>
        {value.length === 0 && <Empty text="还没有设置闹钟哦！" />}
        {value.length > 0 && (
          <Card>
            {value.map((alarm) => (
              <Row
                key={alarm.uid}
                title={toClock(alarm.hour, alarm.minutes)}
                lines={[alarm.repetition, alarm.label].filter(Boolean)}
                isOn={alarm.enabled}
                onSwitch={() => this.emit('onPressSwitch', alarm)}
                onPress={() => this.emit('onPressItem', alarm)}
              />
            ))}
          </Card>
        )}
      </Page>
    );
  }
}
