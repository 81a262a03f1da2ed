import { OptionID, type RingChoice } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import type { BaseSettingController } from '../../../page/BaseSettingController';

/** What was chosen for a setting that holds a ring. */
export interface ChosenRing {
  id: SettingId<RingChoice>;
  value: RingChoice;
}

/** The ring of a call has two names; it is one ring. */
const CALL_RINGS = [OptionID.SysSettingRingtoneCall, OptionID.SysSettingSoundRingtoneCall];

/** Answers whether they were written. */
export const writeRings = ({ netUtils }: BaseSettingController, rings: readonly ChosenRing[]): Promise<boolean> =>
  netUtils.setSettingIntoNet(
    rings.flatMap((ring) => (CALL_RINGS.includes(ring.id) ? CALL_RINGS.map((id) => ({ ...ring, id })) : ring)),
  );
