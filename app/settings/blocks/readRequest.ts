import { findBabies } from '@/domain/babies/findBabies';
import { DApplication } from '@/framework';
import { type DeviceInfo, VLKNativePlugin } from '@/framework/host';
import { isSameId } from '@/framework/records/Id';
import type { Asker } from '../api/appCalls';
import { ChildRequestEntity } from '../records/ChildRequestEntity';

export interface RequestParams {
  /** The request. */
  id?: string;
}

export type ReadRequest = (query: { code: string }) => Promise<{ data: object | null }>;

const mayBe = (asking: string, inUse = ''): boolean => !asking || !inUse || asking === inUse;

/** The only device that it can be, by the names in the request. */
async function findAsker({ babyName, deviceName }: ChildRequestEntity): Promise<Asker | undefined> {
  const devices = (await findBabies(({ name }) => name === babyName)).filter(({ hasDevice }) => hasDevice);
  const named = devices.filter(({ name, info }) => [name, info].includes(deviceName));
  const [found, ...others] = named.length > 0 ? named : devices;
  return found?.deviceId && others.length === 0 ? { babyId: found.babyId, deviceId: found.deviceId } : undefined;
}

/** Models differ in what more time means. Where the server can't say which device asks, the phone may know its name. */
async function findModel({ asker, deviceName }: ChildRequestEntity): Promise<string | undefined> {
  const devices = (await VLKNativePlugin.getDeviceList()) ?? [];
  const isMeant = (device: DeviceInfo) =>
    asker ? isSameId(device.uid, asker.deviceId) : device.deviceName === deviceName;
  return devices.find(isMeant)?.codeName;
}

/** A notice can tell of any child of the family. A request only names who asks, and on which device. */
export async function readRequest(read: ReadRequest, code: string): Promise<ChildRequestEntity | null> {
  const [{ data }, baby, device] = await Promise.all([
    read({ code }),
    DApplication.getCurrentBabyInfo(),
    DApplication.getCurrentDeviceInfo(),
  ]);
  if (!data) return null;
  const request = ChildRequestEntity.entityWithObject(data);
  request.codeName = device?.codeName;
  const isFromThis = device && mayBe(request.babyName, baby?.name) && mayBe(request.deviceName, device.deviceName);
  if (isFromThis) return request;
  const asker = await findAsker(request).catch(() => undefined);
  // It may have got another name since.
  request.isFromOther = !asker || !isSameId(asker.deviceId, device?.uid);
  request.asker = asker;
  if (request.isFromOther) request.codeName = await findModel(request);
  return request;
}
