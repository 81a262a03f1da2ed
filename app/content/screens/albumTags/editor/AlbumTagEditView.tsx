/*
 * Draws the tags with a tick, a count and an edit button, below a bar for the selection and above
 * a delete button. The ticks live in this view's state, and the controller learns of them when
 * deleteTags carries their uids. Loaded tags come in through reloadData, which brings the
 * selection in line with them. Renaming and closing are passed on as events, too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Loaded } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { SelectionBar } from '@/widgets/flows/SelectionBar';
import { PListView } from '@/widgets/lists/PListView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { AlbumTag } from '../../../records/AlbumTag';

interface TagEditEvents {
  onBackOff: [];
  onPressEditTagName: [tag: AlbumTag];
  /**
   * The list may be empty, as the delete button isn't disabled without a tick; the controller
   * answers that with a toast.
   */
  deleteTags: [uids: Id[]];
}

interface TagEditState extends Loaded<AlbumTag[]> {
  /**
   * Holds uids, not tags: a rename puts a new object in the list, and its tick must survive that.
   */
  selected: RowSelection<Id>;
}

export class AlbumTagEditView extends ValuePageView<AlbumTag[], object, TagEditEvents, TagEditState> {
  override hasIPhoneXBottom = true;
  override state: TagEditState = { status: 'loading', selected: new RowSelection<Id>() };

  override reloadData({ value, status }: Loaded<AlbumTag[]>): void {
    const tags = (value ?? []).map(({ uid }) => uid);
    // Works from the newest state, so a tick made just before the tags arrive isn't overwritten.
    // The selection is worked out again from the new uids because selected.ids is what gets
    // deleted, and a tag that has left the list must not be among them. Without a value the uids
    // are an empty list.
    this.setState(({ selected }) => ({ value, status, selected: selected.among(tags) }));
  }

  /**
   * Being a field, it is the same function at each drawing, so it reads the selection from the
   * state when it is called. A press on the row ticks the tag, and a press on the button at its
   * right asks for a new name.
   */
  private readonly renderTag = ({ item: tag }: { item: AlbumTag }): ReactNode => {
    const { selected } = this.state;
    const isSelected = selected.has(tag.uid);
    return (
      <Card>
        <Row
          left={
            <ImageView
              source={G_IMAGE(isSelected ? 'book_push_select.png' : 'book_push_unselect.png')}
              style={styles.check}
            />
          }
          title={tag.name}
          lines={tag.countText}
          right={
            <Button accessibilityLabel={`修改${tag.name}`} onPress={() => this.emit('onPressEditTagName', tag)}>
              <ImageView source={G_IMAGE('cm_edit_icon.png')} style={styles.edit} />
            </Button>
          }
          onPress={() => this.setState({ selected: selected.toggle(tag.uid) })}
        />
      </Card>
    );
  };

  override renderChildren(): ReactNode {
    // Without a value there are no rows: the heading with the count is left out, and the list has
    // its own text for being empty.
    const { value: tags = [], selected } = this.state;
    return (
      <View style={styles.page}>
        <SelectionBar
          title="编辑"
          rows={tags.map(({ uid }) => uid)}
          selected={selected}
          onSelect={(chosen) => this.setState({ selected: chosen })}
          onClose={() => this.emit('onBackOff')}
        />
        <Page
          isFixed
          style={styles.content}
          {...this.loading}
          bottom={
            <BottomBar>
              <NButton text="删除" onPress={() => this.emit('deleteTags', selected.ids)} />
            </BottomBar>
          }
        >
          <PListView
            // As a list of pages, it draws only the label that was ticked.
            paged={{ rows: tags, total: tags.length, hasMore: false, status: 'ready' }}
            ListHeaderComponent={tags.length > 0 ? <SectionTitle title={`全部标签（${tags.length}）`} /> : undefined}
            renderEmptyView={() => <Empty text="没有找到内容哦！" />}
            renderItem={this.renderTag}
          />
        </Page>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { marginTop: 0 },
  check: { width: 22, height: 22 },
  edit: { width: 18, height: 18 },
});
