/*
 * Draws the contents of one grammar point as a column of cards, one for each entry of the loaded
 * list. A card has a ribbon with the content and its translation, then a box with the explanation
 * and its examples. The page handles no taps of its own and takes its data from the state of the
 * base class.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Dotted } from '@/widgets/common/Dotted';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { GrammarContentEntity } from '../../records/GrammarContentEntity';
import { GrammarTitleTag } from '../commonResourceLevelDetail/GrammarTitleTag';

export class CommonResourceLevelSyntaxView extends ValuePageView<GrammarContentEntity[], { title?: string }> {
  /**
   * Read once, when the view is constructed. The title is therefore part of the arguments from the
   * start and not something that loading could supply.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title, undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;

  /**
   * The number shown starts at 1 and belongs to the card: the first example of the next card is
   * 示例1 again.
   */
  private renderExample(example: string, index: number): ReactNode {
    return (
      <View key={index} style={styles.example}>
        <View style={styles.exampleTitle}>
          <View style={styles.dot} />
          <Text style={styles.exampleName}>示例{index + 1}</Text>
        </View>
        <Text style={styles.text}>{example}</Text>
      </View>
    );
  }

  /**
   * Without examples the divider is left out too, so the explanation does not end in a loose line.
   */
  private renderPoint({ content, translate, explain, examples }: GrammarContentEntity, place: number): ReactNode {
    return (
      <Card key={place} style={styles.card}>
        <GrammarTitleTag name={content} content={translate} style={styles.tag} />
        <GroupHeader title="解析" />
        <View style={styles.box}>
          <Text style={styles.text}>{explain}</Text>
          {examples.length > 0 && <Dotted autoFlex style={styles.divider} />}
          {examples.map((example, index) => this.renderExample(example, index))}
        </View>
      </Card>
    );
  }

  /**
   * Before the first load there is no value, and the page is drawn with its loading props and no
   * cards.
   */
  override renderChildren(): ReactNode {
    return (
      <Page {...this.loading} style={styles.page}>
        {this.state.value?.map((content, index) => this.renderPoint(content, index))}
      </Page>
    );
  }
}

/**
 * The negative left margin of the tag pulls the ribbon out over the padding of the card. The gap
 * of the box spaces the explanation, the divider and the examples, so they need no margins of
 * their own.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: '#F9DB6C' },
  // The ribbon begins beside the card.
  card: { marginTop: 20, marginHorizontal: 20, padding: ViewProps.SPACE, overflow: 'visible' },
  tag: { marginLeft: -27, marginRight: 5 },
  box: { padding: 12, borderRadius: ViewProps.CORNER_SMALL, backgroundColor: ViewProps.COLOR_BG, gap: 12 },
  text: { ...ViewProps.TEXT_BODY, fontSize: 15, lineHeight: 23 },
  divider: { height: 1 },
  example: { gap: 4 },
  exampleTitle: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 6, height: 6, marginRight: 6, borderRadius: 3, backgroundColor: ViewProps.COLOR_MAIN },
  exampleName: { fontSize: 15, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
