/*
 * Shows the cards of one tab as a list, with a tip above it on the 'app' tab. `heightOfRow` gives
 * the list its row heights and sizes the cells with the same numbers, so the two agree. The card
 * handlers pass through untouched to each `MineNfcCell`.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { LargeListView } from '@/widgets/lists/LargeListView';
import type { PagedRows } from '@/widgets/lists/PagedList';
import type { MineNfcListEntity } from '../../records/MineNfcListEntity';
import { MineNfcCell, type NfcCardHandlers } from './MineNfcCell';

interface NfcCardListProps extends NfcCardHandlers {
  code: string;
  cards: PagedRows<MineNfcListEntity>;
  onRefresh: () => void;
  onPressReload: () => void;
}

const FIRST_ROW_GAP = 5;
/**
 * The first row is 5 higher to hold the padding of `styles.first`: 125 and then 120 on the 'group'
 * tab, 105 and then 100 elsewhere. The code is that of the tab, so courses listed among the groups
 * are 120 high, too. `nfcGuideSteps` has the 105 of the first 'app' row written in as well.
 */
const heightOfRow = (code: string, row: number): number =>
  (code === 'group' ? 120 : 100) + (row === 0 ? FIRST_ROW_GAP : 0);

/** The cards of one tab, all at once. */
export function NfcCardList({ code, cards, onRefresh, onPressReload, ...handlers }: NfcCardListProps) {
  return (
    <View style={styles.page}>
      {code === 'app' && (
        <View style={styles.tip}>
          <Text style={styles.tipText}>
            欢迎使用捷径~用NFC卡绑定功能，在Pagoro上轻轻一刷，即可瞬间唤醒该功能，超级方便，赶紧试一试吧~
          </Text>
        </View>
      )}
      <LargeListView<MineNfcListEntity>
        paged={cards}
        moduleCode={code}
        heightForIndexPath={({ row, rowData }) => (rowData.hasContent ? heightOfRow(code, row) : 0)}
        renderIndexPath={({ row, rowData }) => (
          <MineNfcCell
            mineNfcListEntity={rowData}
            style={[{ height: heightOfRow(code, row) }, row === 0 && styles.first]}
            {...handlers}
          />
        )}
        onRefresh={onRefresh}
        onPressReload={onPressReload}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  first: { paddingTop: FIRST_ROW_GAP },
  tip: { paddingHorizontal: ViewProps.SPACE, paddingVertical: 6, backgroundColor: ViewProps.COLOR_LETTER_DATABG },
  tipText: { fontSize: 12, lineHeight: 17, color: ViewProps.COLOR_BODY },
});
