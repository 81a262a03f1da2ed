/*
 * Draws the reading records in sections, with the tag selector as the header of the list, so that
 * the tags scroll away with the rows. The state, the shared list props and the tags come from the
 * base class, and this class adds the bar, the cell and the order of the parts.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Page } from '@/widgets/basic/Page';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import type { DaySection } from '../../records/days';
import type { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import { PointArrow, PointBox } from '../../widgets/KnowledgePointCell';
import { TaggedListView } from '../../widgets/TaggedListView';

/** The text that was read, and where it comes from. */
const HearReadRecordCell = ({ record, onPress }: { record: KnowledgePointEntity; onPress: () => void }) => (
  <Button style={styles.row} onPress={onPress}>
    <PointBox title={record.text} line={`来源:${record.name}`} point={record}>
      <PointArrow />
    </PointBox>
  </Button>
);

export class KnowledgeHearReadListView extends TaggedListView {
  /**
   * The title comes from the args, which the controller fills with an empty string if it was given
   * no name.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.name, '管理', null, {
    style: { borderBottomWidth: 0 },
  });

  /**
   * The shared props are spread first, so the header and the cell given after them win over any of
   * the same name.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed {...this.loading}>
        <VLKSectionList<KnowledgePointEntity, DaySection<KnowledgePointEntity>>
          {...this.list}
          ListHeaderComponent={<>{this.renderTags()}</>}
          renderItem={({ item }) => <HearReadRecordCell record={item} onPress={() => this.emit('onPressItem', item)} />}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({ row: { marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE } });
