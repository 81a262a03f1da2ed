import type { Mutual } from '../items/OptionEvents';
import type { BaseOption } from '../options/BaseOption';

/** Answers whether what the user did to an option holds. */
export type MutualConsumer<Option extends BaseOption = BaseOption> = {
  consume(mutual: Mutual<Option>): boolean | Promise<boolean>;
}['consume'];

/** Knows who handles what the user does with each option. */
export class OptionMutualHandler {
  private readonly consumers = new Map<string, MutualConsumer>();

  constructor(private readonly fallback: MutualConsumer) {}

  /** Handles all that is done to options of this id; a later consumer takes the place of an earlier one. */
  registerOptionMutualConsumer<Option extends BaseOption>(option: Option, consumer: MutualConsumer<Option>): void {
    this.consumers.set(option.id, consumer);
  }

  /** An option has taken over another one's id. */
  moveConsumer(from: string, to: string): void {
    const consumer = this.consumers.get(from);
    this.consumers.delete(from);
    if (consumer) this.consumers.set(to, consumer);
    else this.consumers.delete(to);
  }

  async onOptionMutualProduced(mutualEvent: string, option: BaseOption): Promise<boolean> {
    const consume = this.consumers.get(option.id) ?? this.fallback;
    try {
      return await consume({ option, mutualEvent });
    } catch (error) {
      Logger.info(`The change of ${option.id} failed.`, error);
      return false;
    }
  }
}
