/*
 * Serves the chat between a family and its device: pages of messages, ready phrases, an upload
 * token and the sending of new messages. Listing and sending both start hearMessages without
 * waiting for it, so the reply doesn't wait for the device to play anything or for the child to
 * answer. What happens afterwards reaches the app through emitted events.
 */
import { ChatApi, type CommitBody } from '@/chat/api/ChatApi';
import { chatPaths } from '@/chat/api/paths';
import { oldAnswer, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { conversationOf, type NewMessage, type StoredMessage } from './conversation';
import { hearMessages } from './deviceAnswers';

const PHRASES = [
  '宝贝，该吃饭啦',
  '宝贝，该睡觉啦，晚安',
  '妈妈马上就到家',
  '记得多喝水哦',
  '作业写完了吗？写完可以听一会儿故事',
  '今天在幼儿园开心吗？',
  '出门记得带上水壶和小书包，外面有点冷，多穿一件外套',
  '爸爸妈妈爱你',
];

const MOST = 50;
const LONGEST_TEXT = 60;
const LONGEST_VOICE = 61;

function findPage(
  messages: readonly StoredMessage[],
  { chatId, direction, limit = MOST }: Record<string, string | number>,
) {
  // The newer ids have 19 digits, more than a number can hold exactly; compared as numbers,
  // neighbours would look equal.
  const id = BigInt(chatId ?? 0);
  // Downwards come the oldest messages after the id, so the app can go on from the last one
  // without a gap.
  if (direction === 'down') return messages.filter(({ uid }) => BigInt(uid) > id).slice(0, MOST);
  // Upwards come the newest ones before the id, still oldest first. Without a chatId the id is 0
  // and sets no bound, which gives the latest page.
  return messages.filter(({ uid }) => !id || BigInt(uid) < id).slice(-Number(limit));
}

function readBody(body: CommitBody): NewMessage {
  if (body.mapType === 'text') {
    if (!body.text || body.text.length > LONGEST_TEXT) throw new Refusal('内容太长了');
    return body;
  }
  const { key, duration } = body;
  // Both ends are allowed: 1 and 61 pass, 62 is refused.
  if (!key || duration < 1 || duration > LONGEST_VOICE) throw new Refusal('语音无效');
  return { mapType: 'voice', qiniuKey: key, duration, link: `https://media.velko.example/voices/${key}.spx` };
}

/** The chat between a family and its device. */
export function answerChat(server: SimulatedServer): void {
  server
    .on(
      'GET',
      chatPaths.GET_CHAT_MESSAGE_LIST,
      oldAnswerTo(ChatApi.getChats, ({ query, world }) => {
        // Messages that the device couldn't play earlier, because it was offline or in a lesson,
        // are still unheard, so each listing gives the current child's device another chance.
        void hearMessages(world);
        return { chats: findPage(conversationOf(world, query.babyId).messages, query) };
      }),
    )
    .on(
      'GET',
      chatPaths.GET_CHAT_PHRASES_LIST,
      oldAnswerTo(ChatApi.getPhrases, ({ world }) => ({
        phrases: world.isEmpty ? [] : PHRASES.map((text, index) => ({ uid: index + 1, text })),
      })),
    )
    .on(
      'GET',
      chatPaths.GET_CHAT_UPLOAD_TOKEN,
      oldAnswerTo(ChatApi.getUploadToken, () => ({ uptoken: 'simulated-voice-token' })),
    )
    .on<CommitBody>(
      'POST',
      chatPaths.POST_CHAT_MSG_COMMIT,
      oldAnswer(({ params, query, body, world }) => {
        const conversation = conversationOf(world, query.babyId);
        const message = conversation.add(Number(params.userId), readBody(body));
        // Must follow add, because hearMessages returns at once when nothing is unheard.
        void hearMessages(world, conversation);
        // A copy, since the stored message is later marked as read in place.
        return { ...message };
      }),
    );
}
