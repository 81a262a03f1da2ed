import { showDifference } from '../../simulator/testing/everyPage/showDifference.ts';
import type { Seen } from '../../simulator/testing/everyPage/Witness.ts';

/** What has come of each way, by the names of the pages. */
export type Pages = Map<string, Record<string, Seen>>;

const LONGEST = 160;
const MOST_PLACES = 3;

/** Those that the others lack. */
function findOwn(texts: readonly string[], others: readonly string[]): string[] {
  const left = [...others];
  return texts.filter((text) => {
    const index = left.indexOf(text);
    if (index >= 0) left.splice(index, 1);
    return index < 0;
  });
}

/** Of long ones only what stands around the first difference. */
function shorten(texts: string[]): string[] {
  if (texts.every(({ length }) => length <= LONGEST)) return texts;
  return showDifference(texts[0]!, texts[1]!, LONGEST / 2).map((part, index) => {
    const [before, after] = texts[index]!.split(part);
    return part && `${before && '…'}${part}${after && '…'}`;
  });
}

/** What has come of a press otherwise than before, in words. */
function compare(before: Seen, now: Seen, told: Set<string>): string[] {
  const differs = (kind: keyof Seen) => before[kind].join() !== now[kind].join();
  // The first of these is the reason for the others.
  const [view] = (['opened', 'given', 'was', 'offered'] as const).filter(differs);
  const kinds = [...(view ? [view] : []), ...(['said', 'sent', 'complained'] as const).filter(differs)];
  return kinds.flatMap((kind) => {
    let parts = [findOwn(before[kind], now[kind]), findOwn(now[kind], before[kind])];
    // The same texts, sorted otherwise.
    if (kind === 'was' && parts.flat().length === 0)
      parts = showDifference(before.was.join(' | '), now.was.join(' | ')).map((sorted) => [sorted]);
    // What stands on the page is there after each press: it is told once.
    if (kind === 'was' || kind === 'offered') {
      parts = parts.map((texts) => texts.filter((text) => !told.has(text)));
      for (const text of parts.flat()) told.add(text);
    }
    if (parts.flat().length === 0) return [];
    const [was, is] = shorten(parts.map((texts) => texts.join(' | ')));
    return `${kind} ${was || 'nothing'}, now ${is || (kind === 'opened' ? 'stays' : 'nothing')}`;
  });
}

/** A line for each difference, with the places where it is. */
export function tellDifferences(before: Pages, now: Pages): string[] {
  const places = new Map<string, string[]>();
  const tell = (what: string, place: string) => places.set(what, [...(places.get(what) ?? []), place]);
  for (const page of before.keys()) if (!now.has(page)) tell('is gone', page);
  for (const [page, ways] of now) {
    const waysBefore = before.get(page);
    if (!waysBefore) tell('is new', page);
    const told = new Set<string>();
    for (const [way, seen] of Object.entries(ways)) {
      // One that is new begins with a new button, which was told.
      const differences = waysBefore?.[way] ? compare(waysBefore[way], seen, told) : [];
      if (differences.length > 0) tell(differences.join('; '), way);
    }
  }
  return [...places].map(([what, all]) => {
    const more = all.length > MOST_PLACES ? ` and ${all.length - MOST_PLACES} more` : '';
    return `${all.slice(0, MOST_PLACES).join(', ')}${more}: ${what}`;
  });
}
