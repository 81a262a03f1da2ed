/*
 * Draws the head of a day's use: a ring picture with the length of use laid over it, and below it
 * a pair of buttons that lead to the limits. It keeps no state. The seconds are split into hours
 * and minutes on each render, and the two callbacks go unchanged to the buttons, so where a press
 * leads is up to the opener.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { splitSeconds } from '@/widgets/pickers/timeOfDay';

interface UseSummaryProps {
  /** How long the device was used that day. */
  seconds: number;
  onDurationPress: () => void;
  onPeriodPress: () => void;
}

/**
 * The constant tuple keeps its two colours in order, top to bottom: a translucent yellow that runs
 * into the background colour.
 */
const GROUND = ['#FFD321CC', ViewProps.COLOR_BG] as const;

/** The whole day, and the ways to limit the next ones. */
export function UseSummary({ seconds, onDurationPress, onPeriodPress }: UseSummaryProps) {
  // The hour part is left out at zero while the minutes stay, so 1800 seconds read "30分钟". The
  // test for `hour > 0` gives false rather than 0; a bare 0 would itself be rendered.
  const { hour, minute } = splitSeconds(seconds);
  return (
    <>
      <LinearGradient colors={GROUND} style={styles.ground}>
        <ImageView source={G_IMAGE('icon_app_user_detail.png')} style={styles.ring} />
        <View style={styles.total}>
          <Text noFit style={styles.unit}>
            {hour > 0 && (
              <>
                <Text style={styles.number}>{hour}</Text>小时
              </>
            )}
            <Text style={styles.number}>{minute}</Text>分钟
          </Text>
          <Text style={styles.caption}>使用时长</Text>
        </View>
      </LinearGradient>
      <View style={styles.buttons}>
        <LimitButton text="整机时长" onPress={onDurationPress} />
        <LimitButton text="可用时段" onPress={onPeriodPress} />
      </View>
    </>
  );
}

const LimitButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Card isInset accessibilityLabel={text} style={styles.button} onPress={onPress}>
    <Text style={styles.buttonText}>{text}</Text>
    <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
  </Card>
);

/**
 * The picture and the text over it share this height, and the text's `top` of 20 equals the
 * ground's vertical padding. That is what centres the text in the ring, so change these together.
 */
const RING = 180;

const styles = StyleSheet.create({
  ground: { alignItems: 'center', paddingVertical: 20 },
  ring: { width: RING, height: RING },
  total: { position: 'absolute', top: 20, height: RING, alignItems: 'center', justifyContent: 'center' },
  unit: { fontSize: 12, color: ViewProps.COLOR_TITLE },
  number: { fontSize: 26, fontWeight: 'bold', color: '#FF8C04' },
  caption: { ...ViewProps.TEXT_NOTE, marginTop: 4 },
  buttons: { flexDirection: 'row', gap: ViewProps.SPACE, paddingHorizontal: ViewProps.SPACE },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 52,
    paddingHorizontal: ViewProps.SPACE,
  },
  buttonText: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  arrow: { width: 8, height: 11 },
});
