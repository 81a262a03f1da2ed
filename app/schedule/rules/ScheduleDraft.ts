import {
  BOOK_LIST,
  BOOK_LIST_GROUP,
  listNameOf,
  type ScheduleContent,
  type ScheduleItem,
  type ScheduleSlot,
  type ScheduleTrack,
} from '@/domain/weekPlan/ScheduleItem';
import { dayCodeOf, EVERY_DAY, isOnce } from '@/domain/weekPlan/weekdays';
import { ENTRY_GONE, mergeFields } from '@/framework/loading/entries';
import { isSame } from '@/framework/loading/isSame';
import type { Id } from '@/framework/records/Id';
import { deviceTime } from '@/framework/utils/zones';

/** What was chosen before the page of a new schedule opened, or on it. */
export interface ContentChoice {
  uid?: Id;
  name?: string;
  bookListType?: string;
  bookSeriesId?: Id;
  bookSetSeriesId?: Id;
  bookParentName?: string;
}

/** The server's type list names some kinds by their titles. */
const KINDS: Record<string, string> = {
  闹钟: '',
  我收藏的: 'my_collect_album',
  Mirelo学: 'mirelo',
  中文教材: 'cn_textbook',
  英文教材: 'en_textbook',
  打卡课程: 'punch_course',
};

export const getRemindType = (label = ''): string => KINDS[label] ?? label;

const ALBUM_KINDS = new Set(['my_collect_album', 'reread']);
const BOOK_KINDS = new Set(['book', 'punch_course']);

const MISSING_CONTENT: Record<string, string> = {
  my_collect_album: '您还没设置专辑哦！',
  reread: '您还没设置专辑哦！',
  book: '您还没设置绘本哦！',
  punch_course: '您还没设置打卡课程哦！',
};

/** What is saved of the choice, by the kind of schedule. */
function contentOf(remindType: string, choice: ContentChoice): ScheduleContent {
  const { uid, name = '', bookListType, bookSeriesId, bookSetSeriesId, bookParentName } = choice;
  if (!uid) return {};
  const id = String(uid);
  if (ALBUM_KINDS.has(remindType)) return { albumId: id, albumName: name };
  if (!BOOK_KINDS.has(remindType)) return {};
  if (remindType !== 'book' || (bookListType !== BOOK_LIST && bookListType !== BOOK_LIST_GROUP))
    return { uid: id, name };
  return {
    uid: id,
    name: bookParentName || name,
    bookListType,
    ...(bookListType === BOOK_LIST_GROUP && { bookSetSeriesId }),
    bookSeriesId,
  };
}

const keyOfSlot = ({ hour, minutes, weekdays }: ScheduleSlot): string =>
  [hour, minutes, ...[...weekdays].sort((one, other) => one - other)].join();

const keyOfTimes = (slots: ScheduleSlot[]): string => slots.map(keyOfSlot).join();

/** What a parent can change of a schedule. */
type Fields = Pick<ScheduleDraft, 'slots' | 'content' | 'label' | 'track'>;

/** A schedule while it is made or changed. */
export class ScheduleDraft {
  readonly remindType: string;
  slots: ScheduleSlot[];
  content: ScheduleContent = {};
  /** What was just chosen. Of a series the plan keeps the series' name instead. */
  private chosenName = '';
  label: string;
  track: ScheduleTrack;
  /** The one time stands in the schedule itself, not in a list of times. */
  private isFlat: boolean;
  /** As it was opened, and as it was sent since: that may have arrived, although nobody has said so. */
  private readonly known: Fields[];

  constructor(
    stored: ScheduleItem | undefined,
    { type, ...choice }: ContentChoice & { type?: string },
    isEdit: boolean,
  ) {
    this.remindType = getRemindType(type ?? stored?.remindType);
    this.isFlat = isEdit && stored?.weeks.length === 0;
    this.slots = stored ? this.readSlots(stored) : [];
    this.label = stored?.label ?? '';
    this.track = stored?.track ?? {};
    const content = stored && this.readContent(stored);
    if (content) this.content = content;
    else this.choose(choice);
    this.known = [this.fields];
  }

  private get fields(): Fields {
    const { slots, content, label, track } = this;
    return { slots, content, label, track };
  }

  /** Another parent may have changed the schedule since it was opened: what was changed here is put into that one. */
  changeIn(newest: ScheduleItem): ScheduleDraft {
    const { known, fields } = this;
    const draft = new ScheduleDraft(newest, {}, true);
    const { slots, ...others } = mergeFields(draft.fields, known, fields);
    if (slots !== draft.slots) {
      const now = keyOfTimes(draft.slots);
      if (![...known, fields].some((each) => keyOfTimes(each.slots) === now)) {
        // Times that were edited elsewhere, too, are shown as they are by now, and changed from there.
        for (const each of [this, ...known]) each.slots = draft.slots;
        throw ENTRY_GONE;
      }
      draft.takeSlots(slots);
    }
    known.push(fields);
    return Object.assign(draft, others);
  }

  /** Something was changed since it was opened. */
  get isChanged(): boolean {
    return !isSame(this.fields, this.known[0]);
  }

  /** Whether a stored schedule does the same at the same times. */
  isLike(stored: ScheduleItem): boolean {
    const textOf = ({ remindType, slots, content, label }: ScheduleDraft) =>
      [remindType, ...slots.map(keyOfSlot).sort(), content.albumId ?? content.uid, label].join();
    return textOf(new ScheduleDraft(stored, {}, true)) === textOf(this);
  }

  /** The days on which it happens: a single time is one of today or tomorrow. */
  get days(): number[] {
    if (!this.isOnce) return this.slots.flatMap(({ weekdays }) => weekdays);
    const today = dayCodeOf(deviceTime());
    return [today, (today % 7) + 1];
  }

  private readSlots({ weeks, hour, minutes, daysOfWeek }: ScheduleItem): ScheduleSlot[] {
    const slots = weeks.length > 0 ? weeks : [{ hour, minutes, weekdays: daysOfWeek }];
    return this.remindType === 'punch_course' ? slots.map((slot) => ({ ...slot, weekdays: EVERY_DAY })) : slots;
  }

  choose(choice: ContentChoice): void {
    this.content = contentOf(this.remindType, choice);
    this.chosenName = choice.name ?? '';
  }

  private readContent({ content, nextScheduleId }: ScheduleItem): ScheduleContent | undefined {
    if (Object.keys(content).length === 0) return undefined;
    // The server puts the next book's name behind the list's by itself.
    const { bookListType, name } = content;
    const kept = bookListType ? { ...content, name: listNameOf(name) } : content;
    if (!nextScheduleId) return kept;
    return { ...kept, [ALBUM_KINDS.has(this.remindType) ? 'albumId' : 'uid']: String(nextScheduleId) };
  }

  get contentName(): string {
    const { name = '', albumName = '', bookListType } = this.content;
    return this.chosenName || albumName || (bookListType ? listNameOf(name) : name);
  }

  /** A schedule for a single time has no room for another one. */
  get isOnce(): boolean {
    return this.slots.some(({ weekdays }) => isOnce(weekdays));
  }

  takeSlots(slots: ScheduleSlot[]): void {
    const single = slots.find(({ weekdays }) => isOnce(weekdays));
    this.isFlat = single !== undefined;
    this.slots = single ? [single] : slots;
  }

  /** Why it can't be saved yet. */
  findRefusal(): string | undefined {
    if (this.slots.length === 0) return '您还没有设置开始时间哦！';
    const { uid, albumId } = this.content;
    // Albums that were planned long ago have no name here.
    const isChosen = albumId ?? (uid && this.contentName);
    return isChosen ? undefined : MISSING_CONTENT[this.remindType];
  }

  toBody(): object {
    const { remindType, label, track, content, slots } = this;
    const common = { enabled: true, label, remindType, track, content };
    const [first] = slots;
    if (!this.isFlat || !first) return { ...common, weeks: slots };
    const { hour, minutes, weekdays: daysOfWeek } = first;
    return { ...common, hour, minutes, daysOfWeek };
  }
}
