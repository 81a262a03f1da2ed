/*
 * Lists the questions as cards and leaves paging, loading and errors to `PListView`. The page owns
 * the sound and the records; this component hands them on to the rows and keeps no state.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Empty } from '@/widgets/basic/Empty';
import { PListView } from '@/widgets/lists/PListView';
import type { MemoryQAEntity } from '../records/MemoryQAEntity';
import { MemoryQACell } from './MemoryQACell';

interface MemoryRecordPageProps {
  data: MemoryQAEntity[];
  hasMoreData?: boolean;
  onLoadMore?: () => void;
  showLoadingView?: boolean;
  /** What stays free of the loading picture. */
  paddingTop?: number;
  showErrorView?: boolean;
  onPressReload?: () => void;
  ListHeaderComponent?: ReactElement;
  /**
   * One sound serves all rows, so the cards share a player and don't each make their own.
   */
  sound: PageSound;
  /**
   * Learns only the address that was pressed, not the question it belongs to.
   */
  onPressPlay: (audioUrl: string) => void;
  /** The parent looks for a question that is wrong, and presses it. */
  correction?: boolean;
  /**
   * Heard only while `correction` is set. Otherwise the cards get no handler, even if this one is
   * given.
   */
  onPressItem?: (question: MemoryQAEntity) => void;
  style?: StyleProp<ViewStyle>;
}

/** The questions that the child met. */
export function MemoryRecordPage({ sound, onPressPlay, correction, onPressItem, ...list }: MemoryRecordPageProps) {
  // The props that are not taken out above, such as `data` and `hasMoreData`, reach the list
  // unchanged.
  return (
    <PListView<MemoryQAEntity>
      {...list}
      checkHasLoadData={false}
      renderEmptyView={() => <Empty text="还没有内容哦" />}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <MemoryQACell
            data={item}
            sound={sound}
            onPressPlay={onPressPlay}
            correction={correction}
            onPress={correction ? () => onPressItem?.(item) : undefined}
          />
        </View>
      )}
    />
  );
}

/**
 * The space stands above each row, so the first card keeps clear of what is over it, and nothing
 * is added below the last.
 */
const styles = StyleSheet.create({ row: { marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE } });
