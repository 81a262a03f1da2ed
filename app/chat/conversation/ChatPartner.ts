import { DApplication } from '@/framework';

/** Who talks with whom. */
export interface ChatPartner {
  readonly userId: number;
  readonly familyId: number;
  readonly childId: number;
  readonly deviceId: number;
  /** The child on this device. */
  readonly babyId: number;
}

/** Whom the app shows at this moment. */
export async function findPartner(): Promise<ChatPartner> {
  const [userId, familyId, childId, deviceId, babyId] = await Promise.all([
    DApplication.getUserId(),
    DApplication.getFamilyId(),
    DApplication.getChildId(),
    DApplication.getCurrentDeviceId(),
    DApplication.getBabyId(),
  ]);
  return { userId, familyId, childId, deviceId, babyId };
}

/** A child's conversation goes on with its other devices. */
export const isSameConversation = (one: ChatPartner, other: ChatPartner): boolean =>
  one.userId === other.userId && one.familyId === other.familyId && one.childId === other.childId;

export const isSamePartner = (one: ChatPartner, other: ChatPartner): boolean =>
  isSameConversation(one, other) && one.deviceId === other.deviceId && one.babyId === other.babyId;
