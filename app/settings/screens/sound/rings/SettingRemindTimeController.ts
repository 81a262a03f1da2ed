/*
 * Offers a fixed list of durations in seconds and writes the picked one to a single device
 * setting. A written choice is reported to refreshCallback as formatted text, so a listener needs
 * no knowledge of seconds. The ring volume page formats its own row with the same function.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

const SHORTEST = 20;
const STEP = 10;

export const formatRemindTime = (seconds: number): string => `${seconds}秒`;

/**
 * Eleven values, from 20 + 0 × 10 = 20 to 20 + 10 × 10 = 120 seconds.
 */
const TIMES = Array.from({ length: 11 }, (_, index) => SHORTEST + index * STEP).map((value) => ({
  name: formatRemindTime(value),
  value,
}));

/** How long a reminder rings. */
export class SettingRemindTimeController extends BaseSettingController<{
  refreshCallback?: (time: { name: string }) => void;
}> {
  override readonly title = '提醒时长';

  override initPage(): Promise<unknown> {
    const { rows, netUtils } = this;
    const id = OptionID.SysSettingSoundRingtoneRemain;
    const write = async (value: number): Promise<boolean> => {
      const isWritten = await netUtils.setSettingIntoNet([{ id, value }]);
      // A refused write reports nothing, so a listener keeps the old text.
      if (isWritten) this.emitCallbackListener('refreshCallback', { name: formatRemindTime(value) });
      return isWritten;
    };
    return rows.show(rows.choices({ id, choices: TIMES, write }));
  }
}
