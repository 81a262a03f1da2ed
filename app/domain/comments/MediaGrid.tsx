/*
 * Lays out a comment's media in rows of square tiles. The grid works out the indexes and passes
 * each tile its file, label and handler; a tap reports the position in files, so the caller can
 * open the same list there.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import type { CommentMedia } from './ContentCommentEntity';

interface MediaGridProps {
  files: CommentMedia[];
  onPressFile?: (index: number) => void;
}

const TILES_PER_ROW = 3;

/** The object storage answers a video's address with this ending with the picture of its first second. */
const VIDEO_FRAME = '?vframe/jpg/offset/1';

/**
 * Without a handler the tile is disabled, and the opacity of 1 keeps it from looking faded.
 */
function MediaTile({
  file: { type, url },
  label,
  onPress,
}: {
  file: CommentMedia;
  label: string;
  onPress?: () => void;
}) {
  // A video shows a still picture with a play mark over it, not the video itself.
  const isVideo = type === 'video';
  return (
    <Button accessibilityLabel={label} disabled={!onPress} disabledOpacity={1} style={styles.tile} onPress={onPress}>
      <Image source={{ uri: isVideo ? url + VIDEO_FRAME : url }} contentFit="cover" style={StyleSheet.absoluteFill} />
      {isVideo && <Image source={G_IMAGE('play_black.png') as number} contentFit="contain" style={styles.play} />}
    </Button>
  );
}

/** Pictures and videos, three in a row. */
export function MediaGrid({ files, onPressFile }: MediaGridProps) {
  // Holds the index of each row's first file: 5 files give ceil(5 / 3) = 2 rows, beginning at 0
  // and 3. No files give no rows.
  const rows = Array.from({ length: Math.ceil(files.length / TILES_PER_ROW) }, (_, row) => row * TILES_PER_ROW);
  return (
    <View style={styles.grid}>
      {rows.map((first) => (
        <View key={first} style={styles.row}>
          {Array.from({ length: TILES_PER_ROW }, (_, column) => first + column).map((index) => {
            // Undefined past the end, as for index 5 of 5 files. The empty place is still drawn,
            // so the last tiles don't grow to fill the row.
            const file = files[index];
            return (
              <View key={index} style={styles.place}>
                {file && (
                  <MediaTile
                    file={file}
                    label={`${file.type === 'video' ? '视频' : '图片'}${index + 1}`}
                    onPress={onPressFile && (() => onPressFile(index))}
                  />
                )}
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  place: { flex: 1 },
  tile: {
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: '#F2F6FA',
  },
  play: { width: 28, height: 28 },
});
