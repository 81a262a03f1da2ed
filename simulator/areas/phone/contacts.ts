/*
 * Keeps a phone book for each device and serves it under two sets of addresses. Both sets go
 * through the same function and the same contactsOf, so a contact added through one is found
 * through the other. Writing requests change the remembered array and its contacts in place, after
 * the number or the contact has been checked. The call and message logs take their names from
 * here, too.
 */
import type { ContactChange, PhoneBookContact } from '@/domain/phoneBook/PhoneBookContact';
import { phoneBookCalls } from '@/domain/phoneBook/phoneBookCalls';
import { phoneBookPaths } from '@/domain/phoneBook/phoneBookPaths';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { addressOfUpload } from '../../server/uploads';
import { rememberByDevice } from '../../world/remember';

interface StoredContact extends PhoneBookContact {
  /** An emergency contact. */
  ice: boolean;
  /**
   * Follows ice when a sample contact is made, but afterwards each flag is switched by itself.
   */
  autoPickUp: boolean;
}

/**
 * These names serve as keys of StoredContact and as names in the query of the list.
 */
type Flag = 'ice' | 'autoPickUp';
type Uids = { uids: PhoneBookContact['uid'][] };

const person = (uid: number, name: string, phoneNumber: string, shortPhoneNumber = '', ice = false): StoredContact => ({
  uid,
  name,
  phoneNumber,
  shortPhoneNumber,
  avatarUrl: '',
  ice,
  autoPickUp: ice,
});

/** Who is in the phone book of each device. */
export const contactsOf = rememberByDevice((world): StoredContact[] =>
  world.isEmpty
    ? []
    : [
        person(1, '妈妈', '13800001001', '661', true),
        person(2, '爸爸', '13800001002', '662'),
        person(3, '外婆', '13800001003'),
        person(4, '班主任陈老师', '13900002001'),
      ],
);

/**
 * Ids are numbers in the book but text in an address, so 3 and '3' have to count as the same.
 */
const isSame = (one: unknown, other: unknown): boolean => String(one) === String(other);

/** The family's pages and the setting pages reach the same phone book under addresses of their own. */
const ADDRESSES = [
  {
    list: phoneBookPaths.GET_FUNCTION_PHONE_BOOK,
    add: phoneBookPaths.POST_ADD_PHONE_BOOK,
    update: phoneBookPaths.POST_UPDATE_PHONE_BOOK,
    remove: phoneBookPaths.POST_DELETE_PHONE_BOOK,
    sort: phoneBookPaths.POST_CONTACTS_SORT,
    flags: [[phoneBookPaths.POST_ADD_EMERGENCY_CONTACT, phoneBookPaths.POST_DELETE_EMERGENCY_CONTACT, 'ice']],
  },
  {
    list: phoneBookPaths.GET_SETTING_PHONE_BOOK,
    add: phoneBookPaths.POST_SETTING_ADD_CONTACTS,
    update: phoneBookPaths.POST_SETTING_UPDATE_CONTACTS,
    remove: phoneBookPaths.POST_SETTING_DELETE_CONTACTS,
    sort: phoneBookPaths.POST_SETTING_CONTACTS_SORT,
    flags: [
      [phoneBookPaths.POST_ADD_SETTING_EMERGENCY_CONTACT, phoneBookPaths.POST_SETTING_DELETE_EMERGENCY_CONTACT, 'ice'],
      [
        phoneBookPaths.POST_ADD_SETTING_AUTO_PICK_UP_CONTACT,
        phoneBookPaths.POST_SETTING_DELETE_AUTO_PICK_UP_CONTACT,
        'autoPickUp',
      ],
    ],
  },
] as const;

/**
 * The handlers look the book up at each request and must not replace the array, since the next
 * request reads the remembered one.
 */
function answerAddresses(server: SimulatedServer, addresses: (typeof ADDRESSES)[number]): void {
  const bookOf = (deviceId?: string) => contactsOf(server.world, deviceId);
  const find = (deviceId: string | undefined, uid?: string): StoredContact => {
    const contact = bookOf(deviceId).find((known) => isSame(known.uid, uid));
    if (!contact) throw new Refusal('联系人不存在', 404);
    return contact;
  };
  // Three or more digits or the signs + * # - are needed; a missing number counts as empty and is
  // refused. The number may not belong to another contact, but uid leaves out the contact being
  // edited, so saving it with its old number works. When adding there is no uid, and every contact
  // is compared.
  const checkNumber = (deviceId: string | undefined, phoneNumber = '', uid?: string): void => {
    if (!/^[\d+*#-]{3,}$/.test(phoneNumber)) throw new Refusal('手机号码格式不正确');
    const other = bookOf(deviceId).find((known) => known.phoneNumber === phoneNumber && !isSame(known.uid, uid));
    if (other) throw new Refusal(`该号码已存在：${other.name}`);
  };
  // Without a new upload this adds no field at all, so an update keeps the picture there was.
  const pictureOf = (avatar?: string) => (avatar ? { avatarUrl: addressOfUpload(avatar) } : {});

  server
    .on(
      'GET',
      addresses.list,
      answerTo(phoneBookCalls.getPhoneList, ({ query }) =>
        bookOf(query.deviceId).filter((contact) =>
          (['ice', 'autoPickUp'] as const).every((flag) => !query[flag] || String(contact[flag]) === query[flag]),
        ),
      ),
    )
    .on<ContactChange>(
      'POST',
      addresses.add,
      answer(({ query: { deviceId }, body: { avatar, ...contact } }) => {
        // The spreads build up in order: defaults with the current time as uid, then the fields
        // sent, then the picture. The avatar itself is taken out before, so that it does not end
        // up in the contact.
        checkNumber(deviceId, contact.phoneNumber);
        bookOf(deviceId).push({ ...person(Date.now(), '', ''), ...contact, ...pictureOf(avatar) });
      }),
    )
    .on<ContactChange>(
      'POST',
      addresses.update,
      answer(({ params: { uid }, query: { deviceId }, body: { avatar, ...contact } }) => {
        checkNumber(deviceId, contact.phoneNumber, uid);
        // An unknown uid is refused by find before anything is assigned.
        Object.assign(find(deviceId, uid), contact, pictureOf(avatar));
      }),
    )
    .on(
      'POST',
      addresses.remove,
      answer(({ params: { uid }, query: { deviceId } }) => {
        const book = bookOf(deviceId);
        // find throws for an unknown uid, so indexOf cannot give -1 here, with which splice would
        // take away the last contact.
        book.splice(book.indexOf(find(deviceId, uid)), 1);
      }),
    )
    .on<Uids>(
      'POST',
      addresses.sort,
      answer(({ query: { deviceId }, body: { uids } }) => {
        const places = uids.map(String);
        // Sorts in place by position in the list sent: with 3, 1, 4, 2 the contact 3 gets place 0
        // and contact 2 gets place 3.
        bookOf(deviceId).sort((one, other) => places.indexOf(String(one.uid)) - places.indexOf(String(other.uid)));
      }),
    );

  const mark = (path: string, flag: Flag, value: boolean) =>
    server.on<Uids>(
      'POST',
      path,
      answer(({ query: { deviceId }, body: { uids } }) => {
        for (const uid of uids) find(deviceId, String(uid))[flag] = value;
      }),
    );
  // Each entry holds a pair of addresses, one that sets the flag and one that clears it, for all
  // uids in the body.
  for (const [add, remove, flag] of addresses.flags) {
    mark(add, flag, true);
    mark(remove, flag, false);
  }
}

export const answerContacts = (server: SimulatedServer): void => {
  for (const addresses of ADDRESSES) answerAddresses(server, addresses);
};
