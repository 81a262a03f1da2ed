import type { ReactNode } from 'react';
import type { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { toClock } from '@/domain/weekPlan/weekdays';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';

interface AlarmEvents {
  onPressItem: [alarm: AlarmItem];
  onPressSwitch: [alarm: AlarmItem];
  onReloadPress: [];
}

export class ScheduleAlarmView extends BasePageView<object, AlarmEvents, Loaded<AlarmItem[]>> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('闹钟', G_IMAGE('icon_group_add.png'));
  override state: Loaded<AlarmItem[]> = { status: 'loading' };

  reloadData({ value, status }: Loaded<AlarmItem[]>): void {
    this.setState({ value, status });
  }

  override renderChildren(): ReactNode {
    const { value = [], status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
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
