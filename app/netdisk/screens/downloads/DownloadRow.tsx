/*
 * Draws one download as a DiskRow: a folder with its name alone, a file with its state as well.
 */
import { ViewProps } from '@/framework';
import { DiskRow } from '../../widgets/DiskRow';
import { type Download, isFile } from './downloads';

interface DownloadRowProps {
  download: Download;
  onPress: () => void;
}

/**
 * Any state without an entry here, an unknown one included, reads 已下载.
 */
const STATUSES: Partial<Record<string, string>> = { EXECUTING: '下载中', FAILED: '下载失败' };

export function DownloadRow({ download, onPress }: DownloadRowProps) {
  const { name } = download;
  if (!isFile(download)) return <DiskRow name={name} picture="guard_file.png" onPress={onPress} />;
  const { status } = download;
  return (
    <DiskRow
      name={name}
      picture="baidu_audio.png"
      note={STATUSES[status] ?? '已下载'}
      noteColor={status === 'FAILED' ? ViewProps.COLOR_WARNING : undefined}
      onPress={onPress}
    />
  );
}
