/*
 * Draws one page in three shapes, chosen by the samples in its arguments: the list of groups when
 * there are none, a single sample on a fixed page, or a column of samples. It keeps no state;
 * presses leave as events with a group name or a sample title, and the listener decides what
 * follows. The controller in the arguments is only handed on to the samples' render functions.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type BaseController, BasePageView, Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { type WidgetSample, widgetGroups } from '@/widgets/gallery';

interface WidgetGalleryArgs {
  title: string;
  /** None lists the groups. */
  samples: WidgetSample[];
  /**
   * Counts only when there is a sample. With an empty list the groups are shown whatever this
   * says.
   */
  isSinglePage: boolean;
  controller: BaseController;
}

interface WidgetGalleryEvents {
  onGroupPress: [name: string];
  onSamplePress: [title: string];
}

/** Shows the kit: every widget in each of its states. */
export class WidgetGalleryView extends BasePageView<WidgetGalleryArgs, WidgetGalleryEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);

  /**
   * A sample marked isPage is not rendered in the column; it gets a row that asks for it by title.
   * The title is also the React key, so titles must differ within one list.
   */
  private renderSample(sample: WidgetSample): ReactNode {
    const { title, isPage, render } = sample;
    if (isPage) {
      return (
        <Card key={title}>
          <Row title={title} onPress={() => this.emit('onSamplePress', title)} />
        </Card>
      );
    }
    return (
      <View key={title} style={styles.sample}>
        <Text style={styles.caption}>{title}</Text>
        {render(this.props.args.controller)}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { samples, isSinglePage, controller } = this.props.args;
    // Undefined for an empty list, which is what leads to the groups at the end.
    const [first] = samples;
    // Draws the first sample alone, even if more were passed.
    if (isSinglePage && first) return <Page isFixed>{first.render(controller)}</Page>;
    if (first) return <Page>{samples.map((sample) => this.renderSample(sample))}</Page>;
    return (
      <Page>
        <Card>
          <Row title="页面的组成" lines="几乎每个页面都由它们组成" onPress={() => this.emit('onGroupPress', 'page')} />
        </Card>
        <Card>
          {Object.entries(widgetGroups).map(([name, { title }]) => (
            <Row key={name} title={title} onPress={() => this.emit('onGroupPress', name)} />
          ))}
        </Card>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  // As wide as the page: many widgets count on it.
  sample: {
    marginTop: ViewProps.SPACE,
    paddingVertical: ViewProps.SPACE,
    gap: ViewProps.SPACE_SMALL,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  caption: { ...ViewProps.TEXT_NOTE, paddingHorizontal: ViewProps.SPACE },
});
