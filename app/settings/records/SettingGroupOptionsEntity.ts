import type { ChoiceValue } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { Entity } from '@/framework/records/Entity';

/** One choice that the server offers for a setting. */
export class SettingGroupOptionItemEntity extends Entity {
  name = '';
  iconUrl = '';
  value: ChoiceValue | undefined = undefined;
  isSelected = false;
  tips = '';
}

/** The choices of one option type. */
export class SettingGroupOptionsEntity extends Entity {
  optionType = '';
  options: SettingGroupOptionItemEntity[] = [];
  /** The option that takes the list, with what it shows. */
  groupOptionId: SettingId | undefined = undefined;
  groupOptionValue: unknown = undefined;
  waitApply = false;

  protected override complete(): void {
    this.options = SettingGroupOptionItemEntity.entitysWithArray(this.options);
  }

  select(value: unknown): void {
    for (const choice of this.options) choice.isSelected = choice.value === value;
  }
}
