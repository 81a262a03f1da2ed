/*
 * Rows for the works of a day, one kind to hear and one to read, which take the same props so that
 * the caller can swap them. Each builds its content first and then wraps it in a button or a plain
 * View, depending on whether a handler was given. A listening row has two separate places to
 * press, the cover and the texts; a reading row is one place as a whole. The playing status comes
 * from outside, and the rows keep none of their own.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { formatMinSec } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { BookImage } from '@/widgets/books/BookImage';
import { PlayStatus } from '../GroupConsts';
import type { PlayedTrack } from '../records/PlayedTrack';
import type { TaskWork } from '../records/TaskEntity';

interface WorkRowProps {
  work: TaskWork;
  isFinished: boolean;
  /** The cover tells how the phone's player is doing with the track. */
  showHubIcon?: boolean;
  /**
   * At most one track for the whole list, so the rows must find out for themselves whether it is
   * theirs.
   */
  played?: PlayedTrack;
  onPressImage?: (work: TaskWork) => void;
  /**
   * isBook is true from a reading row and false from a listening row, so one handler can serve
   * both.
   */
  onPressCell?: (work: TaskWork, isBook: boolean) => void;
}

const nameStyle = (isFinished: boolean) => [styles.name, isFinished && styles.finished];

/**
 * Loading shows a spinner and playing shows the pause picture. Every other status, the default
 * included, shows the play picture.
 */
function PlayMark({ status }: { status: PlayStatus }) {
  if (status === PlayStatus.loading) return <ActivityIndicator color="#fff" style={styles.mark} />;
  const picture = status === PlayStatus.playing ? 'pause_black.png' : 'play_black.png';
  return <ImageView source={G_IMAGE(picture)} style={styles.mark} />;
}

/** Something to listen to. */
export function ListeningRow(props: WorkRowProps) {
  const { work, isFinished, showHubIcon = false, played, onPressImage, onPressCell } = props;
  const { uid, name, coverUrl, duration } = work;
  // The status counts only for the row whose uid matches. With track 7 playing, the row of work 7
  // gets playing and the row of work 8 falls back to the default, as does every row when nothing
  // is played.
  const status = played && isSameId(played.uid, uid) ? played.status : PlayStatus.default;
  // The mark lies over the cover by absolute position, so the cover must stay in a wrapper of its
  // own; otherwise the mark would be centred on the whole row.
  const cover = (
    <>
      <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
      {showHubIcon && (
        <View style={styles.markPlace}>
          <PlayMark status={status} />
        </View>
      )}
    </>
  );
  const texts = (
    <>
      <Text numberOfLines={2} style={nameStyle(isFinished)}>
        {name}
      </Text>
      <Text noFit style={styles.info}>
        {formatMinSec(duration)}
      </Text>
    </>
  );
  // Also sets the spoken label of the cover, which names what a press is for: pause while playing,
  // play in every other status, loading included. A missing name adds nothing to it.
  const isPlaying = status === PlayStatus.playing;
  return (
    <View style={styles.row}>
      {onPressImage ? (
        <Button accessibilityLabel={`${isPlaying ? '暂停' : '播放'}${name ?? ''}`} onPress={() => onPressImage(work)}>
          {cover}
        </Button>
      ) : (
        <View>{cover}</View>
      )}
      {onPressCell ? (
        <Button accessibilityLabel={name} style={styles.texts} onPress={() => onPressCell(work, false)}>
          {texts}
        </Button>
      ) : (
        <View style={styles.texts}>{texts}</View>
      )}
    </View>
  );
}

/** A book to read. */
export function ReadingRow({ work, isFinished, onPressCell }: WorkRowProps) {
  // Unlike a listening row, the second line is the work's own info instead of a duration, and
  // onPressImage isn't used.
  const { name, coverUrl, info } = work;
  const content = (
    <>
      <BookImage img={G_URI_IMAGE(coverUrl)} imageWidth={66} imageHeight={88} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={nameStyle(isFinished)}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.info}>
          {info}
        </Text>
      </View>
    </>
  );
  // Without a handler the row is no button, so it isn't offered as something to press.
  if (!onPressCell) return <View style={styles.row}>{content}</View>;
  return (
    <Button accessibilityLabel={name} style={styles.row} onPress={() => onPressCell(work, true)}>
      {content}
    </Button>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: ViewProps.SPACE,
    padding: 10,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  cover: { width: 70, height: 70, borderRadius: ViewProps.CORNER_SMALL },
  markPlace: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 30, height: 30 },
  texts: { flex: 1, justifyContent: 'center', gap: 8 },
  name: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_TITLE },
  info: { ...ViewProps.TEXT_NOTE, color: ViewProps.COLOR_SUBTITLE },
  finished: { color: ViewProps.COLOR_SUBTITLE },
});
