import { formatDateString } from '@/framework/utils/dates';

interface Dated {
  created: string;
}

export interface DaySection<Row> {
  /** "YYYY-MM-DD", or nothing for what has no date. */
  day: string;
  data: Row[];
}

/** The days in the order in which they first occur, each with all that belongs to it. */
export function groupByDay<Row extends Dated>(rows: readonly Row[]): DaySection<Row>[] {
  const days = new Map<string, Row[]>();
  for (const row of rows) {
    const day = formatDateString(row.created, 'yyyy-mm-dd');
    const known = days.get(day);
    if (known) known.push(row);
    else days.set(day, [row]);
  }
  return [...days].map(([day, data]) => ({ day, data }));
}

/** From the first to the last record of a report. */
export function describePeriod(records: readonly Dated[]): string {
  if (records.length === 0) return '暂无测评记录';
  const days = records.map(({ created }) => formatDateString(created, 'mm月dd日')).filter(Boolean);
  return days.length > 0 ? `报告周期:${[days[0], days.at(-1)].join('-')}` : '';
}
