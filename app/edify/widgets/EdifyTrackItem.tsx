/*
 * Draws a numbered track row that serves both as a plain list entry and as a choice. `showSelect`
 * switches between the two: undefined makes the row a button, while true or false makes it a
 * checkbox. The rights of the track come first at the end of the row, where a lock replaces both
 * the selection mark and the button for more. The row keeps no state, so a choice shows once the
 * caller passes the new `showSelect`.
 */
import { StyleSheet, View } from 'react-native';
import { formatCount } from '@/domain/albums/formatCount';
import { Text, Utils, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { EdifyTrackModel } from '../records/EdifyTrackModel';

interface EdifyTrackItemProps {
  /**
   * Counts from 0; the row prints one more, so the first track is number 1.
   */
  index: number;
  item: EdifyTrackModel;
  /** How often it was played and liked, and how long it is. */
  showInfo?: boolean;
  /**
   * Takes precedence over the selection mark, though the row still has the role of a checkbox if
   * `showSelect` is given.
   */
  showMore?: boolean;
  /** Shows whether the track is chosen. */
  showSelect?: boolean;
  /**
   * Also called for a locked track, so the caller has to decide what a press on one does.
   */
  onItemPress: () => void;
  onMorePress?: () => void;
}

/**
 * Takes text that is already formatted. For the two counts the row passes '0' when `formatCount`
 * gives an empty result, so that an icon doesn't stand without a number.
 */
const Statistic = ({ icon, text }: { icon: ImageName; text: string }) => (
  <View style={styles.statistic}>
    <ImageView source={G_IMAGE(icon)} style={styles.statisticIcon} />
    <Text noFit style={ViewProps.TEXT_SMALL}>
      {text}
    </Text>
  </View>
);

/** A track in the list of an album or a course. */
export function EdifyTrackItem(props: EdifyTrackItemProps) {
  const { index, item, showInfo = false, showMore = false, showSelect, onItemPress, onMorePress } = props;
  // Picks what ends the pressable part; the order of the checks matters.
  const renderEnd = () => {
    // Comes first so that a locked track shows the lock even while tracks are being chosen.
    if (!item.hasRights()) return <ImageView source={G_IMAGE('track_state_locked.png')} style={styles.mark} />;
    // Nothing goes here if the button for more follows outside, or if there is no choice to show.
    // The test is against undefined because `false` means not chosen and still needs its mark.
    if (showMore || showSelect === undefined) return null;
    return (
      <ImageView
        source={G_IMAGE(showSelect ? 'icon_group_selected.png' : 'icon_group_unselect.png')}
        style={styles.mark}
      />
    );
  };
  // The button for more is a sibling of the large one, so pressing it doesn't also press the
  // track. Double-click prevention is off in choosing mode, where quick presses in a row are
  // normal.
  return (
    <View style={styles.row}>
      <Button
        accessibilityLabel={item.name}
        role={showSelect === undefined ? 'button' : 'checkbox'}
        aria-checked={showSelect}
        preventDoubleClick={showSelect === undefined}
        style={styles.press}
        onPress={onItemPress}
      >
        <Text noFit style={styles.number}>
          {index + 1}
        </Text>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
            {item.name}
          </Text>
          {showInfo && (
            <View style={styles.statistics}>
              <Statistic icon="icon_album_track_cell_play_count_1.png" text={formatCount(item.playCnt) || '0'} />
              <Statistic icon="icon_album_track_cell_faveritor_count_1.png" text={formatCount(item.likeCnt) || '0'} />
              <Statistic icon="icon_tarck_time.png" text={Utils.formatMinSec(item.duration)} />
            </View>
          )}
        </View>
        {renderEnd()}
      </Button>
      {showMore && item.hasRights() && (
        <Button accessibilityLabel={`${item.name} 更多`} style={styles.more} onPress={onMorePress}>
          <ImageView source={G_IMAGE('icon_navi_more.png')} style={styles.mark} />
        </Button>
      )}
    </View>
  );
}

/**
 * `row` and `press` share the height of 64, so the pressable part fills the row from top to
 * bottom. The minimum width of `number` keeps the titles lined up as long as the numbers fit in
 * 24.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 64, paddingHorizontal: ViewProps.SPACE },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, height: 64 },
  number: { ...ViewProps.TEXT_NOTE, minWidth: 24, textAlign: 'center' },
  texts: { flex: 1, gap: 4 },
  statistics: { flexDirection: 'row', gap: 12 },
  statistic: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  statisticIcon: { width: 14, height: 14 },
  mark: { width: 20, height: 20 },
  more: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
