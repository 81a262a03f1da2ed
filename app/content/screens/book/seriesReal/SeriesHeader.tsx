/*
 * Draws the head of the series page: the cover with the number of books, and beside it name,
 * description, counts and score. The cover is also the button that plays the video. The end of the
 * texts is given out as a property of the component, because the page places its like button by
 * it.
 */
import { StyleSheet, View } from 'react-native';
import { ScoreAndStar } from '@/domain/comments/ScoreAndStar';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { BookImage } from '@/widgets/books/BookImage';
import type { BookSeriesEntity } from '../../../records/BookSeriesEntity';

interface SeriesHeaderProps {
  series: BookSeriesEntity;
  /**
   * False while the page offers the floating like button, which shows the same number.
   */
  showsLikes: boolean;
  onPressVideo: () => void;
}

const Count = ({ picture, text }: { picture: ImageName; text: number | string }) => (
  <View style={styles.count}>
    <ImageView source={G_IMAGE(picture)} style={styles.icon} />
    <Text noFit style={ViewProps.TEXT_SMALL}>
      {text}
    </Text>
  </View>
);

/** The like button floats below. */
const TEXTS_END = 118;

/** What a series is, over its tabs. */
export function SeriesHeader({ series, showsLikes, onPressVideo }: SeriesHeaderProps) {
  // An empty videoUrl disables the cover and hides the play picture; disabledOpacity 1 keeps such
  // a cover from looking faded. An empty description takes no room.
  const { name, desc, coverUrl, bookCount, videoUrl, shareCnt, commentCnt, thumbCnt, score } = series;
  return (
    <View style={styles.header}>
      <Button accessibilityLabel="播放视频" disabled={!videoUrl} disabledOpacity={1} onPress={onPressVideo}>
        <BookImage img={G_URI_IMAGE(coverUrl)} imageWidth={100} imageHeight={133}>
          <Text noFit style={styles.books}>{`共${bookCount}本`}</Text>
          {videoUrl !== '' && <ImageView source={G_IMAGE('book_video_play.png')} style={styles.play} />}
        </BookImage>
      </Button>
      <View style={styles.texts}>
        <Text noFit numberOfLines={1} style={ViewProps.TEXT_HEADING}>
          {name}
        </Text>
        {desc !== '' && (
          <Text noFit numberOfLines={2} style={ViewProps.TEXT_NOTE}>
            {desc}
          </Text>
        )}
        <View style={styles.counts}>
          <Count picture="share_gray.png" text={shareCnt} />
          <Count picture="icon_comment.png" text={commentCnt} />
          {showsLikes && <Count picture="icon_moment_liked.png" text={`${thumbCnt}（已赞）`} />}
        </View>
        <ScoreAndStar score={score} />
      </View>
    </View>
  );
}

// The same number is the height of the texts, so text and button move together. The button starts
// 118 below the navigation bar, which leaves 50 of the header's 168 for its height of 37.
SeriesHeader.TEXTS_END = TEXTS_END;

/**
 * The play picture is centred by numbers: (100 - 40) / 2 gives left 30, and (133 - 40) / 2 gives
 * 46.5, taken as 46. A new cover size needs new offsets.
 */
const styles = StyleSheet.create({
  header: {
    height: 168,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  books: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: 11,
    lineHeight: 20,
    textAlign: 'center',
    color: '#FFF',
    backgroundColor: '#26323F88',
  },
  play: { position: 'absolute', top: 46, left: 30, width: 40, height: 40 },
  texts: { flex: 1, alignSelf: 'flex-start', height: TEXTS_END, justifyContent: 'flex-end', gap: 4 },
  counts: { flexDirection: 'row', gap: 14 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 16, height: 16 },
});
