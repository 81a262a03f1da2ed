/*
 * Draws a 40 by 40 picture as a button, 65 below what stands above it, and leaves the closing
 * itself to `onPress`.
 */
import { StyleSheet } from 'react-native';
import type { ImageName } from '@/resources/images';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';

interface DialogCloseButtonProps {
  /**
   * The default is a white picture; a caller can name another one from the app's pictures.
   */
  icon?: ImageName;
  onPress?: () => void;
}

/** The round button under a dialog that has none to close it. */
export function DialogCloseButton({ icon = 'close_white.png', onPress }: DialogCloseButtonProps) {
  return (
    <Button accessibilityLabel="关闭" style={styles.button} onPress={onPress}>
      <Image source={G_IMAGE(icon) as number} contentFit="contain" style={styles.picture} />
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 65 },
  picture: { width: 40, height: 40 },
});
