/*
 * Draws a card with a title, a detail and a reward on top and a row of figures below, each with
 * its trend if wanted. The same constants feed the styles and the static height methods, so a list
 * can reserve the place before anything is rendered. A handler makes the card tappable, adds an
 * arrow and moves the figures away from it.
 */
import { Component, type ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import type { StudyFigure } from '../records/StatisticalEntity';

interface StatisticalViewProps {
  title: string;
  detail: string;
  /**
   * The titles serve as keys in the row, so they have to differ from each other.
   */
  data: readonly StudyFigure[];
  /** The reward. */
  image?: ImageSourcePropType;
  /** Whether the figures have risen or fallen. */
  showTrend?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Looked up by a figure's trend, which becomes a text key. Any other value finds nothing, and the
 * figure then has neither a picture nor a word for its trend.
 */
const TRENDS: Record<string, { picture: ImageName; name: string }> = {
  '-1': { picture: 'letter_decrease.png', name: '下降' },
  '0': { picture: 'letter_fair.png', name: '持平' },
  '1': { picture: 'letter_increase.png', name: '上升' },
};

const TOP_HEIGHT = 68;
const FIGURES_HEIGHT = 82;
/**
 * Holds the picture of 14 and the 6 above it, with 5 to spare.
 */
const TREND_HEIGHT = 25;
/**
 * The card's padding at the top and a part of the sum in getViewHeight; SPACE_BETWEEN is used
 * likewise as the margin above the figures.
 */
const SPACE_ABOVE = 18;
const SPACE_BETWEEN = 15;

interface FiguresProps {
  data: readonly StudyFigure[];
  showTrend: boolean;
  /**
   * Widens the padding at the right to 26. The arrow takes up 12 + 8 = 20 from the edge, so 6
   * remain between it and the last figure.
   */
  hasArrow: boolean;
}

function StatisticalDataRow({ data, showTrend, hasArrow }: FiguresProps) {
  const height = StatisticalView.getDataViewHeight(showTrend);
  return (
    <View style={[styles.figures, { height }, hasArrow && styles.besideArrow]}>
      {data.map(({ title, detail, unit, trend }) => {
        // One lookup serves the picture and the spoken label, so what is seen and what is heard
        // agree.
        const shownTrend = showTrend ? TRENDS[trend] : undefined;
        return (
          <View
            key={title}
            accessible
            accessibilityLabel={[`${title} ${detail}${unit}`, shownTrend?.name].filter(Boolean).join('，')}
            style={styles.figure}
          >
            <Text style={ViewProps.TEXT_SMALL}>{title}</Text>
            <Text noFit numberOfLines={1} style={styles.value}>
              {detail}
              <Text noFit style={styles.unit}>
                {unit}
              </Text>
            </Text>
            {shownTrend && <ImageView source={G_IMAGE(shownTrend.picture)} style={styles.trend} />}
          </View>
        );
      })}
    </View>
  );
}

/** How often, how well and how long the child has studied, on a card. Its height is known before it is drawn. */
export class StatisticalView extends Component<StatisticalViewProps> {
  static getTopViewHeight(): number {
    return TOP_HEIGHT;
  }

  /**
   * The default is the same as in render; if they differed, a caller that leaves showTrend out
   * would reserve the wrong height.
   */
  static getDataViewHeight(showTrend = true): number {
    return FIGURES_HEIGHT + (showTrend ? TREND_HEIGHT : 0);
  }

  /**
   * With trends 82 + 25 + 68 + 18 + 15 = 208, without them 183. The figures are counted here even
   * when there are none to draw.
   */
  static getViewHeight(showTrend = true): number {
    return StatisticalView.getDataViewHeight(showTrend) + TOP_HEIGHT + SPACE_ABOVE + SPACE_BETWEEN;
  }

  override render(): ReactNode {
    const { title, detail, data, image, showTrend = true, onPress, style } = this.props;
    return (
      <Card isInset accessibilityLabel="学习记录" pressInOpacity={0.9} style={[styles.card, style]} onPress={onPress}>
        <View style={styles.top}>
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.title}>
              {title}
            </Text>
            <Text numberOfLines={1} style={styles.detail}>
              {detail}
            </Text>
          </View>
          <ImageView source={image} style={styles.reward} />
        </View>
        {data.length > 0 && <StatisticalDataRow data={data} showTrend={showTrend} hasArrow={onPress !== undefined} />}
        {onPress && <ImageView source={G_IMAGE('arrow_yellow.png')} style={styles.arrow} />}
      </Card>
    );
  }
}

/**
 * The arrow is placed from the card's bottom edge and takes no room in the layout, which is why it
 * has no part in the heights.
 */
const styles = StyleSheet.create({
  card: { paddingTop: SPACE_ABOVE },
  top: { height: TOP_HEIGHT, flexDirection: 'row', paddingHorizontal: ViewProps.SPACE },
  texts: { flex: 1, gap: 16 },
  title: { fontSize: 14, lineHeight: 20, color: ViewProps.COLOR_BODY_MINOR },
  detail: { fontSize: 15, lineHeight: 22, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  reward: { width: 50, height: 50 },
  figures: { marginTop: SPACE_BETWEEN, flexDirection: 'row', paddingHorizontal: ViewProps.SPACE },
  besideArrow: { paddingRight: 26 },
  figure: { flex: 1, alignItems: 'center' },
  value: { marginTop: 6, fontSize: 24, lineHeight: 32, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  unit: { fontSize: 12, fontWeight: 'normal', color: ViewProps.COLOR_BODY_MINOR },
  trend: { width: 14, height: 14, marginTop: 6 },
  arrow: { position: 'absolute', right: 12, bottom: 58, width: 8, height: 11 },
});
