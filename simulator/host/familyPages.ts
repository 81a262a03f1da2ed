/*
 * Carries out the host calls that change the account in the simulated world, from choosing a baby
 * to signing out. Changes to babies end with notifyChange, while restarting and signing out close
 * the phone's entries instead. Adding a baby first asks in a dialog, and nothing is created until
 * the second button is pressed.
 */
import type { VLKNativePluginModule } from '@/framework/host/HostModules';
import type { PhoneState } from '../phone/PhoneState';
import {
  type BigBaby,
  bindDevice,
  chooseBaby,
  createMember,
  type Family,
  nextId,
  reloadAccount,
  signIn,
} from '../world/families';
import { drawPortrait } from '../world/familyPictures';
import type { World } from '../world/World';

type FamilyFunctions =
  | 'restartApp'
  | 'doLogOut'
  | 'setBabyId'
  | 'setFamilies'
  | 'updateBigBabyData'
  | 'doCreateBaby'
  | 'doCreateBabyBindDevice'
  | 'doBindDevice';

const createNewBaby = (): BigBaby => ({
  uniformBabyId: nextId(),
  name: '新宝宝',
  birthday: '2024-03-08 00:00:00',
  sex: 1,
  avatarUrl: drawPortrait(2),
  hidden: false,
  babies: [{ babyId: nextId() }],
});

/** The host's part in choosing the current baby, and its own pages that add babies and devices. */
export function createFamilyPages(
  world: World,
  phone: PhoneState,
  notifyChange: () => void,
): Pick<VLKNativePluginModule, FamilyFunctions> {
  /** The first baby of a user brings the family with it. */
  function findFamily(uid?: number): Family | undefined {
    // A given uid is only looked up and never creates a family. A missing one, or 0, goes on to
    // the creation below.
    if (uid) return world.families.find((family) => family.uid === uid);
    if (!world.user) return undefined;
    const members = [createMember(world.user.uid, { isAdmin: true })];
    const family = {
      uid: nextId(),
      name: world.user.name ?? '',
      inviteCode: `F${nextId()}`,
      members,
      uniformBabies: [],
    };
    // The same object is stored and returned, so a baby that addBaby pushes into it appears in
    // world.families too.
    world.families.push(family);
    return family;
  }

  function addBaby(record: Partial<Family> | undefined, deviceId?: number): void {
    const bigBaby = createNewBaby();
    findFamily(record?.uid)?.uniformBabies.push(bigBaby);
    // createNewBaby puts exactly one entry into babies, which is why babies[0]! holds. Without a
    // device id the binding is skipped. The account is reloaded only after this, and notifyChange
    // comes last.
    if (deviceId) bindDevice(world, bigBaby.babies[0]!, deviceId);
    reloadAccount(world);
    notifyChange();
  }

  const askToAdd = (family?: Partial<Family>, deviceId?: number): void =>
    phone.showDialog('创建宝宝', '手机应用在这里请家长填写宝宝的资料。', [
      { title: '取消' },
      { title: '创建新宝宝', onPress: () => addBaby(family, deviceId) },
    ]);

  return {
    restartApp: () => {
      reloadAccount(world);
      phone.closeAllEntries();
    },
    doLogOut: () => {
      signIn(world, 0);
      phone.closeAllEntries();
    },
    setBabyId: (babyId) => {
      chooseBaby(world, babyId);
      notifyChange();
    },
    setFamilies: () => {},
    updateBigBabyData: notifyChange,
    doCreateBaby: (family) => askToAdd(family),
    doCreateBabyBindDevice: (deviceId, family) => askToAdd(family, deviceId),
    // The device comes from the world's newDevice, as the caller names none.
    doBindDevice: () =>
      phone.openEntry('config', 'ConfigWifiConnect', { codeName: world.newDevice.codeName, babyId: '' }),
  };
}
