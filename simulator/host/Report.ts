/** What the app has reported of its use, or a parent of a fault. */
export interface Report {
  name: string;
  args: unknown[];
}
