import { CardNativeView } from './CardNativeView';
import type { CardNativeViewProps } from './CardNativeViewProps';

interface NCardViewProps extends Omit<CardNativeViewProps, 'onClickEvent'> {
  /** The type "jump" comes with the `code` and `params` of a jump; other types are the host's. */
  onPress?: (type: string, data: unknown) => void;
}

/** A card that the host draws. */
export function NCardView({ onPress, ...nativeProps }: NCardViewProps) {
  return <CardNativeView {...nativeProps} onClickEvent={({ nativeEvent: { type, data } }) => onPress?.(type, data)} />;
}
