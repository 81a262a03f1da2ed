import { ImageView } from '@/widgets/basic/ImageView';

/** Who speaks. */
export const Avatar = ({ url }: { url?: string }) => (
  <ImageView
    needPlaceholder
    placeholderColor="#DDDDDD"
    source={G_URI_IMAGE(url)}
    resizeMode="cover"
    style={{ width: 40, height: 40, borderRadius: 20 }}
  />
);
