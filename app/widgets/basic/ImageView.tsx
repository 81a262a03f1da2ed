import { Image, type ImageContentFit } from 'expo-image';
import { Component, type ReactNode } from 'react';
import {
  type ColorValue,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Button } from './Button';

export interface ImageViewProps {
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

const CONTENT_FIT: Record<string, ImageContentFit> = { contain: 'contain', cover: 'cover', stretch: 'fill' };
const PLACEHOLDER_COLOR = '#F2F6FA';

/** A picture of a fixed size on a placeholder. It can be exchanged at any time, and tapped when it has a handler. */
export class ImageView extends Component<ImageViewProps, { source?: ImageSourcePropType | null }> {
  override state = { source: this.props.source };

  override componentDidUpdate(previous: ImageViewProps): void {
    if (previous !== this.props && this.props.source !== undefined && this.props.source !== this.state.source) {
      this.setSource(this.props.source);
    }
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
    const { width, height, borderRadius, ...otherStyle } = this.getStyle(this.props.style);
    const shape = { width, height, borderRadius, borderTopLeftRadius, borderTopRightRadius };
    const backgroundColor = placeholderColor ?? (needPlaceholder ? PLACEHOLDER_COLOR : undefined);
    const boxStyle = [backgroundColor ? { backgroundColor } : null, shape, otherStyle];

    const picture = (
      <Image
        accessible={Boolean(accessibilityLabel) && !onPress}
        accessibilityLabel={accessibilityLabel}
        source={this.state.source as number}
        contentFit={CONTENT_FIT[resizeMode]}
        style={shape}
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
