/*
 * Maps the names under which pages are opened to their controllers. An entry is a function around
 * a dynamic import, so its module is loaded when that function is called and not along with this
 * table. Other code uses the names as plain text, as `openPage('KnowledgeCustomMade', params)`
 * does, so a renamed key needs its callers changed too.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the child finds difficult, and the reports about it. */
export const difficultyRoutes = defineRoutes({
  KnowledgeHome: () => import('./screens/home/KnowledgeHomeController'),
  KnowledgeList: () => import('./screens/list/KnowledgeListController'),
  KnowledgeDifficultiesManage: () => import('./screens/manage/KnowledgeDifficultiesManageController'),
  KnowledgeAddToLib: () => import('./screens/add/KnowledgeAddToLibController'),
  KnowledgeCustomMade: () => import('./screens/customMade/KnowledgeCustomMadeController'),
  KnowledgeDetail: () => import('./screens/detail/KnowledgeDetailController'),
  KnowledgeMemoryShare: () => import('./screens/share/KnowledgeMemoryShareController'),

  KnowledgeHearReadList: () => import('./screens/hearReadList/KnowledgeHearReadListController'),
  KnowledgeHearReadManage: () => import('./screens/hearReadManage/KnowledgeHearReadManageController'),
  KnowledgeHearReadDetail: () => import('./screens/hearReadDetail/KnowledgeHearReadDetailController'),
  KnowledgeShare: () => import('./screens/share/KnowledgeShareController'),
});
