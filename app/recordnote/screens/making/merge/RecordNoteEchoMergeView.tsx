/*
 * Draws the sentences as a list with one button below it, and turns presses into events without
 * changing the sentences itself. The first list comes from the page arguments; after that the
 * controller replaces it through reloadData. Whether checked is set decides the button, the title
 * at the top right and whether the rows can be pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import type { RowSelection } from '@/widgets/flows/RowSelection';
import { PListView } from '@/widgets/lists/PListView';
import type { RecordNoteSentenceEntity } from '../../../records/RecordNoteSentenceEntity';
import { RecordNoteSentenceCell } from '../../../widgets/RecordNoteSentenceCell';

interface MergeState {
  sentences: RecordNoteSentenceEntity[];
  /** The places of the sentences to join, while they are being chosen. */
  checked?: RowSelection;
}

interface MergeEvents {
  onPressItem: [index: number];
  onPressMerge: [];
  onPressGenerate: [];
}

const tick = (isChecked: boolean): ReactNode => (
  <ImageView
    source={G_IMAGE(isChecked ? 'record_note_icon_checked.png' : 'record_note_icon_uncheck.png')}
    style={{ width: 20, height: 20 }}
  />
);

export class RecordNoteEchoMergeView extends BasePageView<
  Pick<MergeState, 'sentences'> & { title: string },
  MergeEvents,
  MergeState
> {
  override navBarOptions = {
    ...ViewProps.NAVBAR_STYLE(this.props.args.title, '合并'),
    style: { borderBottomWidth: 0 },
  };
  override hasIPhoneXBottom = true;
  /**
   * Checked is missing at first, so the page opens as a plain list with the button for making the
   * sound.
   */
  override state: MergeState = { sentences: this.props.args.sentences };

  /**
   * Checked has to be written even when it is undefined: setState merges, so leaving the key out
   * would keep the old ticks on screen.
   */
  reloadData({ sentences, checked }: MergeState): void {
    this.setNavBarRight(checked ? '保存' : '合并');
    this.setState({ sentences, checked });
  }

  /**
   * An arrow function in a field keeps its this when the list calls it as renderItem.
   */
  private readonly renderSentence = ({ item, index }: { item: RecordNoteSentenceEntity; index: number }): ReactNode => {
    const { checked } = this.state;
    // Has three values: undefined outside the choosing, which draws no tick at all, false for an
    // empty tick and true for a set one.
    const isChecked = checked?.has(index);
    return (
      <View style={styles.sentence}>
        <RecordNoteSentenceCell
          sentence={item}
          theme="mid"
          clickable={checked !== undefined}
          isChecked={isChecked}
          rightComponent={isChecked !== undefined && tick(isChecked)}
          onPress={() => this.emit('onPressItem', index)}
        />
      </View>
    );
  };

  override renderChildren(): ReactNode {
    const { sentences, checked } = this.state;
    // The differing keys make React mount a new button on a change of mode instead of reusing the
    // old one with another action.
    const button = checked ? (
      <NButton key="merge" text="合并" onPress={() => this.emit('onPressMerge')} />
    ) : (
      <NButton key="generate" text="生成声音" onPress={() => this.emit('onPressGenerate')} />
    );
    return (
      <Page isFixed style={styles.page} bottom={<BottomBar>{button}</BottomBar>}>
        <PListView
          hideBottomView
          data={sentences}
          contentContainerStyle={styles.list}
          renderItem={this.renderSentence}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  list: { paddingBottom: ViewProps.SPACE },
  sentence: { marginTop: 12, marginHorizontal: ViewProps.SPACE },
});
