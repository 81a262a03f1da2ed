import { findEntry } from '@/framework/entry/knownRoutes';
import type { PageCalls } from '@/framework/host/HostModules';
import type { Simulation } from './Simulation';

/** iOS names this page otherwise when it is to close. */
const IOS_NAMES: Record<string, string> = { FavAlbumSheetController: 'AlbumSheetDetailHome' };

/** Pages of the app that the host opens under a name of its own. */
const HOST_NAMES: Partial<Record<string, string>> = { BaiduDiskHome: 'BaiduNetHome' };

/** The app's containers and the host's own pages. */
export const createPageCalls = ({ phone }: Simulation): PageCalls => ({
  onRouteChange: (routes) => phone.setRoutes(routes),
  switchInteractivePopGestureRecognizer: () => {},
  doOpenEntryController: (code, jump) => phone.openEntry(findEntry(code) ?? '', code, jump.params),
  // The host opens routes of the app as well, when a jump asks for a container of their own.
  doOpenNativeController(code, jump) {
    const routeName = HOST_NAMES[code] ?? (jump.params?.isMain ? code : '');
    const entryName = findEntry(routeName);
    if (entryName) phone.openEntry(entryName, routeName, jump.params);
    else phone.openNative(jump);
  },
  closeEntry: (_pageName, rootTag) => phone.close(rootTag ?? undefined),
  clearAllEntryPages: () => phone.closeAllEntries(),
  sendFinishPageEvent(pageNames) {
    const closed = new Set(pageNames.map((name) => IOS_NAMES[name] ?? name));
    const layers = phone.getScreen().layers.filter((layer) => layer.kind !== 'native' || !closed.has(layer.code));
    phone.change({ layers });
  },
  exit: () => phone.close(),

  openQrScanPage: (codeName) => phone.openNative({ code: 'QrcodeScanHome', params: { codeName } }),
  openCommentDetail: (uid, type) => phone.openNative({ code: 'CommentDetail', params: { uid, type } }),
  showImageOrVideo: (media, index) => phone.openNative({ code: 'CommonPhotoView', params: { media, index } }),
  isShowingGuide: async () => phone.getScreen().guide !== null,
  nativeInjectDatas: async (cards) => cards,
});
