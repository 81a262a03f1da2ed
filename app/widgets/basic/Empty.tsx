import { createContext, type ReactNode, useContext } from 'react';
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
import type { ImageName } from '@/resources/images';
import { Image } from './Image';
import { NButton } from './NButton';

interface EmptyProps {
  text?: string;
  picture?: ImageName | ImageSourcePropType;
  /** A button that helps out of it, as "去添加". */
  action?: string;
  onPress?: () => void;
  /** What else stands below the text. */
  children?: ReactNode;
  pictureStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** It has the page to itself, as in a list without a header. */
export const EmptyStandsAlone = createContext(false);

/** There is nothing yet: on a page, in a list or in a card. For a load that failed there is `GroupNetErrorView`. */
export function Empty(props: EmptyProps) {
  const { text = '呀，木有找到内容～', picture = 'icon_no_data.png', action, onPress, children } = props;
  const standsAlone = useContext(EmptyStandsAlone);
  return (
    <View style={[styles.place, standsAlone && styles.alone, props.style]}>
      <Image
        source={(typeof picture === 'string' ? G_IMAGE(picture) : picture) as number}
        contentFit="contain"
        style={[styles.picture, props.pictureStyle]}
      />
      <Text style={[styles.text, props.textStyle]}>{text}</Text>
      {action && <NButton text={action} style={styles.button} onPress={onPress} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 40 },
  // Less on small phones, so that a button below it stands in the window.
  alone: { paddingVertical: Math.max(40, Math.min(100, G_WIN_HEIGHT - 700)) },
  picture: { width: G_DP(200), height: G_DP(110) },
  text: {
    marginTop: 26,
    paddingHorizontal: 30,
    lineHeight: 20,
    textAlign: 'center',
    color: ViewProps.COLOR_SUBTITLE,
  },
  button: { width: 180, marginTop: 24 },
});
