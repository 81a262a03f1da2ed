import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHWContext, ViewProps } from '@/framework';

interface SheetPanelProps {
  /** Room above the home indicator of phones that have one. */
  bottomSpace?: number;
  children: ReactNode;
}

/** The ground of everything that slides up from the bottom edge. */
export function SheetPanel({ bottomSpace = 34, children }: SheetPanelProps) {
  const { width } = useHWContext();
  return (
    <View style={[styles.panel, { width, paddingBottom: G_PHONEX ? bottomSpace : BOTTOM_INSET }]}>{children}</View>
  );
}

const styles = StyleSheet.create({
  panel: {
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    overflow: 'hidden',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
});
