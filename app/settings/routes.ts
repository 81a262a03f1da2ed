import type { RouteTable } from '@/framework/entry/defineRoutes';
import { alarmRoutes } from './screens/alarms/routes';
import { appRoutes } from './screens/apps/routes';
import { demoRoutes } from './screens/demo/routes';
import { deviceRoutes } from './screens/device/routes';
import { dialRoutes } from './screens/dials/routes';
import { displayRoutes } from './screens/display/routes';
import { homeRoutes } from './screens/home/routes';
import { learningRoutes } from './screens/learning/routes';
import { membershipRoutes } from './screens/membership/routes';
import { phoneRoutes } from './screens/phone/routes';
import { requestRoutes } from './screens/requests/routes';
import { searchRoutes } from './screens/search/routes';
import { simpleModeRoutes, simpleModeSettingRoutes } from './screens/simpleMode/routes';
import { soundRoutes } from './screens/sound/routes';
import { useTimeRoutes } from './screens/useTime/routes';

export { simpleModeRoutes };

/** The settings of the current device. */
export const settingRoutes = {
  ...homeRoutes,
  ...useTimeRoutes,
  ...requestRoutes,
  ...appRoutes,
  ...learningRoutes,
  ...searchRoutes,
  ...dialRoutes,
  ...soundRoutes,
  ...displayRoutes,
  ...deviceRoutes,
  ...phoneRoutes,
  ...alarmRoutes,
  ...membershipRoutes,
  ...simpleModeSettingRoutes,
  ...demoRoutes,
} satisfies RouteTable;
