import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED } from '@/widgets/lists/PagedList';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import type { ShownTaggedList } from '../../flows/TaggedList';
import { type DaySection, groupByDay } from '../../records/days';
import type { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import type { TagSelection } from '../../records/KnowledgeTagGroup';
import { DayHeader } from '../../widgets/DayHeader';
import { KnowledgePointCell } from '../../widgets/KnowledgePointCell';
import { KnowledgeTagSelector } from '../../widgets/KnowledgeTagSelector';

interface KnowledgeListEvents {
  onReloadTags: [];
  onReloadPress: [];
  onQueryTagData: [selection: TagSelection];
  handleOnLoadMore: [];
  onPressItem: [point: KnowledgePointEntity];
}

export class KnowledgeListView extends BasePageView<
  { name: string },
  KnowledgeListEvents,
  ShownTaggedList<KnowledgePointEntity>
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.name, '管理');
  override hasIPhoneXBottom = true;
  override state: ShownTaggedList<KnowledgePointEntity> = {
    status: 'loading',
    groups: [],
    selection: {},
    paged: NOTHING_LOADED,
  };

  reloadData(shown: Partial<ShownTaggedList<KnowledgePointEntity>>): void {
    this.setState(shown as ShownTaggedList<KnowledgePointEntity>);
  }

  override renderChildren(): ReactNode {
    const { status, groups, selection, paged } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadTags')}>
        <KnowledgeTagSelector
          groups={groups}
          selection={selection}
          onSelectItems={(chosen) => this.emit('onQueryTagData', chosen)}
        />
        <VLKSectionList<KnowledgePointEntity, DaySection<KnowledgePointEntity>>
          paged={paged}
          sections={groupByDay(paged.rows)}
          onLoadMore={() => this.emit('handleOnLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderEmptyComponent={() => <Empty text="暂无内容" />}
          renderSectionHeader={({ section: { day } }) => <DayHeader day={day} />}
          renderItem={({ item }) => <KnowledgePointCell point={item} onPress={() => this.emit('onPressItem', item)} />}
        />
      </Page>
    );
  }
}
