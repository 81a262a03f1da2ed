/*
 * Lists the sentences, colours the one that is heard and scrolls along with it. A change of the
 * player's index draws the list again and runs `follow`, which brings that row to the middle.
 * Dragging by hand sets a flag that holds `follow` back, and a timer started at the end of the
 * drag lifts it. Flag and timer sit in a ref, as nothing drawn depends on them.
 */
import { type ReactNode, useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { PListView } from '@/widgets/lists/PListView';
import type { SentencePlayer } from '../../flows/SentencePlayer';
import type { RecordNoteSentenceEntity } from '../../records/RecordNoteSentenceEntity';
import { RecordNoteSentenceCell } from '../../widgets/RecordNoteSentenceCell';

interface SentenceListProps {
  player: SentencePlayer;
  sentences: RecordNoteSentenceEntity[];
  theme: 'light' | 'mid';
  onPressItem: (index: number) => void;
  /** Left out, sentences can't be collected here. */
  onPressCollect?: (sentence: RecordNoteSentenceEntity) => void;
}

const HEARD_COLOR = '#FFB526';
/** Whoever has scrolled wants to read there for a while. */
const LEFT_ALONE_MS = 3000;

/** The sentences of a sound. The one that is heard is lit, and stays in the middle. */
export function SentenceList({ player, sentences, theme, onPressItem, onPressCollect }: SentenceListProps) {
  // The snapshot is a plain number, so the list is drawn again when another sentence is heard and
  // not with each step of the time.
  const playingIndex = useSyncExternalStore(player.subscribe, () => player.playback.playingIndex);
  const list = useRef<FlatList<RecordNoteSentenceEntity>>(null);
  const drag = useRef({ isLeftAlone: false, timer: undefined as ReturnType<typeof setTimeout> | undefined });

  const follow = useCallback((): void => {
    // Read from the player at the moment of the call, because the timer calls this long after the
    // render it was made in.
    const index = player.playback.playingIndex;
    // Of three sentences, 0 and 1 are brought to the middle; for the last one, and for -1, the
    // list stays where it is.
    const isBeforeLast = index >= 0 && index < sentences.length - 1;
    if (isBeforeLast && !drag.current.isLeftAlone) list.current?.scrollToIndex({ index, viewPosition: 0.5 });
  }, [player, sentences]);
  // oxlint-disable-next-line react/exhaustive-deps -- the list follows when another sentence is heard
  useEffect(follow, [follow, playingIndex]);
  // Without this the timer could go off after the list has gone.
  useEffect(() => () => clearTimeout(drag.current.timer), []);

  const handleDrag = (): void => {
    // A second drag must cancel the first one's timer. If the finger lifts at 0 s and drags again
    // at 2 s, the old timer would lift the flag at 3 s, in the middle of reading.
    clearTimeout(drag.current.timer);
    drag.current.isLeftAlone = true;
  };
  const handleDragEnd = (): void => {
    drag.current.timer = setTimeout(() => {
      drag.current.isLeftAlone = false;
      // A paused sound doesn't pull the list back, but the flag is lifted all the same, so the
      // next change of sentence is followed.
      if (player.playback.isPlaying) follow();
    }, LEFT_ALONE_MS);
  };

  // The empty view on the right keeps room in the row for the picture, which is drawn by the
  // button lying over it.
  const renderItem = ({ item, index }: { item: RecordNoteSentenceEntity; index: number }): ReactNode => (
    <View style={styles.sentence}>
      <RecordNoteSentenceCell
        sentence={item}
        theme={theme}
        style={{ borderRadius: 12, color: index === playingIndex ? HEARD_COLOR : undefined }}
        rightComponent={onPressCollect && <View style={styles.picture} />}
        onPress={() => onPressItem(index)}
      />
      {/* Not a part of the row, as screen readers take that for one button. */}
      {onPressCollect && (
        <Button
          accessibilityLabel={`${item.isCollected ? '取消难点' : '加入难点'}：${item.text}`}
          style={styles.collect}
          onPress={() => onPressCollect(item)}
        >
          <ImageView
            source={G_IMAGE(item.isCollected ? 'icon_record_note_collected.png' : 'icon_record_note_uncollect.png')}
            style={styles.picture}
          />
        </Button>
      )}
    </View>
  );
  return (
    <PListView
      ref={list}
      hideBottomView
      data={sentences}
      contentContainerStyle={styles.list}
      renderItem={renderItem}
      onScrollBeginDrag={handleDrag}
      onScrollEndDrag={handleDragEnd}
    />
  );
}

/**
 * The collect button is 44 wide and as high as the row, so it is easier to hit than its picture of
 * 20.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: ViewProps.SPACE },
  sentence: { marginTop: 12, marginHorizontal: ViewProps.SPACE },
  collect: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: 20, height: 20 },
});
