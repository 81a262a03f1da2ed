/*
 * Supplies example parameters for pages that cannot open without some. The family and the play
 * days are computed from a world built once at import, while the other entries are plain literals,
 * so the examples do not follow later changes in a running simulation.
 */
import { createWorld } from '../../world/World';
import { describeFamily } from './families';
import { playedDays } from './playHistory';

const world = createWorld();
/**
 * Limiting the input to the first 60 plays keeps the day lists short.
 */
const days = playedDays(world.plays.slice(0, 60));

export const accountExamples = {
  AccountFamilyInherit: { action: 'bleBind', codeName: 'vlky1' },
  AccountFamilyMemberList: { family: describeFamily(world, world.families[0]!) },
  AccountKOCList: { title: '我关注的主播' },
  AccountUpgradeDeviceProtocol: { type: 'max' },
  AccountEditContent: { data: '妈妈', title: '修改称呼', placeholder: '填写称呼' },
  AccountFamilyApply: { inviteCode: 'TANGTANG' },
  AccountFamilyJoin: { family: { uid: 501 }, inviteCode: 'TANGTANG' },
  AccountFamilyMemberInfo: {
    familyId: 501,
    member: { userId: 1003, name: '外婆', nickname: '外婆', phoneNumber: '13800001003', isWho: '外婆' },
    familyAdmin: { userId: 1001 },
  },
  DevicePlayAlbumHistory: { days: days.album, index: 1 },
  DevicePlayTrackHistory: { days: days.track, index: 1 },
};
