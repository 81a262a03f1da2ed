/*
 * Lays out a tab as a search entry, a header with title and actions, and a DiskList below. ListTab
 * takes out the props it needs itself and spreads the rest onto the list, so list behaviour is set
 * by the caller. ListAction is the small picture button meant for the actions.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { PListViewProps } from '@/widgets/lists/PListView';
import { DiskList } from '../../../widgets/DiskList';
import { SearchEntry } from '../../../widgets/SearchEntry';

interface ListActionProps {
  picture: ImageName;
  /**
   * Both the visible text and the label for screen readers.
   */
  text: string;
  /**
   * Only halves the opacity; the action can still be pressed.
   */
  isFaint?: boolean;
  onPress: () => void;
}

/** Over a list, or in the page's bar. */
export const ListAction = ({ picture, text, isFaint, onPress }: ListActionProps) => (
  <Button accessibilityLabel={text} style={[styles.action, isFaint && styles.faint]} onPress={onPress}>
    <ImageView source={G_IMAGE(picture)} style={styles.picture} />
    <Text noFit style={styles.text}>
      {text}
    </Text>
  </Button>
);

/**
 * Whatever isn't named here reaches DiskList untouched, paged included, though paged is also read
 * for the number of rows. That number goes through Boolean because a bare 0 would be rendered as
 * text outside a Text, which React Native rejects.
 */
interface ListTabProps<Row> extends PListViewProps<Row> {
  /** Without it nothing can be searched yet. */
  searchHint?: string;
  /**
   * Reached through the search entry alone, so without searchHint it is never called.
   */
  onSearch: () => void;
  /** Over the list, once there are rows. */
  title?: string;
  /**
   * Part of the header, so they need a title and at least one row to appear.
   */
  actions?: ReactNode;
}

/** A tab that leads to its own search, with a list. */
export const ListTab = <Row,>({ searchHint, onSearch, title, actions, ...list }: ListTabProps<Row>) => (
  <View style={styles.tab}>
    {searchHint && <SearchEntry text={searchHint} onPress={onSearch} />}
    {title && Boolean(list.paged?.rows.length) && (
      <View style={styles.header}>
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {actions}
      </View>
    )}
    <DiskList {...list} />
  </View>
);

const styles = StyleSheet.create({
  tab: { flex: 1, paddingTop: ViewProps.NAV_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 40,
    paddingHorizontal: ViewProps.SPACE,
  },
  title: { ...ViewProps.TEXT_BODY, flex: 1, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 32 },
  text: { ...ViewProps.TEXT_SMALL, color: ViewProps.COLOR_BODY_MINOR },
  faint: { opacity: 0.5 },
  picture: { width: 16, height: 16 },
});
