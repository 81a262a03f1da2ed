import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type BaseController, BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { type WidgetSample, widgetGroups } from '@/widgets/gallery';

interface WidgetGalleryArgs {
  title: string;
  /** None lists the groups. */
  samples: WidgetSample[];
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

  private renderRow(title: string, onPress: () => void): ReactNode {
    return (
      <Button key={title} style={styles.row} onPress={onPress}>
        <Text style={styles.rowTitle}>{title}</Text>
        <Text style={styles.arrow}>›</Text>
      </Button>
    );
  }

  private renderSample(sample: WidgetSample): ReactNode {
    if (sample.isPage) return this.renderRow(sample.title, () => this.emit('onSamplePress', sample.title));
    return (
      <View key={sample.title} style={styles.sample}>
        <Text style={styles.caption}>{sample.title}</Text>
        {sample.render(this.props.args.controller)}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { samples, isSinglePage, controller } = this.props.args;
    const [first] = samples;
    if (isSinglePage && first) return <View style={ViewProps.CONTAINER_NORMAL_STYLE}>{first.render(controller)}</View>;
    return (
      <ScrollView style={ViewProps.CONTAINER_NORMAL_STYLE} keyboardShouldPersistTaps="handled">
        {samples.length > 0
          ? samples.map((sample) => this.renderSample(sample))
          : Object.entries(widgetGroups).map(([name, { title }]) =>
              this.renderRow(title, () => this.emit('onGroupPress', name)),
            )}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 52,
    paddingHorizontal: 16,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  rowTitle: { fontSize: 16, color: ViewProps.COLOR_TITLE },
  arrow: { fontSize: 20, color: ViewProps.COLOR_WEAK_TEXT },
  sample: { paddingVertical: 16, borderBottomWidth: BORDER_SIZE_1, borderBottomColor: ViewProps.COLOR_SPLIT },
  caption: { marginLeft: 16, marginBottom: 10, fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
});
