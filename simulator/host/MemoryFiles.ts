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

  async readText(path: string): Promise<string> {
    const content = this.read(path);
    if (!content) throw new Error(`There is no file ${path}.`);
    return content.text();
  }

  async list(directory: string): Promise<StoredFile[]> {
    return [...this.contents]
      .filter(([path]) => path.startsWith(`${directory}/`))
      .map(([path, { content, changedAt }]) => ({ path, bytes: content.size, changedAt }));
  }

  write(path: string, content: Blob): void {
    this.contents.set(path, { content, changedAt: Date.now() });
  }

  /** Takes the file's path, or its address. */
  read(path: string): Blob | undefined {
    return this.contents.get(path.replace('file://', ''))?.content;
  }
}
