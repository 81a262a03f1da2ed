/** Both texts around the first place where they differ. */
export function showDifference(one: string, other: string, around = 40): [string, string] {
  let start = 0;
  while (start < one.length && one[start] === other[start]) start++;
  const show = (text: string) => text.slice(Math.max(0, start - around), start + around);
  return [show(one), show(other)];
}
