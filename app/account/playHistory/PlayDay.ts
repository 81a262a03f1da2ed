/** What the device has played on one day. */
export interface PlayDay<Entry> {
  /** The server's own text of the day, which it also takes in questions. */
  date: string;
  entries: Entry[];
}

/** Month and day. The server writes days with and without hyphens. */
export function titleOfDay(date: string): string {
  const digits = date.replace(/\D/g, '');
  return `${digits.slice(4, 6)}-${digits.slice(6, 8)}`;
}
