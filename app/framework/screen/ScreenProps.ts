import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { ComponentType } from 'react';

/** What the navigator hands to the controller of a route. */
export interface ScreenProps {
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
}

export type ControllerClass = ComponentType<ScreenProps> & {
  /** Parameters that are texts although they can look like numbers or records. */
  textParams?: readonly string[];
};
