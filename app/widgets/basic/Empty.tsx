import { StyleSheet } from 'react-native';
import type { ImageName } from '@/resources/images';
import { GroupErrorMakView } from './GroupErrorMakView';
import { NButton } from './NButton';

interface EmptyProps {
  text?: string;
  picture?: ImageName;
  /** A button that helps out of it, as "去添加". */
  action?: string;
  onPress?: () => void;
}

/** There is nothing yet: on a page, in a list or in a card. */
export const Empty = ({ text, picture, action, onPress }: EmptyProps) => (
  <GroupErrorMakView
    title={text}
    imageName={picture && G_IMAGE(picture)}
    style={styles.place}
    renderButton={() => action && <NButton text={action} style={styles.button} onPress={onPress} />}
  />
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, height: 'auto', paddingVertical: 40 },
  button: { width: 180, marginTop: 24 },
});
