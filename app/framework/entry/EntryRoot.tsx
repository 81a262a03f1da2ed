import {
  NavigationContainer,
  type NavigationState,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import { createStackNavigator, type StackNavigationProp } from '@react-navigation/stack';
import { Component, type ReactElement, type ReactNode } from 'react';
import { LogBox, StyleSheet, View } from 'react-native';
import { DApplication, type Navigator } from '../application/DApplication';
import { type EntryProps, getHost, isAndroidHost, type RouteEntry, type ScreenSize, VLKNativePlugin } from '../host';
import { listenToHost } from '../host/listenToHost';
import { PageBoundary } from '../screen/PageBoundary';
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
  navigation: StackNavigationProp<ParamListBase>;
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

const toRouteList = ({ routes }: NavigationState): RouteEntry[] =>
  routes.map(({ name, params, key }) => ({ routeName: name, params: params as RouteEntry['params'], key }));

/** The root of one container of the host: it shows the route that the host asked for and all that follows. */
export class EntryRoot extends Component<EntryRootProps, { screenSize: ScreenSize }> {
  private readonly hostEvents = new SubscriptionBag();
  private readonly firstPage: { name: string; params: Record<string, unknown> };
  private readonly stack: ReactElement;
  private navigator: Navigator | null = null;
  private topPage = '';

  constructor(props: EntryRootProps) {
    super(props);
    const { routeParams = {}, routeName = NO_ROUTE } = props;
    const hostSize = isAndroidHost() ? (routeParams.size as ScreenSize | undefined) : undefined;
    const screenSize = hostSize ?? { width: G_WIN_WIDTH, height: G_WIN_HEIGHT };
    globalThis.G_WIN_WIDTH = screenSize.width;
    globalThis.G_WIN_HEIGHT = screenSize.height;
    this.state = { screenSize };

    this.firstPage = { name: routeName, params: routeParams };
    this.stack = this.createStack();
    this.reportRoutes([{ routeName, params: routeParams }]);
  }

  private get bundleRecord() {
    return { bundle: this.props.routeParams?.bundleName as string | undefined, rootTag: this.props.rootTag };
  }

  override componentDidMount(): void {
    LogBox.ignoreAllLogs();
    void DApplication.init();
    DApplication.pushBundle(this.bundleRecord);
    this.hostEvents.add(listenToHost('MainControllerViewDisappear', this.nativeBackToEntry));
    this.hostEvents.add(listenToHost('EVENT_SCREEN_CHANGE', this.screenChanged));
  }

  override componentWillUnmount(): void {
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
        screenOptions={({ route }: Pick<PageProps, 'route'>) => ({
          headerShown: false,
          animation,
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

  private readonly renderPage = ({ route, navigation, children }: PageProps): ReactElement => {
    const { rootTag } = this.props;
    const close = () => {
      if (navigation.canGoBack()) navigation.goBack();
      else DApplication.exitApp(`${route.name}Controller`, rootTag);
    };
    return (
      <PageBoundary rootTag={rootTag} onClose={close}>
        {children}
      </PageBoundary>
    );
  };

  /** Only the first page leaves the swipe from the edge to the host, which closes the container with it. */
  private reportRoutes(routes: RouteEntry[]): void {
    DApplication.routes = routes;
    VLKNativePlugin.onRouteChange(routes);
    const mayHostClose = routes.length === 1 && !DApplication.getPageFromRoutes(routes[0]?.key ?? '')?.hasSayInLeaving;
    VLKNativePlugin.switchInteractivePopGestureRecognizer(mayHostClose ? 1 : 0);
  }

  private readonly attachNavigator = (navigator: Navigator | null): void => {
    if (!navigator) return;
    this.navigator = navigator;
    DApplication.navigator = navigator;
  };

  private readonly handleStateChange = (state?: NavigationState): void => {
    if (!state) return;
    DApplication.navigator = this.navigator;
    this.reportRoutes(toRouteList(state));
  };

  /** Runs before the page's own focus handlers, so that their reports name the page that was on top. */
  private handleFocus({ key, name }: PageProps['route']): void {
    const page = DApplication.getPageFromRoutes(key);
    if (page && this.topPage) page.fromPage = this.topPage;
    this.topPage = `${name}Controller`;
  }

  private readonly nativeBackToEntry = (event: Uncovered): void => {
    if (event.bundleName !== this.props.routeParams?.bundleName) return;
    const isOther = isAndroidHost()
      ? event.rootTag !== undefined && event.rootTag !== this.props.rootTag
      : event.uuid !== undefined && event.uuid !== this.props.uuid;
    const state = this.navigator?.getRootState();
    if (isOther || !state) return;

    // Another container may have reported its own pages in the meantime.
    this.handleStateChange(state);
    const page = DApplication.getPageFromRoutes(state.routes.at(-1)?.key ?? '');
    // A page that still loads appears by itself when it is ready.
    if (page?.viewPage) page.handleUncovered(event.fromPage ?? '');
  };

  private readonly screenChanged = (screenSize: ScreenSize): void => this.setState({ screenSize });

  override render(): ReactNode {
    return (
      <HWContext.Provider value={this.state.screenSize}>
        <View style={styles.root}>
          <NavigationContainer
            ref={this.attachNavigator}
            initialState={{ routes: [this.firstPage] }}
            documentTitle={{ enabled: false }}
            onStateChange={this.handleStateChange}
          >
            {this.stack}
          </NavigationContainer>
        </View>
      </HWContext.Provider>
    );
  }
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  card: { backgroundColor: 'transparent' },
});
