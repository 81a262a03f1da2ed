/*
 * Draws the points in sections below the tag selector. The tags stand outside the list, so they
 * stay in place while the rows scroll.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import type { DaySection } from '../../records/days';
import type { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import { KnowledgePointCell } from '../../widgets/KnowledgePointCell';
import { TaggedListView } from '../../widgets/TaggedListView';

export class KnowledgeListView extends TaggedListView {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.name, '管理');

  override renderChildren(): ReactNode {
    // The shared list props come first, so the empty view and the cell given here take precedence.
    return (
      <Page isFixed {...this.loading}>
        {this.renderTags()}
        <VLKSectionList<KnowledgePointEntity, DaySection<KnowledgePointEntity>>
          {...this.list}
          renderEmptyComponent={() => <Empty text="暂无内容" />}
          renderItem={({ item }) => <KnowledgePointCell point={item} onPress={() => this.emit('onPressItem', item)} />}
        />
      </Page>
    );
  }
}
