/*
 * Fills a page with a yellow gradient and wraps its content in CoveredEnd, which is given the
 * bottom margin of the device.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CoveredEnd } from '@/widgets/basic/Page';

/** The sunny ground of the reading reports. */
export const ReadingGround = ({ children }: { children: ReactNode }) => (
  <LinearGradient colors={['#FFC72E', '#FFDA42']} style={styles.page}>
    <CoveredEnd value={G_IOS_IPHONEX_MARGIN_BOTTOM}>{children}</CoveredEnd>
  </LinearGradient>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
