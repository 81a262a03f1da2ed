import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** What NFC cards can stand for. */
export const MODULE_MINE_NFC = {
  TRACK: { code: 'track', name: '音频' },
  ALBUM: { code: 'album', name: '专辑' },
  GROUP: { code: 'group', name: '打卡' },
  APP: { code: 'app', name: '功能' },
  PUNCH_COURSE: { code: 'punchCourse', name: '打卡课程' },
  DAILY_COURSE: { code: 'dailyCourse', name: '日课' },
  RADIO: { code: 'radio', name: '电台' },
} as const;

export type NfcType = (typeof MODULE_MINE_NFC)[keyof typeof MODULE_MINE_NFC]['code'];

interface NfcCourse {
  title?: string;
  info?: string;
  coverUrl?: string;
  jump?: JumpRecord;
}

/** A card fills the one that its type names. */
export interface MineNfcListContentEntity {
  track?: { name?: string; coverUrl?: string; duration?: number };
  album?: { uid?: number; name?: string; coverUrl?: string; trackCnt?: number; likeCnt?: number; playCnt?: number };
  radio?: { uid?: number; name?: string; coverUrl?: string; trackCnt?: number };
  group?: { uid?: number; name?: string; coverUrl?: string; managerName?: string };
  app?: { title?: string; info?: string; coverUrl?: string };
  punchCourse?: NfcCourse;
  dailyCourse?: NfcCourse;
}

/** Something that the device brings up when its card is swiped. */
export class MineNfcListEntity extends Entity {
  override original: object = {};
  uid = 0;
  /** The card's number; 0 while there is no card. */
  nfcId = 0;
  /** The card's picture. */
  icon = '';
  type: NfcType | '' = '';
  content: MineNfcListContentEntity | undefined = undefined;
  updated = '';
  created = '';

  get hasContent(): boolean {
    return Object.keys(this.content ?? {}).length > 0;
  }

  get hasCard(): boolean {
    return Boolean(this.nfcId);
  }
}
