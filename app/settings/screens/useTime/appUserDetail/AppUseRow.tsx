/*
 * Draws one app with its time of use and a bar that compares it with the longest use of the day.
 * The row does no navigation itself: it reports a press, and the app's jump decides whether it can
 * be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { splitSeconds } from '@/widgets/pickers/timeOfDay';
import type { AppUse } from '../../../records/AppUseDay';

interface AppUseRowProps {
  app: AppUse;
  /** The longest use of that day: its bar is the whole width. */
  maxDuration: number;
  onPress: () => void;
}

/** Icon, time and arrow stand beside the bar. */
const BESIDE_BAR = 210;

/**
 * Leaves the hour out when it is 0: 1500 seconds give 25分钟, 7500 give 2小时5分钟.
 */
function formatUse(seconds: number): string {
  const { hour, minute } = splitSeconds(seconds);
  return hour > 0 ? `${hour}小时${minute}分钟` : `${minute}分钟`;
}

/**
 * Without a jump the card is disabled and has no arrow, but keeps its full opacity, so it doesn't
 * look faded.
 */
export function AppUseRow({ app: { name, iconUrl, duration, jump }, maxDuration, onPress }: AppUseRowProps) {
  const { width } = useHWContext();
  const longest = width - BESIDE_BAR;
  // The check avoids 0 / 0, and the cap keeps the bar within its space. On a width of 390 the
  // longest bar is 180; 1800 of 7200 seconds is a share of 0.25, so 45.
  const share = maxDuration > 0 ? Math.min(1, duration / maxDuration) : 0;
  return (
    <Card isPadded disabled={!jump} disabledOpacity={1} accessibilityLabel={name} style={styles.card} onPress={onPress}>
      <ImageView source={G_URI_IMAGE(iconUrl)} style={styles.icon} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View style={styles.use}>
          <View style={[styles.bar, { width: longest * share }]} />
          <Text noFit style={styles.time}>
            {formatUse(duration)}
          </Text>
        </View>
      </View>
      {jump && <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />}
    </Card>
  );
}

/**
 * The sizes and margins of icon, texts and arrow use up the width that BESIDE_BAR sets aside, so
 * they change together.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 0,
    marginBottom: ViewProps.SPACE_SMALL,
  },
  icon: { width: 26, height: 26, borderRadius: 6 },
  texts: { flex: 1, marginLeft: 12 },
  name: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  use: { flexDirection: 'row', alignItems: 'center', marginTop: 6 },
  bar: { height: 4, marginRight: ViewProps.SPACE_SMALL, borderRadius: 2, backgroundColor: '#DAE0E6' },
  time: ViewProps.TEXT_SMALL,
  arrow: { width: 8, height: 11, marginLeft: ViewProps.SPACE_SMALL },
});
