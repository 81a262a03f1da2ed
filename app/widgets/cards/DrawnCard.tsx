/*
 * Takes the same props as the host's native card but draws `data` with CardView, and wraps presses
 * in the `nativeEvent` shape that NCardView unpacks.
 */
import { View } from 'react-native';
import type { CardNativeViewProps } from './CardNativeViewProps';
import type { CardJump, CardRecord } from './CardRecord';
import { CardView } from './CardView';

/** A card for the host, drawn by the app itself. */
export function DrawnCard({ data, onClickEvent, ...viewProps }: CardNativeViewProps) {
  // A press on something without a jump is still reported, with `data` undefined.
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
