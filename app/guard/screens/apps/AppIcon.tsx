import type { StyleProp, ViewStyle } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

/** The picture of an app; pale until it is there. */
export const AppIcon = ({ iconUrl, style }: { iconUrl: string; style: StyleProp<ViewStyle> }) => (
  <ImageView needPlaceholder resizeMode="cover" source={iconUrl ? G_URI_IMAGE(iconUrl) : null} style={style} />
);
