/*
 * Draws a centred icon and title on a gradient that runs from left to right, with texts and
 * colours taken from the given look. The caller's style comes last and can override the band's
 * own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import type { AwardPlanLook } from './awardPlans';

/** Stands over the awards of one plan. */
export const AwardPlanHeader = ({ look, style }: { look: AwardPlanLook; style?: StyleProp<ViewStyle> }) => (
  <LinearGradient colors={look.gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={[styles.header, style]}>
    <ImageView source={G_IMAGE(look.icon)} style={styles.icon} />
    <Text noFit accessibilityRole="header" style={[styles.title, { color: look.titleColor }]}>
      {look.title}
    </Text>
  </LinearGradient>
);

/**
 * The title has no colour here, since it comes from the look and differs by plan.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, height: 40 },
  icon: { width: 20, height: 20 },
  title: { fontSize: 15, fontWeight: '600' },
});
