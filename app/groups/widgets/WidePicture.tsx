import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { SizeImage } from '@/widgets/common/SizeImage';

interface WidePictureProps {
  url: string | undefined;
  label: string;
  width: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A picture that leads somewhere, as high as it is drawn. One that can't be had takes no room. */
export const WidePicture = ({ url, label, width, style, onPress }: WidePictureProps) => (
  <Button accessibilityLabel={label} style={[styles.picture, style]} onPress={onPress}>
    <SizeImage key={url} source={G_URI_IMAGE(url)} limitWidth={width} />
  </Button>
);

const styles = StyleSheet.create({
  picture: { borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
});
