/*
 * Lays out a row of buttons, each a picture above its label, from a list of tuples. Entries that
 * are false or undefined draw nothing, so a page can write a condition straight into the list.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import type { ImageName } from '@/resources/images';
import { Button } from './Button';
import { ImageView } from './ImageView';

/**
 * The label is also the React key and what a screen reader says, so it has to be unique within one
 * bar.
 */
export type IconAction = [label: string, picture: ImageName, onPress?: () => void];

/** The bar at the bottom of a page with more actions than a `BottomBar` has room for. They share the width. */
export const IconBar = ({ actions }: { actions: readonly (IconAction | false | undefined)[] }) => (
  <View style={styles.bar}>
    {actions.map(
      (action) =>
        action && (
          <Button key={action[0]} accessibilityLabel={action[0]} style={styles.action} onPress={action[2]}>
            <ImageView source={G_IMAGE(action[1])} style={styles.picture} />
            <Text noFit numberOfLines={1} style={styles.label}>
              {action[0]}
            </Text>
          </Button>
        ),
    )}
  </View>
);

/**
 * Each action has `flex: 1`, and a left out one takes no width: of four entries with one false,
 * the other three get a third each.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 -3px 6px #4D63801A',
  },
  action: { flex: 1, height: 68, alignItems: 'center', justifyContent: 'center', gap: 5 },
  picture: { width: 22, height: 22 },
  label: { fontSize: 11, fontWeight: '600', color: ViewProps.COLOR_BODY },
});
