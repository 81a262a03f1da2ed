import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { BaseOption } from '../options/BaseOption';
import { deepClone } from '../options/deepValues';
import type { ShownOptions } from './ShownOptions';

const { NofityStateChanged, OnMutualProduced } = SettingEnums.OptionEvent;

/** What the user did with an option. The option is a copy that carries the change. */
export interface Mutual<Option extends BaseOption = BaseOption> {
  option: Option;
  mutualEvent: string;
}

/** An option's new version, and the one that it was made from. */
interface StateChange {
  option: BaseOption;
  base: BaseOption;
}

export type OptionEvent =
  { name: typeof OnMutualProduced; data: Mutual } | { name: typeof NofityStateChanged; data: StateChange };

interface ChangeOptions {
  mutualEvent?: string;
  /** The controller's tree has the change before the consumer hears of it. */
  isApplied?: boolean;
  isShownAtOnce?: boolean;
}

/** Where the items of a page report what the user does. */
export class OptionEvents {
  constructor(
    private readonly shown: ShownOptions,
    /** Tells the page's controller, and answers whether it agrees. */
    private readonly emit: (event: OptionEvent) => Promise<boolean>,
  ) {}

  /** The option as the user sees it now. */
  getNewest<Option extends BaseOption>(option: Option): Option {
    return this.shown.getNewest(option);
  }

  /** Something was pressed. */
  press(option: BaseOption, mutualEvent = option.mutualEvent ?? ''): Promise<boolean> {
    return this.emit({ name: OnMutualProduced, data: { option: deepClone(option), mutualEvent } });
  }

  /** The user changed an option. The page shows it at once, and the old version again when the consumer refuses. */
  async change<Option extends BaseOption>(
    option: Option,
    edit: (copy: Option) => void,
    { mutualEvent = option.mutualEvent ?? '', isApplied = false, isShownAtOnce = true }: ChangeOptions = {},
  ): Promise<void> {
    const base = this.getNewest(option);
    const changed = deepClone(base);
    edit(changed);
    const change = isShownAtOnce ? this.shown.begin(base, changed) : undefined;
    if (isApplied) await this.emit({ name: NofityStateChanged, data: { option: changed, base } });
    const isAccepted = await this.emit({ name: OnMutualProduced, data: { option: changed, mutualEvent } });
    const isNews = this.shown.end(change ?? this.shown.begin(base, changed), isAccepted);
    if (isAccepted === isApplied || !isNews) return;
    const data = isAccepted ? { option: changed, base } : { option: base, base: changed };
    await this.emit({ name: NofityStateChanged, data });
  }
}
