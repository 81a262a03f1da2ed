/*
 * Draws the navigation bar of the award page: a back button, the tabs in the middle and a text
 * button for the address on the right. The paging props go through to Tabbar untouched, while the
 * two side presses are taken out and used here. The tab names come from TAB_DATA, which is copied
 * because it is readonly.
 */
import type { Animated } from 'react-native';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Tabbar } from '@/widgets/tabs/Tabbar';
import { TAB_DATA } from './awardTabs';

/**
 * activeTab, goToPage and scrollValue are spread into Tabbar before the fixed props, so a prop set
 * here wins over a passed one of the same name.
 */
interface MyAwardTabBarProps {
  activeTab: number;
  goToPage: (index: number) => void;
  scrollValue: Animated.Value;
  onLeftPress: () => void;
  onRightPress: () => void;
}

/** The tabs stand in the place of the page's title. */
export const MyAwardTabBar = ({ onLeftPress, onRightPress, ...tabs }: MyAwardTabBarProps) => (
  <Tabbar
    {...tabs}
    tabs={[...TAB_DATA]}
    tabNameConvert={({ title }) => title}
    activeTextStyle={styles.activeTitle}
    inactiveTextStyle={styles.title}
    tabsContainerStyle={styles.tabs}
    underLineHidden
    style={styles.bar}
    renderLeftView={() => (
      <Button accessibilityLabel="返回" style={styles.back} onPress={onLeftPress}>
        <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.backPicture} />
      </Button>
    )}
    renderRightView={() => (
      <Button accessibilityLabel="修改地址" style={styles.address} onPress={onRightPress}>
        <Text noFit style={styles.addressText}>
          修改地址
        </Text>
      </Button>
    )}
  />
);

/** Room for the text on the right. */
const SIDE_WIDTH = 72;

/**
 * The tabs leave 72 on both sides and never grow past 216: a window 375 wide leaves 231 and gives
 * 216, one 320 wide gives 176. SIDE_WIDTH must be declared above this call, which reads it as the
 * module loads.
 */
const styles = StyleSheet.create({
  bar: { height: G_NAVBAR_HEIGHT },
  tabs: { width: Math.min(216, G_WIN_WIDTH - 2 * SIDE_WIDTH) },
  title: { fontSize: 18, color: ViewProps.COLOR_BODY_MINOR },
  activeTitle: { fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_MAIN },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  backPicture: { width: 8, height: 14 },
  address: { height: 44, paddingRight: 12, alignItems: 'flex-end', justifyContent: 'center' },
  addressText: { fontSize: 14, color: ViewProps.COLOR_BODY },
});
