/*
 * Lists the ring settings as rows that all open the same ring page, told apart by type, title and
 * setting id. What is chosen there comes back through onJumpBack, which passes it to writeRings.
 */
import { OptionID, type RingChoice } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { type ChosenRing, writeRings } from './chosenRings';

/** The ring for each occasion. */
export class SettingRingController extends BaseSettingController {
  override readonly title = '铃声设置';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const ring = (id: SettingId<RingChoice>, title: string, type: string) =>
      rows.jump({
        id,
        name: title,
        valueConvertor: ({ value }) => value?.name,
        // Carries the name of the ring, not its value, because the ring page finds the current
        // choice by name.
        jumpConvertor: ({ value }) => ({
          code: 'SettingRingMessage',
          params: { type, title, optionID: id, value: value?.name },
        }),
      });
    return rows.show(
      rows.group(
        {},
        ring(OptionID.SysSettingRingtoneCall, '电话铃声', 'CALL'),
        ring(OptionID.SysSettingSoundRingtoneMessage, '消息通知铃声', 'MESSAGE'),
        ring(OptionID.SysSettingSoundRingtoneAlert, '提醒铃声', 'ALARM'),
      ),
    );
  }

  /** The rows follow what is written, and stay as they are when it fails. */
  override onJumpBack(rings: ChosenRing[]): void {
    // A ring for calls is written under both of its setting ids here, though the row shows just
    // one of them.
    void writeRings(this, rings);
  }
}
