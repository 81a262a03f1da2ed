/*
 * Draws a time as a small centred pill. A null time falls through the `&&` and React draws nothing
 * for it, so callers can pass it unchecked.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';

/** When the messages below it were sent. */
export const TimeLabel = ({ time }: { time: string | null }) =>
  time && (
    <View style={styles.line}>
      <Text noFit style={styles.time}>
        {time}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  line: { alignItems: 'center', marginTop: ViewProps.SPACE },
  time: {
    ...ViewProps.TEXT_SMALL,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 11,
    color: ViewProps.COLOR_BODY_MINOR,
    backgroundColor: ViewProps.COLOR_SPLIT,
    overflow: 'hidden',
  },
});
