/*
 * Shows a list of words under a line with their count and one action. The isNotebook argument
 * picks that action: edit for the notebook, add for words from elsewhere. Rows and paging come
 * from the list the base class keeps, and presses go to the controller as events.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { WordEntity } from '../../../records/WordEntity';
import { isCounted, WordRows } from '../../../widgets/WordRows';

interface NewWordsEvents {
  onPressEdit: [];
  onPressAdd: [];
}

export class NewWordsView extends ListPageView<WordEntity, { title: string; isNotebook: boolean }, NewWordsEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);

  /**
   * The two actions raise different events, though both lead to SelectWordList: onPressEdit opens
   * it for deleting, onPressAdd for adding.
   */
  private renderAction(): ReactNode {
    if (!this.props.args.isNotebook) {
      return <NButton isSmall isBordered text="加入难点收藏" onPress={() => this.emit('onPressAdd')} />;
    }
    return (
      <Button accessibilityLabel="编辑" style={styles.edit} onPress={() => this.emit('onPressEdit')}>
        <ImageView source={G_IMAGE('icon_edit_1.png')} style={styles.icon} />
        <Text noFit style={ViewProps.TEXT_BODY}>
          编辑
        </Text>
      </Button>
    );
  }

  override renderChildren(): ReactNode {
    // The count is shown once isCounted accepts the list, as "全部单词 (72)" for a total of 72. The
    // action waits for at least one row, since there is nothing to choose in an empty list.
    const { paged } = this.state;
    return (
      <Page isFixed>
        <View style={styles.line}>
          <Text style={ViewProps.TEXT_BODY}>{isCounted(paged) && `全部单词 (${paged.total})`}</Text>
          {paged.rows.length > 0 && this.renderAction()}
        </View>
        <WordRows {...this.list} />
      </Page>
    );
  }
}

/**
 * The line has a fixed height, so the list below doesn't move when the count and the action
 * appear. The edit button is just as high, which makes the full height of the line pressable.
 */
const styles = StyleSheet.create({
  line: {
    height: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: ViewProps.SPACE,
  },
  edit: { height: 46, flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 16, height: 16 },
});
