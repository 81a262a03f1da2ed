import type { BaseSettingController } from '../page/BaseSettingController';

/** One of several values, by the name that the user sees. */
export interface Choice<Value = unknown> {
  name: string;
  value: Value;
}

/** Lets the user choose on a page of its own. It answers nothing when the user goes back. */
export const askOnPage = <Value>(
  page: BaseSettingController,
  optionList: readonly Choice<Value>[],
  selectValue: Value | undefined,
): Promise<Value> =>
  new Promise((resolve) => {
    const refreshCallback = (chosen: unknown) => resolve(chosen as Value);
    const params = { isMultiMode: false as const, selectValue, optionList, refreshCallback };
    page.openPage('SettingCommonChooseOption', params);
  });
