import type { NativeSyntheticEvent, ViewProps } from 'react-native';

export interface CardNativeViewProps extends ViewProps {
  /** One card, as the host prepared it. */
  data?: unknown;
  onClickEvent?: (event: Pick<NativeSyntheticEvent<{ type: string; data: unknown }>, 'nativeEvent'>) => void;
}
