import { type ImageProps, Image as LoadedImage } from 'expo-image';
import { createContext, type Ref, useContext } from 'react';
import { type HostInstance, Image as PlainImage, Platform, View, type ViewProps } from 'react-native';

const IsShared = createContext(false);

const RESIZE_MODES = {
  contain: 'contain',
  cover: 'cover',
  fill: 'stretch',
  none: 'none',
  'scale-down': 'center',
} as const;

/** The picture's own address: without it an iPhone shows the old picture until the new one has loaded, or for good. */
const getKey = (source: ImageProps['source']): string | undefined =>
  source && typeof source === 'object' && 'uri' in source ? source.uri : undefined;

/** A picture of the app or of the server. */
export function Image(props: ImageProps) {
  const { source, contentFit = 'cover', style, ...others } = props;
  const isDrawnForSharing = useContext(IsShared) && Platform.OS === 'android';
  if (!isDrawnForSharing) return <LoadedImage recyclingKey={getKey(source)} {...props} />;
  return (
    <PlainImage
      accessible={others.accessible}
      accessibilityLabel={others.accessibilityLabel}
      fadeDuration={0}
      source={source as number}
      resizeMode={RESIZE_MODES[contentFit]}
      tintColor={others.tintColor}
      style={style}
    />
  );
}

/**
 * A part of a page that can be shared as a picture. Android draws it anew for that, and can't when a picture in it lies
 * in the graphics memory, where the loader puts them: here they are shown by React Native itself.
 */
export const SharedPicture = ({ ref, ...view }: ViewProps & { ref?: Ref<HostInstance> }) => (
  <IsShared value>
    <View ref={ref} collapsable={false} {...view} />
  </IsShared>
);
