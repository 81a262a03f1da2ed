import { StyleSheet } from 'react-native';
import { LoadingPicture } from './LoadingView';

/** A white cover with the loading picture, for content that must not show before it is complete. */
export const LoadingFullView = () => <LoadingPicture style={styles.cover} />;

const styles = StyleSheet.create({
  cover: { position: 'absolute', width: '100%', height: '100%', borderRadius: 12, backgroundColor: '#FFF' },
});
