/*
 * Reads and writes the arithmetic setting for a page, with one shared value behind the instances
 * of the different pages.
 */
import { SharedValue } from '@/framework';
import { SettingApi } from '../../../api/SettingApi';
import { PageRecord } from '../../../data/PageRecord';
import { recordOf } from '../../../data/readers';
import type { BaseSettingController } from '../../../page/BaseSettingController';
import { ArithmeticSettingEntity } from '../../../records/ArithmeticSettingEntity';

/**
 * Lives at module level, so the amounts page and the choosing page work on the same setting.
 */
const practice = new SharedValue<ArithmeticSettingEntity>();

/** The setting of the current child, for the pages that change it. */
export class PracticeRecord extends PageRecord<ArithmeticSettingEntity> {
  constructor(page: BaseSettingController) {
    super(page, {
      read: recordOf(ArithmeticSettingEntity, SettingApi.getArithmeticSettingContent),
      // The body is built from the whole setting, not from the changes, so changing one amount
      // sends the others along with it.
      write: (_changes, setting) => SettingApi.postArithmeticSetting(setting.toBody()),
      shared: practice,
    });
  }
}
