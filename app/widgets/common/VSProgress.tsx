import { StyleSheet, View } from 'react-native';
import { VSComponent } from './VSComponent';

interface VSProgressProps {
  /** The share of the orange half, from 0 to 1. */
  progress: number;
  width: number;
  height: number;
}

/** Two sides of a vote against each other; neither ever vanishes. */
export function VSProgress({ progress, width, height }: VSProgressProps) {
  const slant = height / Math.tan(Math.PI / 3);
  const least = height / 2 + slant / 2 + 5;
  const orange = Math.min(Math.max(width * progress, least), width - least);
  const half = { mHeight: height, smallRadius: 1, bigRadius: 1.5 };
  return (
    <View style={{ width, height }}>
      <VSComponent {...half} mWidth={orange + slant / 2} style={styles.left} />
      <VSComponent {...half} invert mWidth={width - orange + slant / 2} style={styles.right} />
    </View>
  );
}

const styles = StyleSheet.create({
  left: { position: 'absolute', left: 0 },
  right: { position: 'absolute', right: 0 },
});
