import { DApplication } from '@/framework';
import { JoinFamilyEntity } from '../records/JoinFamilyEntity';

/** Whether the user's request to join has reached the family: another one would be refused. */
export async function findRequest(readFamily: () => Promise<object | undefined>): Promise<true | undefined> {
  const { members } = JoinFamilyEntity.entityWithObject(await readFamily());
  const userId = await DApplication.getUserId();
  return members.some(({ uid }) => uid === userId) || undefined;
}
