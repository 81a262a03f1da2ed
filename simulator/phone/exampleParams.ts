/*
 * Gives screens the parameters they need when nothing has led the user to them, keyed by route
 * name. Most values are written out by hand, while the family and the play histories are worked
 * out from a sample world when the module loads. Those three have to come before the table that
 * uses them.
 */
import { samplePicture } from '@/widgets/books/samplePictures';
import { describeFamily } from '../areas/account/families';
import { playedDays } from '../areas/account/playHistory';
import { createWorld } from '../world/World';

/**
 * Created once on loading, so the family and the histories below are drawn from the same world.
 */
const world = createWorld();
/**
 * The sample world must hold at least one family: the `!` only quiets the type checker and checks
 * nothing at run time.
 */
const exampleFamily = describeFamily(world, world.families[0]!);
/**
 * The first 60 plays at most; a shorter list is simply taken whole. The result is worked out once
 * and shared: its `album` part goes to one history screen and its `track` part to the other.
 */
const days = playedDays(world.plays.slice(0, 60));

/** What a screen needs to open by itself: from the home screen, in the list of all screens and in the browser tour. */
export const exampleParams: Record<string, Record<string, unknown>> = {
  BookCommentList: { uid: 3001 },
  CommentShare: { uid: 300101, resourceId: 3001, type: 'book' },
  MakeComment: { type: 'book', uid: 3001, score: 8 },
  CommonExchangeResult: { result: 'success', msg: '商品将在三天内寄出，请留意快递信息。' },
  CommonFriendRecommend: { codeId: -1, uid: 1 },
  CommonPay: {
    productId: 9001,
    bannerUrl: samplePicture(1, 300, 300),
    name: '21天英语启蒙打卡营',
    describe: '每天二十分钟，跟着故事开口说英语',
    price: 9900,
  },
  CommonResourceLevelDetail: { albumId: 4002 },
  CommonResourceLevelSyntax: { grammarId: 61, title: '一般现在时' },
  CommonTip: { tipText: '这里还没有内容' },
  CommonVideoPlay: {
    videoUrl: require('@/widgets/media/sample.mp4'),
    name: '英语启蒙：第一课',
    coverUrl: samplePicture(2, 800, 450),
  },
  CommonWebHome: { title: '帮助中心', source: { uri: 'https://m.velko.example/fh5/help' } },
  DynamicCard: {
    pageCode: 'homePage',
    title: '精选',
    share: { title: '精选内容', desc: '适合一家人一起听', url: 'https://www.velko.example/pages/home' },
  },
  ConfigWifiConnect: { codeName: 'vlky1', babyId: '' },
  ConfigDeviceGuide: {
    action: 'bleBind',
    codeName: 'vlky1',
    wifiInfo: { ssid: 'Tangtang-Home', password: 'tangtang2021' },
  },
  ConfigPairing: { action: 'bleBind', wifiInfo: { ssid: 'Tangtang-Home', password: 'tangtang2021' } },
  ConfigX3Upgrade: { action: 'bleBind', codeName: 'vlkx3' },
  ConfigIntro: {
    action: 'upgrade',
    ext: JSON.stringify({ url: 'https://files.velko.example/y1/4.4.0.1.zip', version: '4.4.0.1', md5: 'a1b2' }),
  },
  AccountFamilyInherit: { action: 'bleBind', codeName: 'vlky1' },
  AccountFamilyMemberList: { family: exampleFamily },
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
