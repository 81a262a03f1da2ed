import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { UnderlineText } from './UnderlineText';

interface TutorialLineProps {
  /** What stands before the link, as "4、查阅". */
  lead: string;
  link: string;
  onPress: () => void;
}

/** The last of some notes, which leads to how something is done. */
export const TutorialLine = ({ lead, link, onPress }: TutorialLineProps) => (
  <Button accessibilityLabel={lead + link} role="link" pressInOpacity={1} onPress={onPress}>
    <View style={styles.line}>
      <Text style={ViewProps.TEXT_NOTE}>{lead}</Text>
      <UnderlineText style={styles.link} underlineStyle={styles.underline}>
        {link}
      </UnderlineText>
    </View>
  </Button>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  link: { ...ViewProps.TEXT_NOTE, color: ViewProps.COLOR_MAIN },
  underline: { marginTop: 0, backgroundColor: ViewProps.COLOR_MAIN },
});
