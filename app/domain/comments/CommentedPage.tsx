/*
 * Joins the loading state of a main value with a comment list that loads itself. The list is
 * mounted while the value is still undefined, but hidden, so its requests don't wait for the
 * value.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Loaded } from '@/framework';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { CommentListComponent, type CommentListComponentProps } from './CommentListComponent';

interface CommentedPageProps<Value> extends Omit<CommentListComponentProps, 'renderHeader'> {
  loaded: Loaded<Value>;
  renderHeader: (value: Value) => ReactNode;
  onReloadPress: () => void;
}

/** Something, and what others say about it below. Both are asked for at once and appear together. */
export function CommentedPage<Value>({ loaded, renderHeader, onReloadPress, ...comments }: CommentedPageProps<Value>) {
  // A failure is checked first and replaces the whole page, which unmounts the comment list. Just
  // undefined counts as not loaded; null would be shown.
  const { value, status } = loaded;
  if (status === 'failed') return <GroupNetErrorView onReloadPress={onReloadPress} />;
  return (
    <>
      <View style={value === undefined ? styles.hidden : styles.page}>
        <CommentListComponent
          {...comments}
          needShowLoading={false}
          renderHeader={() => value !== undefined && renderHeader(value)}
        />
      </View>
      {value === undefined && <LoadingCover />}
    </>
  );
}

/**
 * display none takes the list out of the layout but leaves it mounted.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { display: 'none' },
});
