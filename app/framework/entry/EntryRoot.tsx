import {
  NavigationContainer,
  type NavigationState,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { Component, type ReactElement, type ReactNode, useEffect, useLayoutEffect } from 'react';
import { LogBox, Platform, StyleSheet, View } from 'react-native';
import { DApplication, type Navigator } from '../application/DApplication';
import { type EntryProps, getHost, isAndroidHost, type RouteEntry, type ScreenSize, VLKNativePlugin } from '../host';
import { listenToHost } from '../host/listenToHost';
import type { BaseController } from '../screen/BaseController';
import { PageBoundary } from '../screen/PageBoundary';
import { SWIPES_BACK } from '../screen/useSwipeLock';
import { HWContext } from '../style/HWContext';
import { SubscriptionBag } from '../utils/SubscriptionBag';
import { cardTransition } from './cardTransition';
import type { RouteTable } from './defineRoutes';
import { RouteScreen } from './RouteScreen';

interface EntryRootProps extends EntryProps {
  routeTable: RouteTable;
}

interface PageProps {
  route: RouteProp<ParamListBase>;
  children: ReactElement;
}

/** What the host says when a native page or another container that covered this one has closed. */
interface Uncovered {
  bundleName?: string;
  rootTag?: number;
  uuid?: string;
  fromPage?: string;
}

/** No table holds it: the host always names the route. */
const NO_ROUTE = 'EmptyHome';

const Stack = createStackNavigator<ParamListBase>();

/**
 * On phones covered pages stay where they are. Taken out, each would lie in a native fragment, and Android can't bring
 * those back after it has ended the app: it would end once more.
 */
const TAKES_OUT_COVERED = Platform.OS === 'web';

/** All that stand, seen or not. */
const roots = new Set<EntryRoot>();

/** The back key is for the container that the parent sees. */
const pressBack = (): boolean => [...roots].find((root) => root.isOnTop)?.handleBackButton() ?? false;

/**
 * The navigators hear of the key, too, and would close a page that nobody sees. Who has listened last is asked first, and
 * what stands around a navigator listens after it.
 */
function BackKey({ children }: { children: ReactElement }): ReactElement {
  useEffect(() => {
    // One function counts once, however often it is handed over.
    const subscription = getHost().phone.backButton.addListener(() => pressBack());
    return () => subscription.remove();
  }, []);
  return children;
}

/**
 * What stands first is mounted first. A page whose code was loaded before begins as soon as it is drawn: by then its
 * container must be the one on top.
 */
function Beginning({ begin }: { begin: () => void }): null {
  useLayoutEffect(begin, [begin]);
  return null;
}

/** Whatever opens from now on is laid out for it. */
function layOutFor(size: ScreenSize): ScreenSize {
  globalThis.G_WIN_WIDTH = size.width;
  globalThis.G_WIN_HEIGHT = size.height;
  return size;
}

const sizeOf = ({ routeParams }: EntryRootProps): ScreenSize | undefined =>
  isAndroidHost() ? (routeParams?.size as ScreenSize | undefined) : undefined;

const toRouteList = (routes: NavigationState['routes']): RouteEntry[] =>
  routes.map(({ name, params, key }) => ({ routeName: name, params: params as RouteEntry['params'], key }));

/** The root of one container of the host: it shows the route that the host asked for and all that follows. */
export class EntryRoot extends Component<EntryRootProps, { screenSize: ScreenSize }> {
  private readonly hostEvents = new SubscriptionBag();
  private readonly firstPage: { name: string; params: Record<string, unknown> };
  private readonly stack: ReactElement;
  private navigator: Navigator | null = null;
  private topPage = '';
  private size: ScreenSize;

  constructor(props: EntryRootProps) {
    super(props);
    const { routeParams = {}, routeName = NO_ROUTE } = props;
    this.size = layOutFor(sizeOf(props) ?? { width: G_WIN_WIDTH, height: G_WIN_HEIGHT });
    this.state = { screenSize: this.size };

    this.firstPage = { name: routeName, params: routeParams };
    this.stack = this.createStack();
    this.reportRoutes([{ routeName, params: routeParams }]);
  }

  private get bundleRecord() {
    return { bundle: this.props.routeParams?.bundleName as string | undefined, rootTag: this.props.rootTag };
  }

  private readonly begin = (): void => {
    LogBox.ignoreAllLogs();
    void DApplication.init();
    DApplication.pushBundle(this.bundleRecord);
    this.reportSwipe(this.routes);
    roots.add(this);
    this.hostEvents.add(listenToHost('MainControllerViewDisappear', this.nativeBackToEntry));
    this.hostEvents.add(listenToHost('EVENT_SCREEN_CHANGE', this.screenChanged));
  };

  /**
   * The phone knows a container's real size only after it has been drawn. When it is turned or unfolded, what stands keeps
   * its measures, and only what asks for the screen's size follows.
   */
  override componentDidUpdate(previous: EntryRootProps): void {
    const [before, now] = [sizeOf(previous), sizeOf(this.props)];
    if (!now || (now.width === before?.width && now.height === before.height)) return;
    if (now.width === before?.width) {
      this.size = now;
      if (this.isOnTop) layOutFor(now);
    }
    this.screenChanged(now);
  }

  override componentWillUnmount(): void {
    roots.delete(this);
    this.hostEvents.removeAll();
    DApplication.popBundle(this.bundleRecord);
  }

  private createStack(): ReactElement {
    const animation = getHost().phone.screen.prefersReducedMotion() ? 'none' : 'slide_from_right';
    // The first page is among them even when this entry doesn't have it: it then ends in its own failure.
    const routeNames = new Set([this.firstPage.name, ...Object.keys(this.props.routeTable)]);
    return (
      <Stack.Navigator
        screenListeners={({ route }: Pick<PageProps, 'route'>) => ({ focus: () => this.handleFocus(route) })}
        screenLayout={this.renderPage}
        detachInactiveScreens={TAKES_OUT_COVERED}
        screenOptions={({ route }: Pick<PageProps, 'route'>) => ({
          headerShown: false,
          animation,
          gestureEnabled: SWIPES_BACK,
          ...(!TAKES_OUT_COVERED && { detachPreviousScreen: false }),
          cardStyle: styles.card,
          ...cardTransition(route.params),
        })}
      >
        {[...routeNames].map((name) => (
          <Stack.Screen key={name} name={name} component={RouteScreen} />
        ))}
      </Stack.Navigator>
    );
  }

  private readonly renderPage = ({ children }: PageProps): ReactElement => (
    <PageBoundary rootTag={this.props.rootTag} onClose={this.closeTop}>
      {children}
    </PageBoundary>
  );

  private get routes(): NavigationState['routes'] {
    return this.navigator?.getRootState()?.routes ?? [];
  }

  private get topController(): BaseController | undefined {
    return DApplication.getPageFromRoutes(this.routes.at(-1)?.key ?? '');
  }

  /** For a page that still loads, or could not be shown. */
  private readonly closeTop = (): void => {
    if (this.navigator?.canGoBack()) this.navigator.goBack();
    else DApplication.exitApp(`${this.routes.at(-1)?.name ?? ''}Controller`, this.props.rootTag);
  };

  get isOnTop(): boolean {
    return DApplication.isOnTop(this.props.rootTag);
  }

  handleBackButton(): boolean {
    if (this.topController) return this.topController.handleBackButton();
    this.closeTop();
    return true;
  }

  private comeToFront(): void {
    DApplication.pushBundle(this.bundleRecord);
    // A tab of the host may be lower than what has covered it.
    layOutFor(this.size);
    if (this.routes.length > 0) this.reportRoutes(toRouteList(this.routes));
  }

  /** The host may show a container again without a word, as its tabs. */
  private readonly handleTouch = (): boolean => {
    if (!this.isOnTop) this.comeToFront();
    this.topController?.handleTouch();
    return false;
  };

  private reportRoutes(routes: RouteEntry[]): void {
    DApplication.navigator = this.navigator;
    DApplication.routes = routes;
    VLKNativePlugin.onRouteChange(routes);
    this.reportSwipe(routes);
  }

  /** Only the first page leaves the swipe from the edge to the host, which closes the container with it. */
  private reportSwipe(routes: { key?: string }[]): void {
    const mayHostClose = routes.length <= 1 && !DApplication.getPageFromRoutes(routes[0]?.key ?? '')?.hasSayInLeaving;
    VLKNativePlugin.switchInteractivePopGestureRecognizer(mayHostClose ? 1 : 0);
  }

  private readonly attachNavigator = (navigator: Navigator | null): void => {
    if (!navigator) return;
    this.navigator = navigator;
    DApplication.navigator = navigator;
  };

  /** What changes below another container is told when it is seen again. */
  private readonly handleStateChange = (state?: NavigationState): void => {
    if (state && this.isOnTop) this.reportRoutes(toRouteList(state.routes));
  };

  /** Runs before the page's own focus handlers, so that their reports name the page that was on top. */
  private handleFocus({ key, name }: PageProps['route']): void {
    const page = DApplication.getPageFromRoutes(key);
    if (page && this.topPage) page.fromPage = this.topPage;
    this.topPage = `${name}Controller`;
  }

  private readonly nativeBackToEntry = (event: Uncovered): void => {
    if (event.bundleName !== this.props.routeParams?.bundleName) return;
    // Some hosts have numbers of their own for their containers: then the bundle's name has to do.
    const isKnown = DApplication.getBundles().some(({ rootTag }) => rootTag === event.rootTag);
    const isOther = isAndroidHost()
      ? isKnown && event.rootTag !== this.props.rootTag
      : event.uuid !== undefined && event.uuid !== this.props.uuid;
    if (isOther || this.routes.length === 0) return;

    this.comeToFront();
    const page = this.topController;
    // A page that still loads appears by itself when it is ready.
    if (page?.viewPage) page.handleUncovered(event.fromPage ?? '');
  };

  private readonly screenChanged = (screenSize: ScreenSize): void => this.setState({ screenSize });

  override render(): ReactNode {
    return (
      <HWContext.Provider value={this.state.screenSize}>
        <View style={styles.root} onStartShouldSetResponderCapture={this.handleTouch}>
          <Beginning begin={this.begin} />
          <BackKey>
            <NavigationContainer
              ref={this.attachNavigator}
              initialState={{ routes: [this.firstPage] }}
              documentTitle={{ enabled: false }}
              onStateChange={this.handleStateChange}
            >
              {this.stack}
            </NavigationContainer>
          </BackKey>
        </View>
      </HWContext.Provider>
    );
  }
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  card: { backgroundColor: 'transparent' },
});
