/*
 * Lists the tags with their counts below a heading that gives their number. It keeps no state of
 * its own beyond the loaded value: presses go to the controller as events, and a change shows up
 * here when the tags are loaded again.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { PListView } from '@/widgets/lists/PListView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { AlbumTag } from '../../../records/AlbumTag';

interface TagManagerEvents {
  /**
   * Carries no tag, because the editor loads the list by type itself.
   */
  onPressEdit: [];
  onPressItem: [tag: AlbumTag];
}

export class AlbumTagManagerView extends ValuePageView<AlbumTag[], object, TagManagerEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('标签管理', G_IMAGE('icon_group_add.png'));
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    // Before the first value the heading counts 0 and offers no edit action, as there would be
    // nothing to edit.
    const { value: tags = [] } = this.state;
    return (
      <Page isFixed {...this.loading}>
        <PListView
          data={tags}
          ListHeaderComponent={
            <SectionTitle
              title={`全部标签 (${tags.length})`}
              icon="cm_edit_icon.png"
              action={tags.length > 0 ? '编辑' : undefined}
              onPress={() => this.emit('onPressEdit')}
            />
          }
          renderItem={({ item }: { item: AlbumTag }) => (
            <Card>
              <Row title={item.name} lines={item.countText} onPress={() => this.emit('onPressItem', item)} />
            </Card>
          )}
        />
      </Page>
    );
  }
}
