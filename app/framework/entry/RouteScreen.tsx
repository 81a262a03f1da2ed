import { Late } from '../late/Late';
import type { ControllerClass, ScreenProps } from '../screen/ScreenProps';
import { getScreenLoader } from './knownRoutes';

/** Shows the controller of a route. */
export function RouteScreen(props: ScreenProps) {
  const { name } = props.route;
  return (
    <Late load={getScreenLoader(name)}>
      {(module) => {
        const Controller = module[`${name}Controller`] as ControllerClass;
        return <Controller {...props} />;
      }}
    </Late>
  );
}
