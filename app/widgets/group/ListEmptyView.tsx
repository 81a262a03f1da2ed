/*
 * Places `Empty` near the top instead of filling the space, with a picture and text of fixed size;
 * the caller's style can override the placement, not those two.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Empty } from '../basic/Empty';

/** `Empty` for a list without rows. */
export const ListEmptyView = ({ info = '', style }: { info?: string; style?: StyleProp<ViewStyle> }) => (
  <Empty text={info} pictureStyle={styles.picture} textStyle={styles.info} style={[styles.place, style]} />
);

const styles = StyleSheet.create({
  place: { flexGrow: 0, justifyContent: 'flex-start', paddingTop: 60, paddingBottom: 120 },
  picture: { width: 200, height: 133 },
  info: { marginTop: 28, fontSize: 13, color: '#4D4D4D' },
});
