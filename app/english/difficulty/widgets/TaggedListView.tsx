/*
 * Prepares what the pages of a tagged list have in common: the loading state, the sections by day
 * and the row of tags. Subclasses place these parts and add the rows. Everything is read from the
 * state, and presses go out as events, so the view itself loads nothing.
 */
import type { ReactNode } from 'react';
import { NOTHING_LOADED } from '@/widgets/lists/PagedList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { ShownTaggedList } from '../flows/TaggedList';
import { type DaySection, groupByDay } from '../records/days';
import type { KnowledgePointEntity } from '../records/KnowledgePointEntity';
import type { TagSelection } from '../records/KnowledgeTagGroup';
import { DayHeader } from './DayHeader';
import { KnowledgeTagSelector } from './KnowledgeTagSelector';

interface TaggedListEvents {
  onReloadTags: [];
  onReloadPress: [];
  onQueryTagData: [selection: TagSelection];
  handleOnLoadMore: [];
  onPressItem: [point: KnowledgePointEntity];
}

type Shown = ShownTaggedList<KnowledgePointEntity>;

/** The view of a `TaggedList`, day by day: its pages say where the tags stand and how a row looks. */
export abstract class TaggedListView extends StatePageView<{ name: string }, TaggedListEvents, Shown> {
  override hasIPhoneXBottom = true;
  /**
   * The getters read groups, selection and paged.rows at the first render, so these need values
   * before anything has loaded.
   */
  override state: Shown = { status: 'loading', groups: [], selection: {}, paged: NOTHING_LOADED };

  /** Goes to the `Page`. */
  protected get loading() {
    // Asks for the tags again, while onPressReload in `list` emits a different event for the rows.
    return { status: this.state.status, onReloadPress: () => this.emit('onReloadTags') };
  }

  /** Goes to the `VLKSectionList`. */
  protected get list() {
    const { paged } = this.state;
    return {
      paged,
      sections: groupByDay(paged.rows),
      // Passes no page number; the listener has to know which rows come next.
      onLoadMore: () => this.emit('handleOnLoadMore'),
      onPressReload: () => this.emit('onReloadPress'),
      renderSectionHeader: ({ section }: { section: DaySection<KnowledgePointEntity> }) => (
        <DayHeader day={section.day} />
      ),
    };
  }

  protected renderTags(): ReactNode {
    const { groups, selection } = this.state;
    return (
      <KnowledgeTagSelector
        groups={groups}
        selection={selection}
        onSelectItems={(chosen) => this.emit('onQueryTagData', chosen)}
      />
    );
  }
}
