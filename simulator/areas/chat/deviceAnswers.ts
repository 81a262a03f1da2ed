import { playerOf } from '../../device/DevicePlayer';
import type { Emit } from '../../host/HostEvents';
import { pause } from '../../world/pause';
import { remember } from '../../world/remember';
import { currentDevice, type World } from '../../world/World';
import { type Conversation, conversationOf } from './conversation';

/** Tells the app what happens; the host begins with it when the chat opens. */
const listenerOf = remember(() => ({ emit: (() => {}) as Emit, answers: 0 }));

const hearingOf = remember(() => new Set<Conversation>());

export function pollChats(world: World, emit: Emit): void {
  listenerOf(world).emit = emit;
  void hearMessages(world);
}

/** The device plays what the parents have sent, as soon as it can, and the child answers. */
export async function hearMessages(world: World, conversation = conversationOf(world)): Promise<void> {
  const listener = listenerOf(world);
  const hearing = hearingOf(world);
  if (hearing.has(conversation) || conversation.unheard.length === 0) return;
  hearing.add(conversation);
  await pause(world.latency * 15);
  hearing.delete(conversation);
  if (!currentDevice(world)?.isOnline || playerOf(world).channel === 'plan') return;
  listener.emit('handleDeivcePlayInfoChange', { state: 'play', channel: 'chat' });
  for (const message of conversation.unheard) message.isRead = true;
  listener.emit('handleChatRefreshStatusNotify', {});
  await pause(world.latency * 15);
  conversation.answer(listener.answers++ * 3);
  listener.emit('handleChatUpdateNotify', {});
}
