/*
 * Fetches pictures into the phone's files, turns them into forms a browser can use and saves them
 * to the album. A remote picture is downloaded to a cache path, converted to a data URI and saved
 * once access to the photos is allowed. Failed downloads come back as an outcome with errCode
 * true, so the caller reads the result instead of catching.
 */
import type { PictureCalls, PictureOutcome } from '@/framework/host/HostModules';
import { toAddress } from '@/framework/host/withPaths';
import { drawFirstFrame } from '../media/drawFirstFrame';
import type { Simulation } from './Simulation';

async function drawQrCode(text: string, width: number): Promise<string> {
  const { toDataURL } = await import('qrcode');
  const address = await toDataURL(text, { width, margin: 1 });
  // Keeps only what follows the first comma: "data:image/png;base64,AAAA" gives "AAAA".
  return address.slice(address.indexOf(',') + 1);
}

/** A browser can save this, but neither a file of the phone nor what has an address of the maker's. */
async function toDataUri(picture: Blob): Promise<string> {
  const bytes = new Uint8Array(await picture.arrayBuffer());
  // btoa wants one character per byte, so each byte from 0 to 255 becomes the character with that
  // code. Converting them one at a time avoids passing a large picture as the arguments of a
  // single call, which engines limit.
  return `data:${picture.type};base64,${btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''))}`;
}

/** Sharing, and pictures that the host draws, saves or fetches. */
export function createPictureCalls(simulation: Simulation): PictureCalls {
  const { platform, phone, server, permissions, files, services } = simulation;

  async function fetchPicture(url: string): Promise<string> {
    // The name is taken from the end of the address and encoded, so that its slashes don't add
    // folders to the path.
    const path = `/cache/picture-${encodeURIComponent(url.slice(-40))}`;
    await services.transfer.download({ method: 'GET', url, path: toAddress(path) });
    return path;
  }
  async function savePicture(uri: string): Promise<PictureOutcome> {
    if (!(await permissions.obtain('photos'))) return { errCode: true, detail: '请在手机设置中允许访问照片' };
    // Both endings are handled here, so a failed save keeps its own message and doesn't get the
    // one for downloads from told.
    return services.photoAlbum.save(toAddress(uri)).then(
      () => ({ errCode: false, detail: '保存到相册成功' }),
      () => ({ errCode: true, detail: '保存失败' }),
    );
  }
  const told = (work: Promise<PictureOutcome>): Promise<PictureOutcome> =>
    work.catch(() => ({ errCode: true, detail: '图片下载失败' }));

  return {
    initShare: () => {},
    SHARE_WECHAT_SCENE_CHAT: 0,
    SHARE_WECHAT_SCENE_TIMELINE: 1,
    SHARE_WECHAT_CONTENT_IMAGE: 0,
    SHARE_WECHAT_CONTENT_LINK: 1,
    SHARE_SAVE_PHOTO: 2,
    shareWechat: (scene, kind, content) => phone.openNative({ code: 'WeChatShare', params: { scene, kind, content } }),

    doSaveImageToPhoto: ({ uri = '' }) => void savePicture(uri).then(({ detail = '' }) => phone.showToast(detail)),
    async saveRemoteImage(address) {
      // Guards the whole chain: if the download or the conversion rejects, savePicture is never
      // reached and no permission is asked for.
      const outcome = await told(
        fetchPicture(address)
          .then((path) => toDataUri(files.read(path)!))
          .then(savePicture),
      );
      // The app tells it on an iPhone.
      if (platform === 'android' && !outcome.errCode) phone.showToast(outcome.detail ?? '');
      return outcome;
    },
    downLoadRemoteImage: (address) => told(fetchPicture(address).then((uri) => ({ errCode: false, uri }))),
    getImageFromVideo: async (address) => ({
      path: await toDataUri(await drawFirstFrame(await server.readMedia(address))),
    }),
    getPaletteImageColor: (_address, callback) => callback('#FFD321'),
    url2QrcodeImageBase64: drawQrCode,
  };
}
