/** Ten digits, as printed on the card. */
export const padNfcId = (id: number): string => String(id).padStart(10, '0');

export const getNfcIdStr = (id: number): string => `ID:${padNfcId(id)}`;

export function formatCount(count: number): string {
  if (!(count > 0)) return '0';
  return count > 10000 ? `${Number((count / 10000).toFixed(1))}万` : String(count);
}
