/*
 * Draws a placeholder of picture, text and optional button, centred in a box that is as high as
 * the window unless the caller's style gives another height. It keeps no state: what the caller
 * leaves out is filled in while drawing, and each style passed in is laid over the built-in one.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';

interface GroupErrorMakViewProps<Tab> {
  title?: string;
  imageName?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** An action below the text. */
  renderButton?: (tab: Tab | undefined) => ReactNode;
  /**
   * Handed back unchanged to `renderButton`, so that one function can serve several tabs. It is
   * undefined there when left out.
   */
  tab?: Tab;
}

/** There is nothing to show. For a load that failed there is `GroupNetErrorView`. */
export function GroupErrorMakView<Tab>(props: GroupErrorMakViewProps<Tab>) {
  // The default title stands in only for undefined: an empty string stays empty.
  const { title = '呀，木有找到内容～', imageName, imageStyle, textStyle, style, renderButton, tab } = props;
  return (
    <View style={[styles.container, { height: G_WIN_HEIGHT }, style]}>
      <Image
        source={(imageName ?? G_IMAGE('icon_no_data.png')) as number}
        contentFit="contain"
        style={[styles.picture, imageStyle]}
      />
      <Text style={[styles.title, textStyle]}>{title}</Text>
      {renderButton?.(tab)}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: G_DP(200), height: G_DP(110) },
  title: {
    marginTop: 26,
    paddingHorizontal: 30,
    lineHeight: 20,
    textAlign: 'center',
    color: ViewProps.COLOR_SUBTITLE,
  },
});
