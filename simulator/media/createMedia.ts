import { samplePicture } from '@/widgets/books/samplePictures';
import { composeSong } from './composeSong';

const USUAL_SECONDS = 30;

const hash = (text: string): number =>
  new TextEncoder().encode(text).reduce((sum, byte) => (sum * 31 + byte) % 100_003, 7);

/** The object storage answers a film's address with this ending with a picture from it. */
const FRAME_OF_FILM = '?vframe/';

/** What lies behind an address: sounds, films and pictures are real, anything else is a text. */
export async function createMedia(url: string): Promise<Blob> {
  const { pathname, search, searchParams } = new URL(url);
  if (/\.(mp3|m4a|aac|amr|wav|ogg)$/i.test(pathname)) {
    return composeSong(hash(pathname), Number(searchParams.get('seconds') ?? USUAL_SECONDS));
  }
  if (search.startsWith(FRAME_OF_FILM) || /\.(png|jpe?g|gif|webp)$/i.test(pathname)) {
    return (await fetch(samplePicture(hash(pathname)))).blob();
  }
  if (/\.(mp4|mov|m4v)$/i.test(pathname)) {
    const { Asset } = await import('expo-asset');
    return (await fetch(Asset.fromModule(require('@/widgets/media/sample.mp4')).uri)).blob();
  }
  return new Blob([`simulated content of ${url}`]);
}
