import { DevicePhoneController } from '@/domain/phoneBook/DevicePhoneController';
import { requireConnectedDevice } from '@/widgets/flows/requireConnectedDevice';

/** The parents' guard changes nothing while the device is away. */
export class GuardBabyPhoneController extends DevicePhoneController {
  protected override readonly hasBooks = true;

  protected override checkDevice(): Promise<boolean> {
    return requireConnectedDevice();
  }
}
