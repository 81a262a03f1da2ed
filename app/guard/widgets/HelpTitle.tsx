import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface HelpTitleProps {
  title: string;
  /** Explains what stands under the title. */
  onPress: () => void;
  /** At the right end. */
  children?: ReactNode;
}

/** Stands over rows, with a question mark for those who want to know more. */
export const HelpTitle = ({ title, onPress, children }: HelpTitleProps) => (
  <View style={styles.line}>
    <Text accessibilityRole="header" style={ViewProps.TEXT_HEADING}>
      {title}
    </Text>
    <Button accessibilityLabel={`${title}说明`} onPress={onPress}>
      <ImageView source={G_IMAGE('icon_commom_help_1.png')} style={styles.help} />
    </Button>
    {children && <View style={styles.end}>{children}</View>}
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
  end: { flex: 1, alignItems: 'flex-end' },
  help: { width: 18, height: 18 },
});
