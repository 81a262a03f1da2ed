/**
 * The server's name of one setting. It carries the type of the setting's value, so that only options and writes that fit
 * it compile.
 */
export type SettingId<Value = unknown> = string & { readonly valueType: Value };

/** For names that come from the server. */
export const settingId = <Value>(name: string): SettingId<Value> => name as SettingId<Value>;
