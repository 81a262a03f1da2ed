import type { HostPlatform, ScreenSize } from '@/framework/host';

/** Pages of the app that the host shows as one of its tabs. */
const TABS = new Set(['BabySetting']);
export const TABS_HEIGHT = 56;

export const isTab = (routeName = ''): boolean => TABS.has(routeName);

/** An Android host's container ends above the tabs, on an iPhone they lie over it. */
export const roomForTabs = (platform: HostPlatform, routeName?: string): number =>
  platform === 'android' && isTab(routeName) ? TABS_HEIGHT : 0;

/** What an Android host says of a container's size. */
export const sizeAboveTabs = ({ width, height }: ScreenSize, routeName: string): ScreenSize => ({
  width,
  height: height - roomForTabs('android', routeName),
});
