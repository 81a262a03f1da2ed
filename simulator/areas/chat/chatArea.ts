/*
 * Puts together the chat area's answers, guide, scenarios and example page for the simulator.
 */
import { playerOf } from '../../device/DevicePlayer';
import type { SimulatedArea } from '../SimulatedArea';
import { answerAiRoles } from './answerAiRoles';
import { answerChat } from './answerChat';

export const chatArea = {
  answers: [answerChat, answerAiRoles],
  guides: { ChitChatMessage: 201 },
  scenarios: {
    'no-microphone': ({ phone }) => {
      phone.permissions.microphone = 'refusedForGood';
    },
    'device-in-lesson': (world) => {
      // hearMessages stops while the channel is "plan", so sent messages stay unread and the child
      // doesn't answer.
      playerOf(world).channel = 'plan';
    },
  },
  exampleParams: {
    ChatAIRoleDetail: { sessionId: 9102, interactionType: 'role', title: '恐龙博士' },
  },
} satisfies SimulatedArea;
