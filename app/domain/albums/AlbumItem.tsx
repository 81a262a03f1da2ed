import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { type Album, AlbumEntity, type AlbumStatistic } from './AlbumEntity';
import { AlbumFace } from './AlbumFace';

interface AlbumItemProps<Item extends Album> {
  album?: Item;
  onPress?: (album: Item) => void;
  /** The line under the cell. */
  showBottom?: boolean;
  hasArrow?: boolean;
  /** The record is a single track: its length takes the place of how many tracks there are. */
  isOneTrack?: boolean;
  /** Its numbers are told also when nobody has heard it yet. */
  countsAlways?: boolean;
  /** A short text at the right end. */
  moreText?: string;
  /** Shows a button for what else can be done. */
  onPressMore?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Nothing is said about what nobody has heard yet and has no length. */
function findStatistics(album: AlbumEntity, isOneTrack: boolean): AlbumStatistic[] {
  const isUnheard = album.getNumberOfPlay() === '0' && album.getNumberOfLike() === '0';
  if (isUnheard && album.getDuration() === '00:00') return [];
  return isOneTrack ? album.getTrackStatistics() : album.getStatistics();
}

export const ALBUM_HEIGHT = 90;

/** An album, or a single track in its place, in a list. */
export function AlbumItem<Item extends Album>(props: AlbumItemProps<Item>) {
  const { album = {} as Item, onPress, showBottom = true, hasArrow, isOneTrack = false, moreText, onPressMore } = props;
  const { countsAlways = false } = props;
  const entity = new AlbumEntity(album);
  return (
    <View style={[styles.cell, showBottom && styles.line, props.style]}>
      <Button
        pressInOpacity={1}
        accessibilityLabel={entity.getName()}
        style={styles.press}
        onPress={() => onPress?.(album)}
      >
        <AlbumFace
          album={entity}
          coverSize={80}
          statistics={countsAlways ? entity.getStatistics() : findStatistics(entity, isOneTrack)}
        />
        {hasArrow && <ImageView source={G_IMAGE('icon_cell_forward.png')} style={styles.arrow} />}
        {moreText ? (
          <Text noFit style={ViewProps.TEXT_NOTE}>
            {moreText}
          </Text>
        ) : null}
      </Button>
      {onPressMore && (
        <Button accessibilityLabel="更多" style={styles.more} onPress={onPressMore}>
          <ImageView source={G_IMAGE('icon_navi_more.png')} style={styles.morePicture} />
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ALBUM_HEIGHT,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  line: { borderBottomWidth: BORDER_SIZE_1, borderBottomColor: ViewProps.COLOR_SPLIT },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  arrow: { width: 14, height: 14 },
  more: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  morePicture: { width: 20, height: 20 },
});
