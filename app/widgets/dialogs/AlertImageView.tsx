/*
 * Shows one picture that can be tapped, with a round close button below it. The caller gives the
 * size, which is only ever reduced, so that the picture and the button fit on the screen. Both
 * presses go straight to the caller's callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { useHWContext } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { DialogCloseButton } from './DialogCloseButton';
import { pictureSource } from './pictureSource';

export interface AlertImageInfo {
  image: string;
  /** The size to show it at. */
  width: number;
  height: number;
}

interface AlertImageViewProps {
  info: AlertImageInfo;
  onPressImage?: () => void;
  onClosePress?: () => void;
}

const SIDE_MARGIN = 20;
/** The close button, its distance, and some air above and below. */
const HEIGHT_BESIDE_PICTURE = 200;

/** A picture to tap, over the page. */
export function AlertImageView({ info, onPressImage, onClosePress }: AlertImageViewProps) {
  const screen = useHWContext();
  // The 1 keeps a small picture from being enlarged, and one factor for both sides keeps the
  // proportions. On a screen of 375 by 667, a picture of 670 by 800 gets min(1, 335 / 670, 467 /
  // 800) = 0.5 and is shown at 335 by 400.
  const scale = Math.min(
    1,
    (screen.width - 2 * SIDE_MARGIN) / info.width,
    (screen.height - HEIGHT_BESIDE_PICTURE) / info.height,
  );
  return (
    <View style={styles.dialog}>
      <Button accessibilityLabel="查看详情" pressInOpacity={1} onPress={onPressImage}>
        <Image
          source={pictureSource(info.image) as number}
          contentFit="contain"
          style={{ width: info.width * scale, height: info.height * scale }}
        />
      </Button>
      <DialogCloseButton onPress={onClosePress} />
    </View>
  );
}

const styles = StyleSheet.create({
  dialog: { alignItems: 'center' },
});
