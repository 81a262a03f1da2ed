/*
 * Collects the types of choices in a set until the task runs, then asks for them all through the
 * controller and passes the lists on as the task's data.
 */
import type { BaseSettingController } from '../page/BaseSettingController';
import type { SettingGroupOptionsEntity } from '../records/SettingGroupOptionsEntity';
import type { OptionType } from '../values/optionTypes';
import { BuilderTask } from './BuilderTask';

/** Reads in one request all lists of choices that the page's options ask for. */
export class TraverseOptionsBuilderTask extends BuilderTask<SettingGroupOptionsEntity[]> {
  private readonly types = new Set<OptionType>();

  constructor(private readonly controller: BaseSettingController) {
    super('Static');
  }

  addType(type: OptionType): void {
    this.types.add(type);
  }

  removeType(type: OptionType): void {
    this.types.delete(type);
  }

  protected async run(): Promise<SettingGroupOptionsEntity[]> {
    // False keeps the wait indicator away. A failed request answers undefined here, which the
    // throw below turns into a failed task.
    const lists = await this.controller.netUtils.getSettingOptionsFromNet([...this.types], false);
    if (!lists) throw new Error('The choices could not be read.');
    return lists;
  }
}
