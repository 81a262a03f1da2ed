import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import type { ImageName } from '@/resources/images';
import { Button } from './Button';
import { Image } from './Image';
import { ImageView } from './ImageView';

interface SectionTitleProps {
  title: string;
  /** A short bar before it: what follows is of another kind than what stands above. */
  hasBar?: boolean;
  /** At the right end, as "查看更多". */
  action?: string;
  /** Before the action, in place of the arrow behind it; `null` for neither. */
  icon?: ImageName | null;
  iconColor?: string;
  onPress?: () => void;
}

/** Stands over cards, or as the first thing in one. */
export const SectionTitle = ({ title, hasBar = false, action, icon, iconColor, onPress }: SectionTitleProps) => (
  <View style={styles.line}>
    {hasBar && <View style={styles.bar} />}
    <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {action ? (
      <Button accessibilityLabel={`${title} ${action}`} style={styles.action} onPress={onPress}>
        {icon && <Image source={G_IMAGE(icon) as number} tintColor={iconColor} style={styles.icon} />}
        <Text style={ViewProps.TEXT_NOTE}>{action}</Text>
        {icon === undefined && <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />}
      </Button>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  // What follows keeps a distance of its own.
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: ViewProps.SPACE,
    marginBottom: -4,
    paddingHorizontal: ViewProps.SPACE,
  },
  bar: { width: 4, height: 16, marginRight: 6, borderRadius: 2, backgroundColor: ViewProps.COLOR_MAIN },
  title: { ...ViewProps.TEXT_HEADING, flex: 1 },
  action: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 16, height: 16, marginRight: 4 },
  arrow: { width: 8, height: 11, marginLeft: 4 },
});
