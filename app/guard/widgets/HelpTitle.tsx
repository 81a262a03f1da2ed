import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface HelpTitleProps {
  title: string;
  /** Explains what stands under the title. */
  onPress: () => void;
}

/** Stands over rows, with a question mark for those who want to know more. */
export const HelpTitle = ({ title, onPress }: HelpTitleProps) => (
  <View style={styles.line}>
    <Text accessibilityRole="header" style={ViewProps.TEXT_HEADING}>
      {title}
    </Text>
    <Button accessibilityLabel={`${title}说明`} onPress={onPress}>
      <ImageView source={G_IMAGE('icon_commom_help_1.png')} style={styles.help} />
    </Button>
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingTop: ViewProps.SPACE,
    paddingHorizontal: ViewProps.SPACE,
  },
  help: { width: 18, height: 18 },
});
