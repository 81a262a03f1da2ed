import { VLKNativePlugin } from '@/framework/host';

/** The picture of a text's QR code as an address for an image; empty when there is none. */
export async function drawQrCode(text = '', width = 200): Promise<string> {
  const picture = await VLKNativePlugin.url2QrcodeImageBase64(text, G_PD_WIDTH(width));
  return picture && `data:image/png;base64,${picture}`;
}
