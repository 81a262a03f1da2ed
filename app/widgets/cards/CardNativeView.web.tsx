import { View } from 'react-native';
import type { CardNativeViewProps } from './CardNativeViewProps';
import type { CardJump, CardRecord } from './CardRecord';
import { CardView } from './CardView';

/** A browser has no native cards: the app's own take their place. */
export function CardNativeView({ data, onClickEvent, ...viewProps }: CardNativeViewProps) {
  const follow = (jump: CardJump | undefined) => onClickEvent?.({ nativeEvent: { type: 'jump', data: jump } });
  return (
    <View {...viewProps}>
      <CardView
        card={data as CardRecord}
        onPressItem={({ jump }) => follow(jump)}
        onPressMore={({ allButton }) => follow(allButton?.jump)}
      />
    </View>
  );
}
