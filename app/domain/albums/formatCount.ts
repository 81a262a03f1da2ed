const TEN_THOUSAND = 10_000;

/** How often something was played or liked: 15000 gives "1.5万". Nothing for 0. */
export function formatCount(count: number): string {
  if (count <= 0) return '';
  if (count <= TEN_THOUSAND) return String(count);
  // Rounded as a whole number of thousands, since 1.15 itself is a little less than that.
  return `${(Math.round(count / 1000) / 10).toFixed(1)}万`;
}
