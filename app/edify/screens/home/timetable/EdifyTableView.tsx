/*
 * Draws the week as one tall poster in a scrolling page, with buttons for going back and sharing
 * above it. The controller hands in bands and a status through `reloadTable`, and these decide
 * between error, loading, empty and poster. While the poster is on screen, its view and its
 * laid-out height are noted in fields. `getPoster` reads them to tell the sharing flow what to
 * draw and how large, so it needs a poster that has been laid out.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import type { ImageToShare } from '@/widgets/flows/shareImage';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import type { WeekBand, WeekCell } from '../../../rules/weekTable';
import { WeekTable } from '../../../widgets/WeekTable';

interface TableEvents {
  onBackPress: [];
  onReloadPress: [];
  onPressShare: [];
  onPressCell: [cell: WeekCell];
}

interface TableState {
  /**
   * Undefined means not loaded yet and shows the loading cover; an empty array means loaded
   * without courses and shows the empty picture.
   */
  bands?: WeekBand[];
  status: Loaded<unknown>['status'];
}

/** Phones can't draw higher pictures. */
const HIGHEST_PICTURE = 4000;

export class EdifyTableView extends BasePageView<{ tableCanClick: boolean }, TableEvents, TableState> {
  override hasIPhoneXBottom = true;
  override state: TableState = { status: 'loading' };

  /**
   * Plain fields and not state: they matter only when sharing, and a change of them needs no new
   * render.
   */
  private poster: unknown;
  private height = 0;

  reloadTable(fields: TableState): void {
    this.setState(fields);
  }

  /** All of the week, also what the window doesn't show. */
  getPoster(): ImageToShare {
    // Shrinks both sides by the same factor, so the picture keeps its shape. A poster of 375 by
    // 5000 gets 4000 / 5000 = 0.8 and becomes 300 by 4000; one of 2000 stays as it is, because the
    // factor is at most 1. The inner `Math.max` avoids dividing by 0 before the first layout.
    const scale = Math.min(1, HIGHEST_PICTURE / Math.max(1, this.height));
    return { view: this.poster, size: { width: G_WIN_WIDTH * scale, height: this.height * scale } };
  }

  private renderPoster(bands: WeekBand[]): ReactNode {
    // The order matters: the background comes first and so lies behind the title, the table and
    // the footer.
    return (
      <SharedPicture
        ref={(view) => {
          this.poster = view;
        }}
        style={styles.poster}
        onLayout={({ nativeEvent: { layout } }) => {
          // Measured anew on each layout, as the height grows with the number of bands.
          this.height = layout.height;
        }}
      >
        <ImageView resizeMode="cover" source={G_IMAGE('table_bg.png')} style={StyleSheet.absoluteFill} />
        <ImageView resizeMode="contain" source={G_IMAGE('table_title.png')} style={styles.title} />
        <WeekTable
          dataSource={bands}
          onPressCell={this.props.args.tableCanClick ? (cell) => this.emit('onPressCell', cell) : undefined}
        />
        <View style={styles.footer}>
          <ImageView resizeMode="contain" source={G_IMAGE('book_StudyShare.png')} style={styles.logo} />
          <View style={styles.code}>
            <ImageView source={G_IMAGE('qr_img.png')} style={styles.qr} />
            <Text noFit style={ViewProps.TEXT_SMALL}>
              扫码看课程
            </Text>
          </View>
        </View>
        <ImageView resizeMode="cover" source={G_IMAGE('table_bottom.png')} style={styles.bottom} />
      </SharedPicture>
    );
  }

  private renderContent(): ReactNode {
    const { bands, status } = this.state;
    // Asked before the bands, so a failed reload shows the error even if an earlier week is still
    // in the state.
    if (status === 'failed') return <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />;
    if (!bands) return <LoadingCover />;
    return bands.length > 0 ? this.renderPoster(bands) : <Empty picture="no_table.png" text="呀，木有找到内容～" />;
  }

  override renderChildren(): ReactNode {
    const { bands = [] } = this.state;
    // The bar comes after the content, so it lies on top, and outside the poster, so it isn't part
    // of the shared view. It scrolls along with the page. Its 'box-none' lets presses between the
    // two buttons reach what is below.
    return (
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        {this.renderContent()}
        <View style={styles.bar}>
          <Button accessibilityLabel="返回" style={styles.button} onPress={() => this.emit('onBackPress')}>
            <ImageView source={G_IMAGE('icon_navi_back_2.png')} style={styles.icon} />
          </Button>
          {bands.length > 0 && (
            <Button accessibilityLabel="分享" style={styles.button} onPress={() => this.emit('onPressShare')}>
              <ImageView source={G_IMAGE('icon_navi_share_2.png')} style={styles.icon} />
            </Button>
          )}
        </View>
      </ScrollView>
    );
  }
}

/**
 * The poster's bottom padding of 60 equals the height of the bottom picture, which is placed
 * absolutely and would otherwise cover the footer. Its least height fills the window below the
 * status bar, so a short week leaves no gap.
 */
const styles = StyleSheet.create({
  page: { flex: 1, marginTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  content: { flexGrow: 1 },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  button: { width: 50, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 30, height: 30 },
  poster: { width: G_WIN_WIDTH, minHeight: G_WIN_HEIGHT - G_STATUS_HEIGHT, paddingBottom: 60 },
  title: { alignSelf: 'center', width: G_PD_WIDTH(220), height: 90, marginTop: 10 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 20,
    paddingHorizontal: 30,
  },
  logo: { width: 120, height: 48 },
  code: { alignItems: 'center', gap: 4 },
  qr: { width: 70, height: 70 },
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 60 },
});
