import { DevicePhoneController } from '@/domain/phoneBook/DevicePhoneController';

/** The family's page: what is changed reaches the device when it is back. */
export class AccountBabyPhoneController extends DevicePhoneController {}
