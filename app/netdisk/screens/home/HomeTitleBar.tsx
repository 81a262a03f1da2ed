/*
 * Lays out the bar above the lists: a wide back button carrying the title at the left and whatever
 * the page passes as children at the right. It decides nothing itself; a press calls onBack.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { NavBarStyles } from '@/framework/style/NavBarStyles';
import { Button } from '@/widgets/basic/Button';
import { BackTitle } from '../../widgets/BackTitle';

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
      <BackTitle title={title} />
    </Button>
    <View style={styles.right}>{children}</View>
  </View>
);

/**
 * The right box is rendered even without children; space-between keeps the back button at the left
 * either way.
 */
const styles = StyleSheet.create({
  bar: { right: 0, justifyContent: 'space-between', paddingRight: ViewProps.SPACE },
  back: { justifyContent: 'center', minWidth: 200, height: G_NAVBAR_HEIGHT, paddingLeft: ViewProps.SPACE },
  right: { height: G_NAVBAR_HEIGHT, justifyContent: 'center' },
});
