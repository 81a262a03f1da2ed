import { CardNativeView } from './CardNativeView';
import type { CardNativeViewProps } from './CardNativeViewProps';
import { DrawnCard } from './DrawnCard';

interface NCardViewProps extends Omit<CardNativeViewProps, 'onClickEvent'> {
  /** The type "jump" comes with the `code` and `params` of a jump; other types are the host's. */
  onPress?: (type: string, data: unknown) => void;
}

/**
 * A card that the host draws. React Native can't ask a host's view how high it is: the host says so in the card's
 * `height`, and a card without one is drawn by the app.
 */
export function NCardView({ data, onPress, style, ...nativeProps }: NCardViewProps) {
  const { height } = (data ?? {}) as { height?: unknown };
  const Card = typeof height === 'number' ? CardNativeView : DrawnCard;
  return (
    <Card
      {...nativeProps}
      data={data}
      style={[typeof height === 'number' && { height }, style]}
      onClickEvent={({ nativeEvent: { type, data: pressed } }) => onPress?.(type, pressed)}
    />
  );
}
