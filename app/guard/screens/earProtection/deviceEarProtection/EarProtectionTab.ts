import { CLIENT_TYPE, type ClientType } from '@/domain/parentRules/EarProtectionPeriod';
import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import type { ImageName } from '@/resources/images';

const ICONS: Partial<Record<ClientType, ImageName>> = {
  BUDS: 'icon_device_earphone.png',
  PEDESTAL: 'icon_device_cabin.png',
};

/** Something that the child listens with. */
export class EarProtectionTab extends Entity {
  clientType: ClientType = CLIENT_TYPE.DEVICE;
  name = '';
  /** A web address, or the name of one of the app's pictures. */
  iconUrl = '';
  /** It can let the sounds around the child through. */
  hasModeControl = false;
  /** Where to read how it is paired, and where to buy it: by the texts of the buttons. */
  jumpButton: Record<string, JumpRecord> = {};
  jumpDetail = '';

  protected override complete(): void {
    this.iconUrl = this.iconUrl.trim() || ICONS[this.clientType] || '';
  }
}
