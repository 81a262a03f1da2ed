import { useMemo } from 'react';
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

/** Shows the controller of a route. */
export function RouteScreen(props: ScreenProps) {
  const { name } = props.route;
  return (
    <Late load={getScreenLoader(name)}>
      {(module) => <Screen {...props} Controller={module[`${name}Controller`] as ControllerClass} />}
    </Late>
  );
}
