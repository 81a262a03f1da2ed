/*
 * Shows a book's cover, texts and tags in one centred column, and can be drawn before the book is
 * there. Until `dataSource` arrives, an empty record takes its place and the author and publisher
 * lines stay as blank lines. The cover sits inside a `Button` that handles its taps, while the
 * tags report theirs through `onPressTag`.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { EdifyTag } from '../lessons/EdifyTag';
import { BookImage } from './BookImage';
import type { BookDetailRecord } from './BookRecord';

/**
 * The name is both the label and the React key, so two tags of one book must not share a name.
 */
interface BookTag {
  name: string;
}

interface BookDetailHeaderProps<Tag extends BookTag> {
  dataSource?: BookDetailRecord;
  /**
   * The record's corner tags are left out unless this is set.
   */
  showMask?: boolean;
  /** Pictures to share turn the play sign off. */
  showVideoIcon?: boolean;
  isSerial?: boolean;
  /** A tap on the cover, also of a book without a video. */
  onPressPlayVideo?: () => void;
  tags?: Tag[];
  /**
   * Gets the whole tag object, so a caller's extra fields come back with it. Without it the tags
   * get no press handler at all.
   */
  onPressTag?: (tag: Tag) => void;
  style?: StyleProp<ViewStyle>;
}

const COVER_WIDTH = G_PD_WIDTH(161);
const COVER_HEIGHT = G_PD_WIDTH(213);
/**
 * One shared object replaces a missing record, so the fields can be read without a check for each.
 * It must stay empty, as every header without a book uses it.
 */
const NO_BOOK: BookDetailRecord = {};

/**
 * The generic parameter ties `tags` to `onPressTag`. `memo` alone would lose it, hence the cast at
 * the export.
 */
function DetailHeader<Tag extends BookTag>(props: BookDetailHeaderProps<Tag>) {
  const { dataSource = NO_BOOK, showMask = false, showVideoIcon = true, isSerial, tags, onPressTag } = props;
  const { author, publisher, videoUrl, mask } = dataSource;
  // With `||` an empty title also falls back to the name, which `??` would not do.
  const title = dataSource.title || dataSource.name;
  return (
    <View style={[styles.header, props.style]}>
      <Button accessibilityLabel={title} style={styles.coverArea} onPress={props.onPressPlayVideo}>
        <BookImage
          img={G_URI_IMAGE(dataSource.coverUrl)}
          imageWidth={COVER_WIDTH}
          imageHeight={COVER_HEIGHT}
          isSerial={isSerial}
          isSerialFont={14}
          mask={showMask ? mask : undefined}
        />
        {videoUrl && showVideoIcon ? (
          <Image source={G_IMAGE('book_video_play.png') as number} style={styles.playSign} />
        ) : null}
      </Button>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={1} style={[styles.detail, styles.author]}>
        {author ? `作者：${author}` : ''}
      </Text>
      <Text numberOfLines={1} style={[styles.detail, styles.publisher]}>
        {publisher ? `出版社：${publisher}` : ''}
      </Text>
      {tags && (
        <View style={styles.tags}>
          {tags.map((tag) => (
            <EdifyTag key={tag.name} text={tag.name} onPress={onPressTag && (() => onPressTag(tag))} />
          ))}
        </View>
      )}
    </View>
  );
}

/** The top of a book's page: its cover, title, author and publisher. */
export const BookDetailHeader = memo(DetailHeader) as typeof DetailHeader;

/**
 * The play sign is placed by fixed offsets within the cover area, so they have to be changed
 * together with `COVER_WIDTH` and `COVER_HEIGHT`.
 */
const styles = StyleSheet.create({
  header: { width: '100%', alignItems: 'center', paddingBottom: 30, backgroundColor: ViewProps.BG_COLOR_2 },
  coverArea: { paddingTop: G_PD_HEIGHT(10) },
  playSign: {
    position: 'absolute',
    left: G_PD_WIDTH(65),
    top: G_PD_WIDTH(90),
    width: G_PD_WIDTH(40),
    height: G_PD_WIDTH(40),
  },
  title: {
    marginTop: 20,
    paddingHorizontal: 20,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: '600',
    textAlign: 'center',
    color: ViewProps.FONT_COLOR_1,
  },
  // As high without a text, so that the page below doesn't move when the book arrives.
  detail: { minHeight: 18, paddingHorizontal: 20, fontSize: 13, lineHeight: 18, color: ViewProps.FONT_COLOR_7 },
  author: { marginTop: 16 },
  publisher: { marginTop: 4 },
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 15,
    rowGap: 10,
    marginTop: 20,
    paddingHorizontal: 30,
  },
});
