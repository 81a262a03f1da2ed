import { useEffect, useMemo, useState } from 'react';
import { askDeviceClock, isDeviceClockKnown } from '../device/deviceZone';
import { Late } from '../late/Late';
import type { ControllerClass, ScreenProps } from '../screen/ScreenProps';
import { getScreenLoader } from './knownRoutes';
import { readParams } from './readParams';

interface ScreenArgs extends ScreenProps {
  Controller: ControllerClass;
}

/** Only a container's first page comes from outside; those above it are opened from within. */
function Screen({ Controller, navigation, route }: ScreenArgs) {
  const isFirst = navigation.getState().routes[0]?.key === route.key;
  const read = useMemo(
    () => (isFirst ? { ...route, params: readParams({ ...route.params }, Controller.textParams) } : route),
    [isFirst, route, Controller],
  );
  return <Controller navigation={navigation} route={read} />;
}

function useDeviceClock(): boolean {
  const [isKnown, setIsKnown] = useState(isDeviceClockKnown);
  useEffect(() => {
    if (!isKnown) void askDeviceClock().then(() => setIsKnown(true));
  }, [isKnown]);
  return isKnown;
}

/** Shows the controller of a route. */
export function RouteScreen(props: ScreenProps) {
  const { name } = props.route;
  const isClockKnown = useDeviceClock();
  return (
    <Late load={getScreenLoader(name)}>
      {(module) => isClockKnown && <Screen {...props} Controller={module[`${name}Controller`] as ControllerClass} />}
    </Late>
  );
}
