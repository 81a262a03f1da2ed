import { getWebHost } from '@/framework/utils/links';
import { ConfigApi, type FirmwareFile } from '../api/ConfigApi';
import { pairingSettings } from '../settings';

/**
 * A link, a push or another page can bring any firmware. The device gets what lies on the maker's server for it, and
 * what the server offers for this very device, wherever that lies.
 */
export async function isOwnFirmware({ url, md5 }: FirmwareFile): Promise<boolean> {
  if (/^https:/i.test(url) && getWebHost(url) === pairingSettings.firmwareHost) return true;
  const { data } = await ConfigApi.getOfferedFirmware();
  return [data, data?.diffPatch].some((offered) => offered?.url && offered.url === url && offered.md5 === md5);
}
