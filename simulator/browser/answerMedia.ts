/*
 * Replaces the `src` setter and `setAttribute` on the prototypes of images and media elements, so
 * that addresses set on them pass through `show`. Files of the phone become object URLs at once,
 * the maker's addresses wait for the simulated server, and the rest go on unchanged. It has to run
 * before the page shows media, since addresses set earlier are not touched.
 */
import type { MemoryFiles } from '../host/MemoryFiles';
import type { SimulatedServer } from '../server/SimulatedServer';
import { pause } from '../world/pause';
import { isMakersAddress } from './isMakersAddress';

type MediaElement = HTMLImageElement | HTMLMediaElement;

/** Answers for the maker's pictures, sounds and films, and for those on the phone, when a page shows them. */
export function answerMedia(server: SimulatedServer, files: MemoryFiles): void {
  /** What each element was told last. */
  const wanted = new WeakMap<MediaElement, string>();

  /** A phone keeps what it has fetched, and fetches once what several places show. */
  const kept = new Map<string, Promise<string>>();

  async function fetchContent(address: string): Promise<string> {
    await pause(server.world.latency);
    const { isServerDown, isPhoneOnline } = server.world;
    if (!isServerDown && isPhoneOnline) return URL.createObjectURL(await server.readMedia(address));
    // Offline, the waiting elements get the plain address, and the entry goes so that a later
    // request tries again. The `await` above makes sure that this runs after `findContent` has
    // stored the promise.
    kept.delete(address);
    return address;
  }

  function findContent(address: string): Promise<string> {
    const content = kept.get(address) ?? fetchContent(address);
    kept.set(address, content);
    return content;
  }

  for (const { prototype } of [HTMLImageElement, HTMLMediaElement] as { prototype: MediaElement }[]) {
    // The browser's own setter, taken before it is replaced below: assigning `element.src` within
    // `show` would call `show` again without end.
    const source = Object.getOwnPropertyDescriptor(prototype, 'src')!;

    const show = (element: MediaElement, address: string): void => {
      // Noted for local and foreign addresses too, so that an answer still on its way for an
      // earlier address is dropped.
      wanted.set(element, address);
      const file = address.startsWith('file:') ? files.open(address) : undefined;
      if (file) return source.set!.call(element, URL.createObjectURL(file));
      if (!isMakersAddress(address)) return source.set!.call(element, address);
      void findContent(address).then((content) => {
        if (wanted.get(element) === address) source.set!.call(element, content);
      });
    };

    Object.defineProperty(prototype, 'src', {
      ...source,
      set(this: MediaElement, address: string) {
        show(this, address);
      },
    });
    prototype.setAttribute = function (this: MediaElement, name: string, value: string) {
      if (name === 'src') show(this, value);
      else Element.prototype.setAttribute.call(this, name, value);
    };
  }
}
