import type { MaskEntry } from '../books/BookRecord';
import type { LessonRecord } from '../lessons/EdifyLessonCell';

/** Where a tap leads; `doJump` follows it. */
export interface CardJump {
  code?: string;
  params?: Record<string, unknown>;
}

/** One item of a home card. Each style of card reads a few of these fields. */
export interface CardItem extends LessonRecord {
  jump?: CardJump;
  image?: string;
  longImage?: string;
  icon?: string;
  text?: string;
  title?: string;
  subtitle?: string;
  desc?: string;
  mask?: MaskEntry[];
  bgColor?: string;
  avatar?: string;
  userName?: string;
  tags?: string[] | null;
  count?: number;
  tag?: string;
  albumId?: number | string;
}

/** A card of a home page, as the server describes it. */
export interface CardRecord {
  type?: string;
  title?: string;
  allButton?: { text?: string; jump?: CardJump };
  /** How many lines or columns the items take, for the styles that leave the choice. */
  sourceDisplay?: string;
  ceil?: CardItem[] | null;
  /** Not empty while the family's timetable is paused. */
  pauseAt?: unknown[] | null;
  /** There is no timetable at all. */
  isEmpty?: boolean;
}

export interface CardViewProps {
  card: CardRecord;
  /** The card's place in its list. */
  index?: number;
  onPressItem?: (item: CardItem) => void;
  onPressMore?: (card: CardRecord) => void;
  /** A tap on what stands in for the day's lessons: there are none, or the timetable is paused. */
  onCreateEdify?: (card: CardRecord) => void;
  onPressEdifyLesson?: (item: CardItem, index: number) => void;
}
