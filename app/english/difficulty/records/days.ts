import dayjs from 'dayjs';
import { formatDateString } from '@/framework/utils/dates';

interface Dated {
  created: string;
}

export interface DaySection<Row> {
  /** "YYYY-MM-DD" */
  day: string;
  data: Row[];
}

/** The days in the order in which they first occur, each with all that belongs to it. */
export function groupByDay<Row extends Dated>(rows: readonly Row[]): DaySection<Row>[] {
  const days = new Map<string, Row[]>();
  for (const row of rows) {
    const day = dayjs(row.created).format('YYYY-MM-DD');
    const known = days.get(day);
    if (known) known.push(row);
    else days.set(day, [row]);
  }
  return [...days].map(([day, data]) => ({ day, data }));
}

/** From the first to the last record of a report. */
export function describePeriod(records: readonly Dated[]): string {
  const [first] = records;
  const last = records.at(-1);
  if (!first || !last) return '暂无测评记录';
  const [from, to] = [first, last].map(({ created }) => formatDateString(created, 'mm月dd日'));
  return `报告周期:${from}-${to}`;
}
