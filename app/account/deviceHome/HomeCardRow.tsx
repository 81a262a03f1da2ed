/*
 * Draws a pressable row with a cover, two lines of text and whatever the caller places at the
 * right end. The whole row is one button, named by `label` or else by the title.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface HomeCardRowProps {
  /** For screen readers. */
  label?: string;
  /**
   * May be missing; the image is drawn all the same, with its placeholder asked for.
   */
  coverUrl?: string;
  title?: string;
  detail: string;
  /** At the right end. */
  children: ReactNode;
  onPress: () => void;
}

/** One thing that a card of the device home lists. */
export const HomeCardRow = ({ label, coverUrl, title, detail, children, onPress }: HomeCardRowProps) => (
  <Button accessibilityLabel={label ?? title} style={styles.row} onPress={onPress}>
    <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.detail}>{detail}</Text>
    </View>
    {children}
  </Button>
);

/**
 * The row's height is fixed at 66, which is why the title keeps to one line. `flex: 1` gives the
 * texts the width that cover and children leave, and so pushes the children to the end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 66, paddingHorizontal: 15 },
  cover: { width: 46, height: 46, borderRadius: 10, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 12, gap: 4 },
  title: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  detail: { fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
});
