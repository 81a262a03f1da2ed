import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { NavBarStyles } from '@/framework/style/NavBarStyles';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface HomeTitleBarProps {
  title: string;
  /** A button at the right. */
  children?: ReactNode;
  onBack: () => void;
}

/** Stands over the lists. The title belongs to the back button. */
export const HomeTitleBar = ({ title, children, onBack }: HomeTitleBarProps) => (
  <View style={[NavBarStyles.navBar, styles.bar]}>
    <Button accessibilityLabel="返回" accessibilityValue={{ text: title }} style={styles.back} onPress={onBack}>
      <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.arrow} />
      <Text noFit numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </Button>
    <View style={styles.right}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  bar: { right: 0, justifyContent: 'space-between', paddingRight: ViewProps.SPACE },
  back: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minWidth: 200,
    height: G_NAVBAR_HEIGHT,
    paddingLeft: ViewProps.SPACE,
  },
  right: { height: G_NAVBAR_HEIGHT, justifyContent: 'center' },
  arrow: { width: 8, height: 14 },
  title: { flexShrink: 1, fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
