/*
 * Offers four ways of sorting in a sheet and reports the pressed one through onPressItem. The
 * names and pictures come from itemsOf, which words them for folders or albums; the sheet itself
 * sorts nothing and keeps no state.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SheetHeader } from '@/widgets/sheets/SheetHeader';
import { SheetPanel } from '@/widgets/sheets/SheetPanel';
import { SortType } from '../../../records/courseContents';

interface SortTypeSheetProps {
  isBaiduPan: boolean;
  /**
   * May be 0 instead of a sort type. A row is marked only if its own type equals this value.
   */
  selectedType: SortType | 0;
  onDismiss: () => void;
  /**
   * Called for the row already marked too, so the same type can arrive again.
   */
  onPressItem: (type: SortType) => void;
}

/** The number of the picture; folders have others. */
const itemsOf = (isBaiduPan: boolean): [type: SortType, name: string, picture: number][] => {
  // Goes into the two middle names, giving 按文件夹排序 or 按专辑排序.
  const source = isBaiduPan ? '文件夹' : '专辑';
  return [
    [SortType.Name, '按音频名排序', 4],
    [SortType.ResourceOrder, `按${source}排序`, isBaiduPan ? 6 : 3],
    [SortType.ResourceMix, `按${source}交错`, isBaiduPan ? 5 : 2],
    [SortType.Hand, '手动排序', 1],
  ];
};

export const SortTypeSheet = ({ isBaiduPan, selectedType, onDismiss, onPressItem }: SortTypeSheetProps) => (
  <SheetPanel>
    <SheetHeader title="选择排序方式" onCancelPress={onDismiss} />
    {itemsOf(isBaiduPan).map(([type, name, picture]) => {
      // Chooses both the text colour and the picture: ResourceOrder for folders has picture 6, so
      // it shows edify_sort_6_sel.png when marked and edify_sort_6_nor.png otherwise. The cast
      // hides a wrong name from the compiler, so a new number needs both pictures.
      const isSelected = type === selectedType;
      return (
        <Button key={type} accessibilityLabel={name} style={styles.row} onPress={() => onPressItem(type)}>
          <ImageView
            source={G_IMAGE(`edify_sort_${picture}_${isSelected ? 'sel' : 'nor'}.png` as ImageName)}
            style={styles.icon}
          />
          <Text style={[ViewProps.TEXT_TITLE, isSelected && { color: ViewProps.COLOR_MAIN }]}>{name}</Text>
        </Button>
      );
    })}
  </SheetPanel>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 52, paddingHorizontal: ViewProps.SPACE },
  icon: { width: 24, height: 24 },
});
