/*
 * Puts a user header, a search bar and an optional banner on top of the page that BaseSettingView
 * supplies. Presses leave as events through emit, while userInfo and adData come in through the
 * state. The args shape the page itself: the room below, and a fixed height where a size is given
 * and the tabs do not lie over it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { LineAd } from '@/domain/shared/ApiUtils';
import { Text, ViewProps } from '@/framework';
import type { JumpRecord, ScreenSize, UserInfo } from '@/framework/host';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SizeImage } from '@/widgets/common/SizeImage';
import { BaseSettingView } from '../../../page/BaseSettingView';
import { UserHeader } from './UserHeader';

interface HomeState {
  /**
   * Undefined and null differ: UserHeader leaves the name blank for undefined and shows the guest
   * name for null.
   */
  userInfo?: UserInfo | null;
  /**
   * While this is missing, the banner is left out and the search bar is the last thing on top.
   */
  adData?: LineAd;
}

interface HomeEvents {
  onSetting: [];
  onNotification: [];
  onCopy: [];
  onSearch: [];
  onJump: [jump: JumpRecord | undefined];
}

interface HomeArgs {
  /** An iPhone's tabs lie over the page. An Android host says which room it has above them. */
  areTabsOver?: boolean;
  /**
   * Its presence alone matters here; the height that gets applied is read from the context.
   */
  size?: ScreenSize;
}

/** One of the host's tabs: the user, the search and a banner stand above the settings. */
export class BabySettingView extends BaseSettingView<HomeState, HomeEvents, HomeArgs> {
  /**
   * A field initializer runs once per instance, so this keeps the value that areTabsOver had when
   * the view was made.
   */
  protected override readonly roomBelow =
    (this.props.args.areTabsOver ? G_TABBAR_HEIGHT : 0) + G_IOS_IPHONEX_MARGIN_BOTTOM;

  protected override initNavBar(): null {
    return null;
  }

  protected override initContainerStyle(style: ViewStyle): ViewStyle {
    // The rows must not run into the phone's status bar.
    const statusBar = { borderTopWidth: G_STATUS_HEIGHT, borderTopColor: ViewProps.COLOR_BRAND };
    // The order counts: marginTop comes last and so replaces a margin that the incoming style may
    // bring.
    const fullStyle = { ...style, ...statusBar, marginTop: 0 };
    const { areTabsOver, size } = this.props.args;
    // That room may turn out to be another one, or change.
    const height = !areTabsOver && size && (this.context as ScreenSize).height;
    // A missing or zero height falls back to the flexible style. With a real height, flex is unset
    // so that it does not compete with that height.
    return height ? { ...fullStyle, flex: undefined, height } : fullStyle;
  }

  protected override renderTop(): ReactNode {
    const { userInfo, adData } = this.state;
    return (
      <View style={styles.top}>
        <UserHeader
          user={userInfo}
          onSetting={() => this.emit('onSetting')}
          onNotification={() => this.emit('onNotification')}
          onCopy={() => this.emit('onCopy')}
        />
        <Button accessibilityLabel="搜索功能" style={styles.search} onPress={() => this.emit('onSearch')}>
          <ImageView source={G_IMAGE('search_baby.png')} style={styles.searchIcon} />
          <Text style={styles.hint}>搜索功能</Text>
        </Button>
        {adData && (
          <Button accessibilityLabel="活动" style={styles.banner} onPress={() => this.emit('onJump', adData.jump)}>
            <SizeImage
              key={adData.coverUrl}
              source={G_URI_IMAGE(adData.coverUrl)}
              limitWidth={G_DP(345)}
              imageStyle={styles.bannerPicture}
            />
          </Button>
        )}
      </View>
    );
  }
}

/**
 * Half of it pulls the bar up over the header: 44 gives a marginTop of -22 and a radius of 22,
 * which makes the ends round. Of the header's bottom padding of 46, 24 stay visible above the bar.
 */
const SEARCH_HEIGHT = 44;

const styles = StyleSheet.create({
  top: { width: '100%' },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    height: SEARCH_HEIGHT,
    marginTop: -SEARCH_HEIGHT / 2,
    marginHorizontal: ViewProps.SPACE,
    paddingHorizontal: 16,
    borderRadius: SEARCH_HEIGHT / 2,
    backgroundColor: '#FFF',
  },
  searchIcon: { width: 18, height: 18, marginRight: 8 },
  hint: { fontSize: 14, color: ViewProps.COLOR_SUBTITLE },
  banner: { alignSelf: 'center', marginTop: ViewProps.SPACE },
  bannerPicture: { borderRadius: 12 },
});
