import type { BaseController, Loaded } from '@/framework';
import { drawQrCode } from '@/widgets/flows/drawQrCode';
import { askHost } from './askHost';

/** Puts the code of a report's link on its poster, which doesn't wait for it. */
export function showQrCode(
  page: BaseController,
  { value, status }: Loaded<{ qrCodeLink?: string }>,
  show: (qrImage: string) => void,
): void {
  const link = status === 'ready' && value?.qrCodeLink;
  if (link) void askHost(page, () => drawQrCode(link), show);
}
