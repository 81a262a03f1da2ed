/*
 * Draws the input for an idea, a counter under it and the button that sends it. The text in the
 * state feeds all three, and each change is also emitted so that the controller knows whether
 * something would be lost on leaving. The view neither cuts nor refuses a long text: it only
 * colours the counter, and the controller stops the sending.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { KeyboardArea } from '@/framework/screen/KeyboardArea';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { TextInputView } from '@/widgets/common/TextInputView';
import { LONGEST_IDEA } from '../longestIdea';

interface WritingEvents {
  onChangeText: [text: string];
  onNaviRightItemPress: [idea: { content: string }];
}

/**
 * The warning colour starts one past the limit, by the same comparison that the controller uses,
 * so a full count still looks normal.
 */
const IdeaLengthCounter = ({ length }: { length: number }) => (
  <Text noFit style={[styles.counter, length > LONGEST_IDEA && styles.tooLong]}>
    {`${length} / ${LONGEST_IDEA}`}
  </Text>
);

/** A page to write on. */
export class GroupVoteSuperView extends BasePageView<{ title: string }, WritingEvents, { text: string }> {
  /**
   * Set once when the view is built, so a later change of the title in args doesn't reach the bar.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  override state = { text: '' };

  /**
   * An arrow field keeps its `this` when handed to the input as a plain function.
   */
  private readonly changeText = (text: string): void => {
    this.setState({ text });
    this.emit('onChangeText', text);
  };

  override renderChildren(): ReactNode {
    const { text } = this.state;
    return (
      <KeyboardArea style={StyleSheet.absoluteFill}>
        <Page isFixed>
          <Card isPadded style={styles.card}>
            <TextInputView
              multiline
              autoFocus
              accessibilityLabel="想法"
              placeholder="写下你的想法…"
              placeholderTextColor={ViewProps.COLOR_SUBTITLE}
              submitBehavior="newline"
              value={text}
              style={styles.input}
              changeText={this.changeText}
            />
            <IdeaLengthCounter length={text.length} />
          </Card>
          <NButton
            text="发布"
            disabled={text === ''}
            style={styles.send}
            onPress={() => this.emit('onNaviRightItemPress', { content: text })}
          />
        </Page>
      </KeyboardArea>
    );
  }
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, height: 260 },
  input: { ...ViewProps.TEXT_BODY, flex: 1, color: ViewProps.COLOR_TITLE },
  counter: { ...ViewProps.TEXT_SMALL, marginTop: 8, textAlign: 'right' },
  tooLong: { color: ViewProps.COLOR_WARNING },
  send: { margin: ViewProps.SPACE },
});
