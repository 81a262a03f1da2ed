import type { FileStore, StoredFile } from '@/framework/host';

/** The phone's cache directory. It is empty after a reload, as after the phone has cleaned up. */
export class MemoryFiles implements FileStore {
  readonly cacheDirectory = '/cache';
  private readonly contents = new Map<string, { content: Blob; changedAt: number }>();

  async makeDirectory(): Promise<void> {}

  async exists(path: string): Promise<boolean> {
    return this.contents.has(path);
  }

  async remove(path: string): Promise<void> {
    this.contents.delete(path);
  }

  async list(directory: string): Promise<StoredFile[]> {
    return [...this.contents]
      .filter(([path]) => path.startsWith(`${directory}/`))
      .map(([path, { content, changedAt }]) => ({ path, bytes: content.size, changedAt }));
  }

  write(path: string, content: Blob): void {
    this.contents.set(path, { content, changedAt: Date.now() });
  }

  read(path: string): Blob | undefined {
    return this.contents.get(path)?.content;
  }
}
