import { type ImageProps, Image as LoadedImage } from 'expo-image';
import { createContext, type Ref, useContext, useState } from 'react';
import { type HostInstance, Image as PlainImage, Platform, View, type ViewProps } from 'react-native';
import { DApplication } from '@/framework/application/DApplication';
import { PageContext } from '@/framework/screen/PageContext';
import { PageShownContext } from '@/framework/screen/PageShown';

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

const isCoveredOnAndroid = (rootTag?: number): boolean => Platform.OS === 'android' && DApplication.isCovered(rootTag);

/**
 * Android ties a picture to the container that is in front as it comes, and takes it away together with that one. So it is
 * drawn once more when its own page is seen again.
 */
function CoveredImage(props: ImageProps) {
  const { rootTag } = useContext(PageContext);
  const isShown = useContext(PageShownContext);
  const [isSeen, setSeen] = useState(false);
  if (isShown && !isSeen && !isCoveredOnAndroid(rootTag)) setSeen(true);
  return <LoadedImage key={String(isSeen)} {...props} />;
}

/** A picture of the app or of the server. */
export function Image(props: ImageProps) {
  const { source, contentFit = 'cover', style, ...others } = props;
  const isDrawnForSharing = useContext(IsShared) && Platform.OS === 'android';
  const { rootTag } = useContext(PageContext);
  const [wasCovered] = useState(() => isCoveredOnAndroid(rootTag));
  const OwnImage = wasCovered ? CoveredImage : LoadedImage;
  if (!isDrawnForSharing) return <OwnImage recyclingKey={getKey(source)} {...props} />;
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
