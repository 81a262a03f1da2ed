/** Where a wheel starts: at the value, else at the nearest number, else at the first row. */
export function closestIndex(values: readonly (string | number)[], value: string | number | null | undefined): number {
  const exact = values.findIndex((candidate) => String(candidate) === String(value));
  if (exact >= 0) return exact;
  const distances = values.map((candidate) => Math.abs(Number(candidate) - Number(value ?? Number.NaN)));
  return Math.max(0, distances.indexOf(Math.min(...distances)));
}
