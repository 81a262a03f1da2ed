/*
 * Draws one album as a row with a tick, where the whole row is the button. The row keeps no state
 * of its own: the page says whether it is ticked and hears of a press through onPress, so the tick
 * moves only when the page renders the row again with another isSelect.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type Album, AlbumEntity, type AlbumStatistic } from '@/domain/albums/AlbumEntity';
import { AlbumFace } from '@/domain/albums/AlbumFace';
import { ViewProps } from '@/framework';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { Tick } from '@/widgets/basic/Tick';

interface CheckableAlbumItemProps<Item extends Album> {
  album: Item;
  isSelect?: boolean;
  /** It can't be chosen otherwise. */
  isFixed?: boolean;
  /** The line under the row. */
  showBottom?: boolean;
  /** The record is a single track. */
  isOneTrack?: boolean;
  /** For a page with numbers of its own. */
  describe?: (album: AlbumEntity) => AlbumStatistic[];
  style?: StyleProp<ViewStyle>;
  onPress?: (album: Item) => void;
}

/** An album that can be chosen. */
export function CheckableAlbumItem<Item extends Album>(props: CheckableAlbumItemProps<Item>) {
  const { album, isSelect = false, isFixed = false, showBottom = true, isOneTrack = false } = props;
  const { describe, style, onPress } = props;
  // The entity is only for drawing and for the numbers; onPress hands back the record as the page
  // gave it.
  const entity = new AlbumEntity(album);
  // The page's own numbers come first: once describe returns a list, even an empty one, isOneTrack
  // has no effect.
  const statistics = describe?.(entity) ?? (isOneTrack ? entity.getTrackStatistics() : entity.getStatistics());
  return (
    <CheckButton
      isChecked={isSelect}
      disabled={isFixed}
      accessibilityLabel={entity.getName()}
      pressInOpacity={1}
      style={[styles.row, showBottom && styles.line, style]}
      onPress={() => onPress?.(album)}
    >
      <Tick isSelected={isSelect} />
      <AlbumFace album={entity} coverSize={70} statistics={statistics} />
    </CheckButton>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 90,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  line: { borderBottomWidth: BORDER_SIZE_1, borderBottomColor: ViewProps.COLOR_SPLIT },
});
