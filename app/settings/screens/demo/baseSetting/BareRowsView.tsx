/*
 * Draws options in a plain FlatList, for comparison with the usual setting page. The options
 * arrive in the view's state as bareRows, and each is given to the item component of its class.
 * Width and event handling are shared by the rows, as they are made once for the module.
 */
import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { ClickableOptionItem } from '../../../items/ClickableOptionItem';
import { OptionEvents } from '../../../items/OptionEvents';
import { ShownOptions } from '../../../items/ShownOptions';
import { SwitchOptionItem } from '../../../items/SwitchOptionItem';
import type { BaseOption } from '../../../options/BaseOption';
import { JumpOption } from '../../../options/JumpOption';
import { SwitchOption } from '../../../options/SwitchOption';
import { BaseSettingView } from '../../../page/BaseSettingView';

/**
 * The 30 is the container's padding of 15 on both sides; the two must change together.
 */
const LIST_WIDTH = G_WIN_WIDTH - G_DP(30);
/**
 * The handler resolves to true whatever the event is.
 */
const events = new OptionEvents(new ShownOptions(), async () => true);

function renderRow({ item: option, index }: { item: BaseOption; index: number }) {
  const place = { events, index, listWidth: LIST_WIDTH };
  if (option instanceof SwitchOption) return <SwitchOptionItem {...place} option={option} />;
  // Other kinds of option draw nothing; makeManyOptions yields just these two.
  return option instanceof JumpOption ? <ClickableOptionItem {...place} option={option} /> : null;
}

/** The rows of a setting page in the platform's own list: what a page with as many options is measured against. */
export class BareRowsView extends BaseSettingView<{ bareRows?: BaseOption[] }> {
  protected override renderContainer(): ReactNode {
    return (
      <View style={styles.container}>
        <FlatList data={this.state.bareRows} keyExtractor={({ key }) => key} renderItem={renderRow} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  container: { ...ViewProps.CONTAINER_NORMAL_STYLE, paddingHorizontal: G_DP(15), backgroundColor: ViewProps.COLOR_BG },
});
