import { createContext, type ReactNode, type RefObject, useContext } from 'react';
import { ScrollView, type ScrollViewInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Loaded } from '@/framework/loading/LoadedValue';
import { KeyboardArea } from '@/framework/screen/KeyboardArea';
import { PageShownContext } from '@/framework/screen/PageShown';
import { BottomRoom } from '@/framework/style/BottomRoom';
import { ViewProps } from '@/framework/style/ViewProps';
import { LoadingCover } from '../lists/LoadingView';
import { ListRefreshControl } from '../lists/refresh/ListRefreshControl';
import { GroupNetErrorView } from './GroupNetErrorView';

interface PageProps {
  children?: ReactNode;
  /** The page holds a list or a player, which fills it: only that scrolls. */
  isFixed?: boolean;
  /** Stays at the top, as a warning about what is below. */
  top?: ReactNode;
  /** Stays at the bottom, as a rule a `BottomBar`. */
  bottom?: ReactNode;
  /** Of what the page shows: until it is there, the page says that it loads or that this has failed. */
  status?: Loaded<unknown>['status'];
  /** There is nothing to show yet. */
  isLoading?: boolean;
  /** There is nothing to show, since the load has failed. */
  isFailed?: boolean;
  onReloadPress?: () => void;
  /** Pulling the page down loads it again. */
  onRefresh?: () => void;
  /** For a ground of its own colour. */
  style?: StyleProp<ViewStyle>;
  scroller?: RefObject<ScrollViewInstance | null>;
}

/** Whether what stands here is only drawn once its page has loaded. */
export const PageHasLoaded = createContext(false);

/** What the phone's own bar covers of a list that reaches the bottom edge. A page without this ground sets it itself. */
export const CoveredEnd = createContext(0);

/** The ground of a page under its navigation bar. Its cards keep their distances by themselves. */
export function Page(props: PageProps) {
  const { children, isFixed = false, top, bottom, status } = props;
  const { isLoading = status && status === 'loading', isFailed = status === 'failed' } = props;
  const { onReloadPress, onRefresh, style, scroller } = props;
  const roomBelow = useContext(BottomRoom);
  const isShown = useContext(PageShownContext);
  const renderContent = (): ReactNode => {
    if (isLoading) return <LoadingCover />;
    if (isFailed) return <GroupNetErrorView onReloadPress={onReloadPress} />;
    if (isFixed) return children;
    return (
      <KeyboardArea isScrolled style={styles.body}>
        <ScrollView
          ref={scroller}
          automaticallyAdjustKeyboardInsets
          // See `ListCore`.
          scrollsToTop={isShown}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          refreshControl={onRefresh && <ListRefreshControl refreshing={false} onRefresh={onRefresh} />}
          contentContainerStyle={[styles.content, !bottom && styles.end]}
        >
          {children}
        </ScrollView>
      </KeyboardArea>
    );
  };
  return (
    <View style={[styles.page, { marginBottom: -roomBelow }, style]}>
      {!isLoading && !isFailed && top}
      <PageHasLoaded.Provider value={isLoading === false}>
        <CoveredEnd value={bottom || !isFixed ? 0 : G_IOS_IPHONEX_MARGIN_BOTTOM}>
          <View style={styles.body}>{renderContent()}</View>
        </CoveredEnd>
      </PageHasLoaded.Provider>
      {!isLoading && !isFailed && bottom}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.COLOR_BG },
  body: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: ViewProps.SPACE },
  end: { paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM },
});
