import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED } from '@/widgets/lists/PagedList';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import type { ShownTaggedList } from '../../flows/TaggedList';
import { type DaySection, groupByDay } from '../../records/days';
import type { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import type { TagSelection } from '../../records/KnowledgeTagGroup';
import { DayHeader } from '../../widgets/DayHeader';
import { PointArrow, PointBox } from '../../widgets/KnowledgePointCell';
import { KnowledgeTagSelector } from '../../widgets/KnowledgeTagSelector';

interface HearReadListEvents {
  onReloadTags: [];
  onReloadPress: [];
  onQueryTagData: [selection: TagSelection];
  handleOnLoadMore: [];
  onPressItem: [record: KnowledgePointEntity];
}

/** The text that was read, and where it comes from. */
const HearReadRecordCell = ({ record, onPress }: { record: KnowledgePointEntity; onPress: () => void }) => (
  <Button style={styles.row} onPress={onPress}>
    <PointBox title={record.text} line={`来源:${record.name}`} point={record}>
      <PointArrow />
    </PointBox>
  </Button>
);

export class KnowledgeHearReadListView extends BasePageView<
  { name: string },
  HearReadListEvents,
  ShownTaggedList<KnowledgePointEntity>
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.name, '管理', null, {
    style: { borderBottomWidth: 0 },
  });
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
        <VLKSectionList<KnowledgePointEntity, DaySection<KnowledgePointEntity>>
          paged={paged}
          sections={groupByDay(paged.rows)}
          ListHeaderComponent={
            <KnowledgeTagSelector
              groups={groups}
              selection={selection}
              onSelectItems={(chosen) => this.emit('onQueryTagData', chosen)}
            />
          }
          onLoadMore={() => this.emit('handleOnLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderSectionHeader={({ section: { day } }) => <DayHeader day={day} />}
          renderItem={({ item }) => <HearReadRecordCell record={item} onPress={() => this.emit('onPressItem', item)} />}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({ row: { marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE } });
