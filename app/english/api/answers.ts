import type { Sent } from '@/framework/records/Sent';

/** One record as the server sends it; missing when there is none. */
export type Answer<Record> = Sent<Record> | null | undefined;

/** One page of a list as the server sends it. */
export type PageAnswer<Row> =
  | {
      datas?: Sent<Row>[] | null;
      /** How many there are in all. */
      count?: number;
      /** So many stand on a page, where the server decides that. */
      limit?: number;
    }
  | null
  | undefined;
