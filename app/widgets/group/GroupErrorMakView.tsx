/*
 * Hands its props to `Empty` under that component's names and places what `renderButton` returns
 * inside it. The caller's style comes last, so it can replace the window's height.
 */
import type { ReactNode } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Empty } from '../basic/Empty';

interface GroupErrorMakViewProps<Tab> {
  title?: string;
  imageName?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** An action below the text. */
  renderButton?: (tab: Tab | undefined) => ReactNode;
  /**
   * Only passed back to `renderButton`, which gets undefined when it is left out.
   */
  tab?: Tab;
}

/** `Empty`, as high as the window. */
export const GroupErrorMakView = <Tab,>(props: GroupErrorMakViewProps<Tab>) => (
  <Empty
    text={props.title}
    picture={props.imageName}
    pictureStyle={props.imageStyle}
    textStyle={props.textStyle}
    style={[{ flexGrow: 0, height: G_WIN_HEIGHT, paddingVertical: 0 }, props.style]}
  >
    {props.renderButton?.(props.tab)}
  </Empty>
);
