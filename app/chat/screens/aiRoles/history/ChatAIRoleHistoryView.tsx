/*
 * Shows sessions grouped by day, each day as a header over a block of rows with rounded outer
 * corners. The days arrive through the base page's value, are turned into sections on each render,
 * and a tapped row goes out as an event with its whole session.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, Utils, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { AIRoleSession, AIRoleSessionDay } from '../../../records/AIRoleSession';

interface HistoryEvents {
  onItemPress: [session: AIRoleSession];
}

export class ChatAIRoleHistoryView extends ValuePageView<AIRoleSessionDay[], object, HistoryEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('AI互动记录', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });

  /**
   * The corners depend on the place within the day, not within the list. A day with a single
   * session is first and last at once and gets all four corners rounded.
   */
  private renderSession(session: AIRoleSession, isFirst: boolean, isLast: boolean): ReactNode {
    return (
      <Button
        accessibilityLabel={`${session.name} ${Utils.formatMomentDate(session.created)}`}
        style={[styles.row, isFirst && styles.first, isLast && styles.last]}
        onPress={() => this.emit('onItemPress', session)}
      >
        <ImageView needPlaceholder source={G_URI_IMAGE(session.cover)} resizeMode="contain" style={styles.cover} />
        <Text numberOfLines={1} style={styles.name}>
          {session.name}
        </Text>
        <Text style={ViewProps.TEXT_SMALL}>{Utils.formatMomentDate(session.created)}</Text>
      </Button>
    );
  }

  override renderChildren(): ReactNode {
    // Until something has been loaded there is no value, and the page renders with an empty list.
    const { value: days = [] } = this.state;
    // A day without records would leave a header with nothing under it, so it is taken out before
    // the sections are made.
    const sections = days
      .filter(({ records }) => records.length > 0)
      .map(({ day: title, records: data }) => ({ title, data }));
    return (
      <Page isFixed {...this.loading}>
        <VLKSectionList<AIRoleSession, { title: string; data: AIRoleSession[] }>
          sections={sections}
          renderSectionHeader={({ section }) => <GroupHeader title={section.title} style={styles.day} />}
          renderItem={({ item, index, section }) =>
            this.renderSession(item, index === 0, index === section.data.length - 1)
          }
          ListFooterComponent={<Text style={styles.end}>没有更多了</Text>}
        />
      </Page>
    );
  }
}

/**
 * The cover lies outside the row's layout, so the texts keep clear of it by padding: 15 to its
 * left edge, 50 for its width and 12 as a gap make 77. Its top of 10 centres 50 in a height of 70.
 * Changing one of these means changing the others.
 */
const styles = StyleSheet.create({
  day: { marginHorizontal: ViewProps.SPACE, backgroundColor: 'transparent' },
  row: {
    height: 70,
    justifyContent: 'center',
    gap: 4,
    marginHorizontal: ViewProps.SPACE,
    paddingLeft: 77,
    paddingRight: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  first: { borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  last: { borderBottomLeftRadius: 15, borderBottomRightRadius: 15 },
  cover: { position: 'absolute', left: 15, top: 10, width: 50, height: 50, borderRadius: 12, overflow: 'hidden' },
  name: ViewProps.TEXT_TITLE,
  end: { ...ViewProps.TEXT_NOTE, paddingVertical: 20, textAlign: 'center' },
});
