import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

const SHOWN_MS = 4000;

/** Says what the button at the bottom is for, and goes by itself. */
export function ChatGuideView({ onEnd }: { onEnd: () => void }) {
  useEffect(() => {
    const timer = setTimeout(onEnd, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [onEnd]);
  return (
    <ImageView
      source={G_IMAGE('icon_chat_guide_1.png')}
      accessibilityLabel="按住说话，发给宝宝的设备"
      style={styles.picture}
    />
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', right: 15, bottom: 8, width: 182, height: 73 },
});
