/*
 * Lays out a row with title and detail at the left and a free view and text at the right, and
 * below it an optional view and a closing line. Parts that aren't given, or are empty strings,
 * take no room.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';

interface GroupLRCellProps {
  title: string;
  /** Small, under the title. */
  detail?: string;
  rightText?: string;
  rightTextLineNumber?: number;
  /** Before the text at the right. */
  renderRightView?: () => ReactNode;
  /** Under the row. */
  renderSubView?: () => ReactNode;
  /** A line closes the row. */
  showSpit?: boolean;
}

/** What something is called, and at its right how it stands. */
export function GroupLRCell(props: GroupLRCellProps) {
  // Both render props are called as plain functions during this render, so they must not use
  // hooks.
  const { title, detail, rightText, rightTextLineNumber = 1, renderRightView, renderSubView, showSpit = false } = props;
  return (
    <View style={styles.cell}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text style={ViewProps.TEXT_TITLE}>{title}</Text>
          {detail ? <Text style={styles.detail}>{detail}</Text> : null}
        </View>
        <View style={styles.right}>
          {renderRightView?.()}
          {rightText ? (
            <Text numberOfLines={rightTextLineNumber} style={styles.rightText}>
              {rightText}
            </Text>
          ) : null}
        </View>
      </View>
      {renderSubView?.()}
      {showSpit && <View style={styles.line} />}
    </View>
  );
}

/**
 * The titles may take 75% of the row. In a cell 360 wide the row has 330, so they end at 247.5
 * and, after the gap of 12, 70.5 remain for the right side. The line is placed absolutely, so
 * showing it doesn't change the cell's height.
 */
const styles = StyleSheet.create({
  cell: { padding: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flexShrink: 1, maxWidth: '75%' },
  detail: { ...ViewProps.TEXT_SMALL, marginTop: 4 },
  right: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  rightText: { ...ViewProps.TEXT_BODY, flexShrink: 1, textAlign: 'right' },
  line: {
    position: 'absolute',
    left: 15,
    right: 15,
    bottom: 0,
    height: 0.5,
    backgroundColor: ViewProps.COLOR_SPLIT,
  },
});
