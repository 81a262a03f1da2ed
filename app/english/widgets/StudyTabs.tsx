import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { AnimateNav, type AnimateNavProps } from '@/widgets/common/AnimateNav';
import { PagedTabView, type PagedTabViewProps } from '@/widgets/tabs/PagedTabView';
import { Tabbar } from '@/widgets/tabs/Tabbar';
import type { StudyKind } from '../flows/studyKinds';
import type { StudyItem } from '../records/StudyItem';

interface StudyTabsProps extends PagedTabViewProps<StudyKind, StudyItem> {
  /** Stands under the navigation bar, and scrolls away. */
  header: ReactNode;
  headerHeight: number;
  nav: Omit<AnimateNavProps, 'scrollY'>;
}

const TABBAR_HEIGHT = 60;
/** The tab bar reaches up into the header, which is seen behind its round corners. */
const OVERLAP = 30;

/** The height of a header with this much in it. With half a point a line of it would stay under the navigation bar. */
export const studyHeaderHeight = (contentHeight: number): number =>
  Math.round(ViewProps.NAV_HEIGHT + contentHeight + OVERLAP + 20);

/** What the child studies, in tabs under a yellow header. */
export function StudyTabs({ header, headerHeight, nav, ...tabs }: StudyTabsProps) {
  const [scrollY, setScrollY] = useState(() => new Animated.Value(0));
  const goneAt = headerHeight - ViewProps.NAV_HEIGHT - OVERLAP;
  const groundOpacity = scrollY.interpolate({
    inputRange: [goneAt - 1, goneAt],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  return (
    <View style={styles.page}>
      <PagedTabView
        headerRespond
        {...tabs}
        makeHeaderHeight={() => headerHeight - OVERLAP}
        frozeTop={ViewProps.NAV_HEIGHT}
        makeScrollTrans={setScrollY}
        renderScrollHeader={() => (
          <LinearGradient
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            colors={['#FFB604', '#FFD321']}
            style={[styles.header, { height: headerHeight }]}
          >
            {header}
          </LinearGradient>
        )}
        renderTabBar={(bar) => (
          <View>
            <Animated.View style={[styles.ground, { opacity: groundOpacity }]} />
            <Tabbar {...bar} averageTab style={styles.tabbar} />
          </View>
        )}
      />
      <AnimateNav {...nav} titleShowAlway scrollY={scrollY} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  header: { paddingTop: ViewProps.NAV_HEIGHT, alignItems: 'center' },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: ViewProps.BG_COLOR_2 },
  tabbar: {
    height: TABBAR_HEIGHT,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    borderBottomWidth: 0,
    backgroundColor: ViewProps.COLOR_BG,
  },
});
