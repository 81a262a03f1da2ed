import { Entity } from '@/framework/records/Entity';
import type { AIEdifyProposal } from './AIEdifyProposal';

/** "LOADING", "SPEAKING" and "EDIFY" come from the assistant that plans what the child hears. */
type MessageType = 'TXT' | 'AUDIO' | 'IMG' | 'LOADING' | 'SPEAKING' | 'EDIFY';

/** One thing that was said to an AI role, or by it. */
export class AIRoleDialog extends Entity {
  /** Its place in the session; 0 is the newest. */
  cursor = 0;
  /** "USER", or the role's side. */
  sender = '';
  messageType: MessageType | '' = '';
  /** The text, or the address of a picture. */
  message = '';
  speechUrl = '';
  /** In seconds. */
  duration = 0;
  avatarUrl = '';
  created = '';
  /** A plan that the assistant proposes. */
  edify: AIEdifyProposal | undefined = undefined;
}
