import type { ImageContentFit } from 'expo-image';
import { Component, type ReactNode } from 'react';
import {
  type ColorValue,
  type ImageSourcePropType,
  type ImageStyle,
  Image as PhoneImage,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Button } from './Button';
import { Image } from './Image';

interface ImageViewProps {
  source?: ImageSourcePropType | null;
  style?: StyleProp<ImageStyle | ViewStyle>;
  resizeMode?: 'contain' | 'cover' | 'stretch';
  /** Shows a pale ground until the picture has loaded. */
  needPlaceholder?: boolean;
  placeholderColor?: ColorValue;
  borderTopLeftRadius?: number;
  borderTopRightRadius?: number;
  /** What the picture shows, for those who can't see it. */
  accessibilityLabel?: string;
  onPress?: () => void;
  onLongPress?: () => void;
}

interface ImageViewState {
  source?: ImageSourcePropType | null;
}

const CONTENT_FIT: Record<string, ImageContentFit> = { contain: 'contain', cover: 'cover', stretch: 'fill' };
const PLACEHOLDER_COLOR = '#F2F6FA';

const SIZE_KEYS = ['width', 'height', 'flex', 'flexGrow', 'aspectRatio', 'position'] as const;

/** A picture of the app is as large as it was drawn, unless its style says something else. */
function ownSize(source: ImageViewProps['source'], style: ViewStyle): ViewStyle | null {
  if (!source || SIZE_KEYS.some((key) => style[key] !== undefined)) return null;
  const picture = typeof source === 'number' ? PhoneImage.resolveAssetSource(source) : [source].flat()[0];
  return picture ? { width: picture.width, height: picture.height } : null;
}

/** A picture on a placeholder. It can be exchanged at any time, and tapped when it has a handler. */
export class ImageView extends Component<ImageViewProps, ImageViewState> {
  override state = { source: this.props.source };

  /** What the screen draws counts, but a picture set by `setSource` isn't that. */
  override componentDidUpdate(previous: ImageViewProps, previousState: ImageViewState): void {
    const { source } = this.props;
    const isDrawnAnew = previousState === this.state || previous.source !== source;
    if (isDrawnAnew && source !== undefined && source !== this.state.source) this.setSource(source);
  }

  setSource(source: ImageSourcePropType | null | undefined): void {
    this.setState({ source });
  }

  /** A style, also one made of nested lists, as one plain record. */
  getStyle(style: ImageViewProps['style']): ViewStyle {
    return StyleSheet.flatten(style) ?? {};
  }

  override render(): ReactNode {
    const { resizeMode = 'contain', needPlaceholder = false, placeholderColor, onPress, onLongPress } = this.props;
    const { borderTopLeftRadius, borderTopRightRadius, accessibilityLabel } = this.props;
    const style = this.getStyle(this.props.style);
    const corners = { borderRadius: style.borderRadius, borderTopLeftRadius, borderTopRightRadius };
    const backgroundColor = placeholderColor ?? (needPlaceholder ? PLACEHOLDER_COLOR : undefined);
    const boxStyle = [backgroundColor ? { backgroundColor } : null, corners, ownSize(this.state.source, style), style];

    const picture = (
      <Image
        accessible={Boolean(accessibilityLabel) && !onPress}
        accessibilityLabel={accessibilityLabel}
        source={this.state.source as number}
        contentFit={CONTENT_FIT[resizeMode]}
        style={[styles.picture, corners]}
      />
    );
    if (!onPress && !onLongPress) return <View style={boxStyle}>{picture}</View>;
    return (
      <Button accessibilityLabel={accessibilityLabel} style={boxStyle} onPress={onPress} onLongPress={onLongPress}>
        {picture}
      </Button>
    );
  }
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
});
