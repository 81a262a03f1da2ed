/*
 * Puts values into a page's options and remembers for each id what was put in last. Changes
 * announced by SettingValueNotifier are compared with that memory; only real news reaches the
 * option, and the controller is then told to show it.
 */
import type { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import type { BaseOption } from '../options/BaseOption';
import { deepEqual } from '../options/deepValues';
import type { BaseSettingController } from '../page/BaseSettingController';
import { SettingValueNotifier } from './SettingValueNotifier';

/**
 * True means that the function has filled the option itself; false or undefined leaves that to
 * `put`.
 */
export type ValueOverride = (option: BaseOption, value: SettingValueEntity) => boolean | undefined;

/** The values that a page has put into its options itself. When another page changes one, the option follows. */
export class AssignedValues {
  private values = new Map<string, SettingValueEntity | undefined>();
  private override: ValueOverride | undefined;
  private isListening = false;

  constructor(private readonly controller: BaseSettingController) {}

  assign(options: ReadonlyMap<string, BaseOption>, values: SettingValueEntity[], override?: ValueOverride): void {
    this.override = override;
    this.values = new Map();
    for (const [id, option] of options) {
      const value = values.find((each) => each.id === id);
      // An id without a value is kept too, so that `follow` accepts the first value that arrives
      // for it.
      this.values.set(id, value);
      if (value) this.put(option, value);
    }
    // One listener serves all later calls, as it reads the map and the override afresh each time.
    if (this.isListening) return;
    this.isListening = true;
    SettingValueNotifier.getInstance().addListener(this.controller, (changed) => this.follow(changed));
  }

  private put(option: BaseOption, value: SettingValueEntity): void {
    if (this.override?.(option, value)) return;
    option.value = value.value;
    option.waitApply = value.waiting;
  }

  /** A value that is only read again must not undo what the user has changed and not saved yet. */
  private follow(changed: SettingValueEntity[]): void {
    for (const value of changed) {
      const known = this.values.get(value.id);
      const option = this.controller.findOptionById(value.id);
      // Compares with what was put in last, not with the option: after 5 was put in and the user
      // chose 7, another 5 changes nothing, but a 9 replaces the 7.
      const isKnown = known?.waiting === value.waiting && deepEqual(known.value, value.value);
      if (!this.values.has(value.id) || !option || isKnown) continue;
      this.values.set(value.id, value);
      this.put(option, value);
      this.controller.onOptionTreeChanged(option);
    }
  }
}
