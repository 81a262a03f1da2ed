import type { Subscription } from '@/framework/host';
import type { BaseOption } from '../options/BaseOption';
import { CheckableOption } from '../options/CheckableOption';
import { applyChanges, deepClone, deepEqual } from '../options/deepValues';
import { GroupOption } from '../options/GroupOption';
import { countRows, firstRows, partsOf, replaceOption, takesPlace, traverseOption } from '../options/optionTree';

/** What the user made of an option; `base` is the version that stood on the page before. */
interface OptionChange {
  readonly base: BaseOption;
  readonly changed: BaseOption;
  readonly number: number;
}

/** One option as it was last drawn. A new record means that it has to be drawn again. */
export interface ShownOption {
  readonly option: BaseOption;
  readonly look: object;
  /** Another number when a group has to place all its children anew. */
  readonly version: number;
  /** Which children a group has, and which of them are checked. */
  readonly places: string;
  readonly marks: string;
}

/** A little more than the tallest phone shows. */
const FIRST_ROWS = 18;
const MORE_ROWS = 50;

/** Where an option leads isn't drawn, and where its children stand is seen by themselves. */
const NOT_DRAWN = { children: undefined, titleButton: undefined, jump: undefined };

/** What an option looks like. Its functions count by the texts that they make. */
const lookOf = (option: BaseOption): object => {
  const look = Object.entries(option).map(([name, field]) => {
    if (typeof field !== 'function') return [name, field];
    return [name, name === 'jumpConvertor' ? undefined : (field as (option: BaseOption) => unknown)(option)];
  });
  return Object.assign(Object.fromEntries(look) as object, NOT_DRAWN);
};

/** What decides where the children of a group stand, and how they react. */
const layoutOf = (look: object): object =>
  Object.assign({}, look, { value: undefined, waitApply: undefined, isValueUnknown: undefined });

/**
 * The options on a page. Each drawn option follows its own record here, so that a change draws that option again and no
 * other. What the user changes shows at once; when it is refused, the version before it comes back.
 */
export class ShownOptions {
  private root: BaseOption | undefined;
  /** How many rows are drawn so far: a long page opens with its first screen. */
  private rowLimit = FIRST_ROWS;
  private rowCount = 0;
  private shown = new Map<string, ShownOption>();
  private readonly newest = new Map<string, BaseOption>();
  private readonly followers = new Map<string, () => void>();
  /** The last change of each option that still waits for its answer. */
  private readonly waiting = new Map<string, OptionChange>();
  /** The number of the last change of each option that was accepted. */
  private readonly accepted = new Map<string, number>();
  private changeCount = 0;
  private versionCount = 0;

  get(key: string): ShownOption | undefined {
    return this.shown.get(key);
  }

  /** The option as the user sees it, with all that is below it. */
  getNewest<Option extends BaseOption>(option: Option): Option {
    const newest = this.isComplete
      ? this.newest.get(option.key)
      : traverseOption(this.root, ({ key }) => key === option.key);
    return (newest as Option | undefined) ?? option;
  }

  get isComplete(): boolean {
    return this.rowCount <= this.rowLimit;
  }

  /** Draws more rows of a long page. */
  showMore(): void {
    this.rowLimit += MORE_ROWS;
    this.show(this.root);
  }

  follow(key: string, onChange: () => void): Subscription {
    this.followers.set(key, onChange);
    return {
      remove: () => {
        if (this.followers.get(key) === onChange) this.followers.delete(key);
      },
    };
  }

  /** Takes a whole tree, which nobody else changes any more. */
  show(root: BaseOption | undefined): void {
    const before = this.shown;
    this.root = root;
    this.rowCount = countRows(root);
    this.shown = new Map();
    this.newest.clear();
    if (root) this.take(this.isComplete ? root : firstRows(root, this.rowLimit), before);
    for (const [key, shown] of this.shown) {
      if (before.has(key) && before.get(key) !== shown) this.followers.get(key)?.();
    }
  }

  private take(confirmed: BaseOption, before: ReadonlyMap<string, ShownOption>): void {
    const change = this.waiting.get(confirmed.id);
    const option = change ? applyChanges(deepClone(confirmed), change.base, change.changed) : confirmed;
    const parts = partsOf(option);
    const places = parts.map((part) => `${part.key}${takesPlace(part)}`).join();
    const marks = parts.map((part) => part instanceof CheckableOption && part.isChecked).join();
    const previous = before.get(option.key);
    const look = lookOf(option);
    const isSame = previous !== undefined && deepEqual(previous.look, look);
    const isPlacedAlike = isSame || (previous && deepEqual(layoutOf(previous.look), layoutOf(look)));
    const version = isPlacedAlike ? previous.version : this.versionCount++;
    const isDrawn = isSame && previous.places === places && previous.marks === marks;
    this.shown.set(option.key, isDrawn ? previous : { option, look, version, places, marks });
    this.newest.set(option.key, option);
    for (const part of parts) this.take(part, before);
  }

  /** Shows another version of one option. */
  replace(option: BaseOption): void {
    if (this.root) this.show(replaceOption(this.root, option) ?? this.root);
  }

  /** Groups may draw more than their options. */
  redrawGroups(): void {
    for (const [key, shown] of this.shown) {
      if (!(shown.option instanceof GroupOption)) continue;
      this.shown.set(key, { ...shown });
      this.followers.get(key)?.();
    }
  }

  begin(base: BaseOption, changed: BaseOption): OptionChange {
    const change = { base, changed, number: ++this.changeCount };
    this.waiting.set(changed.id, change);
    this.show(this.root);
    return change;
  }

  /** Takes a change over for good, or forgets it. Answers false when a later change has already decided. */
  end(change: OptionChange, isAccepted: boolean): boolean {
    const { base, changed, number } = change;
    const { id } = changed;
    const isLast = this.waiting.get(id) === change;
    if (isLast) this.waiting.delete(id);
    const confirmed = traverseOption(this.root, (option) => option.id === id);
    const isTaken = isAccepted && number > (this.accepted.get(id) ?? 0);
    if (isTaken) this.accepted.set(id, number);
    if (isTaken && confirmed) this.replace(applyChanges(deepClone(confirmed), base, changed));
    else this.show(this.root);
    return isAccepted ? isTaken : isLast;
  }
}
