/*
 * Frames a section with a header and, if there is somewhere to go, a link at the header's end. The
 * content is passed in as children, so each card decides only what stands below the header.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { GroupHeader } from '@/widgets/common/GroupHeader';

interface HomeCardProps {
  title: string;
  linkTitle?: string;
  /** Without it the card has no link. */
  onLinkPress?: () => void;
  children: ReactNode;
}

/** A section of the device home. */
export function HomeCard({ title, linkTitle = '查看全部', onLinkPress, children }: HomeCardProps) {
  // Stays undefined without `onLinkPress`, and the header then gets no component. The label joins
  // title and link, as in “AI互动记录，查看全部”, since the visible text alone would sound the same on
  // several cards.
  const link = onLinkPress && (
    <Button accessibilityLabel={`${title}，${linkTitle}`} style={styles.link} onPress={onLinkPress}>
      <Text noFit style={ViewProps.TEXT_NOTE}>
        {linkTitle}
      </Text>
      <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
    </Button>
  );
  return (
    <Card>
      <GroupHeader title={title} style={styles.header} textStyle={styles.title} component={link} />
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  header: { height: 50, paddingHorizontal: ViewProps.SPACE },
  title: { fontWeight: '600' },
  link: { flexDirection: 'row', alignItems: 'center', height: 40 },
  arrow: { width: 12, height: 12, marginLeft: 2 },
});
