import type { Sent } from '@/framework/records/Sent';

/** One page of a list as the server sends it. */
export interface PageAnswer<Row> {
  datas?: Sent<Row>[] | null;
  /** How many there are in all. */
  count?: number;
  /** So many stand on a page, where the server decides that. */
  limit?: number;
}
