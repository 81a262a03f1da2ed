/*
 * Draws a card for each sentence with its text, its stars and a picture that follows its sound.
 * The sentences come in `this.state`, while the sound comes with the arguments and belongs to the
 * controller, which does the playing when a card is pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { EvaluatedSentence } from '../../../records/RecordNoteSentenceEntity';
import { PlayPicture } from '../../../widgets/PlayPicture';
import { RecordNoteSentenceCell } from '../../../widgets/RecordNoteSentenceCell';
import { RecordNoteScoreStars } from './RecordNoteScoreStars';

interface HistoryDetailEvents {
  /**
   * The index goes along because the controller names the sound by it.
   */
  onPressItem: [sentence: EvaluatedSentence, index: number];
}

export class RecordNoteEchoHistoryDetailView extends ValuePageView<
  EvaluatedSentence[],
  { title?: string; sound: PageSound },
  HistoryDetailEvents
> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(this.props.args.title), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;

  /**
   * Kept in a field, so the list gets the same function at each render and `this` stays bound. The
   * cell is told not to be clickable, which leaves the press to the card around it. With a total
   * of 100, a score of 62 is a share of 0.62 and gives three stars.
   */
  private readonly renderSentence = ({ item, index }: { item: EvaluatedSentence; index: number }): ReactNode => (
    <Card accessibilityLabel={item.text} onPress={() => this.emit('onPressItem', item, index)}>
      <RecordNoteSentenceCell clickable={false} sentence={item} theme="light" />
      <View style={styles.result}>
        <RecordNoteScoreStars score={item.score} total={100} iconSize={23} iconPadding={4} />
        <PlayPicture sound={this.props.args.sound} item={String(index)} />
      </View>
    </Card>
  );

  override renderChildren(): ReactNode {
    const { value } = this.state;
    return (
      <Page isFixed {...this.loading}>
        <PListView hideBottomView data={value} contentContainerStyle={styles.list} renderItem={this.renderSentence} />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  list: { paddingBottom: ViewProps.SPACE },
  result: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 20,
    paddingRight: ViewProps.SPACE,
    paddingBottom: ViewProps.SPACE,
  },
});
