import type { ComponentType } from 'react';
import { experimental_LayoutConformance as LayoutConformance } from 'react-native';

/**
 * React Native keeps old faults in its layout unless told otherwise: a box that its parent centres, with something in it
 * that may grow (as in every button), gets all the height there is, and pushes away what lies below.
 */
export const layOutAsBrowsers =
  <Props extends object>(Root: ComponentType<Props>): ComponentType<Props> =>
  (props) => (
    <LayoutConformance mode="strict">
      <Root {...props} />
    </LayoutConformance>
  );
