/*
 * Shows the content kinds as large picture cards with a name and a line of information. The base
 * class holds value and status, which the controller fills, and a press hands back the whole entry
 * with its jumps.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { PortalEntry } from '../../../records/PortalEntry';

export class EdifyTypeView extends ValuePageView<PortalEntry[], object, { onPressItem: [entry: PortalEntry] }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('选择类型');
  override hasIPhoneXBottom = true;

  /**
   * A value that has been loaded stays visible during a reload, even a failed one, since both
   * flags require that there is none. The picture comes first in each card and fills it
   * absolutely, so that the texts lie over it.
   */
  override renderChildren(): ReactNode {
    const { value, status } = this.state;
    return (
      <Page
        isFixed
        isLoading={!value && status !== 'failed'}
        isFailed={!value && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
      >
        <PListView
          hideBottomView
          data={value}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => (
            <Button accessibilityLabel={item.name} style={styles.card} onPress={() => this.emit('onPressItem', item)}>
              <ImageView resizeMode="cover" source={G_URI_IMAGE(item.bgUrl)} style={StyleSheet.absoluteFill} />
              <Text style={styles.name}>{item.name}</Text>
              <Text style={styles.info}>{item.info}</Text>
            </Button>
          )}
        />
      </Page>
    );
  }
}

/**
 * minHeight rather than a fixed height lets a card grow with longer texts. overflow cuts the
 * picture at the rounded corners, and the main colour shows where a picture is missing or still
 * loading.
 */
const styles = StyleSheet.create({
  list: { gap: 20, padding: ViewProps.SPACE, paddingTop: 20 },
  card: {
    minHeight: G_PD_WIDTH(105),
    gap: 16,
    padding: 20,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.COLOR_MAIN,
    overflow: 'hidden',
  },
  // Readable on light pictures, too.
  name: {
    fontSize: 18,
    lineHeight: 25,
    fontWeight: '500',
    color: '#FFF',
    textShadowColor: '#26323F99',
    textShadowRadius: 4,
  },
  info: { fontSize: 15, lineHeight: 21, color: ViewProps.COLOR_TITLE },
});
