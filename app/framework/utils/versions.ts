/** Versions have three or four numbers; anything shorter can't be judged. */
function readVersion(version: string | null | undefined): number[] | null {
  const parts = (version ?? '').split('.').map((part) => Number.parseInt(part, 10));
  if (parts.length < 3) return null;
  return parts.length === 3 ? [...parts, 0] : parts.slice(0, 4);
}

/** Whether version a is older than version b. A missing one is not. */
export function compareVersion(a: string | null | undefined, b: string | null | undefined): boolean {
  const older = readVersion(a);
  const newer = readVersion(b);
  if (!older || !newer) return false;
  const place = older.findIndex((part, index) => part !== newer[index]);
  return place >= 0 && older[place]! < newer[place]!;
}
