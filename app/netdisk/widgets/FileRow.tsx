import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { ImageName } from '@/resources/images';
import { DiskRow } from './DiskRow';

interface FileRowProps {
  file: BaiduFileEntity;
  /** While files are chosen; folders have no tick. */
  isSelected?: boolean;
  onPress?: () => void;
}

const PICTURES: Partial<Record<number, ImageName>> = { 1: 'baidu_video.png', 2: 'baidu_audio.png' };

/** Whatever the device doesn't play looks like a folder, as in the net disk's own app. */
export const pictureOf = ({ category }: { category: number }): ImageName => PICTURES[category] ?? 'guard_file.png';

export const FileRow = ({ file, isSelected, onPress }: FileRowProps) => (
  <DiskRow
    name={file.server_filename}
    picture={file.coverUrl ? { uri: file.coverUrl } : pictureOf(file)}
    isSelected={file.isFolder ? undefined : isSelected}
    onPress={onPress}
  />
);
