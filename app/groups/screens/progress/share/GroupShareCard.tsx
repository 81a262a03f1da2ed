/*
 * Draws the share card: a background picture, and on it a panel with avatar, name, description,
 * figures and a foot with logo and QR code. It keeps no state and takes everything from its props,
 * so the page decides when it changes. Parts that may be missing are either replaced by an empty
 * text or left out.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import type { GroupShareInfo } from '../../../api/GroupApi';

interface GroupShareCardProps {
  info: GroupShareInfo;
  qrCode: string;
  /**
   * False squares the outer corners alone; the panel inside keeps its own.
   */
  hasRoundCorners: boolean;
}

/**
 * Side of the round avatar, from which the panel's measures follow. The avatar is placed half its
 * side above the panel, and the panel's top padding is the other half plus 8. With a side of 64 it
 * would start at -32, end at 32, and the name would begin at 40.
 */
const AVATAR = G_PD_WIDTH(64);

/** What stands between two "#" is bold; other texts are as they are. */
function Description({ text }: { text: string }) {
  // "a#b#c" gives "a", "b" and "c". Splitting takes the signs away, so they are written again
  // around the bold part.
  const [before, bold, after, ...more] = text.split('#');
  // Exactly two signs make three parts. One sign leaves after undefined, and three signs fill
  // more, so both texts are shown unchanged. "#b#" has an empty string as its third part, which is
  // not undefined, and is therefore still drawn in bold.
  if (after === undefined || more.length > 0) return <Text style={styles.desc}>{text}</Text>;
  return (
    <Text style={styles.desc}>
      {before}
      <Text style={styles.bold}>{`#${bold ?? ''}#`}</Text>
      {after}
    </Text>
  );
}

/** What a family shows of its group to others. */
export function GroupShareCard({ info, qrCode, hasRoundCorners }: GroupShareCardProps) {
  // Each of these can be absent while the info is loading. Without data, or with an empty list,
  // the box of figures is left out, since it would otherwise stand there as an empty coloured bar.
  const { shareBgUrl, headImg, name, desc, data } = info;
  return (
    <View style={[styles.card, hasRoundCorners && styles.round]}>
      <ImageView resizeMode="cover" source={G_URI_IMAGE(shareBgUrl ?? '')} style={StyleSheet.absoluteFill} />
      <View style={styles.panel}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(headImg ?? '')} style={styles.avatar} />
        <Text style={ViewProps.TEXT_SMALL}>{name}</Text>
        <Description text={desc ?? ''} />
        {data && data.length > 0 && (
          <View style={styles.figures}>
            {data.map(({ iconUrl, label, info: figure, unit }, index) => (
              <View key={index} style={styles.figure}>
                <View style={styles.label}>
                  {iconUrl ? <ImageView source={G_URI_IMAGE(iconUrl)} style={styles.icon} /> : null}
                  <Text noFit style={ViewProps.TEXT_SMALL}>
                    {label}
                  </Text>
                </View>
                <Text noFit style={styles.number}>
                  {figure}
                  <Text style={ViewProps.TEXT_SMALL}>{unit}</Text>
                </Text>
              </View>
            ))}
          </View>
        )}
        <View style={styles.foot}>
          <ImageView source={G_IMAGE('group_share_logo.png')} style={styles.logo} />
          {qrCode ? <ImageView source={{ uri: qrCode }} style={styles.code} /> : null}
        </View>
      </View>
    </View>
  );
}

/**
 * The background picture fills the whole card, so the card must clip its content for the round
 * corners to show. The top padding keeps the panel low enough to leave the upper part of that
 * picture visible.
 */
const styles = StyleSheet.create({
  card: {
    width: G_PD_WIDTH(310),
    paddingTop: G_PD_WIDTH(180),
    paddingBottom: 20,
    paddingHorizontal: 20,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
    overflow: 'hidden',
  },
  round: { borderRadius: ViewProps.CORNER },
  panel: {
    alignItems: 'center',
    gap: 10,
    paddingTop: AVATAR / 2 + 8,
    paddingBottom: 16,
    paddingHorizontal: 16,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  avatar: {
    position: 'absolute',
    top: -AVATAR / 2,
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    overflow: 'hidden',
  },
  desc: { ...ViewProps.TEXT_TITLE, textAlign: 'center' },
  bold: { fontWeight: 'bold' },
  figures: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    justifyContent: 'space-evenly',
    paddingVertical: 12,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_LETTER_DATABG,
  },
  figure: { alignItems: 'center', gap: 4 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 14, height: 14 },
  number: { fontSize: 22, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  foot: { flexDirection: 'row', alignSelf: 'stretch', alignItems: 'center', justifyContent: 'space-between' },
  logo: { width: G_PD_WIDTH(120), height: G_PD_WIDTH(40) },
  code: { width: G_PD_WIDTH(64), height: G_PD_WIDTH(64) },
});
