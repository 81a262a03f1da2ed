/*
 * Draws the schedule types as a list of picture cards under a navigation bar. The rows arrive
 * through the page's state as `value`, and a pressed card leaves as an onPressItem event, so the
 * view itself knows nothing of where a type leads.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleTypeEntry } from '@/domain/weekPlan/ScheduleTypeEntry';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

/**
 * Only the press is declared here; onReloadPress, which the controller listens to as well, comes
 * with the base class.
 */
interface TypeEvents {
  onPressItem: [entry: ScheduleTypeEntry];
}

export class ScheduleTypeView extends ValuePageView<ScheduleTypeEntry[], object, TypeEvents> {
  /**
   * `style` stands after the spread, so it replaces a style from NAVBAR_STYLE as a whole and isn't
   * merged with it.
   */
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('学习任务'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;

  /**
   * The order of the children is the order of drawing: the background first, then the icon, then
   * the texts, which stay readable where they cross the icon. The whole entry is emitted, because
   * the controller needs its noticeJump as well as its type.
   */
  private readonly renderEntry = (entry: ScheduleTypeEntry): ReactNode => (
    <Button accessibilityLabel={entry.name} style={styles.card} onPress={() => this.emit('onPressItem', entry)}>
      <ImageView resizeMode="cover" source={G_URI_IMAGE(entry.bgUrl)} style={StyleSheet.absoluteFill} />
      <ImageView resizeMode="contain" source={G_URI_IMAGE(entry.iconUrl)} style={styles.icon} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {entry.name}
        </Text>
        <Text numberOfLines={1} style={styles.info}>
          {entry.info}
        </Text>
      </View>
    </Button>
  );

  override renderChildren(): ReactNode {
    // Before the first load there is no value, and the list gets an empty array.
    const { value = [] } = this.state;
    return (
      <Page isFixed {...this.loading} style={styles.page}>
        <PListView
          hideBottomView
          data={value}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => this.renderEntry(item)}
        />
      </Page>
    );
  }
}

/**
 * The card and the icon share the height of 116, so change them together. `overflow: 'hidden'` is
 * what cuts the background picture to the card's round corners.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.FONT_COLOR_3 },
  list: { gap: 12, paddingVertical: ViewProps.SPACE, paddingHorizontal: ViewProps.SPACE },
  card: {
    height: 116,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: ViewProps.CORNER,
    overflow: 'hidden',
    backgroundColor: ViewProps.COLOR_MAIN,
  },
  texts: { flex: 1, gap: 6, paddingHorizontal: 20 },
  name: { fontSize: 20, lineHeight: 28, fontWeight: '600', color: '#FFF' },
  info: { fontSize: 14, lineHeight: 20, color: '#FFF' },
  // On small phones the texts run over its edge.
  icon: { position: 'absolute', right: 0, width: 175, height: 116 },
});
