import { allBabies } from '../../world/families';
import type { World } from '../../world/World';

/** By another family, or by this one a moment ago. */
export const isNewDeviceBound = ({ newDevice, families }: World): boolean =>
  newDevice.isBound || allBabies(families).some(({ baby }) => baby.deviceId === newDevice.uid);
