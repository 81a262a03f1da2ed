type Params = Record<string, unknown>;

/** What people type or read stays a text, whatever it looks like: a child or an album may be called "123". */
const WORDS =
  /(name|title|text|words?|codes?|phone|pwd|password|iccid|describe|placeholder|signature|path|version|traceId|entranceId)$/i;

/** Chosen words, codes and the like come as a list. */
const isList = (name: string, text: string): boolean => name.endsWith('s') && text.startsWith('[');

const NUMBER = /^-?\d+(\.\d+)?$/;
const RECORD = /^[[{]/;

function readText(text: string): unknown {
  if (text === 'true' || text === 'false') return text === 'true';
  if (text === 'null') return undefined;
  // A card's "0000001234" and numbers too long to be exact are names, too.
  if (NUMBER.test(text) && String(Number(text)) === text) return Number(text);
  if (!RECORD.test(text)) return text;
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return text;
  }
}

/**
 * The host carries parameters from one container to another as texts: "7", "false", a record as JSON. A page gets them
 * as they were; `texts` names those that it wants as texts.
 */
export const readParams = (params: Params, texts: readonly string[] = []): Params =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => {
      if (typeof value !== 'string' || texts.includes(name)) return [name, value];
      return [name, WORDS.test(name) && !isList(name, value) ? value : readText(value)];
    }),
  );
