/*
 * Sets up the people and families of the simulated world and decides which children the user can
 * reach. Families contain children, and a child has an entry for each of its devices, so lookups
 * first flatten this into family, child and entry. Access follows membership, not the whole list
 * of families. Signing in and reloading both end in `chooseBaby`, which sets the current baby,
 * device and family together so that they can't disagree.
 */
import type { BabyInfo, UserInfo } from '@/framework/host';
import { samplePicture } from '../media/sampleMedia';
import type { World } from './World';

/**
 * Only `normal` members belong to the family; with `apply` they don't see its children yet.
 */
export interface FamilyMember {
  userId: number;
  isWho: string;
  isAdmin: boolean;
  status: 'normal' | 'apply';
}

/** A child on one of its devices. Without `deviceId` it never had one, 0 means that it was unbound. */
export interface SmallBaby {
  babyId: number;
  deviceId?: number;
}

/**
 * One child with all its entries: 201 is baby 301 on device 701 and baby 303 on device 702.
 */
export interface BigBaby {
  uniformBabyId: number;
  name: string;
  birthday: string;
  sex: number;
  avatarUrl: string;
  hidden: boolean;
  babies: SmallBaby[];
}

export interface Family {
  uid: number;
  name: string;
  inviteCode: string;
  members: FamilyMember[];
  uniformBabies: BigBaby[];
}

export const MOTHER = 1001;
export const FATHER = 1002;
const GRANDMOTHER = 1003;
const UNCLE = 1004;

/** Everybody who has an account. */
export const createPeople = (): UserInfo[] => [
  { uid: MOTHER, name: '糖糖妈妈', avatarUrl: samplePicture('person', '妈妈'), phoneNumber: '13800001001', vipType: 1 },
  { uid: FATHER, name: '糖糖爸爸', avatarUrl: samplePicture('person', '爸爸'), phoneNumber: '13800001002' },
  { uid: GRANDMOTHER, name: '外婆', avatarUrl: samplePicture('person', '外婆'), phoneNumber: '13800001003' },
  { uid: UNCLE, name: '舅舅', avatarUrl: samplePicture('person', '舅舅'), phoneNumber: '13800001004' },
];

/**
 * What is given replaces the defaults, so a bare id makes an ordinary member without a role.
 */
export const createMember = (userId: number, member: Partial<FamilyMember> = {}): FamilyMember => ({
  userId,
  isWho: '',
  isAdmin: false,
  status: 'normal',
  ...member,
});

/** The mother's own family, and her mother's, in which she is an ordinary member. */
export const createFamilies = (): Family[] => [
  {
    uid: 501,
    name: '糖糖',
    inviteCode: 'TANGTANG',
    members: [createMember(MOTHER, { isWho: '妈妈', isAdmin: true }), createMember(GRANDMOTHER, { isWho: '外婆' })],
    uniformBabies: [
      {
        uniformBabyId: 201,
        name: '糖糖',
        birthday: '2021-05-16 00:00:00',
        sex: 2,
        avatarUrl: samplePicture('person', '女孩'),
        hidden: false,
        babies: [
          { babyId: 301, deviceId: 701 },
          { babyId: 303, deviceId: 702 },
        ],
      },
      {
        uniformBabyId: 202,
        name: '豆豆',
        birthday: '2023-09-02 00:00:00',
        sex: 1,
        avatarUrl: samplePicture('person', '宝宝'),
        hidden: false,
        babies: [{ babyId: 302 }],
      },
    ],
  },
  {
    uid: 502,
    name: '外婆',
    inviteCode: 'WAIPO',
    members: [
      createMember(GRANDMOTHER, { isWho: '外婆', isAdmin: true }),
      createMember(MOTHER),
      createMember(UNCLE, { isWho: '爸爸' }),
    ],
    uniformBabies: [
      {
        uniformBabyId: 203,
        name: '乐乐',
        birthday: '2019-11-20 00:00:00',
        sex: 1,
        avatarUrl: samplePicture('person', '男孩'),
        hidden: false,
        babies: [{ babyId: 304, deviceId: 704 }],
      },
      {
        uniformBabyId: 204,
        name: '小满',
        birthday: '2024-05-20 00:00:00',
        sex: 2,
        avatarUrl: samplePicture('person', '小女孩'),
        hidden: true,
        babies: [{ babyId: 305 }],
      },
    ],
  },
];

/**
 * The mother gets 501 and 502, the uncle only 502, the father none. When nobody is signed in, no
 * member matches and the list is empty.
 */
export const familiesOf = ({ families, user }: World): Family[] =>
  families.filter(({ members }) => members.some(({ userId, status }) => userId === user?.uid && status === 'normal'));

export interface FoundBaby {
  family: Family;
  bigBaby: BigBaby;
  baby: SmallBaby;
}

/**
 * Keeps the order of the families, their children and the entries, which decides who comes first
 * in `reloadAccount`. The entries are the families' own objects, so changing one changes the
 * world.
 */
export const allBabies = (families: Family[]): FoundBaby[] =>
  families.flatMap((family) =>
    family.uniformBabies.flatMap((bigBaby) => bigBaby.babies.map((baby) => ({ family, bigBaby, baby }))),
  );

/**
 * Hidden children are found too, but none from families that the user isn't in.
 */
export const findBaby = (world: World, babyId: number): FoundBaby | undefined =>
  allBabies(familiesOf(world)).find(({ baby }) => baby.babyId === babyId);

/** What the host tells about its current baby. */
export function currentBaby(world: World): BabyInfo | undefined {
  const found = findBaby(world, world.currentBabyId);
  if (!found) return undefined;
  const { family, baby } = found;
  const { uniformBabyId, name, birthday, sex, avatarUrl } = found.bigBaby;
  // `codeName` is undefined if the baby has no device, or one that the world doesn't list.
  return {
    uid: baby.babyId,
    ...baby,
    codeName: world.devices.find(({ uid }) => uid === baby.deviceId)?.codeName,
    uniformBabyId,
    name,
    birthday,
    sex,
    avatar: '',
    avatarUrl,
    familyId: family.uid,
    familyName: family.name,
    familyCnt: familiesOf(world).length,
  };
}

/** Makes a baby the host's current one, with its family and its device. */
export function chooseBaby(world: World, babyId: number): void {
  // An unknown id clears all three: 0, 0 and null. Baby 302 is found but has no device, so only
  // the device becomes 0.
  const found = findBaby(world, babyId);
  world.currentBabyId = found?.baby.babyId ?? 0;
  world.currentDeviceId = found?.baby.deviceId ?? 0;
  world.family = found ? { uid: found.family.uid, name: found.family.name } : null;
}

/** The host loads the account anew: a baby that is no longer the user's gives its place to the next one. */
export function reloadAccount(world: World): void {
  // Hidden children are passed over here only; one that is already current stays.
  const first = allBabies(familiesOf(world)).find(({ bigBaby }) => !bigBaby.hidden);
  // Chosen again even if it stays the same, which brings its device and family up to date. When
  // the uncle signs in while 301 is current, he gets 304 with device 704.
  chooseBaby(world, findBaby(world, world.currentBabyId) ? world.currentBabyId : (first?.baby.babyId ?? 0));
}

/**
 * An unknown id leaves nobody signed in, and so no current baby either.
 */
export function signIn(world: World, userId: number): void {
  world.user = world.people.find(({ uid }) => uid === userId) ?? null;
  reloadAccount(world);
}

/**
 * Counts up before it answers: a new world starts at 900, so its first id is 901.
 */
export const nextId = (world: World): number => ++world.lastId;

/** Binds the device, which leaves the baby that had it. */
export function bindDevice(world: World, baby: SmallBaby, deviceId: number): void {
  // Looks through all families, as the device may come from a stranger's. It has to run before the
  // new binding, which it would otherwise undo. Giving 701 to baby 302 leaves 301 with 0.
  for (const other of allBabies(world.families)) if (other.baby.deviceId === deviceId) other.baby.deviceId = 0;
  baby.deviceId = deviceId;
  // A known device keeps its name and state, and isn't listed twice. The current device isn't
  // changed here; `chooseBaby` does that.
  if (!world.devices.some(({ uid }) => uid === deviceId)) {
    const { codeName } = world.newDevice;
    const device = { uid: deviceId, codeName, swVer: '4.0.7.1', deviceName: `故事机${deviceId}` };
    world.devices.push({ ...device, isOnline: true, battery: 90 });
  }
}
