import type { TrackAttributes } from '../host';

/** Opens a Wi-Fi, an account or a shared file, or leads to a person. */
const SECRET = /token|password|pwd|ssid|phone|birthday|latitude|longitude|pasteText|shortURL|dlink/i;

/** Hold a person. */
const PERSON = /^(?:user|baby|member|sender)(?:Info)?s?$/i;

/** Say which thing, kind or moment is meant. */
const CODE_FIELD = /(?:id|code|type|status|state|algorithm|date|time|start)$/i;

/** Say what the content is called and looks like, and what was searched for. */
const NAME_FIELDS = new Set([
  ...['name', 'title', 'userName', 'authorName', 'announcerName', 'cover', 'coverUrl', 'imageUrl'],
  ...['categoryTitle', 'sTitle', 'sName', 'packageName', 'tabName', 'searchText', 'keyword'],
]);

/** Who has one of these is a person, or has written it: the names and pictures beside it are a person's, too. */
const PERSONAL_FIELDS = [
  ...['nickname', 'givenName', 'isWho', 'babyName', 'phoneNumber', 'avatarUrl', 'headImg', 'headPicUrl', 'ipAddress'],
  ...['content', 'path'],
];

type Fields = Record<string, unknown>;

const isPersonal = (record: Fields): boolean =>
  PERSONAL_FIELDS.some((name) => typeof record[name] === 'string' && record[name] !== '');

/** Such as a day or the kind of a tab, but nothing that anybody has written. */
const isCode = (value: unknown): boolean => typeof value !== 'string' || /^[\w.:-]*$/.test(value);

/**
 * Pages hand over whole records of what is seen and pressed. Numbers are reported, and of the texts only those that are
 * known to be about the app's own content: what people write, or who they are, is nobody's business.
 */
export function toReport(attributes: TrackAttributes, hasNames = true): TrackAttributes {
  function pick(this: Fields, name: string, value: unknown): unknown {
    // The server's own record of what stands beside it.
    if (SECRET.test(name) || PERSON.test(name) || name === 'original') return undefined;
    if (Array.isArray(value)) return value.filter(isCode);
    if (typeof value !== 'string' || Array.isArray(this) || CODE_FIELD.test(name)) return value;
    if (NAME_FIELDS.has(name)) return hasNames && !isPersonal(this) ? value : undefined;
    // A text that was reported by itself, without a field.
    const isBare = name === 'mInfo' || name === value || /^\d+$/.test(name);
    return value === '' || (isBare && isCode(value)) ? value : undefined;
  }
  return JSON.parse(JSON.stringify(attributes, pick)) as TrackAttributes;
}
