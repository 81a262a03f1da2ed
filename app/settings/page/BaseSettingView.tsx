/*
 * Draws a setting page and reports to its controller, as events, what the user does. The
 * controller sends data through `reloadData` and `reloadOption`: options go into a `ShownOptions`
 * store outside the React state, the rest into the state, so a changed option needn't render the
 * whole page. Drawing starts at one slot for the root option; groups get `renderOptionItem` back
 * for their children, and each option ends in `getOptionItemByViewType`. Rows are shown in steps,
 * by a timer that scrolling and the measured content height start again.
 */
import { type ComponentType, type ReactNode, startTransition } from 'react';
import {
  type ColorValue,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { Emitter, EventMap } from '@/framework/screen/EmitterMixin';
import { KeyboardArea } from '@/framework/screen/KeyboardArea';
import type { NavBarOptions } from '@/framework/style/ViewProps';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { Image } from '@/widgets/basic/Image';
import { NButton } from '@/widgets/basic/NButton';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { ListRefreshControl } from '@/widgets/lists/refresh/ListRefreshControl';
import { SortScroll } from '@/widgets/sorting/SortScroll';
import type { GroupItemProps, OptionPlace } from '../items/GroupOptionItem';
import { itemsByViewType } from '../items/itemsByViewType';
import { type OptionEvent, OptionEvents } from '../items/OptionEvents';
import { OptionSlot, type PlacedOption, ShownOptionsContext, type SlotPlace } from '../items/OptionSlot';
import { ShownOptions } from '../items/ShownOptions';
import type { BaseOption } from '../options/BaseOption';
import { GroupOption } from '../options/GroupOption';
import type { SettingBottomButton } from './SettingBottomButton';

const { OnBottomButtonPress, OnOptionEvent, OnReloadPress } = SettingEnums.ViewEvent;
const { GroupRefresh } = SettingEnums.OptionMutual;

interface SettingViewArgs {
  title?: string;
  rightButton?: NavBarOptions['rightButton'];
  isNetworkConnected?: boolean;
  /** Why nothing can be set, as when the family has no device. */
  obstacle?: string;
}

interface SettingViewEvents {
  /**
   * An event returns nothing, so the listener is handed `answer`. The controller calls it with the
   * result of its own `onOptionEvent`, true when the change holds.
   */
  [OnOptionEvent]: [answer: (isAccepted: boolean) => void, event: OptionEvent];
  [OnBottomButtonPress]: [pressEvent: string, extData?: unknown];
  [OnReloadPress]: [];
  [GroupRefresh]: [];
}

interface SettingViewState {
  isNetworkConnected?: boolean;
  /** The key of the page's root option. */
  rootKey?: string;
  /** The options are still being loaded. */
  isLoading?: boolean;
  /** There is nothing to show, since the server didn't answer. */
  isFailed?: boolean;
  /** Some values could not be read. */
  isIncomplete?: boolean;
  /** The address of the picture above the options; its place stands before the address is known. */
  headerIcon?: string;
  /** Width to height of that picture, where it isn't the usual one. */
  headerRatio?: number;
  /** A bar above the options. */
  notification?: { text: string; textColor?: ColorValue; backgroundColor?: ColorValue };
  bottomButton?: SettingBottomButton;
}

export type NavBarArguments = Pick<NavBarOptions, 'title' | 'rightButton'> & { mores?: NavBarOptions };
export type ItemProps = Omit<GroupItemProps<never>, 'option'> & { option: BaseOption };

/**
 * With `never` as the parameter, subclasses whose props have other arguments fit this type as
 * well.
 */
export type SettingViewClass = new (props: never) => BaseSettingView;

const LIST_MARGIN = 15;
const MORE_ROWS_MS = 16;
const HEIGHT_MS = 1000;
const SCREENS_AHEAD = 3;

/** Draws a setting page: its options, a note above and buttons below them. Most pages only add their title. */
export class BaseSettingView<
  State extends object = object,
  Events extends EventMap<Events> = object,
  Args extends object = object,
> extends BasePageView<Args & SettingViewArgs, Events & SettingViewEvents, State & SettingViewState> {
  /**
   * No position in a list of children is negative, so `renderOptionItem` can recognise the root by
   * its index.
   */
  static readonly ROOT_GROUP_INDEX = -1;

  override hasIPhoneXBottom = true;
  /**
   * This and the state are set while the base constructor runs. Overrides of `initNavBar` and
   * `initState` can therefore read `props`, but not the fields that a subclass declares, nor those
   * below.
   */
  override navBarOptions = this.makeNavBar();
  override state = this.initState();

  private readonly shownOptions = new ShownOptions();
  /**
   * Set while a step is pending. `completeRows` takes it as its guard, so whoever clears the timer
   * also has to reset this field.
   */
  private moreRows: ReturnType<typeof setTimeout> | undefined;
  private scrolled = 0;
  private contentHeight = 0;
  /**
   * Has to stay below `shownOptions`, as field initializers run in order. The promise settles when
   * a listener calls `answer`.
   */
  private readonly optionEvents = new OptionEvents(
    this.shownOptions,
    (event) => new Promise((answer) => this.tell(OnOptionEvent, answer, event)),
  );

  // ---- Hooks ----

  /** The navigation bar: a page answers the given one with its own title, or nothing for none. */
  protected initNavBar(navBar: NavBarArguments): NavBarArguments | null {
    return navBar;
  }

  /**
   * An override has to keep `isNetworkConnected`, or the page starts with the offline picture.
   */
  protected initState(): State & SettingViewState {
    return { isNetworkConnected: this.props.args.isNetworkConnected } as State & SettingViewState;
  }

  protected initContainerStyle(style: ViewStyle): ViewStyle {
    return style;
  }

  /** Chooses the item that draws an option. Pages with items of their own ask for the option's class first. */
  protected getOptionItemByViewType(viewType: number, _option: BaseOption, props: ItemProps): ReactNode {
    const Item = itemsByViewType[viewType] as ComponentType<ItemProps> | undefined;
    // Pages with view types of their own have to handle them before they call the base, since an
    // unknown number throws while drawing.
    if (!Item) throw new Error(`未知的viewType:${viewType} 请重写该方法处理`);
    return <Item {...props} />;
  }

  /** What the host draws over the page's lower edge: the last rows can be scrolled out from under it. */
  protected readonly roomBelow: number = G_IOS_IPHONEX_MARGIN_BOTTOM;

  /** What stands above the options, also while they can't be read. */
  protected renderTop(): ReactNode {
    return null;
  }

  // ---- For the controller ----

  reloadData({ navBarOption, ...data }: SettingViewData): void {
    if (navBarOption) this.setNavBarOption(navBarOption);
    const { option, ...others } = data;
    // Asks for the key and not for a value: `{ option: undefined }` takes the shown options away,
    // whereas data without the key leaves them alone.
    const state = 'option' in data ? { ...others, ...this.showRoot(option) } : others;
    // New options under the same root key leave `state` empty, and then the page itself isn't
    // rendered.
    if (Object.keys(state).length > 0) this.setState(() => state as State & SettingViewState);
  }

  /** Answers what changes for the page itself; as a rule only options do, and they draw themselves. */
  private showRoot(root: BaseOption | undefined): SettingViewState {
    this.shownOptions.show(root);
    this.completeRows();
    // The root key is also the React key of the root slot, so another key mounts a new slot. When
    // the root goes, `{ rootKey: undefined }` still has one name and so reaches `setState`, which
    // removes the slot.
    return root?.key === this.state.rootKey ? {} : { rootKey: root?.key };
  }

  /**
   * Leaves the page's state alone. The replacement may bring rows that aren't shown yet, so the
   * timer gets its chance again.
   */
  reloadOption(option: BaseOption): void {
    this.shownOptions.replace(option);
    this.completeRows();
  }

  setNavBarOption({ title, rightButton }: Partial<NavBarArguments>): void {
    if (title) this.setNavBarTitle(title);
    else if (rightButton) this.setNavBarRight(rightButton);
  }

  // ---- Drawing ----

  /** Headers and footers of groups may show more of the page's state. */
  override componentDidUpdate(): void {
    // `renderRoot` stays the same function across updates, so the slot's props don't tell that,
    // say, `headerIcon` has arrived. The groups have to be told.
    this.shownOptions.redrawGroups();
    this.completeRows();
  }

  override componentWillUnmount(): void {
    clearTimeout(this.moreRows);
  }

  /** The rows below the first screen come when that one stands, those far below it when the user comes near. */
  private completeRows(delay = MORE_ROWS_MS): void {
    // At most one step is pending, however often scrolling, updates and measuring ask for one.
    if (this.moreRows || this.shownOptions.isComplete) return;
    this.moreRows = setTimeout(() => {
      // Reset first, or the call at the end of this callback would be stopped by the guard above.
      this.moreRows = undefined;
      // With a window 800 high the limit is 2400: at a content height of 3000, a scroll offset of
      // 500 leaves 2500 and stops here, while 700 leaves 2300 and shows more. Stopping leaves no
      // timer; the next scroll, size change or update starts one. Before anything is measured both
      // numbers are 0, so the first step always goes through.
      if (this.contentHeight - this.scrolled > SCREENS_AHEAD * G_WIN_HEIGHT) return;
      // As a transition, drawing the added rows gives way to more urgent updates such as presses.
      startTransition(() => this.shownOptions.showMore());
      // As a rule the page's new height comes first.
      this.completeRows(HEIGHT_MS);
    }, delay);
  }

  private readonly handleContentSize = (_width: number, height: number): void => {
    this.contentHeight = height;
    // Drops the long wait that a step leaves behind, so that the next one follows soon after the
    // new height is known.
    clearTimeout(this.moreRows);
    this.moreRows = undefined;
    this.completeRows();
  };

  private readonly handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    this.scrolled = nativeEvent.contentOffset.y;
    this.completeRows();
  };

  private makeNavBar(): NavBarOptions | null {
    const { title, rightButton } = this.props.args;
    // The hook's answer is used whole. A page that answers just `{ title }` loses the right button
    // and the hidden border, so an override that wants them spreads the given object.
    const navBar = this.initNavBar({ title, rightButton, mores: { style: { borderBottomWidth: 0 } } });
    return navBar && ViewProps.NAVBAR_STYLE(navBar.title, navBar.rightButton, null, navBar.mores);
  }

  // The base class reports its own events whatever events a page adds.
  private tell<Name extends keyof SettingViewEvents>(name: Name, ...args: SettingViewEvents[Name]): void {
    (this as unknown as Emitter<SettingViewEvents>).emit(name, ...args);
  }

  private get listWidth(): number {
    // The margin goes off on both sides: if `G_DP(15)` is 16 in a window 390 wide, the list is 358
    // wide.
    return G_WIN_WIDTH - 2 * G_DP(LIST_MARGIN);
  }

  override renderChildren(): ReactNode {
    // An undefined state counts as offline too. The controller sets it to true once a reload finds
    // the network, even before there are options to show.
    return this.state.isNetworkConnected ? this.renderContainer() : this.renderNetError();
  }

  protected renderNetError(): ReactNode {
    return (
      <View style={styles.offline}>
        <Image
          source={G_IMAGE('icon_network_error.png') as number}
          contentFit="contain"
          style={styles.offlinePicture}
        />
        <Text style={styles.offlineText}>网络异常</Text>
        <NButton text="重新加载" style={styles.reload} onPress={() => this.tell(OnReloadPress)} />
      </View>
    );
  }

  protected renderContainer(): ReactNode {
    const { rootKey, isFailed, isLoading, isIncomplete } = this.state;
    const { obstacle } = this.props.args;
    // A failure takes the place of options, notification and buttons alike. `isIncomplete` is the
    // milder case: the options stay, with a line for reloading above them.
    if (isFailed) {
      return (
        <View style={this.initContainerStyle(styles.container)}>
          <ScrollView contentContainerStyle={{ paddingBottom: this.roomBelow }} style={styles.scroll}>
            {this.renderTop()}
            <GroupNetErrorView
              title={obstacle}
              detail={obstacle && ''}
              onReloadPress={() => this.tell(OnReloadPress)}
            />
          </ScrollView>
        </View>
      );
    }
    // The root has neither siblings nor a group above it, hence the fixed `isLast` and
    // `groupVersion`. The cover comes last so that it lies over the options.
    return (
      <View style={this.initContainerStyle(styles.container)}>
        <KeyboardArea isScrolled style={styles.scrolled}>
          <SortScroll
            automaticallyAdjustKeyboardInsets
            keyboardShouldPersistTaps="handled"
            scrollEventThrottle={100}
            onScroll={this.handleScroll}
            onContentSizeChange={this.handleContentSize}
            contentContainerStyle={[styles.content, { paddingBottom: this.roomBelow }]}
            refreshControl={<ListRefreshControl refreshing={false} onRefresh={() => this.tell(GroupRefresh)} />}
            style={styles.scroll}
          >
            {this.renderTop()}
            {isIncomplete && this.renderReload()}
            {this.renderNotification()}
            {rootKey !== undefined && (
              <ShownOptionsContext value={this.shownOptions}>
                <OptionSlot
                  key={rootKey}
                  optionKey={rootKey}
                  index={BaseSettingView.ROOT_GROUP_INDEX}
                  isLast
                  groupVersion={0}
                  render={this.renderRoot}
                />
              </ShownOptionsContext>
            )}
          </SortScroll>
        </KeyboardArea>
        <View style={styles.stretched}>{this.renderBottomButton()}</View>
        {isLoading && <LoadingCover />}
      </View>
    );
  }

  private readonly renderRoot = (placed: PlacedOption, { index }: SlotPlace): ReactNode =>
    this.renderOptionItem(placed, { index, listWidth: this.listWidth });

  /**
   * Groups receive this same function as `onRenderItem`, which is how nested groups reach their
   * own children. As a field it keeps its identity between renders.
   */
  private readonly renderOptionItem = ({ option, version }: PlacedOption, place: OptionPlace): ReactNode => {
    const isRoot = place.index === BaseSettingView.ROOT_GROUP_INDEX;
    // For an option that isn't a group this is false, and spreading false adds nothing. The
    // picture depends on the key being in the state, not on its value: `showPicture()` without an
    // address sets `headerIcon` to undefined, and the header already takes up its room.
    const group = option instanceof GroupOption && {
      version,
      isRoot,
      onRenderItem: this.renderOptionItem,
      ...(isRoot && 'headerIcon' in this.state && { onRenderHeader: this.renderPicture }),
    };
    const props = { ...place, option, events: this.optionEvents, ...group } as ItemProps;
    return this.getOptionItemByViewType(option.viewType, option, props);
  };

  private readonly renderPicture = (): ReactNode => {
    const { headerIcon, headerRatio } = this.state;
    // The style sets the full width, so the ratio gives the height: 344 wide with a ratio of 2 is
    // 172 high. Without a ratio the height is fixed.
    const size = headerRatio ? { aspectRatio: headerRatio } : { height: G_DP(200) };
    return (
      <Image
        source={headerIcon ? (G_URI_IMAGE(headerIcon) as { uri: string }) : null}
        contentFit="contain"
        style={[styles.picture, size]}
      />
    );
  };

  private renderReload(): ReactNode {
    return (
      <View style={styles.stretched}>
        <NotLoaded text={this.props.args.obstacle} onPress={() => this.tell(OnReloadPress)} />
      </View>
    );
  }

  protected renderNotification(): ReactNode {
    const { notification } = this.state;
    if (!notification) return null;
    // The last two digits of the background are its opacity: hexadecimal 19 is 25 of 255, about a
    // tenth.
    const { text, textColor = '#FF5454', backgroundColor = '#FF545419' } = notification;
    return (
      <View style={[styles.notification, { backgroundColor }]}>
        <Text style={[styles.notificationText, { color: textColor }]}>{text}</Text>
      </View>
    );
  }

  protected renderBottomButton(): ReactNode {
    const { bottomButton } = this.state;
    if (!bottomButton) return null;
    // Each button sends its own event name, which the controller compares with `pressEvent` and
    // `rightPressEvent` to choose the handler. Both share `disable` and `extData`, and an empty
    // `text` leaves only the right one.
    const { text, isBorder, textRight, disable, pressEvent, rightPressEvent, extData } = bottomButton;
    return (
      <BottomBar>
        {text !== '' && (
          <NButton
            text={text}
            isBordered={isBorder}
            disabled={disable}
            onPress={() => this.tell(OnBottomButtonPress, pressEvent, extData)}
          />
        )}
        {textRight && (
          <NButton
            text={textRight}
            disabled={disable}
            onPress={() => this.tell(OnBottomButtonPress, rightPressEvent, extData)}
          />
        )}
      </BottomBar>
    );
  }
}

interface SettingViewData {
  option?: BaseOption;
  navBarOption?: Partial<NavBarArguments>;
  /**
   * Other keys are merged into the state as they are, so they have to be named like the state's
   * fields.
   */
  [key: string]: unknown;
}

/**
 * `content` centres what scrolls, so an item as wide as `listWidth` has equal margins. Parts that
 * need the whole width ask for it with `width: '100%'` or `alignSelf: 'stretch'`.
 */
const styles = StyleSheet.create({
  container: { ...ViewProps.CONTAINER_NORMAL_STYLE, alignItems: 'center', backgroundColor: ViewProps.COLOR_BG },
  scrolled: { flex: 1, alignSelf: 'stretch' },
  scroll: { width: '100%' },
  content: { alignItems: 'center' },
  notification: { width: '100%', paddingHorizontal: 15, paddingVertical: 10 },
  stretched: { alignSelf: 'stretch' },
  picture: { width: '100%', marginBottom: 15 },
  notificationText: { fontSize: 14, lineHeight: 20, color: ViewProps.COLOR_BODY },
  offline: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFF' },
  offlinePicture: { width: G_WIN_WIDTH, aspectRatio: 1.5 },
  offlineText: { marginBottom: 30, fontSize: 16, color: ViewProps.COLOR_SUBTITLE },
  reload: { width: 160 },
});
