import { type ReactNode, useContext } from 'react';
import { Pressable, ScrollView, type ScrollViewProps } from 'react-native';
import { LayerPressContext } from '@/framework/screen/ModalToggleView';

/**
 * The part of a dialog that scrolls when it is long. An iPhone scrolls nothing while something around it has the touch, and
 * the whole dialog lies in what closes it: so the text has the touch itself, and hands on what was only a tap.
 */
export function DialogScroll({ children, ...scroller }: ScrollViewProps & { children: ReactNode }) {
  const onLayerPress = useContext(LayerPressContext);
  return (
    <ScrollView {...scroller}>
      <Pressable accessible={false} tabIndex={-1} onPress={onLayerPress}>
        {children}
      </Pressable>
    </ScrollView>
  );
}
