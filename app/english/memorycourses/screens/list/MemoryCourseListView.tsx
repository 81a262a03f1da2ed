/*
 * Draws a page that switches between modules: the catalogue of courses by subject, or the user's
 * own courses in their tabs. The module in the state decides, through isCatalogue, both the body
 * and the button at the right of the bar. The view sets no state of its own here: presses, tab
 * changes and paging go out as events, and the answer comes back as new state. The two bodies draw
 * from separate fields, catalogue and mine, so neither overwrites the pages of the other.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Loaded, MODULE_CODE, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { ModuleRecord } from '@/framework/tracking/ModuleCode';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import { Tabbar } from '@/widgets/tabs/Tabbar';
import type { TagChoice } from '../../flows/tagChoices';
import type { MineTab } from '../../mineTabs';
import type { CourseSubject } from '../../records/CourseTag';
import type { MemoryCourseEntity } from '../../records/MemoryCourseEntity';
import { MemoryCourseCell } from '../../widgets/MemoryCourseCell';
import { MineCourseTabs } from '../../widgets/MineCourseTabs';
import { SettingSign } from '../../widgets/SettingSign';
import { TagRows } from '../../widgets/TagRows';

interface MemoryCourseListEvents {
  onBackPress: [];
  /**
   * Carries the code of the pressed module. The bar follows state.module, so the highlight moves
   * only when the listener sets that field.
   */
  onPressModule: [code: string];
  onPressSearch: [];
  onPressSetting: [];
  onPressItem: [course: MemoryCourseEntity];

  /**
   * These five belong to the catalogue. A subject is named by its code, except in onChangeSubject,
   * which gives the positions of the tabs.
   */
  onReloadSubjects: [];
  onPressTags: [subject: string, choices: TagChoice[]];
  onChangeSubject: [from: number, to: number];
  onLoadMore: [subject: string];
  onReloadCourses: [subject: string];

  /**
   * From here on the events come from the user's own courses. Their names differ from those of the
   * catalogue, so one listener can't mix up the two sets of tabs.
   */
  onChangeTab: [from: number, to: number];
  mineLoadMore: [code: string];
  onPressReload: [code: string];
  onRefresh: [code: string];
  /**
   * Only the uid is sent for this one and the next, while onPressItem hands over the whole course.
   */
  onPressStopReview: [uid: Id];
  onPressRestoreCourse: [uid: Id];
}

interface MemoryCourseListState {
  /** The code of the one that is shown. */
  module: string;
  /**
   * Belongs to the catalogue body alone: the page with the user's own courses is drawn without a
   * status.
   */
  status: Loaded<unknown>['status'];
  catalogue: ShownTabs<CourseSubject, MemoryCourseEntity>;
  /**
   * The chosen tags of each subject, by the subject's code. A subject without an entry is drawn
   * with no choices.
   */
  choices: Record<string, TagChoice[]>;
  mine: ShownTabs<MineTab, MemoryCourseEntity>;
}

export class MemoryCourseListView extends StatePageView<
  { modules: ModuleRecord[] },
  MemoryCourseListEvents,
  MemoryCourseListState
> {
  override hasIPhoneXBottom = true;
  /**
   * Until a module is set, the empty code matches no ordinary module: the bar then has no active
   * tab, and the body is the one with the user's own courses.
   */
  override state: MemoryCourseListState = {
    module: '',
    status: 'loading',
    catalogue: NO_TABS,
    choices: {},
    mine: NO_TABS,
  };

  /**
   * Any code but that of the catalogue counts as the user's own courses, so a further module would
   * get that body and the settings button unless a case is added here.
   */
  private get isCatalogue(): boolean {
    return this.state.module === MODULE_CODE.MEMORY_COURSE_LIST.code;
  }

  /**
   * An arrow field, because Tabbar gets the bare function and calls it without this view as its
   * receiver. The same holds for renderAction.
   */
  private readonly renderBack = (): ReactNode => (
    <Button accessibilityLabel="返回" style={styles.back} onPress={() => this.emit('onBackPress')}>
      <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.backPicture} />
    </Button>
  );

  /**
   * Search is offered in the catalogue and the settings elsewhere; both buttons take the same
   * space, so the tabs don't move when the module changes.
   */
  private readonly renderAction = (): ReactNode =>
    this.isCatalogue ? (
      <Button accessibilityLabel="搜索" style={styles.action} onPress={() => this.emit('onPressSearch')}>
        <ImageView source={G_IMAGE('ui_bar_search.png')} style={styles.search} />
      </Button>
    ) : (
      <Button accessibilityLabel="设置" style={styles.action} onPress={() => this.emit('onPressSetting')}>
        <SettingSign accessibilityLabel="设置" />
      </Button>
    );

  /**
   * Shows one tab for each module. The active one is found by its code and is -1 when none
   * matches. The tabs get the width left between two areas of ACTION_WIDTH: in a window 375 wide
   * that is 375 - 2 * 58 = 259.
   */
  private renderBar(): ReactNode {
    const { modules } = this.props.args;
    return (
      <View style={styles.bar}>
        <Tabbar
          underLineHidden
          tabs={modules}
          activeTab={modules.findIndex(({ code }) => code === this.state.module)}
          tabNameConvert={({ name }) => name}
          activeTextStyle={styles.activeModule}
          inactiveTextStyle={styles.module}
          tabsContainerStyle={{ width: G_WIN_WIDTH - 2 * ACTION_WIDTH }}
          renderLeftView={this.renderBack}
          renderRightView={this.renderAction}
          goToPage={(index) => this.emit('onPressModule', modules[index]!.code)}
          style={styles.tabs}
        />
      </View>
    );
  }

  /**
   * Draws one page for each subject, with its rows of tags as the header of the list. The padding
   * reserves 48 for each row, so a subject with three rows of tags gets 144 and one without tags
   * gets 0; it must change together with the height of a row.
   */
  private renderCatalogue(): ReactNode {
    const { catalogue, choices } = this.state;
    // Without subjects there is no tab to page through, so the empty sign stands in for the whole
    // pager.
    if (catalogue.tabs.length === 0) return <Empty />;
    return (
      <PagedTabView
        shown={catalogue}
        onChangeTab={(from, to) => this.emit('onChangeSubject', from, to)}
        onLoadMore={(code) => this.emit('onLoadMore', code)}
        onPressReload={(code) => this.emit('onReloadCourses', code)}
        renderPage={({ tab: { code, subTags }, list }) => (
          <PListView<MemoryCourseEntity>
            {...list}
            paddingTop={subTags.length * 48}
            ListHeaderComponent={
              <TagRows
                rows={subTags}
                choices={choices[code] ?? []}
                onChoose={(chosen) => this.emit('onPressTags', code, chosen)}
              />
            }
            renderItem={({ item }) => (
              <MemoryCourseCell showRightArrow data={item} onPressItem={() => this.emit('onPressItem', item)} />
            )}
          />
        )}
      />
    );
  }

  /**
   * The bar comes after the body because it is placed absolutely: the later sibling is painted on
   * top, so the body can't cover it.
   */
  override renderChildren(): ReactNode {
    const { status, mine } = this.state;
    return (
      <>
        {this.isCatalogue ? (
          <Page isFixed status={status} onReloadPress={() => this.emit('onReloadSubjects')}>
            {this.renderCatalogue()}
          </Page>
        ) : (
          <Page isFixed>
            <MineCourseTabs
              hasProgress
              shown={mine}
              onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
              onLoadMore={(code) => this.emit('mineLoadMore', code)}
              onPressReload={(code) => this.emit('onPressReload', code)}
              onRefresh={(code) => this.emit('onRefresh', code)}
              onPressItem={(course) => this.emit('onPressItem', course)}
              onPressDelete={({ uid }) => this.emit('onPressStopReview', uid)}
              onPressRestore={(uid) => this.emit('onPressRestoreCourse', uid)}
            />
          </Page>
        )}
        {this.renderBar()}
      </>
    );
  }
}

/**
 * Shared by the width of the tabs and the style of the right button. It may stand below the class
 * because the methods read it only when they run, after the module has been evaluated.
 */
const ACTION_WIDTH = 58;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingTop: G_STATUS_HEIGHT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  tabs: { height: G_NAVBAR_HEIGHT },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  backPicture: { width: 8, height: 16 },
  action: {
    alignSelf: 'flex-end',
    width: ACTION_WIDTH,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  search: { width: 20, height: 20 },
  module: { fontSize: 14, color: ViewProps.COLOR_BODY_MINOR },
  activeModule: { fontSize: 15, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
