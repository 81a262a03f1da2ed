/*
 * Ties together the names, codes and limit statuses that the app pages show and send. Tabs and
 * options are separate tables joined by their code, and the functions below translate between a
 * tab, a status and the words for it.
 */
import type { LimitStatus } from '@/domain/deviceApps/DeviceApp';

/** The device's apps by how much the child may use them. */
export const APP_MANAGE_TABS = {
  NORMAL: { code: 'normal', name: '允许使用' },
  PERIOD: { code: 'period', name: '限时使用' },
  PROHIBIT: { code: 'prohibit', name: '禁止使用' },
} as const;

export const APP_DETAILS_TABS = {
  USE_DETAILS: { code: 'use_details', name: '使用情况' },
  APP_SETTING: { code: 'install', name: '守护设置' },
} as const;

/** What the parents can choose for one app. */
export const GUARD_SETTING_OPTION = {
  NORMAL: { code: 'normal', name: '自由使用', status: 'NO_LIMIT' },
  PERIOD: { code: 'period', name: '限时使用', status: 'DURATION_LIMIT' },
  PROHIBIT: { code: 'prohibit', name: '禁止使用', status: 'FORBIDDEN' },
} as const satisfies Record<string, { code: string; name: string; status: LimitStatus }>;

export type AppManageTab = (typeof APP_MANAGE_TABS)[keyof typeof APP_MANAGE_TABS];

const OPTIONS = Object.values(GUARD_SETTING_OPTION);

/**
 * The assertion holds as long as each code in APP_MANAGE_TABS also stands in GUARD_SETTING_OPTION.
 */
export const statusOf = ({ code }: AppManageTab): LimitStatus => OPTIONS.find((option) => option.code === code)!.status;

export const nameOfLimit = (status: LimitStatus): string =>
  OPTIONS.find((option) => option.status === status)?.name ?? '';

/** Stands in a list without apps. */
export const describeNone = (status: LimitStatus): string => {
  // Uses the tab's name, not the option's: NO_LIMIT gives 暂无允许使用应用, though the option is called
  // 自由使用.
  const tab = Object.values(APP_MANAGE_TABS).find((each) => statusOf(each) === status);
  return `暂无${tab?.name ?? ''}应用`;
};
