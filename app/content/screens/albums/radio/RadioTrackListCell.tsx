/*
 * Draws one row of a radio's track list, with its number, name and statistics, and a lock when the
 * listener has no rights to it. The raw record is wrapped in an AlbumEntity, which answers all
 * questions about the track. A press reports the row's position, and what to play is decided
 * further up.
 */
import { StyleSheet, View } from 'react-native';
import { type Album, AlbumEntity } from '@/domain/albums/AlbumEntity';
import { Text, ViewProps } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface RadioTrackListCellProps {
  rowData: Album;
  row: number;
  playingTrackId?: Id;
  onPressTrack: (position: number) => void;
}

/** One track of a radio. */
export function RadioTrackListCell({ rowData, row, playingTrackId, onPressTrack }: RadioTrackListCellProps) {
  const track = new AlbumEntity(rowData);
  // Compared by isSameId, the helper for ids, and not by ===. The result colours the name alone.
  const isPlaying = isSameId(playingTrackId, track.getUid());
  // row counts from 0 and goes back unchanged when pressed, while the number on screen counts from
  // 1: the row at 0 shows 1 and reports 0. A locked track can still be pressed, since the lock is
  // just a picture.
  return (
    <Button accessibilityLabel={track.getName()} style={styles.row} onPress={() => onPressTrack(row)}>
      <Text noFit style={styles.number}>
        {row + 1}
      </Text>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[ViewProps.TEXT_TITLE, isPlaying && styles.playing]}>
          {track.getName()}
        </Text>
        <View style={styles.statistics}>
          {track.getTrackStatistics().map(({ text, image, imageSize }, index) => (
            <View key={index} style={styles.statistic}>
              <ImageView source={image} style={imageSize} />
              <Text noFit style={ViewProps.TEXT_SMALL}>
                {text}
              </Text>
            </View>
          ))}
        </View>
      </View>
      {!track.hasRights() && <ImageView source={G_IMAGE('track_state_locked.png')} style={styles.lock} />}
    </Button>
  );
}

/**
 * The texts take all the width left over, which pushes the lock to the right edge and lets a long
 * name be cut to one line. The least width of the number keeps the names in line when it grows
 * from one digit to two.
 */
const styles = StyleSheet.create({
  row: { height: 70, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: ViewProps.SPACE },
  number: { ...ViewProps.TEXT_NOTE, minWidth: 26, textAlign: 'center' },
  texts: { flex: 1, gap: 4 },
  playing: { color: ViewProps.COLOR_MAIN },
  statistics: { flexDirection: 'row', gap: 14 },
  statistic: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  lock: { width: 18, height: 18 },
});
