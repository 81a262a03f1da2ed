/*
 * Shows the home screen's entries in a list that can be dragged into another order. The order
 * lives in the sheet's own state and reaches the caller only through `onSort`, when 完成 is pressed;
 * leaving the sheet before that changes nothing outside. Deleting goes straight to the caller
 * through `onDelete`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { LongSortableList } from '@/widgets/sorting/LongSortableList';

interface HomeScreenEntry {
  uid: Id;
  name: string;
  coverUrl: string;
  isAllowDel?: boolean;
}

interface HomeScreenSortSheetProps<Entry> {
  items?: readonly Entry[];
  /** "完成" was pressed. */
  onSort: (items: Entry[]) => void;
  /**
   * Called at the press, without a question first and without waiting for 完成.
   */
  onDelete: (item: Entry) => void;
}

/**
 * Used both for the list's `rowHeight` and for the style of the row. The two must stay equal, or
 * the list would reckon with places where the rows don't stand.
 */
const ROW_HEIGHT = 113;

/** What stands on the device's home screen, to be put into another order. It goes into `openSheet`. */
export function HomeScreenSortSheet<Entry extends HomeScreenEntry>(props: HomeScreenSortSheetProps<Entry>) {
  const { items = [], onSort, onDelete } = props;
  // A copy made at the first render, so sorting leaves the caller's array alone. Later changes of
  // `items` aren't taken over.
  const [sorted, setSorted] = useState<Entry[]>(() => [...items]);
  const finish = (
    <Button style={styles.finish} onPress={() => onSort(sorted)}>
      <Text style={styles.finishText}>完成</Text>
    </Button>
  );
  // Only an explicit true brings the delete button; an entry without the field can be moved but
  // not deleted.
  const renderRow = (item: Entry) => (
    <View style={styles.row}>
      {item.isAllowDel === true && (
        <Button accessibilityLabel={`删除${item.name}`} style={styles.remove} onPress={() => onDelete(item)}>
          <ImageView source={G_IMAGE('icon_setting_delete.png')} style={styles.removeIcon} />
        </Button>
      )}
      <ImageView source={G_URI_IMAGE(item.coverUrl)} style={styles.cover} />
      <Text numberOfLines={2} style={styles.name}>
        {item.name}
      </Text>
      <ImageView source={G_IMAGE('ui_edify_custom_voice_sort.png')} style={styles.handle} />
    </View>
  );
  // The key comes from `uid`, which therefore has to be unique within the list, while names may
  // repeat.
  return (
    <View style={styles.panel}>
      <GroupHeader title="我的主屏" style={styles.header} component={finish} />
      <LongSortableList
        rows={sorted}
        keyOf={({ uid }) => String(uid)}
        nameOf={({ name }) => name}
        rowHeight={ROW_HEIGHT}
        hasButtons
        renderRow={renderRow}
        onSorted={setSorted}
      />
    </View>
  );
}

/**
 * The height is fixed: 430 less the header's 56 leaves 374, room for about three rows of 113, and
 * the list scrolls for more.
 */
const styles = StyleSheet.create({
  panel: {
    width: '100%',
    height: 430,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  header: { height: 56, paddingLeft: ViewProps.SPACE },
  finish: { height: 56, justifyContent: 'center', paddingHorizontal: ViewProps.SPACE },
  finishText: { ...ViewProps.TEXT_TITLE, color: ViewProps.COLOR_MAIN },
  row: { flexDirection: 'row', alignItems: 'center', height: ROW_HEIGHT, paddingHorizontal: ViewProps.SPACE },
  remove: { width: 42, height: 42, marginLeft: -10, alignItems: 'center', justifyContent: 'center' },
  removeIcon: { width: 22, height: 22 },
  cover: { width: 80, height: 102, borderWidth: 1, borderColor: ViewProps.COLOR_SPLIT, borderRadius: 10 },
  name: { ...ViewProps.TEXT_TITLE, flex: 1, marginHorizontal: ViewProps.SPACE, fontWeight: 'bold' },
  handle: { width: 24, height: 24 },
});
