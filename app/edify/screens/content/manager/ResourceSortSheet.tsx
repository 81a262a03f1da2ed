/*
 * Lets the user drag sources into an order and, with hasCounts, set a number for each. Both kinds
 * of change go into one local draft of rows, which the list and the steppers read and update. The
 * caller hears of the draft only when 确定 is pressed; 取消 calls onCancel without handing over
 * anything.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SheetPanel } from '@/widgets/sheets/SheetPanel';
import { LongSortableList } from '@/widgets/sorting/LongSortableList';
import type { EdifyResourceModel } from '../../../records/courseContents';
import { SourceCover } from './SourceCover';

/** A source, and how many of its contents come in turn. */
export interface CountedResource {
  resource: EdifyResourceModel;
  /**
   * The stepper does not take it below 1, but a starting value from the caller is shown as it
   * comes.
   */
  contentNum: number;
}

interface ResourceSortSheetProps {
  title: string;
  resources: CountedResource[];
  /**
   * Shows the steppers and is also passed to the sortable list as hasButtons, since its rows then
   * contain buttons of their own.
   */
  hasCounts: boolean;
  isBaiduPan: boolean;
  onCancel: () => void;
  /**
   * Gets all rows in their present order, also when nothing was changed.
   */
  onEnsure: (rows: CountedResource[]) => void;
}

/**
 * The height told to the sortable list and used for the height of the box around it, so both must
 * use this one value.
 */
const ROW_HEIGHT = 86;

/**
 * Holds no number itself: it shows count and reports the next one. At 1 a press on 减少 gives
 * Math.max(1, 0) = 1, so the number stays; upwards there is no limit.
 */
const ContentNumStepper = ({ count, onChange }: { count: number; onChange: (count: number) => void }) => (
  <View style={styles.stepper}>
    <Button accessibilityLabel="减少" preventDoubleClick={false} onPress={() => onChange(Math.max(1, count - 1))}>
      <ImageView source={G_IMAGE('icon_edify_reduce.png')} style={styles.step} />
    </Button>
    <Text noFit style={styles.count}>
      {count}
    </Text>
    <Button accessibilityLabel="增加" preventDoubleClick={false} onPress={() => onChange(count + 1)}>
      <ImageView source={G_IMAGE('icon_edify_plus.png')} style={styles.step} />
    </Button>
  </View>
);

/** The order of the sources, by which their contents are sorted. */
export function ResourceSortSheet(props: ResourceSortSheetProps) {
  const { title, resources, hasCounts, isBaiduPan, onCancel, onEnsure } = props;
  // The prop is only the starting value. A later change of resources does not reach the draft
  // while the sheet stays mounted.
  const [rows, setRows] = useState(resources);
  // Finds the row by its resource object, because a changed row is replaced by a copy while the
  // resource inside stays the same. Starting from the known rows keeps a quick second change, or a
  // sorting in between, from being overwritten.
  const setCount = (changed: CountedResource, contentNum: number) =>
    setRows((known) => known.map((row) => (row.resource === changed.resource ? { ...row, contentNum } : row)));
  // The box has room for at least three rows, 3 * 86 = 258, and grows with the list up to the
  // window height less 230. In a window of 800, five rows take 430 and ten are held to 570 instead
  // of 860.
  return (
    <SheetPanel>
      <View style={styles.header}>
        <Button accessibilityLabel="取消" style={styles.button} onPress={onCancel}>
          <Text style={ViewProps.TEXT_BODY}>取消</Text>
        </Button>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Button accessibilityLabel="确定" style={styles.button} onPress={() => onEnsure(rows)}>
          <Text style={styles.ensure}>确定</Text>
        </Button>
      </View>
      <View style={{ height: Math.min(G_WIN_HEIGHT - 230, Math.max(3, rows.length) * ROW_HEIGHT) }}>
        <LongSortableList
          rows={rows}
          rowHeight={ROW_HEIGHT}
          keyOf={({ resource }) => String(resource.uid)}
          nameOf={({ resource }) => resource.name}
          hasButtons={hasCounts}
          renderRow={(row) => (
            <View style={styles.row}>
              <SourceCover isFolder={isBaiduPan} url={row.resource.coverUrl} />
              <View style={styles.texts}>
                <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
                  {row.resource.name}
                </Text>
                {hasCounts && <ContentNumStepper count={row.contentNum} onChange={(count) => setCount(row, count)} />}
              </View>
              <ImageView source={G_IMAGE('edify_sort_tag.png')} style={styles.handle} />
            </View>
          )}
          onSorted={setRows}
        />
      </View>
    </SheetPanel>
  );
}

/**
 * Both header buttons have the same padding and the title takes the space between them, wrapping
 * to two lines at most.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: 55 },
  button: { height: 55, paddingHorizontal: ViewProps.SPACE, justifyContent: 'center' },
  title: { ...ViewProps.TEXT_BODY, flex: 1, fontWeight: '600', textAlign: 'center' },
  ensure: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_MAIN },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: ViewProps.SPACE },
  texts: { flex: 1, gap: 6 },
  handle: { width: 20, height: 20 },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  step: { width: 24, height: 24 },
  count: { ...ViewProps.TEXT_TITLE, minWidth: 28, textAlign: 'center' },
});
