import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

/** The sunny ground of the reading reports. */
export const ReadingGround = ({ children }: { children: ReactNode }) => (
  <LinearGradient colors={['#FFC72E', '#FFDA42']} style={styles.page}>
    {children}
  </LinearGradient>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
