import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { GroupHeader } from '@/widgets/common/GroupHeader';

interface HomeCardProps {
  title: string;
  linkTitle?: string;
  /** Without it the card has no link. */
  onLinkPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A section of the device home. */
export function HomeCard({ title, linkTitle = '查看全部', onLinkPress, style, children }: HomeCardProps) {
  const link = onLinkPress && (
    <Button accessibilityLabel={`${title}，${linkTitle}`} style={styles.link} onPress={onLinkPress}>
      <Text noFit style={styles.linkTitle}>
        {linkTitle}
      </Text>
      <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
    </Button>
  );
  return (
    <View style={[styles.card, style]}>
      <GroupHeader title={title} style={styles.header} textStyle={styles.title} component={link} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, borderRadius: 14, backgroundColor: ViewProps.BG_COLOR_2, overflow: 'hidden' },
  header: { height: 50, paddingHorizontal: 15 },
  title: { fontWeight: '600' },
  link: { flexDirection: 'row', alignItems: 'center', height: 40 },
  linkTitle: { fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
  arrow: { width: 12, height: 12, marginLeft: 2 },
});
