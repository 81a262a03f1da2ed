/*
 * Shows an author's picture, name and tags, with date and origin in a second line. The first
 * layout measures how wide name and tags want to be, and the second, final one may shrink them and
 * drop the vote tag.
 */
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { ImageView } from '@/widgets/basic/ImageView';
import { IdeaTag, type TagLook } from './IdeaTag';

interface IdeaCellHeaderProps {
  /** The address of the author's picture. */
  image: string;
  name: string;
  tags?: readonly TagLook[];
  created: string;
  ipAddress: string;
  /** At the end of the first line. */
  renderRightView?: () => ReactNode;
}

const MOST_WIDTH = G_PD_WIDTH(200);

/** Who has written something, and when. Where name and tags take too much room, the vote isn't told. */
export function IdeaCellHeader({ image, name, tags = [], created, ipAddress, renderRightView }: IdeaCellHeaderProps) {
  // Belongs to the mounted cell, not to the author: if the same instance gets another name or
  // other tags, the first decision stays.
  const [{ isMeasured, hidesVote }, setMeasured] = useState({ isMeasured: false, hidesVote: false });
  // Only the first layout counts. Later ones report the width after shrinking, which could bring
  // the vote back. With a limit of 200, a name of 150 and tags of 60 make 210, so the vote goes.
  const measure = ({ nativeEvent }: LayoutChangeEvent): void => {
    if (!isMeasured) setMeasured({ isMeasured: true, hidesVote: nativeEvent.layout.width > MOST_WIDTH });
  };
  // An empty ipAddress is filtered out, so no lone "来自" or trailing spaces remain.
  const origin = [formatDateString(created, 'yyyy-mm-dd'), ipAddress && `来自${ipAddress}`].filter(Boolean).join('  ');
  return (
    <View style={styles.header}>
      <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(image)} style={styles.avatar} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <View style={[styles.author, isMeasured && styles.fitting]} onLayout={measure}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {tags.map((tag) => (hidesVote && tag.isVote ? null : <IdeaTag key={tag.text} {...tag} />))}
          </View>
          {renderRightView?.()}
        </View>
        <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
          {origin}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  avatar: { width: 36, height: 36, borderRadius: 18 },
  texts: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // As wide as its texts want to be, until that is known.
  author: { flexShrink: 0, flexDirection: 'row', alignItems: 'center' },
  fitting: { flexShrink: 1 },
  name: { ...ViewProps.TEXT_BODY, flexShrink: 1, maxWidth: G_PD_WIDTH(150), color: ViewProps.COLOR_TITLE },
});
