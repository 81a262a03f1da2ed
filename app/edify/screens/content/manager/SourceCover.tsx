import { ImageView } from '@/widgets/basic/ImageView';

interface SourceCoverProps {
  isFolder: boolean;
  url?: string;
  size?: number;
}

/** Where contents come from: an album has a cover, a folder looks like one. */
export const SourceCover = ({ isFolder, url, size = 56 }: SourceCoverProps) => (
  <ImageView
    needPlaceholder={!isFolder}
    source={isFolder ? G_IMAGE('edify_icon_folder.png') : G_URI_IMAGE(url)}
    style={{ width: size, height: size, borderRadius: 10 }}
  />
);
