/*
 * Styles for a navigation bar that lies over the top of its page and for a clear layer that fills
 * its parent. The bar's padding keeps the status bar free, and its three parts sit at the lower
 * edge.
 */
import { StyleSheet } from 'react-native';
import { ViewProps } from './ViewProps';

/**
 * The sides take one share each and the centre two, so a bar 360 wide splits into 90, 180 and 90.
 * The bar sets no width itself.
 */
export const NavBarStyles = StyleSheet.create({
  navBar: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: ViewProps.NAV_HEIGHT,
    paddingTop: G_STATUS_HEIGHT,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: '#e8e8ec',
    backgroundColor: '#fff',
  },
  navBarLeft: {
    flex: 1,
    height: G_NAVBAR_HEIGHT,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
  },
  navBarCenter: { flex: 2, height: G_NAVBAR_HEIGHT, justifyContent: 'center', alignItems: 'center' },
  navBarRight: {
    flex: 1,
    height: G_NAVBAR_HEIGHT,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    alignItems: 'center',
  },
  navBarLeftItem: {
    flex: 1,
    height: G_NAVBAR_HEIGHT,
    justifyContent: 'center',
    alignItems: 'flex-start',
    paddingLeft: 12,
  },
  navBarRightItem: {
    flex: 1,
    height: G_NAVBAR_HEIGHT,
    justifyContent: 'center',
    alignItems: 'flex-end',
    paddingRight: 12,
  },
  navBarButtonText: { fontSize: 14 },
  navBarLeftButtonText: { fontSize: 16 },
  container: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, backgroundColor: '#00000000' },
});
