/*
 * Shows a question and collects what is wrong with it, as ticked kinds and free text. Both live in
 * the state until the button is pressed, when submit turns them into plain strings and emits them
 * with the uid of the question. The controller may swap the list of kinds at any time through
 * refreshData, and reads isEmpty before the page is left.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { TextField } from '@/widgets/basic/TextField';
import { RowSelection } from '@/widgets/flows/RowSelection';
import type { MemoryQAEntity } from '../../../records/MemoryQAEntity';

interface MemoryCorrectState {
  kinds: string[];
  /**
   * Holds the labels themselves, as the kinds have no ids. A press puts the result of toggle into
   * the state.
   */
  selected: RowSelection<string>;
  text: string;
}

export class MemoryCorrectView extends BasePageView<
  { question: MemoryQAEntity },
  { onButtonPress: [uid: Id, text: string, kinds: string] },
  MemoryCorrectState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('纠错');
  override hasIPhoneXBottom = true;
  /**
   * These four kinds make the form usable before the server has answered, and they stay if it
   * sends an empty list.
   */
  override state: MemoryCorrectState = {
    kinds: ['发音不正确', '有错别字', '图片不对', '没发音'],
    selected: new RowSelection(),
    text: '',
  };

  /** What the parent has chosen in the meantime stays chosen, if it is still there. */
  refreshData(kinds: string[]): void {
    // The updater form filters the selection as it is when the change is applied, so a press just
    // before is not lost. If 没发音 and 图片不对 are chosen and the new list has only 图片不对, that one
    // stays ticked and the other is dropped. Otherwise a kind that is no longer on the page would
    // still make the form count as filled.
    this.setState(({ selected }) => ({
      kinds,
      selected: new RowSelection(selected.ids.filter((kind) => kinds.includes(kind))),
    }));
  }

  /**
   * Blanks alone count as nothing, just as they do when the controller puts the message together.
   * One ticked kind is enough to make the form count as filled.
   */
  get isEmpty(): boolean {
    const { selected, text } = this.state;
    return text.trim() === '' && selected.ids.length === 0;
  }

  private submit(): void {
    const { kinds, selected, text } = this.state;
    // Going through kinds and not through the selection gives the order of the page, whatever the
    // order of the presses. If 没发音 is pressed before 发音不正确, the joined text is still "发音不正确,没发音".
    // With nothing chosen the joined text is empty, and the controller then adds no line for it.
    const chosen = kinds.filter((kind) => selected.has(kind));
    this.emit('onButtonPress', this.props.args.question.uid, text, chosen.join());
  }

  private renderKinds(): ReactNode {
    // The label is the key, the text and the id in the selection at once, so two equal labels
    // would be ticked together.
    const { kinds, selected } = this.state;
    return (
      <View style={styles.kinds}>
        {kinds.map((kind) => (
          <CheckButton
            key={kind}
            isChecked={selected.has(kind)}
            style={[styles.kind, selected.has(kind) && styles.chosenKind]}
            onPress={() => this.setState({ selected: selected.toggle(kind) })}
          >
            <Text style={[ViewProps.TEXT_BODY, selected.has(kind) && styles.chosenText]}>{kind}</Text>
          </CheckButton>
        ))}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    // Info and picture are optional. The conditions below end in null and not in the value itself,
    // because an empty string would otherwise become a child of the card, and React Native allows
    // bare text only inside Text.
    const { title, info, imageUrl } = this.props.args.question;
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="提交" onPress={() => this.submit()} />
          </BottomBar>
        }
      >
        <Card isPadded>
          <Text style={styles.title}>{title}</Text>
          {info ? <Text style={ViewProps.TEXT_BODY}>{info}</Text> : null}
          {imageUrl ? <ImageView resizeMode="cover" source={G_URI_IMAGE(imageUrl)} style={styles.picture} /> : null}
        </Card>
        <Card isPadded>
          {this.renderKinds()}
          <TextField
            multiline
            accessibilityLabel="其他问题反馈"
            placeholder="其他问题反馈……"
            value={this.state.text}
            style={styles.input}
            onChangeText={(text) => this.setState({ text })}
          />
        </Card>
      </Page>
    );
  }
}

/**
 * The chosen styles are laid over the plain ones in an array, where the later entry wins, so they
 * name only the colours that change. The kinds wrap onto further rows, with the gap keeping both
 * rows and columns apart.
 */
const styles = StyleSheet.create({
  title: { fontSize: 16, lineHeight: 23, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  picture: { width: 70, height: 70, marginTop: 10, borderRadius: 8, overflow: 'hidden' },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  kind: { paddingVertical: 6, paddingHorizontal: 14, borderRadius: 17, backgroundColor: ViewProps.COLOR_BG_LABEL },
  chosenKind: { backgroundColor: ViewProps.COLOR_MAIN },
  chosenText: { color: '#FFF' },
  input: {
    height: 200,
    marginTop: ViewProps.SPACE,
    padding: 12,
    borderRadius: ViewProps.CORNER_SMALL,
    fontSize: 14,
    backgroundColor: ViewProps.COLOR_BG,
  },
});
