import type { BaseSettingController } from '../page/BaseSettingController';
import type { SettingGroupOptionsEntity } from '../records/SettingGroupOptionsEntity';
import type { OptionType } from '../values/optionTypes';
import { BuilderTask, type TaskAction } from './BuilderTask';

/** Reads in one request all lists of choices that the page's options ask for. */
export class TraverseOptionsBuilderTask extends BuilderTask<SettingGroupOptionsEntity[] | undefined> {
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

  /** Lists that could not be read are asked for again. */
  override getExecuteAction(): TaskAction {
    return this.data ? 'Cache' : 'Refresh';
  }

  protected async run(): Promise<SettingGroupOptionsEntity[] | undefined> {
    return this.controller.netUtils.getSettingOptionsFromNet([...this.types], false);
  }
}
