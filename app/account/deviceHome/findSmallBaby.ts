import { type Id, isSameId } from '@/framework/records/Id';
import type { CurrentBabyEntity } from './records/CurrentBabyEntity';

interface SmallBabyRecord {
  babyId: Id;
  /** The device's picture. */
  icon?: string;
}

export interface FamilyRecord {
  uid: Id;
  uniformBabies: { uniformBabyId: Id; babies?: SmallBabyRecord[] }[];
}

export const hasChildren = (families: FamilyRecord[]): boolean =>
  families.some(({ uniformBabies }) => uniformBabies.length > 0);

/**
 * The current baby's entry in the list of families; null when the user's families no longer have the child. A child
 * that is there without this entry is an error of the server.
 */
export function findSmallBaby(families: FamilyRecord[], baby: CurrentBabyEntity): SmallBabyRecord | null {
  const family = families.find(({ uid }) => isSameId(uid, baby.familyId));
  const child = family?.uniformBabies.find(({ uniformBabyId }) => isSameId(uniformBabyId, baby.uniformBabyId));
  if (!child?.babies) return null;
  const entry = child.babies.find(({ babyId }) => isSameId(babyId, baby.uid));
  if (!entry) throw new Error('The current baby is missing among the babies of its family.');
  return entry;
}
