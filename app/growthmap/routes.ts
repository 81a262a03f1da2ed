/*
 * Ties the names of the screens to the modules that hold them. An entry is a function around a
 * dynamic import, so a screen's code is loaded when that function is called and not when this
 * table is read.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The growth maps, the oral practice of their levels, and the cloud space. */
export const growthMapRoutes = defineRoutes({
  // Callers pass these keys as plain strings, as in openPage('MapShare', ...), so a renamed key
  // has to be renamed there too.
  SubjectMain: () => import('./screens/map/SubjectMainController'),
  MapShare: () => import('./screens/map/share/MapShareController'),
  SubjectEnglishNode: () => import('./screens/node/SubjectEnglishNodeController'),

  SubjectPictureBook: () => import('./screens/pictureBook/SubjectPictureBookController'),
  MapNode: () => import('./screens/node/MapNodeController'),
  SubjectVideoList: () => import('./screens/videos/SubjectVideoListController'),

  SubjectOral: () => import('./screens/oral/practice/SubjectOralController'),
  SubjectOralShareView: () => import('./screens/oral/share/SubjectOralShareViewController'),
  SubjectOralRecord: () => import('./screens/oral/records/SubjectOralRecordController'),

  CloudSpaceDetail: () => import('./screens/cloudSpace/CloudSpaceDetailController'),
});
