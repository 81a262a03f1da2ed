/**
 * The fields whose values are logged, since they say what happened and nothing about the family. Of all others the log
 * only tells that they were there: nobody has to think of what a new message, record or answer may hold.
 */
const SHOWN_FIELDS = new Set([
  // What was asked, and how it ended
  'method',
  'url',
  'cmd',
  'msgId',
  'replyTo',
  'reply',
  'code',
  'errCode',
  'errno',
  'status',
  'state',
  'type',
  'offset',
  'limit',
  'count',
  'total',
  // Where
  'routeName',
  'pageName',
  'fromPage',
  'bundleName',
  'codeName',
  'swVer',
  'ver',
  // Ids, which only the maker can read
  'uid',
  'userId',
  'deviceId',
  'babyId',
  'familyId',
]);

/** Longer ones are phone numbers, times and places. */
const LARGEST_ID = 9_999_999_999;
/** Codes that the app or the server gives a name, such as HOST_ANSWER_INVALID. */
const CONSTANT = /^[A-Z]+(_[A-Z]+)+$/;
/** Names of commands, pages and models, versions, and ids as texts: no sentence, and no word of another language. */
const NAME = /^[\w.:-]{1,40}$/;
const LONG_NUMBER = /\d{11,}/;

const DEEPEST = 4;
const LONGEST_LIST = 5;

const isName = (text: string): boolean => NAME.test(text) && !LONG_NUMBER.test(text);

/** A path stays readable; in the query only what may be shown. */
function describeAddress(address: string): string {
  const [path = '', query] = address.split('?');
  const steps = path.split('/').map((step) => (step === '' || isName(step) ? step : '***'));
  const pairs = query?.split('&').map((pair) => {
    const [name = '', value = ''] = pair.split('=');
    return SHOWN_FIELDS.has(name) && isName(value) ? pair : `${name}=***`;
  });
  return steps.join('/') + (pairs ? `?${pairs.join('&')}` : '');
}

/** Verification codes and the like are called codes, too: as texts only those with a name of their own are shown. */
function describeText(text: string, name: string): string {
  if (name === 'url') return describeAddress(text);
  const isShown = CONSTANT.test(text) || (SHOWN_FIELDS.has(name) && name !== 'code' && isName(text));
  return isShown ? text : `<${text.length} characters>`;
}

/** The message is the code's own, but it may hold words and numbers of data. One about broken JSON quotes it. */
function describeError({ name, message, stack = '' }: Error): string {
  const says = name === 'SyntaxError' ? '***' : message.replace(/[^ -~]+|\d{5,}|[?=]\S+/g, '***');
  const places = stack.split('\n').filter((line) => /^\s+at /.test(line));
  return [`${name}: ${says}`, ...places].join('\n');
}

function describe(value: unknown, name = '', depth = 0): unknown {
  if (typeof value === 'string') return describeText(value, name);
  if (value instanceof Error) return describeError(value);
  if (value === null || value === undefined) return value;
  if (typeof value !== 'object') {
    return SHOWN_FIELDS.has(name) && typeof value !== 'symbol' && Number(value) <= LARGEST_ID
      ? value
      : `<${typeof value}>`;
  }
  if (depth >= DEEPEST) return Array.isArray(value) ? '[...]' : '{...}';
  if (Array.isArray(value)) {
    const shown = value.slice(0, LONGEST_LIST).map((entry) => describe(entry, '', depth + 1));
    return value.length > LONGEST_LIST ? [...shown, `... ${value.length} in all`] : shown;
  }
  return Object.fromEntries(Object.entries(value).map(([field, entry]) => [field, describe(entry, field, depth + 1)]));
}

export interface LoggerType {
  info(label: string, ...data: unknown[]): void;
  /** A fault of the app itself. */
  error(label: string, ...data: unknown[]): void;
}

/**
 * The app's log. The label is the code's own text and written as it stands; what follows it is data, of which only the
 * fields above are shown. So no token, place or child's name is ever in a log that a parent sends us.
 *
 *     Logger.info('A device has answered.', { cmd, code });
 */
export const Logger: LoggerType = {
  info: (label, ...data) => console.log(label, ...data.map((value) => describe(value))),
  error: (label, ...data) => console.error(label, ...data.map((value) => describe(value))),
};
