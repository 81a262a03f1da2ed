import type { ComponentType } from 'react';
import type { SimulatedDevice } from '../device/SimulatedDevice';
import type { SimulatedServer } from '../server/SimulatedServer';
import type { World } from '../world/World';

export interface NativePageProps {
  params: Record<string, unknown>;
  close: () => void;
}

interface SimulatedNativePage {
  /** Without one the page is called what its parameters say. */
  title?: string;
  /** Several areas can have a part in one page; each draws nothing when the parameters are not for it. */
  Content: ComponentType<NativePageProps>;
}

/** What stands behind one area of the app. All of it is loaded when something of it is first needed. */
export interface SimulatedArea {
  /** What the server answers. */
  answers?: ((server: SimulatedServer) => void)[];
  /** What the devices do when they are told to. */
  commands?: ((device: SimulatedDevice, world: World) => void)[];
  /** How the common settings are set before anybody has changed them, by their ids. */
  firstSettings?: Record<string, unknown>;
  /** The tracks behind what the host is told to play on the device with one of these calls, by their names. */
  pushes?: Record<string, (content: never, world: World) => readonly object[]>;
  /** The novice guides of the pages that have one, by page code: their uids. */
  guides?: Record<string, number | string>;
  /** Named situations. They change the world, never the app. */
  scenarios?: Record<string, (world: World) => void>;
  /** What a screen needs to open by itself: from the list of all screens and in the browser tour. */
  exampleParams?: Record<string, Record<string, unknown>>;
  /** The scenario without which a screen has nothing to show in the browser tour. */
  exampleScenarios?: Record<string, string>;
  /** The host's own pages, by their code. */
  nativePages?: Record<string, SimulatedNativePage>;
  /** The maker's articles as HTML, by the key that records name. Any other one has a text as well. */
  articles?: Record<string, string>;
  /** Texts of the maker's web pages, by address. */
  webPages?: Record<string, string>;
  /** The text of a page that tells of something that the world remembers; nothing for any other address. */
  writeWebPage?: (address: string, world: World) => string | undefined;
}
