/*
 * Simulates the server side of families: listing and renaming them, managing members, inviting and
 * joining, and tying babies to devices. Handlers first pass through the require functions, which
 * find the family, member or baby and throw a Refusal if it is absent or the user lacks the right;
 * after that they change the found objects in place. Those objects belong to the world, so later
 * calls see the change. The describe functions do the reverse work and turn stored records into
 * what is sent, with less detail for somebody outside the family.
 */
import { AccountApi } from '@/account/api/AccountApi';
import { accountPaths } from '@/account/api/accountPaths';
import type { NewSmallBaby } from '@/account/api/familyCalls';
import { pairingPaths } from '@/domain/bluetooth/pairingPaths';
import { purchaseCalls } from '@/domain/coins/purchaseCalls';
import { familyPaths } from '@/domain/families/familyPaths';
import { answer, answerTo, oldAnswer, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { deviceIcon } from '../../world/deviceIcon';
import {
  allBabies,
  bindDevice,
  createMember,
  type Family,
  type FamilyMember,
  type FoundBaby,
  familiesOf,
  findBaby,
  nextId,
  type SmallBaby,
} from '../../world/families';
import type { World } from '../../world/World';

/**
 * The refusal text in the join route spells out this number, so the two must change together.
 */
const MOST_FAMILIES = 2;
const MOST_MEMBERS = 5;
/**
 * Applies per big baby: each device has its own small baby entry, and the limit counts those
 * entries.
 */
const MOST_DEVICES = 3;

/**
 * The part of a server call that the checks need. Keeping it this small lets handlers build one
 * themselves when the family id comes from the body or from a found baby instead of the path.
 */
interface Call {
  params: Record<string, unknown>;
  world: World;
}

// ---- What the server sends ----

const findPerson = ({ people }: World, userId: number) => people.find(({ uid }) => uid === userId);

/**
 * Joins the membership record with the person's details, which are stored apart in world.people. A
 * member without a matching person gets empty texts instead of an error.
 */
function describeMember(world: World, member: FamilyMember) {
  const { name = '', avatarUrl = '', phoneNumber = '' } = findPerson(world, member.userId) ?? {};
  return { ...member, name, nickname: name, avatarUrl, phoneNumber };
}

/**
 * The name comes from the big baby, as the small one is described together with its parent entry.
 * If no device matches, info says that none is bound yet.
 */
function describeSmallBaby({ devices }: World, name: string, baby: SmallBaby) {
  const device = devices.find(({ uid }) => uid === baby.deviceId);
  return { ...baby, name, icon: deviceIcon(device?.codeName), info: device?.deviceName ?? '还没有绑定设备' };
}

/**
 * The invite code is taken out before the rest is spread, so it does not travel with the family;
 * members obtain it through the invitation link route. Hidden babies stay in this list with their
 * flag, whereas describeToGuest filters them out.
 */
export const describeFamily = (world: World, { inviteCode: _inviteCode, ...family }: Family) => ({
  ...family,
  canDel: true,
  memberLimitCnt: MOST_MEMBERS,
  members: family.members.map((member) => describeMember(world, member)),
  uniformBabies: family.uniformBabies.map((bigBaby) => ({
    ...bigBaby,
    babies: bigBaby.babies.map((baby) => describeSmallBaby(world, bigBaby.name, baby)),
  })),
});

/** What somebody from outside may see of a family. */
const describeToGuest = (world: World, { uid, name, members, uniformBabies }: Family) => ({
  uid,
  name,
  limit: { memberCnt: MOST_MEMBERS },
  members: members.map(({ userId, isAdmin, status }) => {
    // The phone number and picture of a member are left out here, unlike in describeMember.
    return { uid: userId, name: findPerson(world, userId)?.name, isAdmin, status };
  }),
  babies: uniformBabies
    .filter(({ hidden }) => !hidden)
    .flatMap(({ name: babyName, avatarUrl, babies }) =>
      babies.map(({ deviceId }) => ({ name: babyName, avatarUrl, device: { uid: deviceId ?? 0 } })),
    ),
});

// ---- Who may do what ----

function requireFamily({ params, world }: Call): { family: Family; me: FamilyMember } {
  // Ids may arrive as path text or as numbers, so they are converted before the strict comparison.
  // The search covers familiesOf, not the whole world.
  const family = familiesOf(world).find(({ uid }) => uid === Number(params.familyId));
  const me = family?.members.find(({ userId }) => userId === world.user?.uid);
  // An unknown family and one without the user get the same refusal. With nobody signed in no
  // member matches, so that case ends here too.
  if (!family || !me) throw new Refusal('你不在这个家庭中');
  return { family, me };
}

/**
 * Builds on requireFamily, so membership is checked before the admin flag and callers need not
 * check it again.
 */
function requireAdmin(call: Call): Family {
  const { family, me } = requireFamily(call);
  if (!me.isAdmin) throw new Refusal('只有家庭管理员可以这样操作');
  return family;
}

/**
 * Also finds people whose application is still open, since they are kept in the same list with the
 * status 'apply'.
 */
function requireMember({ members }: Family, memberId: unknown): FamilyMember {
  const member = members.find(({ userId }) => userId === Number(memberId));
  if (!member) throw new Refusal('TA已经不在这个家庭中', 404);
  return member;
}

function requireBaby(world: World, babyId: unknown): FoundBaby {
  const found = findBaby(world, Number(babyId));
  if (!found) throw new Refusal('没有找到这个宝宝', 404);
  return found;
}

/**
 * A baby's request carries no family id, so the baby is found first and its family's uid is then
 * fed into the usual admin check.
 */
function requireAdminOfBaby(world: World, babyId: unknown): FoundBaby {
  const found = requireBaby(world, babyId);
  requireAdmin({ world, params: { familyId: found.family.uid } });
  return found;
}

/**
 * Changes the list in place and compares by identity. The item must be in the list: indexOf would
 * otherwise give -1, and splice would cut off the last element.
 */
function removeFrom<T>(list: T[], item: T): void {
  list.splice(list.indexOf(item), 1);
}

// ---- The calls ----

function answerFamilies(server: SimulatedServer): void {
  /** Nothing for somebody who belongs to none. */
  const listFamilies = ({ world }: Call) => {
    const families = familiesOf(world).map((family) => describeFamily(world, family));
    // Having no family is reported as undefined rather than an empty list; the circle route then
    // sends families as undefined.
    return families.length > 0 ? families : undefined;
  };
  server
    .on('GET', familyPaths.GET_FAMILY_LIST_NEW, answer(listFamilies))
    .on(
      'GET',
      familyPaths.GET_FAMILY_CIRCLE_LIST,
      oldAnswerTo(purchaseCalls.getAllFamilies, (call) => ({ families: listFamilies(call) })),
    )
    .on<{ name: string }>(
      'PATCH',
      accountPaths.PATCH_FAMILY_INFO,
      oldAnswer((call) => {
        // requireAdmin runs before the assignment, so a refused call leaves the name untouched.
        requireAdmin(call).name = call.body.name;
      }),
    )
    .on(
      'DELETE',
      accountPaths.DELETE_FAMILY,
      oldAnswer((call) => removeFrom(call.world.families, requireAdmin(call))),
    )
    .on(
      'DELETE',
      accountPaths.DELETE_EXIT_FAMILY,
      oldAnswer((call) => {
        const { family, me } = requireFamily(call);
        // The admin has to hand over the role first; leaving directly would leave the others
        // without one.
        if (me.isAdmin) throw new Refusal('请先转让管理员，再离开家庭');
        removeFrom(family.members, me);
      }),
    );
}

function answerMembers(server: SimulatedServer): void {
  server
    .on<{ name: string }>(
      'PATCH',
      accountPaths.PATCH_FAMILY_MEMBER_INFO,
      oldAnswer((call) => {
        const { family, me } = requireFamily(call);
        const member = requireMember(family, call.params.memberId);
        // Members may change how they are called themselves; changing it for somebody else takes
        // the admin. The comparison works because both lookups return the object from the same
        // list.
        if (member !== me) requireAdmin(call);
        member.isWho = call.body.name;
      }),
    )
    .on(
      'DELETE',
      accountPaths.DELETE_FAMILY_MEMBER,
      oldAnswer((call) => {
        const family = requireAdmin(call);
        removeFrom(family.members, requireMember(family, call.params.memberId));
      }),
    )
    .on(
      'POST',
      accountPaths.POST_TRANSFER_PRIVILEGE,
      oldAnswer((call) => {
        const family = requireAdmin(call);
        // The heir is looked up before any flag changes, so an unknown id leaves the present admin
        // in place.
        const heir = requireMember(family, call.params.memberId);
        // One pass sets the heir and clears the rest, which leaves exactly one admin.
        for (const member of family.members) member.isAdmin = member === heir;
      }),
    )
    .on<{ memberId: number; isAgree: boolean }>(
      'POST',
      accountPaths.POST_EXAMINE_APPLY_FAMILY,
      oldAnswer((call) => {
        const family = requireAdmin(call);
        const applicant = requireMember(family, call.body.memberId);
        // Agreeing keeps the entry and changes its status; declining deletes it, so the person can
        // apply again.
        if (call.body.isAgree) applicant.status = 'normal';
        else removeFrom(family.members, applicant);
      }),
    );
}

function answerInvitations(server: SimulatedServer): void {
  server
    .on(
      'GET',
      accountPaths.GET_INVITE_LINK,
      oldAnswer((call) => ({
        link: `https://m.velko.example/family/invite?code=${requireFamily(call).family.inviteCode}`,
      })),
    )
    .on<{ code: string }>(
      'POST',
      accountPaths.GET_FAMILY_BY_INVITE_CODE,
      oldAnswer(({ body, world }) => {
        // The search goes through world.families because the person asking is usually not a member
        // yet. This POST merely reads, which is why it is registered with changes: false.
        const family = world.families.find(({ inviteCode }) => inviteCode === body.code);
        if (!family) throw new Refusal('邀请已失效，请联系家人重新发送', 404);
        return { family: describeToGuest(world, family) };
      }),
      { changes: false },
    )
    .on(
      'GET',
      pairingPaths.GET_DEVICE_BIND_BABY_FAMILY,
      oldAnswer(({ params, world }) => {
        // Goes from the device to the baby and on to its family, so somebody pairing a device in
        // use sees whose it is.
        const found = allBabies(world.families).find(({ baby }) => baby.deviceId === Number(params.deviceId));
        if (!found) throw new Refusal('该设备还没有被绑定', 404);
        return describeToGuest(world, found.family);
      }),
    )
    .on<{ isWho?: string }>(
      'POST',
      accountPaths.POST_JOIN_FAMILY,
      oldAnswer(({ params, body, world }) => {
        const family = world.families.find(({ uid }) => uid === Number(params.familyId));
        // The signed-in user is checked here as well, because the following steps need the uid.
        if (!family || !world.user) throw new Refusal('没有找到这个家庭', 404);
        const { uid } = world.user;
        // Full members are caught by this test as well as applicants, since both are in the list.
        // It comes before the limits, so a repeated application is named as such even when the
        // family is full.
        if (family.members.some(({ userId }) => userId === uid)) throw new Refusal('你已经申请过了');
        // Open applications take up places: with four members and one applicant the list holds
        // five, and the next person is refused.
        if (family.members.length >= MOST_MEMBERS) throw new Refusal('家庭成员已满，无法添加');
        if (familiesOf(world).length >= MOST_FAMILIES) throw new Refusal('你加入的家庭已满2个，无法加入更多家庭');
        // Joining adds an applicant, not a full member. The admin decides through the examine
        // route.
        family.members.push(createMember(uid, { isWho: body.isWho ?? '', status: 'apply' }));
      }),
    );
}

function answerBabies(server: SimulatedServer): void {
  server
    .on<NewSmallBaby>(
      'POST',
      accountPaths.POST_CREATE_SMALL_BABY,
      answerTo(AccountApi.createSmallBaby, ({ body, world }) => {
        // The family id is in the body here, so a call is made up for requireFamily. Membership is
        // enough; the admin flag is not asked for.
        const { family } = requireFamily({ world, params: { familyId: body.familyId } });
        const bigBaby = family.uniformBabies.find(({ uniformBabyId }) => uniformBabyId === body.uniformBabyId);
        if (!bigBaby) throw new Refusal('没有找到这个宝宝', 404);
        if (bigBaby.babies.length >= MOST_DEVICES) throw new Refusal('设备数已达上限');
        // The same object goes into the list and to bindDevice, and its new id is returned as uid.
        // Without a deviceId the entry starts unbound.
        const baby = { babyId: nextId(world) };
        bigBaby.babies.push(baby);
        if (body.deviceId) bindDevice(world, baby, body.deviceId);
        return { uid: baby.babyId };
      }),
    )
    .on(
      'POST',
      accountPaths.POST_DELETE_SMALL_BABY,
      answer(({ params, world }) => {
        const { bigBaby, baby } = requireAdminOfBaby(world, params.babyId);
        // Both a missing deviceId and 0 count as unbound. A bound baby must be released first.
        if (baby.deviceId) throw new Refusal('请先解除设备绑定');
        removeFrom(bigBaby.babies, baby);
      }),
    )
    .on<{ deviceId: number }>(
      'POST',
      familyPaths.POST_BIND_BABY_DEVICE,
      oldAnswer(({ query, body, world }) => {
        const { baby } = requireBaby(world, query.babyId);
        // A device belongs to one baby at a time, so it is looked for across the whole world, not
        // just in the user's families.
        const owner = allBabies(world.families).find(({ baby: { deviceId } }) => deviceId === body.deviceId);
        if (owner) throw new Refusal('该设备已被绑定，请先解除绑定');
        bindDevice(world, baby, body.deviceId);
      }),
    )
    .on(
      'DELETE',
      familyPaths.DELETE_RELIEVE_BABY_DEVICE,
      oldAnswer(({ query, world }) => {
        const { baby } = requireAdminOfBaby(world, query.babyId);
        // Guards against releasing the wrong device. It also catches a repeated call: the stored
        // id is 0 by then and no longer equals the one sent.
        if (baby.deviceId !== Number(query.deviceId)) throw new Refusal('该设备已经解除绑定');
        // Zero stands for no device, the value describeToGuest also sends for an unbound baby.
        baby.deviceId = 0;
      }),
    )
    .on(
      'GET',
      accountPaths.GET_HIDDEN_BABIES,
      answerTo(AccountApi.getHiddenBabies, ({ world }) =>
        familiesOf(world)
          .flatMap(({ uniformBabies }) => uniformBabies)
          .filter(({ hidden }) => hidden)
          .map(({ uniformBabyId, name, avatarUrl }) => ({ uniformBabyId, name, avatarUrl })),
      ),
    )
    .on(
      'POST',
      accountPaths.POST_RECOVER_BABY,
      answer(({ params, world }) => {
        // The hidden flag is not tested in the search, so recovering a visible baby succeeds and
        // changes nothing.
        const bigBaby = familiesOf(world)
          .flatMap(({ uniformBabies }) => uniformBabies)
          .find(({ uniformBabyId }) => uniformBabyId === Number(params.uniformBabyId));
        if (!bigBaby) throw new Refusal('没有找到这个宝宝', 404);
        bigBaby.hidden = false;
      }),
    );
}

/** Families with their members, babies and devices. The server lets only the admin do what is the admin's. */
export function answerAccount(server: SimulatedServer): void {
  answerFamilies(server);
  answerMembers(server);
  answerInvitations(server);
  answerBabies(server);
}
