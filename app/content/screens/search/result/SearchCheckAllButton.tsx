/*
 * Draws a centred line with an arrow that names the kind of results it leads to; where to go is
 * left to onPress.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface SearchCheckAllButtonProps {
  title: string;
  onPress: () => void;
}

/** Leads from the overview to all results of a kind. */
export const SearchCheckAllButton = ({ title, onPress }: SearchCheckAllButtonProps) => (
  <Button style={styles.button} onPress={onPress}>
    <Text style={ViewProps.TEXT_BODY}>{`查看全部${title}`}</Text>
    <ImageView source={G_IMAGE('icon_cell_forward.png')} style={styles.arrow} />
  </Button>
);

/**
 * The thick lower border is the band that parts this section from the next. It counts within the
 * 54, leaving 46 for the text.
 */
const styles = StyleSheet.create({
  button: {
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderBottomWidth: 8,
    borderBottomColor: ViewProps.COLOR_BG,
  },
  arrow: { width: 12, height: 12 },
});
