/*
 * Draws a round 34-point button with a 20-point picture in its middle; the radius of 17 is half
 * the side. The name is not drawn and serves only as accessibility label, since the button has no
 * text.
 */
import { ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface ChatIconButtonProps {
  name: string;
  picture: ImageName;
  onPress: () => void;
}

export const ChatIconButton = ({ name, picture, onPress }: ChatIconButtonProps) => (
  <Button
    accessibilityLabel={name}
    style={{
      width: 34,
      height: 34,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 17,
      backgroundColor: ViewProps.COLOR_BG_LABEL,
    }}
    onPress={onPress}
  >
    <ImageView source={G_IMAGE(picture)} style={{ width: 20, height: 20 }} />
  </Button>
);
