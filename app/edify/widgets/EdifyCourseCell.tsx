/*
 * Draws a cover with a title and details, and ends either in a button or in an arrow. Which of the
 * two appears depends on `onPressBtn` alone: with it the cell shows the button, without it the
 * arrow and `moreName`. The cell keeps no state and hands presses straight to the caller.
 */
import type { ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { FailureMark } from './FailureMark';

export interface EdifyCourseCellProps {
  image?: ImageSourcePropType;
  title?: string;
  detail?: string;
  /** Takes the place of `detail`. */
  renderDetails?: () => ReactNode;
  /**
   * Puts the failure mark behind the title; the details stay as they are.
   */
  showError?: boolean;
  /**
   * Reads 调整 when left out, and has no effect without `onPressBtn`.
   */
  btnName?: string;
  /** Shows the button. */
  onPressBtn?: () => void;
  /** Stands before the arrow that there is without a button. */
  moreName?: string;
  /**
   * Answers on the cover, the texts and the arrow, but not on the button at the end.
   */
  onPressCell?: () => void;
  /** Lies over the corner of the cover. */
  cover?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A course or an album, and what can be done with it. */
export function EdifyCourseCell(props: EdifyCourseCellProps) {
  const { image, title = '', detail, renderDetails, showError, btnName = '调整', moreName, cover } = props;
  const { onPressBtn, onPressCell, style } = props;
  // The small button stands beside the large one and not inside it, so each has its own area and
  // pressing one doesn't press the other. An empty `moreName` is turned into null because React
  // Native doesn't accept bare strings outside a text element.
  return (
    <View style={[styles.cell, style]}>
      <Button accessibilityLabel={title} style={styles.press} onPress={onPressCell}>
        <View>
          <ImageView needPlaceholder source={image} style={styles.cover} />
          {cover}
        </View>
        <View style={styles.texts}>
          <View style={styles.titleLine}>
            <Text numberOfLines={2} style={styles.title}>
              {title}
            </Text>
            {showError && <FailureMark />}
          </View>
          {renderDetails ? (
            renderDetails()
          ) : (
            <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
              {detail}
            </Text>
          )}
        </View>
        {!onPressBtn && (
          <View style={styles.more}>
            {moreName ? <Text style={ViewProps.TEXT_NOTE}>{moreName}</Text> : null}
            <ImageView source={G_IMAGE('icon_cell_forward.png')} style={styles.arrow} />
          </View>
        )}
      </Button>
      {onPressBtn && <NButton isSmall isBordered text={btnName} onPress={onPressBtn} />}
    </View>
  );
}

/**
 * `press` takes the width that the button leaves. `title` may shrink, so a long one wraps within
 * its two lines and leaves room for the failure mark.
 */
const styles = StyleSheet.create({
  cell: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  cover: { width: 80, height: 80, borderRadius: 12 },
  texts: { flex: 1, gap: 6 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { ...ViewProps.TEXT_TITLE, flexShrink: 1 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  arrow: { width: 14, height: 14 },
});
