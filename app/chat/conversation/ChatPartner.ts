import { DApplication } from '@/framework';

/** Who talks with whom. */
export interface ChatPartner {
  readonly userId: number;
  readonly familyId: number;
  readonly deviceId: number;
  readonly babyId: number;
}

/** Whom the app shows at this moment. */
export async function findPartner(): Promise<ChatPartner> {
  const [userId, familyId, deviceId, babyId] = await Promise.all([
    DApplication.getUserId(),
    DApplication.getFamilyId(),
    DApplication.getCurrentDeviceId(),
    DApplication.getBabyId(),
  ]);
  return { userId, familyId, deviceId, babyId };
}

/** A child's conversation goes on with its next device. */
export const isSameConversation = (one: ChatPartner, other: ChatPartner): boolean =>
  one.userId === other.userId && one.familyId === other.familyId && one.babyId === other.babyId;

export const isSamePartner = (one: ChatPartner, other: ChatPartner): boolean =>
  isSameConversation(one, other) && one.deviceId === other.deviceId;
