/*
 * Draws one card from a single record, with no state or tap handling of its own. The `readed` flag
 * picks between two layouts: an unread card shows the cover, title and subtitle, while a read one
 * adds the three counts and the percentage at the right. The cover goes through `BookImage`
 * without its page edge, so it takes exactly the cover's width.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { BookImage } from './BookImage';
import type { LiteracyCardRecord } from './BookRecord';

const COVER_WIDTH = G_PD_WIDTH(70);
/**
 * This is also the minimum height of the text column, so the title of an unread card starts level
 * with the top of the cover.
 */
const COVER_HEIGHT = G_PD_HEIGHT(107);

/** A literacy card with how often the child has read it and how well it knows it. */
export const BookCardCell = memo(function BookCardCell({ data }: { data: LiteracyCardRecord }) {
  // A card that was never read may come without its numbers. The defaults stand in for undefined
  // fields only, so a null would be printed as it is.
  const { title, subtitle, readed = false, readCnt = 0, evaluationCnt = 0, successCnt = 0, maturityDegree = 0 } = data;
  return (
    <View style={styles.row}>
      <View style={styles.card}>
        <BookImage
          img={G_URI_IMAGE(data.coverUrl)}
          imageWidth={COVER_WIDTH}
          imageHeight={COVER_HEIGHT}
          pageShadow={false}
        />
        <View style={[styles.texts, readed && styles.centered]}>
          <Text noFit numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text noFit numberOfLines={1} style={styles.subtitle}>
            {subtitle}
          </Text>
          {readed && (
            <Text noFit numberOfLines={3} style={styles.counts}>
              {`阅读次数：${readCnt}\n测评次数：${evaluationCnt}\n成功次数：${successCnt}`}
            </Text>
          )}
        </View>
        {readed && (
          <View style={styles.familiarity}>
            <Text noFit style={styles.degree}>{`${maturityDegree}%`}</Text>
            <Text noFit style={styles.degreeName}>
              熟悉程度
            </Text>
          </View>
        )}
      </View>
    </View>
  );
});

/**
 * The row's top padding is the gap to the card above it: of the 144 units, 14 go to the gap and
 * `flex: 1` gives the other 130 to the card.
 */
const styles = StyleSheet.create({
  row: {
    height: G_PD_HEIGHT(144),
    paddingTop: G_PD_HEIGHT(14),
    paddingHorizontal: G_PD_WIDTH(12),
    backgroundColor: ViewProps.BG_COLOR_1,
  },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: G_PD_WIDTH(9),
    paddingRight: 12,
    borderRadius: 10,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  texts: { flex: 1, minHeight: COVER_HEIGHT, marginLeft: G_PD_WIDTH(12) },
  centered: { justifyContent: 'center' },
  title: { fontSize: 17, color: ViewProps.BG_COLOR_5 },
  subtitle: { marginVertical: G_PD_HEIGHT(6), fontSize: 12, color: ViewProps.FONT_COLOR_1 },
  counts: { fontSize: 12, lineHeight: G_PD_HEIGHT(19), color: ViewProps.FONT_COLOR_7 },
  familiarity: { alignItems: 'flex-end', marginLeft: 8 },
  degree: { fontSize: 34, fontWeight: '600', color: '#4D4D4D' },
  degreeName: { fontSize: 12, color: '#4D4D4D' },
});
