/*
 * Draws the poster from two sources: the book's header from the arguments, there from the first
 * render, and the text and QR code from state, which reloadShareData fills later. The button under
 * the poster emits onShowShareView. The picture to share is reached through a ref on the poster,
 * so the bottom bar isn't part of it.
 */
import { createRef, type ReactNode } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { BookDetailHeader } from '@/widgets/books/BookDetailHeader';
import type { BookDetailRecord } from '@/widgets/books/BookRecord';

interface BookShareEvents {
  onBackPress: [];
  onShowShareView: [];
}

export class BookDetailShareView extends BasePageView<
  { bookData: BookDetailRecord },
  BookShareEvents,
  { qrImage: string; shareText: string }
> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(''), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  override state = { qrImage: '', shareText: '' };

  /**
   * Sits on SharedPicture alone: what should appear in the shared image has to be rendered inside
   * that element.
   */
  private readonly poster = createRef<HostInstance>();

  /**
   * Sets both values in one go, so the text and the code appear in the same render.
   */
  reloadShareData(qrImage: string, shareText: string): void {
    this.setState({ qrImage, shareText });
  }

  /**
   * Null as long as the poster isn't mounted.
   */
  getShareViewNode(): HostInstance | null {
    return this.poster.current;
  }

  /**
   * The block with the code and its caption is left out until there is an image, so the poster can
   * be shown and shared without it.
   */
  override renderChildren(): ReactNode {
    const { qrImage, shareText } = this.state;
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="晒绘本" onPress={() => this.emit('onShowShareView')} />
          </BottomBar>
        }
      >
        <SharedPicture ref={this.poster} style={styles.poster}>
          <BookDetailHeader dataSource={this.props.args.bookData} showVideoIcon={false} />
          <Text style={styles.text}>{shareText}</Text>
          <View style={styles.foot}>
            <ImageView source={G_IMAGE('group_share_logo.png')} style={styles.logo} />
            {qrImage !== '' && (
              <View style={styles.code}>
                <ImageView source={{ uri: qrImage }} style={styles.qr} />
                <Text noFit style={ViewProps.TEXT_SMALL}>
                  扫码下载
                </Text>
              </View>
            )}
          </View>
        </SharedPicture>
      </Page>
    );
  }
}

/**
 * The poster has a least height and no fixed one, so a long text can make it grow. With a short
 * text, flex: 1 gives the spare height to the text and keeps the foot at the bottom.
 */
const styles = StyleSheet.create({
  poster: {
    alignSelf: 'center',
    marginTop: ViewProps.SPACE,
    width: G_PD_WIDTH(345),
    minHeight: G_PD_HEIGHT(520),
    paddingVertical: 20,
    borderWidth: 8,
    borderRadius: 15,
    borderColor: '#FFD321',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  text: {
    flex: 1,
    alignSelf: 'center',
    width: G_PD_WIDTH(240),
    marginVertical: 24,
    fontSize: 18,
    lineHeight: 27,
    fontWeight: 'bold',
    textAlign: 'center',
    color: ViewProps.COLOR_TITLE,
  },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 24 },
  logo: { width: 150, height: 50 },
  code: { alignItems: 'center', gap: 2 },
  qr: { width: 55, height: 55 },
});
