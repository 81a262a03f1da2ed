const PHONE_NUMBER = /(?<!\d)1[3-9]\d{9}(?!\d)/g;
const BEARER_TOKEN = /Bearer\s*[\w.~+/=-]+/g;
const QUERY_TEXT = /([?&][^=&\s]+=)([^&\s]*)/g;

/** Fields whose texts say what happened and nothing about the family. All other texts are logged by length. */
const PLAIN_FIELDS = new Set([
  'errCode',
  'errno',
  'msg',
  'cmd',
  'replyTo',
  'status',
  'state',
  'type',
  'mapType',
  'routeName',
  'fromPage',
  'pusher',
  'bundleName',
  'key',
  'created',
  'codeName',
  'swVer',
]);

/** The server says with it how a request went. Deeper inside it is what somebody has written or said. */
const ANSWER_TEXT = 'message';

const DEEPEST = 4;
const LONGEST_LIST = 5;

const maskText = (text: string): string =>
  text
    .replace(PHONE_NUMBER, '1**********')
    .replace(BEARER_TOKEN, 'Bearer ***')
    .replace(QUERY_TEXT, (_, name: string, value: string) => (/^\d{0,10}$/.test(value) ? name + value : `${name}***`));

function maskField(name: string, value: unknown, depth: number): unknown {
  if (typeof value === 'string') {
    const isPlain = PLAIN_FIELDS.has(name) || (name === ANSWER_TEXT && depth === 1);
    return isPlain ? maskText(value) : `<${value.length} characters>`;
  }
  if (typeof value === 'number' && value > 10_000_000_000 && !PLAIN_FIELDS.has(name)) return '<long number>';
  return mask(value, depth);
}

function mask(value: unknown, depth = 0): unknown {
  if (typeof value === 'string') return maskText(value);
  if (value instanceof Error) return maskText(value.stack ?? value.message);
  if (typeof value !== 'object' || value === null) return value;
  if (depth >= DEEPEST) return Array.isArray(value) ? '[...]' : '{...}';
  if (Array.isArray(value)) {
    const shown = value.slice(0, LONGEST_LIST).map((entry) => maskField('', entry, depth + 1));
    return value.length > LONGEST_LIST ? [...shown, `... ${value.length} in all`] : shown;
  }
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, maskField(name, entry, depth + 1)]));
}

export interface LoggerType {
  info(...values: unknown[]): void;
  /** A fault of the app itself. */
  error(...values: unknown[]): void;
}

/**
 * The app's log. Labels are written as they are; of records only numbers, flags and a few plain texts are, so
 * that no token, phone number or child's name is ever in a log that a parent sends us.
 */
export const Logger: LoggerType = {
  info(...values) {
    console.log(...values.map((value) => mask(value)));
  },
  error(...values) {
    console.error(...values.map((value) => mask(value)));
  },
};
