import { type Still, still } from '../picture.ts';

/** A picture that the simulated server sends. It is asked for by the name of what it shows, as the samples call it. */
export interface Sample extends Still {
  /** Its file, without the ending. */
  file: string;
}

export type Samples = Record<string, Sample>;

/** Files are named after what is drawn: "sauropod zzz" lies in "sauropod-zzz". Characters turn into their numbers. */
export const sample = (things: string, width: number, height: number, draw: () => string): Sample => ({
  ...still(width, height, draw),
  file: things
    .replace(/[^ -~]/g, (letter) => letter.codePointAt(0)!.toString(16))
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, ''),
});

/** One picture for each entry of a list. */
export const drawEach = <Entry>(list: Record<string, Entry>, draw: (name: string, entry: Entry) => Sample): Samples =>
  Object.fromEntries(Object.entries(list).map(([name, entry]) => [name, draw(name, entry)]));
