/*
 * Shows categories in a scrolling list under a header with a cancel button; the caller draws the
 * rows and may add something below them.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SheetHeader } from '@/widgets/sheets/SheetHeader';
import { SheetPanel } from '@/widgets/sheets/SheetPanel';
import type { NoteCategory } from '../../api/RecordNoteApi';

interface CategorySheetProps {
  title: string;
  data: readonly NoteCategory[];
  /**
   * Handed straight to map, so the element it returns should carry its own key.
   */
  renderItem: (category: NoteCategory) => ReactNode;
  onPressBack: () => void;
  /** Under the categories. */
  children?: ReactNode;
}

/** Categories to choose from. */
export const CategorySheet = ({ title, data, renderItem, onPressBack, children }: CategorySheetProps) => (
  <SheetPanel>
    <SheetHeader title={title} onCancelPress={onPressBack} />
    <ScrollView style={styles.list}>{data.map(renderItem)}</ScrollView>
    {children}
  </SheetPanel>
);

/**
 * The list is as tall as its rows up to a limit: 420 in a window 700 high, 500 in one of 1000.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: Math.min(500, G_WIN_HEIGHT * 0.6) },
});
