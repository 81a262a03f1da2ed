import { isSameId } from '@/framework/records/Id';
import { FamilyApi } from '../families/FamilyApi';
import { SmallBabyEntity } from './SmallBabyEntity';

interface Child {
  uniformBabyId?: number;
  name?: string;
  babies?: object[] | null;
}

/** A family as the server lists it, as far as its children and their devices go. */
interface Family {
  uniformBabies?: Child[] | null;
}

/** The small babies of some children, or of all that the user's families have, as the server knows them now. */
export async function findBabies(isMeant: (child: Child) => boolean = () => true): Promise<SmallBabyEntity[]> {
  const families: Family[] | undefined = (await FamilyApi.getFamilyListNew()).data;
  const children = families?.flatMap((family) => family.uniformBabies ?? []) ?? [];
  return SmallBabyEntity.entitysWithArray(children.filter(isMeant).flatMap(({ babies }) => babies ?? []));
}

/** Who has the device by now. Tells what has become of a call whose answer was lost. */
export const findBabyOf = async (deviceId: number): Promise<SmallBabyEntity | undefined> =>
  (await findBabies()).find((baby) => isSameId(baby.deviceId, deviceId));
