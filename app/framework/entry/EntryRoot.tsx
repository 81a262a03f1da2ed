import {
  type EventArg,
  NavigationContainer,
  type NavigationState,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { Component, type ReactElement, type ReactNode } from 'react';
import { LogBox, StyleSheet, View } from 'react-native';
import { DApplication, type Navigator } from '../application/DApplication';
import { type EntryProps, getHost, isAndroidHost, type RouteEntry, type ScreenSize, VLKNativePlugin } from '../host';
import type { RouteTable } from '../screen/ScreenProps';
import { HWContext } from '../style/HWContext';
import { SubscriptionBag } from '../utils/SubscriptionBag';
import { cardTransition, type VerticalTransition } from './cardTransition';
import { EntryContext } from './EntryContext';

interface EntryRootProps extends EntryProps {
  routeTable: RouteTable;
  vertical: VerticalTransition;
}

/** What the host says when a native page that covered a container has closed. */
interface NativePageClosed {
  bundleName?: string;
  rootTag?: number;
  uuid?: string;
  fromPage?: string;
}

/** No table holds it: the host always names the route. */
const NO_ROUTE = 'EmptyHome';

const Stack = createStackNavigator<ParamListBase>();

function toRouteList(state: NavigationState): RouteEntry[] {
  return state.routes.map(({ name, params, key }) => ({
    routeName: name,
    params: params as RouteEntry['params'],
    key,
  }));
}

/** The root of one container of the host: it shows the route that the host asked for and all that follows. */
export class EntryRoot extends Component<EntryRootProps, { screenSize: ScreenSize }> {
  private readonly hostEvents = new SubscriptionBag();
  private readonly stack: ReactElement;
  private navigator: Navigator | null = null;
  private topPage = '';

  constructor(props: EntryRootProps) {
    super(props);
    void DApplication.init();
    LogBox.ignoreAllLogs();

    const { routeParams = {}, routeName = NO_ROUTE } = props;
    const hostSize = isAndroidHost() ? (routeParams.size as ScreenSize | undefined) : undefined;
    const screenSize = hostSize ?? { width: G_WIN_WIDTH, height: G_WIN_HEIGHT };
    globalThis.G_WIN_WIDTH = screenSize.width;
    globalThis.G_WIN_HEIGHT = screenSize.height;
    this.state = { screenSize };

    DApplication.pushBundle(this.bundleRecord);
    this.reportRoutes([{ routeName, params: routeParams }]);
    this.stack = this.createStack(routeName, routeParams);
  }

  private get bundleRecord() {
    return { bundle: this.props.routeParams?.bundleName as string | undefined, rootTag: this.props.rootTag };
  }

  override componentDidMount(): void {
    const host = getHost();
    this.hostEvents.add(host.addEventListener('MainControllerViewDisappear', this.nativeBackToEntry));
    this.hostEvents.add(host.addEventListener('EVENT_SCREEN_CHANGE', this.screenChanged));
  }

  override componentWillUnmount(): void {
    this.hostEvents.removeAll();
    DApplication.popBundle(this.bundleRecord);
  }

  private createStack(initialRoute: string, initialParams: Record<string, unknown>): ReactElement {
    const { routeTable, vertical } = this.props;
    const animation = getHost().phone.screen.prefersReducedMotion() ? ('none' as const) : undefined;
    return (
      <Stack.Navigator
        initialRouteName={initialRoute}
        screenListeners={{ focus: this.handleFocus }}
        screenOptions={({ route }: { route: RouteProp<ParamListBase> }) => ({
          headerShown: false,
          animation,
          cardStyle: styles.card,
          cardStyleInterpolator: cardTransition(vertical, route.name, route.params),
        })}
      >
        {Object.entries(routeTable).map(([name, load]) => (
          <Stack.Screen
            key={name}
            name={name}
            getComponent={load}
            initialParams={name === initialRoute ? initialParams : undefined}
          />
        ))}
      </Stack.Navigator>
    );
  }

  private reportRoutes(routes: RouteEntry[]): void {
    DApplication.routes = routes;
    VLKNativePlugin.onRouteChange(routes);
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
    VLKNativePlugin.switchInteractivePopGestureRecognizer(state.index > 0 ? 0 : 1);
  };

  /** Runs before the page's own focus handlers, so that their reports name the page that was on top. */
  private readonly handleFocus = ({ target = '' }: EventArg<'focus'>): void => {
    const page = DApplication.getPageFromRoutes(target);
    if (!page) return;
    const { vertical } = this.props;
    if (page.pageName === `${vertical.pusher}Controller`) vertical.pusher = '';
    if (this.topPage) page.fromPage = this.topPage;
    this.topPage = page.pageName;
  };

  private readonly nativeBackToEntry = (payload: unknown): void => {
    const event = payload as NativePageClosed;
    if (event.bundleName !== this.props.routeParams?.bundleName) return;
    const isOther = isAndroidHost()
      ? event.rootTag !== undefined && event.rootTag !== this.props.rootTag
      : event.uuid !== undefined && event.uuid !== this.props.uuid;
    if (isOther) return;

    const top = this.navigator?.getRootState()?.routes.at(-1);
    const page = top && DApplication.getPageFromRoutes(top.key);
    if (!page) return;
    page.fromPage = event.fromPage ?? '';
    page.appearTrack();
    page.viewDidAppear();
    page.didFocus?.();
  };

  private readonly screenChanged = (size: unknown): void => {
    this.setState({ screenSize: size as ScreenSize });
  };

  override render(): ReactNode {
    return (
      <EntryContext.Provider value={{ rootTag: this.props.rootTag }}>
        <HWContext.Provider value={this.state.screenSize}>
          <View style={styles.root}>
            <NavigationContainer
              ref={this.attachNavigator}
              documentTitle={{ enabled: false }}
              onStateChange={this.handleStateChange}
            >
              {this.stack}
            </NavigationContainer>
          </View>
        </HWContext.Provider>
      </EntryContext.Provider>
    );
  }
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  card: { backgroundColor: 'transparent' },
});
