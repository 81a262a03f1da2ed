import { DApplication } from '@/framework';

/** The open page that takes a chosen ring and writes it. One for calls can also be chosen without the page of all rings. */
export function findRingPage(): 'SettingRing' | 'SettingRingCall' | undefined {
  const open = new Set([...DApplication.getRouteMap().values()].map(({ pageName }) => pageName));
  return (['SettingRing', 'SettingRingCall'] as const).find((routeName) => open.has(`${routeName}Controller`));
}
