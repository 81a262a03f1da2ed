import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { type ChosenRing, writeRings } from './chosenRings';

interface RingSourceParams {
  /** What the ring is for; the page that it is chosen on takes it back there. */
  action?: 'RING_CALL' | 'RING_ALARM';
  /** The name of the ring that is set. */
  value?: string;
}

/** Where a ring can come from: the maker, or the parents' own sounds. */
export class SettingRingCallController extends BaseSettingController<RingSourceParams> {
  override readonly whenSwitched = 'close';
  static override readonly textParams = ['value'];
  override readonly title = '选择铃声';

  override initPage({ action = 'RING_CALL', value }: SettingArgs<RingSourceParams>): Promise<unknown> {
    const { rows } = this;
    const type = action === 'RING_ALARM' ? ('SCHEDULE_ALARM' as const) : ('CALL' as const);
    const official = { type, title: '官方铃声', optionID: OptionID.SysSettingSoundRingtoneCall, value };
    const sources: [name: string, jump: PageJump][] = [
      ['官方铃声', { code: 'SettingRingMessage', params: official }],
      ['我的收藏', { code: 'EdifyMyCollection', params: { type: 'COLLECTION', action } }],
      ['我的录音', { code: 'EdifyMyRecord', params: { action } }],
      ['我的云盘', { code: 'EdifyMyCollection', params: { type: 'CLOUD', action } }],
    ];
    return rows.show(rows.group({}, ...sources.map(([name, jump]) => rows.jump({ name, jump }))));
  }

  /** A ring for calls was chosen, and no page below takes it. */
  override onJumpBack(rings: ChosenRing[]): void {
    void writeRings(this, rings).then((isWritten) => isWritten && this.dissmissViewController());
  }
}
