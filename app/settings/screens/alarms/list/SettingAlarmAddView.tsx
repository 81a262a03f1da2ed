/*
 * Draws the wheels that set an alarm's time. Nothing appears until the controller has put `time`
 * into the state; from then on a turn of the wheels goes out as `onTimeChanged`, and the
 * controller keeps the result.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { DateWheel } from '@/widgets/pickers/DateWheel';
import { BaseSettingView } from '../../../page/BaseSettingView';

interface TimeEvents {
  onTimeChanged: [time: Date];
}

/** The time is turned on wheels in the page. */
export class SettingAlarmAddView extends BaseSettingView<{ time?: Date }, TimeEvents> {
  protected override renderTop(): ReactNode {
    const { time } = this.state;
    if (!time) return null;
    const width = G_WIN_WIDTH - 2 * ViewProps.SPACE;
    return (
      <Card>
        <DateWheel mode="time" date={time} width={width} onDateChange={(date) => this.emit('onTimeChanged', date)} />
      </Card>
    );
  }
}
