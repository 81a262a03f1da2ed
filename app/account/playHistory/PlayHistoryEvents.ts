import type { JumpRecord } from '@/framework/host';
import type { PushRecord } from '../records/PushRecord';

/** What the user does with something that the device has played. */
export interface PlayHistoryEvents {
  onJump: [jump: JumpRecord];
  onPushToDevicePlay: [tracks: PushRecord[], index: number, albumId: number];
  /** The server's own records, as the phone's player takes them. */
  onPushToPhonePlay: [tracks: object[], playable: boolean];
}
