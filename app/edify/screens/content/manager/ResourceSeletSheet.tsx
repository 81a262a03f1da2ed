/*
 * Shows the given folders in a sheet and hands the pressed one to onSelected. It keeps no state
 * and does not work out which contents belong to the folder; that is left to the caller.
 */
import { FlatList, StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { SheetHeader } from '@/widgets/sheets/SheetHeader';
import { SheetPanel } from '@/widgets/sheets/SheetPanel';
import type { EdifyResourceModel } from '../../../records/courseContents';
import { SourceCover } from './SourceCover';

interface ResourceSeletSheetProps {
  resources: readonly EdifyResourceModel[];
  onCancel: () => void;
  /**
   * Gets the whole model. A press on a row does not call onCancel as well, so closing the sheet
   * after a choice is up to the owner.
   */
  onSelected: (resource: EdifyResourceModel) => void;
}

/** All contents of a folder at once. */
export const ResourceSeletSheet = ({ resources, onCancel, onSelected }: ResourceSeletSheetProps) => (
  <SheetPanel>
    <SheetHeader title="按文件夹选中" onCancelPress={onCancel} />
    <FlatList
      data={resources}
      keyExtractor={({ uid }) => String(uid)}
      style={{ maxHeight: G_WIN_HEIGHT - 230 }}
      renderItem={({ item }) => (
        <Button accessibilityLabel={item.name} style={styles.row} onPress={() => onSelected(item)}>
          <SourceCover isFolder size={30} />
          <Text numberOfLines={1} style={styles.name}>
            {item.name}
          </Text>
        </Button>
      )}
    />
  </SheetPanel>
);

/**
 * The list has a maximum height, not a fixed one: two rows take 125, while a long list stops at
 * the window height less 230 and scrolls.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 62.5, paddingHorizontal: ViewProps.SPACE },
  name: { ...ViewProps.TEXT_TITLE, flex: 1 },
});
