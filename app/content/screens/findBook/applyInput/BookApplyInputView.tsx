/*
 * Draws the request form: the cover area, the ISBN and the button that sends it. The ISBN is fixed
 * by the page's arguments, while the cover can change and is kept in the state. Presses go to the
 * controller as events, and a new cover comes back through refreshCoverUrl, so this view neither
 * takes photos nor checks whether a cover is there.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';

interface ApplyEvents {
  onCoverClick: [];
  onInputApplyPress: [];
}

export class BookApplyInputView extends BasePageView<{ isbnCode: string }, ApplyEvents, { cover: string }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('申请绘本录入');
  override state = { cover: '' };

  /**
   * Takes a web address or a photo's path alike; an empty text brings the placeholder back.
   */
  refreshCoverUrl(cover: string): void {
    this.setState({ cover });
  }

  override renderChildren(): ReactNode {
    // The empty text counts as false below, so the icon and the hint are drawn until a cover is
    // set.
    const { cover } = this.state;
    return (
      <Page>
        <View style={styles.content}>
          <Button accessibilityLabel="添加绘本封面" style={styles.cover} onPress={() => this.emit('onCoverClick')}>
            {cover ? (
              <ImageView resizeMode="contain" source={G_URI_IMAGE(cover)} style={StyleSheet.absoluteFill} />
            ) : (
              <>
                <ImageView source={G_IMAGE('add_pic.png')} style={styles.add} />
                <Text style={ViewProps.TEXT_NOTE}>添加绘本封面</Text>
              </>
            )}
          </Button>
          <Text style={styles.code}>{this.props.args.isbnCode}</Text>
          <Text style={ViewProps.TEXT_NOTE}>绘本条形码</Text>
          <NButton text="申请绘本录入" style={styles.send} onPress={() => this.emit('onInputApplyPress')} />
        </View>
      </Page>
    );
  }
}

/**
 * The cover box has a fixed size of 280 by 200, so the form doesn't move when a picture arrives.
 * The picture fills that box absolutely and, with contain, is shown whole whatever its
 * proportions. The send button has the same width of 280 to line up with it.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 60 },
  cover: {
    width: 280,
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: ViewProps.CORNER,
    overflow: 'hidden',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  add: { width: 40, height: 40 },
  code: { ...ViewProps.TEXT_TITLE, marginTop: 30, marginBottom: 4, fontWeight: '600' },
  send: { width: 280, marginTop: 40 },
});
