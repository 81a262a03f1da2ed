import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** Lightens a picture that reaches up to the phone's clock, which is dark. */
export const ClockShine = () => <LinearGradient colors={['#FFFFFFCC', '#FFFFFF00']} style={styles.shine} />;

const styles = StyleSheet.create({
  shine: { position: 'absolute', top: 0, left: 0, right: 0, height: G_STATUS_HEIGHT * 1.5, pointerEvents: 'none' },
});
