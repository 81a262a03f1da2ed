/*
 * Draws the audio contents of a course in a mode set by the action type: plain rows with tools
 * below, rows with ticks for deletion, or draggable rows for sorting by hand. The view changes
 * only its ticks and its mode itself; reloading, adding, deleting, saving and a new order leave it
 * as events. From outside, onActionTypeChanged switches the mode and select replaces the ticks.
 * Rows, header and bottom bar all read the same selection, which holds keys made by keyOfContent,
 * so those keys have to tell the contents apart.
 */
import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { Empty } from '@/widgets/basic/Empty';
import { IconBar } from '@/widgets/basic/IconBar';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { LongSortableList } from '@/widgets/sorting/LongSortableList';
import {
  ActionType,
  type EdifyContentModel,
  type EdifyResourceModel,
  keyOfContent,
} from '../../../records/courseContents';

interface VoiceManagerEvents {
  onReloadPress: [];
  showSortSheet: [];
  addContent: [];
  selectDeleteContents: [];
  /**
   * Carries the contents themselves rather than their keys, in list order. The array is empty when
   * the button is pressed with nothing ticked.
   */
  deleteContents: [chosen: readonly EdifyContentModel[]];
  saveContents: [];
  selectByResource: [];
  /**
   * Carries the whole list in its new order. The view does not put it into its own state, so
   * state.contents keeps the former order until it is set from outside.
   */
  sortContents: [contents: EdifyContentModel[]];
}

interface VoiceManagerState {
  status: Loaded<unknown>['status'];
  resources: EdifyResourceModel[];
  contents: EdifyContentModel[];
  actionType: ActionType;
  /**
   * Keys from keyOfContent, not indexes, so the ticks stay with their contents when the order
   * changes.
   */
  selected: RowSelection<string>;
}

/**
 * Shared by the row style, getItemLayout and the sortable list, which have to agree: the row with
 * index 3 is taken to start at 3 * 70 = 210, and a different real height would put scrolling and
 * dragging out of step.
 */
const ROW_HEIGHT = 70;

export class EdifyVoiceManagerView extends StatePageView<
  { editable: boolean; isBaiduPan: boolean },
  VoiceManagerEvents,
  VoiceManagerState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('熏听内容');
  override state: VoiceManagerState = {
    status: 'loading',
    resources: [],
    contents: [],
    actionType: ActionType.Normal,
    selected: new RowSelection<string>(),
  };

  /**
   * Replaces the ticks instead of adding to them: rows ticked before are lost unless they are
   * among the given contents, and an empty array clears all.
   */
  select(contents: readonly EdifyContentModel[]): void {
    this.setState({ selected: new RowSelection(contents.map(keyOfContent)) });
  }

  /**
   * Mode and empty selection go into one setState, so ticks from an earlier deletion never show up
   * in the next one.
   */
  onActionTypeChanged(actionType: ActionType): void {
    this.setState({ actionType, selected: new RowSelection<string>() });
    // Works with the argument, as this.state may still hold the former mode right after setState.
    // Going back to Normal takes the button away again.
    const canCancel = this.props.args.editable && actionType !== ActionType.Normal;
    this.setNavBarRight(canCancel ? '取消' : undefined);
  }

  private get isSelecting(): boolean {
    return this.state.actionType === ActionType.DeleteSeleting;
  }

  // ---- Rows ----

  private readonly renderRow = (content: EdifyContentModel, index: number): ReactNode => {
    // Contents carry only the id of their source, so its name is looked up for each row. If no
    // source matches, the second line of text stays empty. The index counts from 0, hence the
    // shown number is index + 1; with isBaiduPan a picture takes the place of the number.
    const source = this.state.resources.find(({ uid }) => isSameId(uid, content.resourceId));
    return (
      <View style={styles.row}>
        {this.props.args.isBaiduPan ? (
          <ImageView source={G_IMAGE('edify_icon_radio.png')} style={styles.radio} />
        ) : (
          <Text noFit style={styles.number}>
            {index + 1}
          </Text>
        )}
        <View style={styles.texts}>
          <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
            {content.name}
          </Text>
          <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
            {source?.name}
          </Text>
        </View>
      </View>
    );
  };

  /**
   * An arrow property, so it keeps its `this` when handed to the list as renderRow. The height
   * comes from styles.line here, since renderRow sets none of its own.
   */
  private readonly renderSortedRow = (content: EdifyContentModel, index: number): ReactNode => (
    <View style={styles.line}>
      {this.renderRow(content, index)}
      <ImageView source={G_IMAGE('edify_sort_tag.png')} style={styles.tick} />
    </View>
  );

  /**
   * Outside the deletion mode the row is a plain view that reacts to no press; while selecting,
   * the whole row is the button, not just the tick.
   */
  private readonly renderChoice = ({ item, index }: { item: EdifyContentModel; index: number }): ReactNode => {
    if (!this.isSelecting) return <View style={styles.line}>{this.renderRow(item, index)}</View>;
    // The press handler toggles the selection read at this render, so a row drawn before the last
    // change would bring back old ticks. The extraData of the FlatList keeps the rows up to date.
    const { selected } = this.state;
    const isTicked = selected.has(keyOfContent(item));
    return (
      <CheckButton
        isChecked={isTicked}
        accessibilityLabel={item.name}
        style={styles.line}
        onPress={() => this.setState({ selected: selected.toggle(keyOfContent(item)) })}
      >
        {this.renderRow(item, index)}
        <ImageView
          source={G_IMAGE(isTicked ? 'icon_group_selected.png' : 'icon_group_unselect.png')}
          style={styles.tick}
        />
      </CheckButton>
    );
  };

  private renderHeader(): ReactNode {
    const { contents, selected } = this.state;
    const { isBaiduPan } = this.props.args;
    // Choosing by folder is offered only while selecting with isBaiduPan; otherwise the title
    // counts the contents, such as 全部音频（12） for twelve.
    const title = isBaiduPan && this.isSelecting ? '按文件夹选择' : `全部音频（${contents.length}）`;
    const keys = contents.map(keyOfContent);
    // The tick and toggleAll use the same keys of the current contents, so unticking a single row
    // also unticks 全选.
    const isAll = selected.hasAll(keys);
    return (
      <View style={styles.header}>
        {isBaiduPan && this.isSelecting ? (
          <Button accessibilityLabel={title} style={styles.folders} onPress={() => this.emit('selectByResource')}>
            <Text style={ViewProps.TEXT_HEADING}>{title}</Text>
            <ImageView source={G_IMAGE('arrow_gray_down.png')} style={styles.arrow} />
          </Button>
        ) : (
          <Text style={[ViewProps.TEXT_HEADING, styles.folders]}>{title}</Text>
        )}
        {this.isSelecting && (
          <CheckButton
            isChecked={isAll}
            accessibilityLabel="全选"
            style={styles.all}
            onPress={() => this.setState({ selected: selected.toggleAll(keys) })}
          >
            <Text style={ViewProps.TEXT_BODY}>全选</Text>
            <ImageView
              source={G_IMAGE(isAll ? 'icon_group_selected.png' : 'icon_group_unselect.png')}
              style={styles.tick}
            />
          </CheckButton>
        )}
      </View>
    );
  }

  // ---- What can be done ----

  private renderTools(): ReactNode {
    // Normal mode shows the tools, and only if editable. Each other mode gets a bar with one
    // button: delete while selecting, save for the rest. The ticked keys are turned back into
    // contents at the press by filtering the list, so a key whose content has gone is dropped.
    const { actionType, contents, selected } = this.state;
    const { editable, isBaiduPan } = this.props.args;
    if (actionType === ActionType.Normal) {
      if (!editable) return null;
      return (
        <IconBar
          actions={[
            ['排序', 'edify_voice_manager_sort.png', () => this.emit('showSortSheet')],
            [isBaiduPan ? '继续添加' : '添加内容', 'edify_voice_manager_add.png', () => this.emit('addContent')],
            ['多选删除', 'edify_voice_manager_delete.png', () => this.emit('selectDeleteContents')],
          ]}
        />
      );
    }
    return (
      <BottomBar>
        {this.isSelecting ? (
          <NButton
            text="删除"
            onPress={() =>
              this.emit(
                'deleteContents',
                contents.filter((content) => selected.has(keyOfContent(content))),
              )
            }
          />
        ) : (
          <NButton text="保存" onPress={() => this.emit('saveContents')} />
        )}
      </BottomBar>
    );
  }

  /**
   * The header and the tools stay in each mode; only the list is swapped. FlatList skips its rows
   * when its props are unchanged, and a tick or a new mode leaves the contents array as it is, so
   * both are passed in extraData to get the rows redrawn.
   */
  override renderChildren(): ReactNode {
    const { status, contents, actionType, selected } = this.state;
    return (
      <Page
        isFixed
        status={status}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={this.renderTools()}
        style={{ backgroundColor: ViewProps.BG_COLOR_2 }}
      >
        {this.renderHeader()}
        {actionType === ActionType.HandSorting ? (
          <LongSortableList
            rows={contents}
            rowHeight={ROW_HEIGHT}
            keyOf={keyOfContent}
            nameOf={({ name }) => name}
            renderRow={this.renderSortedRow}
            onSorted={(rows) => this.emit('sortContents', rows)}
          />
        ) : (
          <FlatList
            data={contents}
            extraData={[selected, actionType]}
            keyExtractor={keyOfContent}
            getItemLayout={(_rows, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
            renderItem={this.renderChoice}
            ListEmptyComponent={<Empty />}
          />
        )}
      </Page>
    );
  }
}

/**
 * line fixes the height and row fills what the tick or the sort picture leaves over. folders is
 * used by the plain title and by the folder button alike, so 全选 stays at the right edge with both.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: 52, paddingHorizontal: ViewProps.SPACE },
  folders: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  arrow: { width: 11, height: 8 },
  all: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 44 },
  line: { flexDirection: 'row', alignItems: 'center', height: ROW_HEIGHT, paddingRight: ViewProps.SPACE },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: ViewProps.SPACE },
  number: { ...ViewProps.TEXT_NOTE, minWidth: 28, textAlign: 'center' },
  radio: { width: 28, height: 28 },
  texts: { flex: 1, gap: 4 },
  tick: { width: 20, height: 20 },
});
