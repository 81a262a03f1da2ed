/*
 * Keeps files in a map from path to content and time of change. The methods that take an address
 * turn it into a path with `pathOf` and then work on the same map as `read` and `write`, so a file
 * written by path can be opened by its address. What is stored passes through `write`, which
 * checks the path and the room left.
 */
import type { FileStore, StoredFile } from '@/framework/host';

const SCHEME = 'file://';

/** An Android finds nothing by a mere path. */
function pathOf(address: string): string {
  if (!address.startsWith(`${SCHEME}/`)) throw new Error(`This is no address of a file: ${address}`);
  return decodeURIComponent(address.slice(SCHEME.length));
}

/**
 * The phone's files. Its own services know them by their addresses, the host's modules by their paths. All are gone after
 * a reload.
 */
export class MemoryFiles implements FileStore {
  readonly cacheDirectory = 'file:///cache/';
  readonly documentDirectory = 'file:///documents/';
  private readonly contents = new Map<string, { content: Blob; changedAt: number }>();

  constructor(private readonly hasRoom: () => boolean) {}

  async makeDirectory(address: string): Promise<void> {
    // Directories aren't kept, as a path alone places a file; the call only rejects a bad address.
    pathOf(address);
  }

  async exists(address: string): Promise<boolean> {
    return this.contents.has(pathOf(address));
  }

  async remove(address: string): Promise<void> {
    this.contents.delete(pathOf(address));
  }

  async readText(address: string): Promise<string> {
    const content = this.open(address);
    if (!content) throw new Error(`There is no file ${address}.`);
    return content.text();
  }

  async list(directory: string): Promise<StoredFile[]> {
    return [...this.contents]
      .filter(([path]) => path.startsWith(`${pathOf(directory)}/`))
      .map(([path, { content, changedAt }]) => ({ path: SCHEME + path, bytes: content.size, changedAt }));
  }

  /**
   * Answers undefined for an absent file but throws for a bad address.
   */
  open(address: string): Blob | undefined {
    return this.read(pathOf(address));
  }

  store(address: string, content: Blob): void {
    this.write(pathOf(address), content);
  }

  // ---- For the host's modules ----

  write(path: string, content: Blob): void {
    if (!path.startsWith('/')) throw new Error(`This is no path: ${path}`);
    // Asked even when the path exists already and would only be replaced.
    if (!this.hasRoom()) throw new Error('No space left on device');
    this.contents.set(path, { content, changedAt: Date.now() });
  }

  read(path: string): Blob | undefined {
    return this.contents.get(path)?.content;
  }
}
