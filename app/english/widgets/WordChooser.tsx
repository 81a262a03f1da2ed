/*
 * Shows a paged list of words under a bar that selects or clears all, with a button at the bottom
 * once something is chosen. The selection belongs to the owner: each tap makes a new one and hands
 * it to onSelect, and nothing changes on the page until it comes back in the props. Ids are what
 * is selected; they are turned into words only when the button is pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { NavBar } from '@/framework/screen/NavBar';
import { BottomButton } from '@/widgets/common/BottomButton';
import { TextTicker } from '@/widgets/common/TextTicker';
import { RowSelection } from '@/widgets/flows/RowSelection';
import type { PagedRows } from '@/widgets/lists/PagedList';
import type { WordEntity } from '../records/WordEntity';
import { isCounted, WordRows } from './WordRows';

interface WordChooserProps {
  paged: PagedRows<WordEntity>;
  selected: RowSelection<Id>;
  /** So many words can be chosen at once. */
  most?: number;
  /** What the words are called here. */
  noun: '词汇' | '单词';
  buttonText: string;
  onSelect: (selected: RowSelection<Id>) => void;
  /** Another word was tapped although no more can be chosen. */
  onFull?: () => void;
  onPressSelectAll?: () => void;
  /** Gets the words in the order of choosing. */
  onPressButton: (words: WordEntity[]) => void;
  onClose: () => void;
  onLoadMore: () => void;
  onPressReload: () => void;
}

/** A page on which words are chosen for something. */
export function WordChooser(props: WordChooserProps) {
  const { paged, selected, most = Infinity, noun, buttonText, onSelect, onFull, onPressSelectAll } = props;
  const { rows, total } = paged;
  // Only the rows loaded so far, so selecting all doesn't reach words of later pages.
  const uids = rows.map(({ uid }) => uid);
  const isFull = selected.count >= most;
  // A full selection counts as all, since nothing could be added: the button then clears it
  // instead of doing nothing.
  const hasAll = selected.hasAll(uids) || (isFull && rows.length > 0);

  // Words already chosen stay in front and the set removes repeats before the cut. With at most 3,
  // [5] chosen and rows 4, 5, 6, 7, the union 5, 4, 6, 7 becomes [5, 4, 6].
  const toggleAll = (): void => {
    onPressSelectAll?.();
    onSelect(
      hasAll ? new RowSelection<Id>() : new RowSelection([...new Set([...selected.ids, ...uids])].slice(0, most)),
    );
  };
  // At the limit a chosen word can still be taken out; only a further one is refused.
  const toggle = ({ uid }: WordEntity): void => {
    if (isFull && !selected.has(uid)) onFull?.();
    else onSelect(selected.toggle(uid));
  };
  // Going through the ids and not the rows keeps the order of choosing. An id whose row isn't
  // loaded gives an empty array, which flatMap drops.
  const pressButton = (): void => {
    const words = new Map(rows.map((word) => [word.uid, word]));
    props.onPressButton(selected.ids.flatMap((uid) => words.get(uid) ?? []));
  };

  const bar = {
    leftButton: hasAll ? '取消选中' : '全选',
    leftTextStyle: styles.button,
    title: <TextTicker style={styles.title}>{`已选${selected.count}个${noun}`}</TextTicker>,
    rightButton: '关闭',
    rightTitleStyle: styles.button,
  };
  return (
    <View style={styles.page}>
      <View style={styles.barPlace}>
        <NavBar options={bar} leftButtonPress={toggleAll} rightButtonPress={props.onClose} />
      </View>
      <Text style={styles.count}>{isCounted(paged) && `全部${noun}(${total})`}</Text>
      <WordRows
        paged={paged}
        selected={selected}
        contentContainerStyle={selected.count === 0 && styles.words}
        onPressWord={toggle}
        onLoadMore={props.onLoadMore}
        onPressReload={props.onPressReload}
      />
      {selected.count > 0 && <BottomButton text={buttonText} onPress={pressButton} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  barPlace: { height: ViewProps.NAV_HEIGHT },
  button: { fontSize: 14, color: ViewProps.COLOR_BODY },
  title: { fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  words: { paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM },
  count: { ...ViewProps.TEXT_NOTE, paddingTop: 12, paddingHorizontal: ViewProps.SPACE },
});
