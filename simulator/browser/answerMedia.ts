import type { SimulatedServer } from '../server/SimulatedServer';
import { isMakersAddress } from './isMakersAddress';

/** Answers for the maker's sounds and films when a page plays them by their address. */
export function answerMedia(server: SimulatedServer): void {
  const { prototype } = HTMLMediaElement;
  const source = Object.getOwnPropertyDescriptor(prototype, 'src')!;
  /** What each element was told last. */
  const wanted = new WeakMap<HTMLMediaElement, string>();

  async function findContent(address: string): Promise<string> {
    const { latency, isServerDown, isPhoneOnline } = server.world;
    await new Promise((resolve) => setTimeout(resolve, latency));
    return isServerDown || !isPhoneOnline ? address : URL.createObjectURL(await server.readMedia(address));
  }

  function play(element: HTMLMediaElement, address: string): void {
    wanted.set(element, address);
    if (!isMakersAddress(address)) return source.set!.call(element, address);
    void findContent(address).then((content) => {
      if (wanted.get(element) === address) source.set!.call(element, content);
    });
  }

  Object.defineProperty(prototype, 'src', {
    ...source,
    set(this: HTMLMediaElement, address: string) {
      play(this, address);
    },
  });
  prototype.setAttribute = function (this: HTMLMediaElement, name, value) {
    if (name === 'src') play(this, value);
    else Element.prototype.setAttribute.call(this, name, value);
  };
}
