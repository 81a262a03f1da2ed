const SHOWN_AROUND = 40;

/** Both texts around the first place where they differ. */
export function showDifference(one: string, other: string): [string, string] {
  let start = 0;
  while (start < one.length && one[start] === other[start]) start++;
  const show = (text: string) => text.slice(Math.max(0, start - SHOWN_AROUND), start + SHOWN_AROUND);
  return [show(one), show(other)];
}
