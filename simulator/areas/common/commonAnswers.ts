/*
 * Answers what the shared screens ask about articles, the battery, English levels, invitations,
 * group messages and pages of cards. `answerCommon` calls one function for each topic, and each of
 * these registers its own routes. Most answers come from fixed samples and from the world as it is
 * at the time of the request. What requests change here, the devices that save power and the
 * messages already read, lives in closures and so begins anew with each registration.
 */
import { DeviceLevelApi } from '@/common/api/DeviceLevelApi';
import { FriendRecommendApi } from '@/common/api/FriendRecommendApi';
import { PageCardApi } from '@/common/api/PageCardApi';
import type { BatteryStatsEntity } from '@/common/records/BatteryStatsEntity';
import { getArticle } from '@/domain/articles/getArticle';
import type { GroupMessage } from '@/domain/shared/ApiUtils';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { commonPaths } from '@/domain/shared/commonPaths';
import { PunchType } from '@/groups/GroupConsts';
import { sampleFace, samplePicture } from '../../media/sampleMedia';
import { ok, page, refuse } from '../../server/answers';
import { answerTo, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { currentDevice, type World } from '../../world/World';
import { findGroup, GOOD_NIGHT, POEMS } from '../groups/catalogue';
import { ledgerOf } from '../store/CoinLedger';
import { GRAMMAR_CONTENTS, GRAMMAR_POINTS, LEVEL_PROFILES, WORDS } from './sampleLevels';
import { SAMPLE_CARDS } from './samplePageCards';

/**
 * Query values arrive as text: `'20'` becomes 20. A missing one becomes NaN, not 0.
 */
const toPage = ({ offset, limit }: Record<string, string>) => ({ offset: Number(offset), limit: Number(limit) });

// ---- The device's battery ----

const rows = (...texts: [name: string, value: string][]) =>
  texts.map(([name, value], index) => ({ name, value, showLine: index < texts.length - 1 }));

/**
 * Only two things vary here: the hours left and the power-saving switch. The hours are the charge
 * divided by 9 and rounded, so 80 gives 8.9 and shows 9. `rows` asks for a line below every row
 * but the last, so three rows get two lines. The rows for the current charge and the device mode
 * carry a tag but no value.
 */
function describeBattery({ battery }: { battery: number }, savesPower: boolean): Partial<BatteryStatsEntity> {
  return {
    baseInfos: rows(['电池容量', '3000mAh'], ['充电次数', '128次']),
    lastDayInfos: rows(['使用时长', '3小时12分钟'], ['播放音频', '2小时40分钟'], ['耗电', '36%']),
    lastWeekInfos: rows(
      ['使用时长', '18小时5分钟'],
      ['播放音频', '15小时20分钟'],
      ['日均耗电', '31%'],
      ['充电', '4次'],
      ['待机时长', '5天2小时'],
    ),
    currentInfos: [
      { name: '当前电量', tag: 'currentCap', showLine: true },
      { name: '预计可用', value: `${Math.round(battery / 9)}小时` },
    ],
    modeInfos: [
      {
        name: '设备模式',
        tag: 'deviceMode',
        descs: [{ desc: '当前为标准模式' }],
        jump: { code: 'DeviceModeHome' },
        showLine: true,
      },
      {
        name: '省电模式',
        tag: 'saveMode',
        value: savesPower,
        descs: [
          {
            desc: '开启后设备关机时无法远程开机，待机时间更长。<nl>了解省电模式</nl>',
            jump: {
              code: 'AppActiveH5Home',
              params: { title: '省电模式', linkUrl: 'https://m.velko.example/fh5/help/power' },
            },
          },
        ],
      },
    ],
    batteryInfos: [
      { name: '电池健康度', value: '91%', status: 'normal', showLine: true },
      {
        name: '低温充电',
        value: '3次',
        status: 'low',
        descs: [{ desc: '在0℃以下充电会缩短电池寿命，请在室内充电。' }],
      },
    ],
  };
}

/**
 * The three routes share the set `saving`: the POST changes it and both GETs read it, so a switch
 * made on one screen also shows in the other answer.
 */
function answerBattery(server: SimulatedServer): void {
  /** Devices that save power. */
  const saving = new Set<string>(['701']);

  server.on('GET', commonPaths.GET_BATTERY_STATS_INFOMATION, ({ params: { deviceId = '' }, world }) => {
    const device = currentDevice(world);
    // The charge is that of the current device, while the id in the path decides only about power
    // saving. Without a device, or in an empty world, the answer is an empty object and not a
    // refusal.
    return ok(device && !world.isEmpty ? describeBattery(device, saving.has(deviceId)) : {});
  });

  server.on<{ field: string; status: boolean }>(
    'POST',
    commonPaths.POST_BATTERY_MODE_STATUS,
    ({ params: { deviceId = '' }, body: { field, status } }) => {
      // Only this one field can be switched. The check comes first, so a refused request leaves
      // the set as it was.
      if (field !== 'saveMode') return refuse(400, '设备没有这个模式');
      // Adding an id twice or deleting one that is not there does nothing, so a request may be
      // repeated.
      if (status) saving.add(deviceId);
      else saving.delete(deviceId);
      return ok();
    },
  );

  server.on(
    'GET',
    commonPaths.GET_DEVICE_POWER,
    oldAnswerTo(DeviceLevelApi.getDevicePower, ({ params: { deviceId = '' } }) => ({
      display: true,
      powerSaving: saving.has(deviceId),
    })),
  );
}

// ---- English levels ----

function answerLevels(server: SimulatedServer): void {
  // The numbers are positions in `LEVEL_PROFILES`: track 0, album 1, course 2. Reordering that
  // array would give the screens each other's profiles. `as const` keeps every pair a tuple, so
  // that `path` and `index` have their own types in the loop.
  const profiles = [
    [commonPaths.GET_TRACK_LEVEL_PROFILE, 0],
    [commonPaths.GET_ALBUM_LEVEL_PROFILE, 1],
    [commonPaths.GET_PUNCH_LEVEL_PROFILE, 2],
  ] as const;
  for (const [path, index] of profiles) server.on('GET', path, () => ok(LEVEL_PROFILES[index]));

  const lists = [
    [commonPaths.GET_TRACK_GRAMMAR_PAGE, GRAMMAR_POINTS],
    [commonPaths.GET_ALBUM_GRAMMAR_PAGE, GRAMMAR_POINTS],
    [commonPaths.GET_PUNCH_GRAMMAR_PAGE, GRAMMAR_POINTS],
    [commonPaths.GET_TRACK_WORD_PAGE, WORDS],
    [commonPaths.GET_ALBUM_WORDS_PAGE, WORDS],
    [commonPaths.GET_PUNCH_WORD_PAGE, WORDS],
  ] as const;
  for (const [path, items] of lists) {
    // The world is looked at on each request, so a world that becomes empty later gives empty
    // pages without registering again. All three grammar routes page through the same points, and
    // all three word routes through the same words.
    server.on('GET', path, ({ query, world }) => ok({ datas: world.isEmpty ? [] : page([...items], toPage(query)) }));
  }

  // This is a POST that only looks something up, hence `changes: false` at its end.
  server.on<{ grammarId: number }>(
    'POST',
    commonPaths.POST_KNOWLEDGE_GRAMMAR,
    answerTo(DeviceLevelApi.postGrammerDetail, ({ body: { grammarId } }) => {
      // The ids are those of `GRAMMAR_POINTS`. For 61 to 63 there are contents; 64 finds nothing
      // and is refused.
      const contents = GRAMMAR_CONTENTS[grammarId];
      if (!contents) throw new Refusal('没有找到这个语法点', 404);
      return { contents };
    }),
    { changes: false },
  );
}

// ---- Recommending the app ----

const POSTER_TITLES = ['每天听一点', '陪孩子听见世界', '一起读绘本', '晚安故事', '英语启蒙'];

function answerRecommendations(server: SimulatedServer): void {
  // The uid of a poster and the number in its link both count from 1, so the first title gets
  // `/invite/1`. The titles are Chinese and must be encoded to stand in a query.
  server.on(
    'GET',
    commonPaths.GET_RECOMMEND_FRIEND_SHARE_POSTER,
    oldAnswerTo(FriendRecommendApi.getSharePosters, () => ({
      title: '推荐给好友',
      btnText: '分享海报，赚Vel币',
      posters: POSTER_TITLES.map((title, index) => ({
        uid: index + 1,
        coverUrl: samplePicture('poster', title),
        coverMaxUrl: samplePicture('poster', title),
        link: `https://www.velko.example/invite/${index + 1}?title=${encodeURIComponent(title)}`,
      })),
    })),
  );

  server.on(
    'GET',
    commonPaths.GET_RECOMMEND_FRIEND_SHARE_REPORT,
    oldAnswerTo(FriendRecommendApi.getShareReport, ({ query, world }) => ({
      records: page(ledgerOf(world).shareRewards, toPage(query)),
    })),
  );
}

// ---- Messages of the study groups ----

const MESSAGES: [message: string, groupId: number][] = [
  ['小鹿老师 点评了糖糖的作业', POEMS],
  ['乐乐爸 赞了你的打卡', POEMS],
  ['“每天一首古诗”今天的课程已经更新，快带着宝贝一起完成今天的跟读练习吧', POEMS],
  ['外婆 回复了你：糖糖读得真好！', GOOD_NIGHT],
  ['你加入的“晚安故事接力”有3条新动态', GOOD_NIGHT],
];

/**
 * Makes 45 messages, or none if the world is empty or has no families. The texts repeat after
 * five: index 7 takes text 7 % 5 = 2, the third, with uid 4993 and a time 63 hours ago. The uids
 * fall as the times go back, so they stay unique and the list runs from new to old. The first four
 * are unread, with status 0.
 */
function makeMessages({ isEmpty, families }: World): GroupMessage[] {
  return Array.from({ length: isEmpty || families.length === 0 ? 0 : 45 }, (_, index) => {
    const [message, uid] = MESSAGES[index % MESSAGES.length]!;
    return {
      uid: 5000 - index,
      status: index < 4 ? 0 : 1,
      message,
      created: timeText(serverTime().subtract(index * 9, 'hour')),
      member: { avatarUrl: sampleFace(index % MESSAGES.length) },
      group: { uid, name: findGroup(PunchType.course, uid)?.name },
    };
  });
}

function answerMessages(server: SimulatedServer): void {
  // The world may still change until somebody looks.
  let known: GroupMessage[] | undefined;
  // The list is made on the first request and then kept. If it were made each time, the read marks
  // would be lost and the times would move on. Later changes to the families therefore no longer
  // reach it.
  const getMessages = (): GroupMessage[] => {
    known ??= makeMessages(server.world);
    return known;
  };

  server.on(
    'GET',
    commonPaths.GET_GROUP_MESSAGE,
    oldAnswerTo(ApiUtils.getGroupMessage, ({ query }) => {
      const messages = getMessages();
      return { messages: page(messages, toPage(query)), total: messages.length };
    }),
  );

  server.on<{ uids: number[] }>(
    'PATCH',
    commonPaths.PATCH_MESSAGE_READ,
    oldAnswerTo(ApiUtils.patchMessageRead, ({ body: { uids } }) => {
      // Goes through `getMessages`, so marking also works before anybody has read the list. Marked
      // messages are replaced by copies in a new array, which leaves pages handed out earlier
      // unchanged. Uids that match no message are ignored.
      known = getMessages().map((message) => (uids.includes(message.uid ?? 0) ? { ...message, status: 1 } : message));
      return { data: 'ok' };
    }),
  );
}

// ---- Pages of cards ----

function answerPageCards(server: SimulatedServer): void {
  server.on(
    'GET',
    commonPaths.GET_PAGECARD_NEW,
    answerTo(PageCardApi.getPageCards, ({ query, world }) => ({
      datas: world.isEmpty ? [] : page(SAMPLE_CARDS, toPage(query)),
    })),
  );
  // Refreshing a card and switching its tab get the same answer: the card with its cells in
  // reverse, so that the change can be seen.
  for (const path of [commonPaths.GET_PAGECARD_REFRESH, commonPaths.GET_PAGECARD_SWITCHTAB]) {
    server.on('GET', path, ({ params: { cardId } }) => {
      const card = SAMPLE_CARDS.find(({ uid }) => uid === Number(cardId));
      // `reverse` works in place, hence the copy. Cells a, b, c come back as c, b, a on every
      // request; without the copy the sample itself would be turned round each time. A card
      // without cells gets an empty list.
      return card ? ok({ ...card, ceil: [...(card.ceil ?? [])].reverse() }) : refuse(404, '这张卡片已经下线');
    });
  }

  // Whatever page number is asked for comes back with no rows.
  server.on('GET', commonPaths.GET_TEST_PAGING, ({ params: { pageNum } }) =>
    ok({ pageNum: Number(pageNum), datas: [] }),
  );
  server.on('GET', commonPaths.GET_TEST_DETAIL, () => ok({ uid: 1 }));
  // The two errors differ in kind: 500 is also an HTTP status, while 10001 lies outside that range
  // and can only be a code of the application.
  server.on('GET', commonPaths.GET_TEST_ERROR, () => refuse(500, '服务异常'));
  server.on('GET', commonPaths.GET_TEST_CUST_ERROR, () => refuse(10001, '自定义错误'));
}

/**
 * Together with the button below, this makes up the article for keys that have none of their own.
 */
const ABOUT_LISTENING =
  '<h2>为什么这样听</h2><p>把耳朵交给声音：不用坐好，不用盯着屏幕。每天同一个时间，播放同一个系列，孩子会慢慢熟悉它的节奏。</p><p>第1、2、4、7、15天会再听一遍，记得更牢。</p>';

/** The maker's articles lead back into the app. */
const WAY_INTO_APP = `<button style="height: 40px; padding: 0 16px; border: 0; border-radius: 20px; background: #ffd321"
  onclick="window.ReactNativeWebView.postMessage(JSON.stringify({ type: 'doJump', data: { code: 'RadioCategories' } }))">
  听听电台
</button>`;

/**
 * A content key without an article is not refused but gets the text on listening. `+` binds
 * tighter than `??`, so the button follows only this fallback and is not added to the server's own
 * articles.
 */
function answerArticles(server: SimulatedServer): void {
  server.on(
    'GET',
    commonPaths.APP_HTML,
    oldAnswerTo(getArticle, ({ params: { contentKey = '' } }) => ({
      content: server.articles.get(contentKey) ?? ABOUT_LISTENING + WAY_INTO_APP,
    })),
  );
}

/** What the common screens ask, except for the comments. */
export function answerCommon(server: SimulatedServer): void {
  // No call uses the result of another; what they have in common is only the server they register
  // with.
  answerArticles(server);
  answerBattery(server);
  answerLevels(server);
  answerRecommendations(server);
  answerMessages(server);
  answerPageCards(server);
}
