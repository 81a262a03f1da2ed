/*
 * Collects what the simulator needs for the account area: functions that register server answers,
 * starting situations, example parameters and replacements for native pages. A new group of routes
 * takes effect by joining the answers list. Scenarios change the world they are given, either
 * through the first family's members, through who is signed in, or both.
 */
import { createMember, FATHER, signIn } from '../../world/families';
import type { World } from '../../world/World';
import type { SimulatedArea } from '../SimulatedArea';
import { accountExamples } from './accountExamples';
import { answerNfcCards } from './answerNfcCards';
import { answerAwards } from './awards';
import { answerCancellation } from './cancellation';
import { answerDeviceHome } from './deviceHome';
import { answerAccount } from './families';
import { answerFamilySettings } from './familySettings';
import { InvitationLink } from './InvitationLink';
import { NfcBinding } from './NfcBinding';
import { PeriodEditor } from './PeriodEditor';
import { answerPlayHistory } from './playHistory';
import { UPGRADE_NOTICE } from './upgradeNotice';

const scenarios = {
  /** The father has asked to join: the mother can agree. */
  'join-request': (world: World) => {
    // The status 'apply' marks him as waiting. The admin's reply later turns it into 'normal' or
    // removes the entry.
    world.families[0]!.members.push(createMember(FATHER, { isWho: '爸爸', status: 'apply' }));
  },
  /** The father's phone, before he belongs to any family. */
  'second-parent': (world: World) => signIn(world, FATHER),
  /** The father's phone, once the mother has agreed. */
  'ordinary-member': (world: World) => {
    world.families[0]!.members.push(createMember(FATHER, { isWho: '爸爸' }));
    signIn(world, FATHER);
  },
};

/**
 * With satisfies, the compiler compares the object with SimulatedArea while the literal types of
 * its keys and numbers are kept.
 */
export const accountArea = {
  answers: [
    answerAccount,
    answerFamilySettings,
    answerAwards,
    answerCancellation,
    answerDeviceHome,
    answerPlayHistory,
    answerNfcCards,
  ],
  scenarios,
  exampleParams: accountExamples,
  guides: { AccountFamilyCircle: 151, AccountFamilyInvite: 152, AccountMineNfc: 153, AccountMyAward: 156 },
  nativePages: {
    DeviceSettingWeeks: { title: '禁用时段', Content: PeriodEditor },
    QrcodeScanHome: { title: '扫一扫', Content: NfcBinding },
    WeChatShare: { Content: InvitationLink },
  },
  webPages: { [UPGRADE_NOTICE.address]: UPGRADE_NOTICE.text },
} satisfies SimulatedArea;
