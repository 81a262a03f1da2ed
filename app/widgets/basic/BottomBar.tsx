import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework/style/ViewProps';

/** The bar at the bottom of a page; its one or two `NButton`s share the width. */
export const BottomBar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>
    {Children.map(children, (button) => button && <View style={styles.place}>{button}</View>)}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: ViewProps.SPACE,
    paddingTop: 10,
    paddingBottom: 10 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 -3px 6px #4D63801A',
  },
  place: { flex: 1 },
});
