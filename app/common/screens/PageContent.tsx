/*
 * Shows one of three things in a page's container, by its load state: the page's own content, a
 * loading cover, or an error view with a way to reload.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { LoadingCover } from '@/widgets/lists/LoadingView';

export type LoadState = 'loading' | 'loaded' | 'failed';

interface PageContentProps {
  loadState: LoadState;
  onReloadPress: () => void;
  /**
   * Mounted only in the 'loaded' state, so whatever state the content holds is lost when the page
   * goes back to 'loading'.
   */
  children: ReactNode;
}

/** What stands under the navigation bar of a page that loads everything at once. */
export const PageContent = ({ loadState, onReloadPress, children }: PageContentProps) => (
  <View style={ViewProps.CONTAINER_NORMAL_STYLE}>
    {loadState === 'loaded' && children}
    {loadState === 'loading' && <LoadingCover />}
    {loadState === 'failed' && <GroupNetErrorView style={styles.failure} onReloadPress={onReloadPress} />}
  </View>
);

const styles = StyleSheet.create({
  failure: { backgroundColor: ViewProps.BG_COLOR_2 },
});
