import type { Id } from '@/framework/records/Id';

/** The resource code of the device's entrance that holds what the parents have collected from the net disk. */
export const NET_DISK_ENTRANCE = 'BAIDUDISK';

interface Place {
  path: string;
  /** The saved space that the folder lies in; without one it lies on the parent's own disk. */
  shareId?: Id;
  /** Its number in a custom space. */
  customFolderId?: Id;
}

/**
 * What names a space stands at the end, and the path before it as it is: a folder's own name may hold "?", "%" and "=".
 */
const IN_SPACE = /^(.*)\?((?:(?:customFolderId|shareId)=[^?/&=]*&?)+)$/s;

/** A folder that the device's entrance to the net disk shows. The server keeps it as one text. */
export class CollectedItem {
  readonly path: string;
  readonly shareId: string;
  readonly customFolderId: string;

  constructor(readonly text: string) {
    const [, path = text, query = ''] = IN_SPACE.exec(text) ?? [];
    const ids = Object.fromEntries(query.split('&').map((pair) => pair.split('=')));
    this.path = path;
    this.shareId = ids.shareId ?? '';
    this.customFolderId = ids.customFolderId ?? '';
  }

  get title(): string {
    // The root of a space has no name of its own.
    return this.path.slice(this.path.lastIndexOf('/') + 1) || '提取码空间';
  }

  static textOf({ path, shareId, customFolderId }: Place): string {
    if (!shareId) return path;
    return `${path}?${customFolderId ? `customFolderId=${customFolderId}&` : ''}shareId=${shareId}`;
  }
}
