import type { BaseController } from '@/framework';
import { drawQrCode } from '@/widgets/flows/drawQrCode';
import { askHost } from './askHost';

/** Puts the code of a report's link on its poster, which doesn't wait for it. */
export function showQrCode(page: BaseController, link: string | undefined, show: (qrImage: string) => void): void {
  if (link) void askHost(page, () => drawQrCode(link), show);
}
