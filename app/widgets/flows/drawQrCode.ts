import { VLKNativePlugin } from '@/framework/host';

/** The picture of a text's QR code as an address for an image; empty where there is no text, or no picture of it. */
export async function drawQrCode(text?: string | null, width = 200): Promise<string> {
  const picture = text && (await VLKNativePlugin.url2QrcodeImageBase64(text, G_PD_WIDTH(width)));
  return picture ? `data:image/png;base64,${picture}` : '';
}
