import { StyleSheet, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';

/** Between cards and the window's edges, and between the items of a card. */
export const GAP = G_PD_WIDTH(15);
export const BOX_WIDTH = G_PD_WIDTH(345);
/** Below each card, and below each row of a grid. */
export const ROW_GAP = 20;

export const columnWidth = (columns: number): number => Math.floor((BOX_WIDTH - GAP * (columns + 1)) / columns);

/** What all home cards share. */
export const cardStyles = StyleSheet.create({
  card: { marginBottom: ROW_GAP },
  box: {
    width: BOX_WIDTH,
    marginLeft: GAP,
    marginBottom: ROW_GAP,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  title: { fontSize: 14, lineHeight: 20, color: ViewProps.COLOR_TITLE },
  boldTitle: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  detail: { fontSize: 12, lineHeight: 17, color: ViewProps.COLOR_SUBTITLE },
});

export const CARD_SHADOW: ViewStyle = {
  borderRadius: 14,
  backgroundColor: ViewProps.BG_COLOR_2,
  shadowColor: '#4D6380',
  shadowOpacity: 0.1,
  shadowRadius: 6,
  shadowOffset: { width: 0, height: 2 },
};
