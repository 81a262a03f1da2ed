import { isSupportBaidu, isSupportBaiduAudio } from '@/framework/utils/baiduFiles';

/** Names with what lies in them; a file has nothing. */
export type Sketch = { [name: string]: Sketch | null };

export interface Entry {
  fs_id: number;
  name: string;
  size: number;
  /** In seconds. */
  time: number;
  /** A folder has them. */
  entries?: Entry[];
}

const KINDS = { video: 1, audio: 2, document: 4, other: 6 };
/** Media, but none that the device plays. */
const ODD_AUDIO = /\.(mid|dsf)$/i;
const ODD_VIDEO = /\.(swf|vob)$/i;
const DOCUMENT = /\.(txt|srt|lrc|pdf|docx?)$/i;

const FIRST_DAY = 1_750_000_000;
const HOUR = 3600;

function toEntry(name: string, content: Sketch | null, newId: () => number): Entry {
  const fs_id = newId();
  const own = { fs_id, name, size: 0, time: FIRST_DAY + (fs_id % 900) * HOUR };
  if (!content) return { ...own, size: 900_000 + (fs_id % 70) * 60_000 };
  return { ...own, entries: Object.entries(content).map(([child, its]) => toEntry(child, its, newId)) };
}

function kindOf(name: string): number {
  if (isSupportBaiduAudio(name) || ODD_AUDIO.test(name)) return KINDS.audio;
  if (isSupportBaidu(name) || ODD_VIDEO.test(name)) return KINDS.video;
  return DOCUMENT.test(name) ? KINDS.document : KINDS.other;
}

const joinPath = (folder: string, name: string): string => `${folder === '/' ? '' : folder}/${name}`;

/** An entry as the open platform tells of it. */
export const describe = ({ fs_id, name, size, time, entries }: Entry, folder: string) => ({
  fs_id,
  path: joinPath(folder, name),
  server_filename: name,
  isdir: entries ? 1 : 0,
  category: entries ? KINDS.other : kindOf(name),
  size,
  server_mtime: time,
  server_ctime: time,
});

export type Described = ReturnType<typeof describe>;

/** All files of one disk or one share. Whatever asks for them, asks this. */
export class FileTree {
  private readonly root: Entry;

  /** Each tree counts its ids from another number. */
  constructor(
    sketch: Sketch,
    private nextId: number,
  ) {
    const entries = Object.entries(sketch).map(([name, content]) => toEntry(name, content, this.newId));
    this.root = { fs_id: 0, name: '', size: 0, time: 0, entries };
  }

  private readonly newId = (): number => this.nextId++;

  private copy(entry: Entry): Entry {
    const entries = entry.entries?.map((child) => this.copy(child));
    return { ...entry, fs_id: this.newId(), ...(entries && { entries }) };
  }

  find(path: string): Entry | undefined {
    return path
      .split('/')
      .filter(Boolean)
      .reduce<Entry | undefined>((folder, name) => folder?.entries?.find((entry) => entry.name === name), this.root);
  }

  list(path: string): Described[] {
    return (this.find(path)?.entries ?? []).map((entry) => describe(entry, path || '/'));
  }

  /** Everything below a folder, folders before what lies in them. */
  all(path = '/'): Described[] {
    return this.list(path).flatMap((entry) => (entry.isdir ? [entry, ...this.all(entry.path)] : [entry]));
  }

  findById(fs_id: unknown): Described | undefined {
    return this.all().find((entry) => String(entry.fs_id) === String(fs_id));
  }

  /** Copies entries into a folder, under another name where theirs is taken. Answers where they lie now. */
  save(folder: string, entries: readonly Entry[]): string[] {
    const target = this.find(folder)?.entries;
    if (!target) return [];
    return entries.map((entry) => {
      const [, title = '', extension = ''] = /^(.*?)(\.[^.]*)?$/.exec(entry.name) ?? [];
      let { name } = entry;
      for (let count = 1; target.some((other) => other.name === name); count++) name = `${title}(${count})${extension}`;
      target.push({ ...this.copy(entry), name });
      return joinPath(folder, name);
    });
  }
}
