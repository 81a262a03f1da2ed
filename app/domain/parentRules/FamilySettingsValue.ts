import { type BaseController, type Loaded, LoadedValue, SharedValue } from '@/framework';
import { FamilyApi } from '../families/FamilyApi';
import { FamilySettings, type FamilySettingsChange } from './FamilySettings';
import { RULES_CHANGED } from './rulesChanged';

const readSettings = async (): Promise<FamilySettings> =>
  FamilySettings.entityWithObject((await FamilyApi.getFamilyParentsTime()).data);

const familySettings = new SharedValue<FamilySettings>();

/** What the family has set for its current device, as the pages of the parents' controls read and change it. */
export class FamilySettingsValue extends LoadedValue<FamilySettings> {
  constructor(controller: BaseController, show: (loaded: Loaded<FamilySettings>) => void) {
    super(controller, {
      load: readSettings,
      show,
      shared: familySettings,
      movingFields: ['leftDuration'],
    });
    controller.addEventListener(RULES_CHANGED, () => {
      if (this.value) this.refresh();
    });
  }

  /**
   * Writes what has changed; what is written as a list is made from the settings as they are then. Answers whether it was
   * written; a failure is said.
   */
  update(change: FamilySettingsChange | ((settings: FamilySettings) => FamilySettingsChange)): Promise<boolean> {
    return this.change(async (settings) => {
      const changes = typeof change === 'function' ? change(settings) : change;
      const { data } = await FamilyApi.updateFamily(changes);
      return data ? FamilySettings.entityWithObject(data) : readSettings();
    });
  }
}
