/*
 * Draws the tab bar over the notice lists. It keeps no state of its own: activeIndex and goToPage
 * come in with the record, which also goes on whole to Tabbar, so a press changes the page there
 * and comes back as a new activeIndex. Only the look of a single tab, the widths and the height
 * are set here.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { type CustomTab, Tabbar } from '@/widgets/tabs/Tabbar';
import type { FullTabBarRecord } from '@/widgets/tabs/TabView';

export interface NoticeTab {
  title: string;
  hasUnread: boolean;
}

/** The tabs, each with a dot while something in it is unread. */
export function NotificationTabBar(record: FullTabBarRecord<NoticeTab>) {
  const { activeIndex, goToPage } = record;
  // The title is the key, so two tabs must not share one. Tabbar learns each tab's layout through
  // onLayoutTab. The dot has no text, so the unread state is also given as accessibilityValue.
  const renderTab = ({ item: { title, hasUnread }, index, onLayoutTab }: CustomTab<NoticeTab>) => (
    <Button
      key={title}
      accessibilityRole="tab"
      accessibilityLabel={title}
      accessibilityValue={hasUnread ? { text: '有未读消息' } : undefined}
      accessibilityState={{ selected: index === activeIndex }}
      style={styles.tab}
      onLayout={(event) => onLayoutTab(event, index)}
      onPress={() => goToPage(index)}
    >
      <View style={styles.content}>
        <Text noFit style={[styles.title, index === activeIndex && styles.active]}>
          {title}
        </Text>
        {hasUnread && <View style={styles.dot} />}
      </View>
    </Button>
  );
  return <Tabbar {...record} tabsContainerStyle={styles.tabs} renderTab={renderTab} style={styles.bar} />;
}

/**
 * The row is 2 * 148 = 296 wide, which fits two tabs.
 */
const WIDTH = 148;

const styles = StyleSheet.create({
  bar: { height: G_NAVBAR_HEIGHT },
  tabs: { width: 2 * WIDTH },
  tab: { width: WIDTH, height: G_NAVBAR_HEIGHT },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 15, color: ViewProps.COLOR_BODY_MINOR },
  active: { fontWeight: 'bold', color: ViewProps.COLOR_MAIN },
  dot: {
    position: 'absolute',
    top: 10,
    right: 34,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: ViewProps.COLOR_WARNING,
  },
});
