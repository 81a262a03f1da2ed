import { DApplication } from '@/framework';
import { ChildRequestEntity } from '../records/ChildRequestEntity';

export interface RequestParams {
  /** The request. */
  id?: string;
}

export type ReadRequest = (query: { code: string }) => Promise<{ data: object | null }>;

const mayBe = (asking: string, inUse = ''): boolean => !asking || !inUse || asking === inUse;

/** A notice can tell of any child of the family. A request only names who asks, and on which device. */
export async function readRequest(read: ReadRequest, code: string): Promise<ChildRequestEntity | null> {
  const [{ data }, baby, device] = await Promise.all([
    read({ code }),
    DApplication.getCurrentBabyInfo(),
    DApplication.getCurrentDeviceInfo(),
  ]);
  if (!data) return null;
  const request = ChildRequestEntity.entityWithObject(data);
  request.isFromOther = !mayBe(request.babyName, baby?.name) || !mayBe(request.deviceName, device?.deviceName);
  return request;
}
