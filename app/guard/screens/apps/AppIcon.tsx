import { ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

interface AppIconProps {
  iconUrl: string;
  size: number;
  /** Else it is round. */
  isSquare?: boolean;
}

/** The picture of an app; pale until it is there. */
export const AppIcon = ({ iconUrl, size, isSquare }: AppIconProps) => (
  <ImageView
    needPlaceholder
    resizeMode="cover"
    source={iconUrl ? G_URI_IMAGE(iconUrl) : null}
    style={{ width: size, height: size, borderRadius: isSquare ? ViewProps.CORNER_SMALL : size / 2 }}
  />
);

/** How this model draws the apps on its own screen. */
export const hasSquareIcons = (codeName?: string): boolean => codeName === 'vlkd2';
