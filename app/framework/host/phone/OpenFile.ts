import { type File, type FileHandle, FileMode } from 'expo-file-system';

const STEP = 65_536;

/** A file that is read and changed in parts: a film has some hundred megabytes. */
export class OpenFile {
  readonly size: number;
  private readonly handle: FileHandle;

  constructor(file: File) {
    this.handle = file.open(FileMode.ReadWrite);
    this.size = this.handle.size ?? 0;
  }

  close(): void {
    this.handle.close();
  }

  /** Always of this length: there are zeros where the file has ended. */
  async read(at: number, length: number): Promise<DataView> {
    const bytes = new Uint8Array(length);
    if (at < this.size) {
      this.handle.offset = at;
      bytes.set(await this.handle.readBytes(length));
    }
    return new DataView(bytes.buffer);
  }

  /** The file never grows by it. */
  async write(at: number, bytes: Uint8Array): Promise<void> {
    if (at >= this.size) return;
    this.handle.offset = at;
    await this.handle.writeBytes(bytes.subarray(0, this.size - at));
  }

  async blank(from: number, to: number): Promise<void> {
    const end = Math.min(to, this.size);
    for (let at = from; at < end; at += STEP) await this.write(at, new Uint8Array(Math.min(STEP, end - at)));
  }
}
