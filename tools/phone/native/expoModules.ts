/*
 * Builds the object that Expo's libraries look for as `expo`: the base classes they extend and a
 * table of native modules. The modules whose answers matter are written out in `createExpo`; for
 * another name the proxy makes a quiet module, unless the name is in `ABSENT`.
 */
import { quietModule } from './quietModule.ts';

type Listener = (...args: unknown[]) => void;

class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    const ofName = this.listeners.get(name) ?? new Set();
    // A Set holds a listener once even if it is added twice, so a single `remove` is enough.
    this.listeners.set(name, ofName.add(listener));
    // Bound to this Set and not to the name: after `removeAllListeners` it can't touch listeners
    // that were added later.
    return { remove: () => ofName.delete(listener) };
  }

  removeAllListeners(name: string): void {
    this.listeners.delete(name);
  }

  emit(name: string, ...args: unknown[]): void {
    // Goes over a copy, so a listener may remove itself or add others meanwhile; the new ones hear
    // the next event.
    for (const listener of [...(this.listeners.get(name) ?? [])]) listener(...args);
  }

  listenerCount(name: string): number {
    return this.listeners.get(name)?.size ?? 0;
  }
}

class NativeModule extends EventEmitter {}

class SharedObject extends EventEmitter {
  release(): void {}
}

class SharedRef extends SharedObject {}

/** Sounds and videos play in silence. */
class SilentPlayer extends SharedObject {
  constructor() {
    super();
    // An object returned from a constructor takes the place of `this`. `new SilentPlayer()` is
    // thus a quiet proxy: an unknown method such as `play` does nothing, while `addListener` and
    // `emit` still work.
    return quietModule(this) as this;
  }
}

/** A file or a folder that isn't there. */
class PathOnDisk extends SharedObject {
  uri: string;
  exists = false;
  size = 0;

  constructor(uri: string) {
    super();
    if (!/^\w+:\/\//.test(uri)) throw new Error(`Android finds no file without a scheme: ${uri}`);
    this.uri = uri;
  }

  validatePath(): void {}
  create(): void {}
  delete(): void {}
}

/** Nobody is in the address book. */
class Contact extends SharedObject {
  static getAllDetails = async () => [];
}

/** They tell that the app runs in a developer's shell. */
const ABSENT = new Set(['ExpoGo', 'ExpoObserve', 'ExpoUpdates']);

/** What Expo's libraries ask of the phone: those that the app brings are all there. */
export const createExpo = (sqlite: object) => {
  const modules: Record<string, object> = {
    ExpoAudio: quietModule({ AudioPlayer: SilentPlayer }),
    ExpoContactsNext: quietModule({
      Contact,
      ContactNext: Contact,
      // The check says no and the request below says yes, so a page that checks first also goes
      // through its request.
      getPermissionsAsync: async () => ({ granted: false }),
      requestPermissionsAsync: async () => ({ granted: true }),
    }),
    ExpoSQLite: sqlite,
    ExpoVideo: quietModule({ VideoPlayer: SilentPlayer }),
    FileSystem: quietModule({
      cacheDirectory: 'file:///cache/',
      documentDirectory: 'file:///documents/',
      FileSystemFile: PathOnDisk,
      FileSystemDirectory: PathOnDisk,
    }),
  };
  return {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy(modules, {
      // `??=` keeps the new module in the table, so the same name gives the same object each time.
      get: (_, name) => (ABSENT.has(String(name)) ? undefined : (modules[String(name)] ??= quietModule())),
    }),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };
};
