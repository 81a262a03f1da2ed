/*
 * Draws a row of twelve months to choose from and scrolls to its end shortly after it appears. The
 * months are worked out once, while the chosen one comes from the parent: a tap only calls
 * onChange, and the mark moves when the parent passes the new month back.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { deviceTime } from '@/framework/utils/zones';
import { Button } from '@/widgets/basic/Button';
import { ScrollRow } from '@/widgets/lists/ScrollRow';

interface MonthStripProps {
  /** Written as "2026-04". */
  month: string;
  onChange: (month: string) => void;
}

const MONTHS = 12;
/**
 * The strip has to be laid out before it can be scrolled to its end, hence the short wait.
 */
const PAGE_STANDS_AFTER_MS = 300;

/** The last twelve months, the current one at the end. */
export function MonthStrip({ month, onChange }: MonthStripProps) {
  const strip = useRef<ScrollViewInstance>(null);
  // Made once by the initializer, so the row stays the same while the page is open, even if a new
  // month begins meanwhile. In April 2026 index 0 goes back 11 months to "2025-05" and index 11
  // goes back none, to "2026-04".
  const [months] = useState(() =>
    Array.from({ length: MONTHS }, (_, index) =>
      dayjs(deviceTime())
        .startOf('month')
        .subtract(MONTHS - 1 - index, 'month')
        .format('YYYY-MM'),
    ),
  );
  useEffect(() => {
    const timer = setTimeout(() => strip.current?.scrollToEnd({ animated: true }), PAGE_STANDS_AFTER_MS);
    // Leaving the page within the wait cancels the scroll.
    return () => clearTimeout(timer);
  }, []);
  // Months are compared as text, so the month passed in must have the same form as those in the
  // row, or no tab is marked. A tap on the marked month calls onChange as well.
  return (
    <View style={styles.strip}>
      <ScrollRow ref={strip} accessibilityRole="tablist" contentContainerStyle={styles.months}>
        {months.map((shown) => (
          <Button
            key={shown}
            accessibilityRole="tab"
            aria-selected={shown === month}
            style={[styles.month, shown === month && styles.selected]}
            onPress={() => onChange(shown)}
          >
            <Text noFit style={[styles.text, shown === month && styles.selectedText]}>
              {shown}
            </Text>
          </Button>
        ))}
      </ScrollRow>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { backgroundColor: ViewProps.BG_COLOR_2 },
  months: { gap: ViewProps.SPACE_SMALL, paddingHorizontal: ViewProps.SPACE, paddingVertical: 10 },
  month: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  selected: { backgroundColor: '#FFF1CC' },
  text: { fontSize: 14, color: ViewProps.COLOR_BODY_MINOR },
  selectedText: { fontWeight: '600', color: '#C98600' },
});
