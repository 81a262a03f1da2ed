/*
 * Prints comparisons as a table, and below it the notes of those that have any. Each comparison
 * becomes a row of strings first, since a column is as wide as its longest cell.
 */
import type { Comparison } from './Comparison.ts';

const HEADINGS = ['', 'ours', 'against', 'ratio', 'aim', ''];

const show = (value: number): string => value.toLocaleString('en', { maximumSignificantDigits: value < 100 ? 2 : 3 });

/**
 * Without something to compare with, the figure itself is held against the aim: 3 frames with an
 * aim of 2 are MISSED.
 */
function judge({ ours, aim }: Comparison, ratio = ours): string {
  if (aim === undefined) return '';
  return ratio <= aim ? 'met' : 'MISSED';
}

function toCells(comparison: Comparison): string[] {
  const { what, ours, against, unit, aim } = comparison;
  // Equal figures count as 1, so that 0 against 0 does not become NaN, which would miss its aim.
  const ratio = against && (against.theirs === ours ? 1 : ours / against.theirs);
  return [
    what,
    `${show(ours)} ${unit}`,
    against ? `${show(against.theirs)}: ${against.what}` : '',
    ratio?.toFixed(2) ?? '',
    aim === undefined ? '' : String(aim),
    judge(comparison, ratio),
  ];
}

export function printTable(comparisons: Comparison[]): void {
  const rows = [HEADINGS, ...comparisons.map(toCells)];
  const widths = HEADINGS.map((_, column) => Math.max(...rows.map((row) => row[column]?.length ?? 0)));
  console.log();
  for (const row of rows)
    console.log(
      row
        .map((cell, column) => cell.padEnd(widths[column] ?? 0))
        .join('  ')
        .trimEnd(),
    );
  for (const { what, notes = [] } of comparisons) {
    if (notes.length > 0) console.log(`\n${what}:\n  ${notes.join('\n  ')}`);
  }
}
