import { StyleSheet } from 'react-native';
import type { PageSound } from '@/framework/media/PageSound';
import { Button } from '@/widgets/basic/Button';
import { SoundWaves } from '@/widgets/media/SoundWaves';

interface PlayButtonProps {
  sound: PageSound;
  audioUrl: string;
  /** What is heard, for those who can't see it. */
  name: string;
  onPress: () => void;
}

/** Stands after a text that can be heard. */
export const PlayButton = ({ sound, audioUrl, name, onPress }: PlayButtonProps) => (
  <Button accessibilityLabel={`播放${name}`} style={styles.button} onPress={onPress}>
    <SoundWaves sound={sound} item={audioUrl} style={styles.waves} />
  </Button>
);

const styles = StyleSheet.create({
  button: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  waves: { width: 16, height: 16 },
});
