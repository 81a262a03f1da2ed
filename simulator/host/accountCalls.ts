/*
 * Answers the app's questions about user, family, babies and devices from the shared `world`, and
 * plays the host's own dialogs that change them. Questions read the world at the moment of the
 * call. Changes go the other way: they alter the world first and then send NOTIFY_REFRESH_BIGBABY
 * or close the open entries, so that whoever asks again gets the new state. Adding a baby runs
 * through `askForBaby` and `addBaby`; binding a device may go through both before it starts over.
 */
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import type { AccountCalls } from '@/framework/host/contract/AccountCalls';
import type { AnswerCallback } from '@/framework/host/HostModules';
import { samplePicture } from '../media/sampleMedia';
import {
  allBabies,
  type BigBaby,
  bindDevice,
  chooseBaby,
  createMember,
  type Family,
  nextId,
  reloadAccount,
  signIn,
} from '../world/families';
import { currentBaby, currentDevice, deviceStatus, type World } from '../world/World';
import { type Simulation, speak } from './Simulation';

/**
 * The big baby and the one baby inside it get separate ids from `nextId`.
 */
const createNewBaby = (world: World, number: number): BigBaby => ({
  uniformBabyId: nextId(world),
  name: `宝宝${number}`,
  birthday: '2024-03-08 00:00:00',
  sex: 1,
  avatarUrl: samplePicture('person', '宝宝'),
  hidden: false,
  babies: [{ babyId: nextId(world) }],
});

/** The signed-in account, the choice of its current baby, and the host's own pages that add babies and devices. */
export function createAccountCalls(simulation: Simulation): AccountCalls {
  const { world, phone, emit } = simulation;
  // Takes a function and not a value, since the modules are built once but the account changes
  // later. `speak` gives Android JSON text and iOS the record, and null where there is nothing.
  const tell = (find: () => unknown) => (callback: AnswerCallback) => callback(speak(simulation, find()));
  const notifyChange = () => emit('NOTIFY_REFRESH_BIGBABY', {});
  let newBabies = 0;

  /** The first baby of a user brings the family with it. */
  function findFamily(uid?: number): Family | undefined {
    // With a uid only an existing family will do; without one a new family is founded, with the
    // signed-in user as its admin.
    if (uid) return world.families.find((family) => family.uid === uid);
    if (!world.user) return undefined;
    const members = [createMember(world.user.uid, { isAdmin: true })];
    const family = {
      uid: nextId(world),
      name: world.user.name ?? '',
      inviteCode: `F${nextId(world)}`,
      members,
      uniformBabies: [],
    };
    world.families.push(family);
    return family;
  }

  function addBaby(record: Partial<Family> | null, deviceId?: number): void {
    // Counts up before use, so the first child is 宝宝1 and the next 宝宝2, whichever family they
    // join.
    const bigBaby = createNewBaby(world, ++newBabies);
    findFamily(record?.uid)?.uniformBabies.push(bigBaby);
    // Comes after the child has joined its family and before the reload, so that the reload sees
    // both.
    if (deviceId) bindDevice(world, bigBaby.babies[0]!, deviceId);
    reloadAccount(world);
    notifyChange();
  }

  // `onCreate` runs only when the parent presses the second button; cancelling changes nothing.
  function askForBaby(onCreate: () => void): void {
    // Nobody's family would get the child.
    if (!world.user) phone.openNative({ code: 'LoginHome' });
    else
      phone.showDialog('创建宝宝', '手机应用在这里请家长填写宝宝的资料。', [
        { title: '取消' },
        { title: '创建新宝宝', onPress: onCreate },
      ]);
  }

  /** A child without a device gets the new one; otherwise the parent says whether it replaces one. */
  function startBinding(): void {
    const baby = currentBaby(world);
    // The id is compared with those of all families' babies. If one has it, `newDevice` moves on
    // to a fresh id before any page opens, while `codeName` stays as it was.
    const { uid, codeName } = world.newDevice;
    // Once it is a child's, the parent unpacks the next one.
    if (allBabies(world.families).some((other) => other.baby.deviceId === uid)) world.newDevice.uid = nextId(world);
    // Without a current baby the binding waits for the dialog, adds a child in a new family and
    // runs again from the top to choose the page.
    if (!baby) {
      askForBaby(() => {
        addBaby(null);
        startBinding();
      });
    } else if (baby.deviceId) {
      phone.openEntry('account', 'AccountFamilyInherit', { action: ConfigAction.BLE, codeName });
    } else {
      phone.openEntry('config', 'ConfigWifiConnect', { codeName, babyId: baby.uid });
    }
  }

  return {
    // Nobody signed in counts as user 0, and `getAccessToken` then gives an empty text.
    getUserId: async () => world.user?.uid ?? 0,
    getCurrentDeviceId: async () => world.currentDeviceId,
    getBabyId: async () => world.currentBabyId,
    getAccessToken: async () => (world.user ? 'simulated-token' : ''),
    getUserInfo: tell(() => world.user),
    getCurrentFamily: tell(
      () =>
        world.family && {
          uid: world.currentBabyId,
          uniformBabyId: currentBaby(world)?.uniformBabyId,
          familyId: world.family.uid,
          limit: { edifyCnt: 10 },
        },
    ),
    getCurrentBabyInfo: tell(() => currentBaby(world)),
    getCurrentDeviceInfo: tell(() => currentDevice(world)),
    getDeviceList: tell(() => world.devices),
    getDeviceStatus: tell(() => deviceStatus(world)),

    // Reloads the account but keeps the user signed in, unlike `doLogOut`, which signs in user 0.
    restartApp: () => {
      reloadAccount(world);
      phone.closeAllEntries();
    },
    doLogOut: () => {
      signIn(world, 0);
      phone.closeAllEntries();
    },
    setBabyId: (babyId) => {
      // Must precede the event, or a listener would still read the former baby.
      chooseBaby(world, babyId);
      notifyChange();
      // The home screen may be all that is left to see.
      phone.change({});
    },
    // The host has read them from the server itself.
    setFamilies: () => {},
    setCurrentBaby: () => {},
    updateBigBabyData: notifyChange,
    doCreateBaby: (family) => askForBaby(() => addBaby(family)),
    doCreateBabyBindDevice: (deviceId, family) => askForBaby(() => addBaby(family, deviceId)),
    doBindDevice: startBinding,
    showAddBabyOrDeviceDialog: () => phone.showDialog('温馨提示', '请先添加宝贝和设备', [{ title: '知道了' }]),
  };
}
