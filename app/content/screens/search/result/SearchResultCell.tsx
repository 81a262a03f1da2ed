/*
 * Draws one search result in the form that suits its kind. Albums and tracks are left to
 * AlbumItem, while the others share a row of picture and name and differ in what stands below the
 * name. The kind comes in as cardStyle, apart from the data, so the caller decides which form is
 * used.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { TagLine } from '@/widgets/lessons/TagLine';
import { type SearchEntity, SearchStyle } from '../../../records/SearchEntity';

interface SearchResultCellProps {
  /** The kind of contents, which decides the form. */
  cardStyle: string;
  data: SearchEntity;
  onPressItem?: (result: SearchEntity) => void;
  /**
   * Only tracks make use of it.
   */
  onPressMore?: () => void;
}

interface SearchRowProps extends Pick<SearchResultCellProps, 'data' | 'onPressItem'> {
  /**
   * Also decides the width: above 70 the picture is 80 wide, otherwise 70. So 100 gives an upright
   * 80 by 100, and the default a square of 70.
   */
  pictureHeight?: number;
  children: ReactNode;
}

/** A picture, and texts beside it. */
const SearchRow = ({ data, onPressItem, pictureHeight = 70, children }: SearchRowProps) => (
  <Button accessibilityLabel={data.name} style={styles.row} onPress={() => onPressItem?.(data)}>
    <ImageView
      needPlaceholder
      resizeMode="cover"
      source={G_URI_IMAGE(data.coverUrl)}
      style={[styles.picture, { width: pictureHeight > 70 ? 80 : 70, height: pictureHeight }]}
    />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
        {data.name}
      </Text>
      {children}
    </View>
  </Button>
);

/** One result of the search in a list. */
export function SearchResultCell({ cardStyle, onPressMore, ...row }: SearchResultCellProps) {
  // The rest holds just data and onPressItem, which is what SearchRow takes, so it can be spread
  // into each row.
  const { data, onPressItem } = row;
  switch (cardStyle) {
    case SearchStyle.STYLE_ALBUM:
    case SearchStyle.STYLE_STAR:
    case SearchStyle.STYLE_CLOUDDISK:
      return <AlbumItem album={data} onPress={onPressItem} />;
    // A single track looks like an album's item but has a button for more, which opens the options
    // for it.
    case SearchStyle.STYLE_AUDIO:
      return <AlbumItem isOneTrack album={data} onPress={onPressItem} onPressMore={onPressMore} />;
    // The one kind with an upright picture.
    case SearchStyle.STYLE_GROUP:
      return (
        <SearchRow {...row} pictureHeight={100}>
          <TagLine tags={data.tags} />
        </SearchRow>
      );
    case SearchStyle.STYLE_EDIFYPACKAGE:
      return (
        <SearchRow {...row}>
          <TagLine tags={data.tags} />
        </SearchRow>
      );
    // The counts come from methods of SearchEntity, so a plain record from the server wouldn't do
    // here.
    case SearchStyle.STYLE_EDIFYALBUM:
      return (
        <SearchRow {...row}>
          <View style={styles.counts}>
            <Text style={ViewProps.TEXT_SMALL}>{data.getDayCntText()}</Text>
            <Text style={ViewProps.TEXT_SMALL}>{data.getTrackCntText()}</Text>
          </View>
        </SearchRow>
      );
    case SearchStyle.STYLE_ANCHOR:
      return (
        <SearchRow {...row}>
          <Text numberOfLines={2} style={ViewProps.TEXT_SMALL}>
            {data.info}
          </Text>
        </SearchRow>
      );
    // A kind without a form of its own draws nothing instead of failing. Books end here as well,
    // since the overview shows them with BookWrapView.
    default:
      return null;
  }
}

/**
 * The texts take the width that the picture leaves, which is what makes long names end in dots
 * instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
  },
  picture: { borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  texts: { flex: 1, gap: 8 },
  counts: { flexDirection: 'row', gap: 16 },
});
