import { composeSong } from './composeSong';

const USUAL_SECONDS = 30;

const hash = (text: string): number =>
  new TextEncoder().encode(text).reduce((sum, byte) => (sum * 31 + byte) % 100_003, 7);

/** The object storage answers a film's address with this ending with a picture from it. */
const FRAME_OF_FILM = '?vframe/';

/** What the app itself shows of the maker's. */
const OWN_PICTURES: Record<string, string> = {
  '/pictures/assistant.png': 'person/机器人',
  '/share/book-series.png': 'poster/一起读绘本',
  '/share/invite-family.png': 'poster/陪孩子听见世界',
};
const PHOTOS = ['photo/读绘本', 'photo/画画', 'photo/搭积木', 'photo/睡着了', 'photo/听故事', 'photo/郊游'];

async function findPicture(path: string): Promise<number> {
  const { pictures } = await import('../pictures');
  const drawn = /^\/pictures\/(.+)\.webp$/.exec(decodeURIComponent(path))?.[1];
  const name = drawn ?? OWN_PICTURES[path] ?? PHOTOS[hash(path) % PHOTOS.length]!;
  const load = pictures[name];
  if (!load) throw new Error(`"${name}" has no picture: give it one in tools/pictures/samples.`);
  return load();
}

async function readAsset(asset: number): Promise<Blob> {
  const { Asset } = await import('expo-asset');
  return (await fetch(Asset.fromModule(asset).uri)).blob();
}

/** What lies behind an address: sounds, films and pictures are real, anything else is a text. */
export async function createMedia(url: string): Promise<Blob> {
  const { pathname, search, searchParams } = new URL(url);
  if (/\.(mp3|m4a|aac|amr|wav|ogg)$/i.test(pathname)) {
    return composeSong(hash(pathname), Number(searchParams.get('seconds') ?? USUAL_SECONDS));
  }
  if (search.startsWith(FRAME_OF_FILM) || /\.(png|jpe?g|gif|webp)$/i.test(pathname)) {
    return readAsset(await findPicture(pathname));
  }
  if (/\.(mp4|mov|m4v)$/i.test(pathname)) return readAsset(require('@/widgets/media/sample.mp4') as number);
  // The phone still has the chat when the page has loaded anew, and its voices are gone.
  if (pathname.endsWith('.spx')) throw new Error(`There is no ${pathname}.`);
  return new Blob([`simulated content of ${url}`]);
}
